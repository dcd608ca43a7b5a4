/*
 * Compares each language's texts with the English ones and lists those that are missing or have
 * other placeholders. ByLanguage sorts the texts of all files by language, area and key, and notes
 * the place of each for messages. CheckTranslations then goes through the English keys and
 * compares what Placeholders finds on both sides.
 */
#include "translation_checker.h"

#include <map>
#include <regex>
#include <set>

#include "engine/core/data/document.h"
#include "source_file.h"

namespace {

struct Text {
  std::string words, place;
};
using Language = std::map<std::pair<std::string, std::string>, Text>;  // by area and key

std::map<std::string, Language> ByLanguage(const std::vector<SourceTexts>& areas) {
  std::map<std::string, Language> languages;
  for (const SourceTexts& area : areas) {
    if (area.Area() == "Debug") continue;
    const std::string file = ReadSource(area.path);
    std::size_t position = 0;
    for (const auto& [key, words] : area.texts)
      languages[area.Language()][{area.Area(), key}] = {
          words, area.path.string() + ":" + std::to_string(LineOf(file, key, position)) + ": "};
  }
  return languages;
}

// {0}, {COUNT}, [DOG] and <tags>, each once and sorted. [[OTHER_KEY]] is the translator's own choice.
std::string Placeholders(const std::string& words) {
  // [[KEY]] is matched first and outside the group, so that it is used up and its inner [KEY]
  // isn't taken for a placeholder. "[DOG] {0} {0} [[SHOP]]" gives "[DOG] {0}".
  static const std::regex pattern(R"(\[\[\w+\]\]|(\{[^{}]+\}|\[[A-Z_]+\]|<[^<>]+>))");
  if (words.find_first_of("{[<") == words.npos) return "nothing";
  std::set<std::string> found;
  for (std::sregex_iterator match(words.begin(), words.end(), pattern), end; match != end; ++match)
    if ((*match)[1].matched) found.insert(match->str());
  std::string all;
  for (const std::string& placeholder : found) all += (all.empty() ? "" : " ") + placeholder;
  return all.empty() ? "nothing" : all;
}

}  // namespace

std::vector<std::string> CheckTranslations(const std::vector<SourceTexts>& areas,
                                           const std::filesystem::path& settings) {
  std::map<std::string, Language> languages = ByLanguage(areas);
  std::set<std::string> complete;
  const Document choices = Document::Parse(ReadSource(settings, "{}"));
  for (const Document& language : choices["SupportedLanguages"].Items()) complete.insert(language.AsText());
  for (const std::string& name : complete) languages[name];  // it may lack them all
  const Language english = std::move(languages["English"]);
  // Taken out so that English isn't compared with itself. This has to follow the loop above, which
  // may add an entry for it.
  languages.erase("English");
  std::vector<std::string> problems;
  // Only English keys are looked up; a key that a translation has beyond them isn't reported.
  for (const auto& [name, language] : languages)
    for (const auto& [areaAndKey, original] : english) {
      const auto& [area, key] = areaAndKey;
      const auto translated = language.find(areaAndKey);
      if (translated == language.end()) {
        // A language outside SupportedLanguages may have gaps, but the texts it does have are
        // still compared below.
        if (complete.contains(name))
          problems.push_back(original.place + area + "_" + name + ".json has no \"" + key + "\"");
        continue;
      }
      const std::string has = Placeholders(translated->second.words), needs = Placeholders(original.words);
      if (has != needs)
        problems.push_back(translated->second.place + "\"" + key + "\" has " + has + " where the English has " + needs);
    }
  return problems;
}
