/*
 * Looks up scenes and texts in a compiled story, and stores it as JSON under a seal line. `Store`
 * and `Parse` both build that line with `SealOf`, so a change there makes programs stored earlier
 * unreadable.
 */
#include "engine/story/story_program.h"

#include <algorithm>

#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/story/story_hash.h"

namespace {

// The first line of a stored program: a changed letter could still be good JSON.
std::string SealOf(std::string_view json) { return "story 1 " + StoryHash(json); }

}  // namespace

Maybe<const StoryScene> StoryProgram::FindScene(std::string_view name) const {
  const auto found = std::ranges::find(Scenes, name, &StoryScene::Name);
  return found == Scenes.end() ? nullptr : &*found;
}

std::string StoryProgram::GetText(const std::string& id, const std::vector<std::string>& values,
                                  const std::string& language) const {
  // These two ids have no entry in `Texts` to look up; they go back to the caller as they are.
  if (id == Pause || id == Skip) return id;
  const auto found = Texts.find(id);
  if (found == Texts.end()) return "";
  const auto inLanguage = [&](const StoryText& text) -> const std::string& {
    const auto translated = text.Translations.find(language);
    return translated == text.Translations.end() ? text.English : translated->second;
  };
  const StoryText& text = found->second;
  const std::vector<FormatValue> arguments(values.begin(), values.end());
  // When the values can't be filled in, the text is shown with its places unfilled rather than
  // lost.
  const std::string filled = TryFormat(inLanguage(text), arguments).value_or(inLanguage(text));
  // Speakers' names are entries of `Texts` too, so they are translated the same way, with English
  // where a translation is lacking.
  const auto speaker = Texts.find(text.Speaker);
  if (speaker == Texts.end()) return filled;
  return "<color=#" + speaker->second.Colour + ">" + inLanguage(speaker->second) + "</color>  " + filled;
}

std::string StoryProgram::Store() const {
  const std::string json = WriteJson(*this);
  return SealOf(json) + "\n" + json;
}

std::shared_ptr<const StoryProgram> StoryProgram::Parse(std::string_view stored) {
  const std::size_t end = stored.find('\n');
  // The seal is checked before the JSON is read, so a damaged program is never filled in halfway.
  if (end == stored.npos || stored.substr(0, end) != SealOf(stored.substr(end + 1)))
    throw InvalidDataError("The compiled story is damaged");
  const auto program = std::make_shared<StoryProgram>();
  ReadJson(stored.substr(end + 1), *program);
  return program;
}
