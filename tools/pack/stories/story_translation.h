#pragma once
#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/core/data/source_problem.h"

struct TranslatedText {
  std::string ID, Scene, Speaker, English;
  std::string Text;                 // empty: not yet translated
  std::string OldEnglish, OldText;  // from before the English was changed, as a help
  DESCRIBE(ID, Scene, Speaker, English, Text, OldEnglish, OldText)
};

// The file of one script in one language.
//
//   StoryTranslation file(folder / "translations/Japanese/Mack.json");
//   file.Update(originals);  // the script's texts as they are now, without a Text
class StoryTranslation {
 public:
  explicit StoryTranslation(std::filesystem::path path);  // may be missing

  // The translations that can be used, by id; a problem for each of the others.
  std::map<std::string, std::string> Check(const std::vector<TranslatedText>& originals,
                                           std::vector<SourceProblem>& problems) const;
  // Writes the file anew, keeping what is translated; answers how many texts aren't. Throws InvalidDataError, and
  // leaves the file alone, when it couldn't be read.
  std::size_t Update(std::vector<TranslatedText> originals) const;

 private:
  std::filesystem::path _path;
  std::string _file;
  std::optional<SourceProblem> _damage;
  std::vector<TranslatedText> _texts;
};
