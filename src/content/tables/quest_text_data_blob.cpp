/*
 * Reads the bodies, prefixes and suffixes of quest e-mails from JSON and picks those that fit a
 * task and a sender. ReadRows replaces all pieces at once, and the getters then filter them by
 * task type, context and tags. Answers are lists of pointers into _texts, so reading again makes
 * earlier answers unusable. The tag lists are copies and outlast it.
 */
#include "content/tables/quest_text_data_blob.h"

#include "engine/core/data/enums.h"
#include "engine/outside/files.h"

namespace {

// An empty list on either side shares nothing, so a piece without tags suits no sender.
bool ShareOne(std::span<const std::string> a, std::span<const std::string> b) {
  return std::ranges::find_first_of(a, b) != a.end();
}

// Both kinds must match: a piece with the right personality but no shared formality is left out.
bool Suits(const IQuestTextSegment& piece, std::span<const std::string> personalities,
           std::span<const std::string> formalities) {
  return ShareOne(piece.Personalities, personalities) && ShareOne(piece.Formalities, formalities);
}

// A piece made for the very context is taken whatever its tags; the tags decide for pieces marked
// Any. If the caller asks for Any itself, the first test lets all of those through.
QuestTextDataBlob::Affixes AffixesFor(const std::vector<QuestTextAffix>& affixes, TaskContext context,
                                      QuestTextDataBlob::Tags personalities, QuestTextDataBlob::Tags formalities) {
  QuestTextDataBlob::Affixes found;
  for (const QuestTextAffix& affix : affixes)
    if (affix.Context == context || (affix.Context == TaskContext::Any && Suits(affix, personalities, formalities)))
      found.push_back(&affix);
  return found;
}

// The member pointer lets one loop serve personalities and formalities alike. Tags come out in the
// order they are first met: pieces with a, b and then b, c give a, b, c.
std::vector<std::string> TagsOf(const auto& pieces, std::vector<std::string> IQuestTextSegment::* kind) {
  std::vector<std::string> tags;
  for (const IQuestTextSegment* piece : pieces)
    for (const std::string& tag : piece->*kind)
      if (!std::ranges::count(tags, tag)) tags.push_back(tag);
  return tags;
}

}  // namespace

void QuestTextAffix::AfterLoad() {
  // Text that names no TaskContext is reported, and the affix stays in use as one for Dog.
  const auto context = ParseEnum<TaskContext>(_contextString);
  if (!context) Log::Warning("Invalid ContextString value in Affix record: " + Text + "-" + _contextString + ".");
  Context = context.value_or(TaskContext::Dog);
}

// Reads at once, so the pieces are there without a call to EnsureLoaded.
QuestTextDataBlob::QuestTextDataBlob(std::string_view json) : DatabaseTableBase(nullptr, nullptr, "") {
  ReadText(json);
}

QuestTextDataBlob QuestTextDataBlob::FromFile(const std::string& jsonPath) {
  return QuestTextDataBlob(Files::Read(jsonPath).value_or(""));
}

void QuestTextDataBlob::EnsureLoaded(Callback<> onLoaded) {
  // Pieces whose file didn't call itself valid are unloaded first, so that the load below doesn't
  // take them as done.
  if (!_texts.DataValid) Unload();
  EnsureAssetLoaded(std::move(onLoaded));
}

bool QuestTextDataBlob::ReadRows(std::string_view text, std::size_t) {
  _texts.DataValid = false;  // also when reading throws
  // Reading goes into a local object, so if it throws, the pieces from before stay whole, though
  // no longer marked valid.
  Texts texts;
  ReadJson(text, texts);
  _texts = std::move(texts);
  // The new pieces are already in place here, so the getters can use them even though the load
  // reports failure.
  if (!_texts.DataValid) return false;
  Log::Plain(Format("Database Loaded {0} bodyTexts, {1} prefixTexts, and {2} suffixTexts ",
                    {_texts.Bodies.size(), _texts.Prefixes.size(), _texts.Suffixes.size()}));
  return true;
}

QuestTextDataBlob::Bodies QuestTextDataBlob::GetBodiesForTaskType(std::string_view taskTypeID) const {
  Bodies found;
  for (const QuestTextBody& body : _texts.Bodies)
    if (body.TaskTypeID == taskTypeID) found.push_back(&body);
  return found;
}

QuestTextDataBlob::Bodies QuestTextDataBlob::GetBodyTextFor(std::string_view taskTypeID, Tags personalities,
                                                            Tags formalities) const {
  Bodies bodies = GetBodiesForTaskType(taskTypeID);
  // Filtering the task's list in place keeps the order of the file.
  std::erase_if(bodies, [&](const QuestTextBody* body) { return !Suits(*body, personalities, formalities); });
  return bodies;
}

QuestTextDataBlob::Affixes QuestTextDataBlob::GetPrefixTextFor(TaskContext context, Tags personalities,
                                                               Tags formalities) const {
  return AffixesFor(_texts.Prefixes, context, personalities, formalities);
}

QuestTextDataBlob::Affixes QuestTextDataBlob::GetSuffixTextFor(TaskContext context, Tags personalities,
                                                               Tags formalities) const {
  return AffixesFor(_texts.Suffixes, context, personalities, formalities);
}

// Bodies come first, then prefixes, then suffixes, which also sets the order of the tags in the
// two lists of all stored tags.
std::vector<const IQuestTextSegment*> QuestTextDataBlob::AllPieces() const {
  std::vector<const IQuestTextSegment*> pieces;
  for (const QuestTextBody& body : _texts.Bodies) pieces.push_back(&body);
  for (const auto* affixes : {&_texts.Prefixes, &_texts.Suffixes})
    for (const QuestTextAffix& affix : *affixes) pieces.push_back(&affix);
  return pieces;
}

std::vector<std::string> QuestTextDataBlob::GetAllStoredPersonalities() const {
  return TagsOf(AllPieces(), &IQuestTextSegment::Personalities);
}

std::vector<std::string> QuestTextDataBlob::GetAllStoredFormalities() const {
  return TagsOf(AllPieces(), &IQuestTextSegment::Formalities);
}

std::vector<std::string> QuestTextDataBlob::GetPersonalitiesForTaskType(std::string_view taskTypeID) const {
  return TagsOf(GetBodiesForTaskType(taskTypeID), &IQuestTextSegment::Personalities);
}

std::vector<std::string> QuestTextDataBlob::GetFormalitiesForTaskType(std::string_view taskTypeID) const {
  return TagsOf(GetBodiesForTaskType(taskTypeID), &IQuestTextSegment::Formalities);
}
