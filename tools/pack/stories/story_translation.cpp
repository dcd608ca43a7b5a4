/*
 * Keeps the translations of one script in step with its English texts. The constructor reads the
 * file and notes any damage; Check then sorts out which translations can be used, and Update
 * writes the file anew. Both match texts by ID first, and look for a similar text when an ID has
 * gone. Update carries a translation over only while the English is the same, and otherwise keeps
 * it beside the text as a help.
 */
#include "story_translation.h"

#include <algorithm>
#include <set>

#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/outside/files.h"
#include "engine/story/compiler/wording.h"
#include "engine/story/story_program.h"
#include "story_marks.h"
#include "tools/pack/source_file.h"

namespace {

constexpr std::string_view Remedy = ": run build/translate-stories";

using Texts = std::vector<TranslatedText>;

// The texts of one list that the other lacks.
Texts Without(Texts texts, const Texts& others) {
  // The views point into the other list, which outlives this set.
  std::set<std::string_view> ids;
  for (const TranslatedText& other : others) ids.insert(other.ID);
  std::erase_if(texts, [&](const TranslatedText& text) { return ids.contains(text.ID); });
  return texts;
}

// What a text was, or has become: the same words anywhere, or else the most similar ones in its scene.
Maybe<const TranslatedText> FindRelative(const TranslatedText& text, const Texts& candidates) {
  Maybe<const TranslatedText> nearest;
  // Fewer edits than this are accepted, so at most half the size: for a text of 20 the limit is
  // 11, and 10 edits still pass.
  std::size_t least = text.English.size() / 2 + 1;
  for (const TranslatedText& other : candidates) {
    // The same words from the same speaker win at once, in any scene and even after a similar text
    // was found.
    if (other.English == text.English && other.Speaker == text.Speaker) return &other;
    if (other.Scene != text.Scene) continue;
    if (const std::size_t distance = EditDistance(text.English, other.English); distance < least)
      nearest = &other, least = distance;
  }
  return nearest;
}

// Answers an empty string for a translation that fits.
std::string WhyUnfit(const TranslatedText& text) {
  if (text.Text == StoryProgram::Pause || text.Text == StoryProgram::Skip)
    return Format("\"{0}\" means something else to the game and can't be a translation", {text.Text});
  if (Trim(text.Text).empty()) return Format("the translation of \"{0}\" is only blanks", {text.English});
  const std::vector<std::string> wanted = MarksOf(text.English), found = MarksOf(text.Text);
  // Another language may need another order, so only the marks themselves and how often each
  // occurs must agree.
  if (std::ranges::is_permutation(wanted, found))
    return AreTagsPaired(found) ? ""
                                : Format("the translation of \"{0}\" closes a tag before it opens it", {text.English});
  const auto list = [](const std::vector<std::string>& marks) { return marks.empty() ? "none" : Join(marks, " "); };
  return Format("the values and tags of \"{0}\" are {1}, but its translation has {2}",
                {text.English, list(wanted), list(found)});
}

std::string ToLine(const TranslatedText& text) {
  const auto field = [](std::string_view name, const std::string& value) {
    return Format("\"{0}\": {1}", {name, WriteJson(value)});
  };
  std::string line =
      "{" + field("ID", text.ID) + ", " + field("Scene", text.Scene) + ", " + field("Speaker", text.Speaker);
  if (!text.OldText.empty())
    line += ",\n " + field("OldEnglish", text.OldEnglish) + ",\n " + field("OldText", text.OldText);
  return line + ",\n " + field("English", text.English) + ",\n " + field("Text", text.Text) + "}";
}

}  // namespace

// A missing file counts as an empty list. The damage is found from the path and the text, so those
// two members must stay declared before it. A damaged file isn't parsed, which leaves no texts.
StoryTranslation::StoryTranslation(std::filesystem::path path)
    : _path(std::move(path)), _file(Files::Read(_path.string()).value_or("[]")), _damage(FindDamage(_path, _file)) {
  if (!_damage) ReadJson(_file, _texts);
}

std::map<std::string, std::string> StoryTranslation::Check(const Texts& originals,
                                                           std::vector<SourceProblem>& problems) const {
  if (_damage) problems.push_back(*_damage);
  std::map<std::string_view, std::string_view> english;
  for (const TranslatedText& original : originals) english[original.ID] = original.English;
  // Originals whose ID the file doesn't have yet: one of them may be what a text with a vanished
  // ID has become.
  const Texts added = Without(originals, _texts);

  // Takes a translation only when nothing is wrong with it, and keeps the first of two with the
  // same ID.
  std::map<std::string, std::string> usable;
  std::size_t position = 0;
  int32_t line = 1;
  for (const TranslatedText& text : _texts) {
    // The search goes on from the last place, so newlines are counted only once. An ID that isn't
    // found gives the end of the file, which keeps the range valid.
    const std::size_t at = std::min(_file.find(WriteJson(text.ID), position), _file.size());
    line += static_cast<int32_t>(std::count(_file.begin() + position, _file.begin() + at, '\n'));
    position = at;
    if (text.Text.empty()) continue;

    const auto original = english.find(text.ID);
    const auto successor = original == english.end() ? FindRelative(text, added) : nullptr;
    std::string problem;
    // A vanished ID whose words live on unchanged under a new one is also left over. Past this
    // branch there is a successor or an original, so the next condition never reads the end of the
    // map.
    if (original == english.end() && (!successor || successor->English == text.English))
      problem = Format("the translation of \"{0}\" is left over{1}", {text.English, Remedy});
    else if (successor || original->second != text.English)
      problem = Format("the English has changed from \"{0}\" to \"{1}\"{2}",
                       {text.English, successor ? std::string_view(successor->English) : original->second, Remedy});
    else if (problem = WhyUnfit(text); problem.empty() && !usable.emplace(text.ID, text.Text).second)
      problem = Format("a second translation of \"{0}\"", {text.English});
    if (!problem.empty()) problems.push_back({_path.string(), line, problem});
  }
  return usable;
}

std::size_t StoryTranslation::Update(Texts originals) const {
  if (_damage) throw InvalidDataError(_damage->ToString());
  // Texts whose ID no longer exists; a new ID may take over the translation of one of them.
  const Texts gone = Without(_texts, originals);
  std::vector<std::string> lines;
  for (TranslatedText& text : originals) {
    const auto same = std::ranges::find(_texts, text.ID, &TranslatedText::ID);
    if (const auto before = same == _texts.end() ? FindRelative(text, gone) : &*same) {
      // An untranslated text passes its old wording on, so the help survives any number of
      // updates.
      if (before->Text.empty())
        text.OldEnglish = before->OldEnglish, text.OldText = before->OldText;
      else if (before->English == text.English)
        text.Text = before->Text;
      else
        text.OldEnglish = before->English, text.OldText = before->Text;
    }
    lines.push_back(ToLine(text));
  }
  // Only the originals are written, in their order, so a text that has gone disappears from the
  // file unless an original took over its translation.
  Files::Write(_path.string(), "[\n" + Join(lines, ",\n") + "\n]\n");
  return std::ranges::count(originals, "", &TranslatedText::Text);
}
