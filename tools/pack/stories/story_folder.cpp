/*
 * Reads a folder of stories into compiled scripts, their original English texts and the problems
 * found on the way, and brings the translation files up to date with those texts. Shared scripts
 * are compiled together with each story, so a story can use their scenes but not those of another
 * story. Translations are read last, because they are matched to the originals by file name and to
 * the compiled texts by ID. UpdateStoryTranslations starts from the same reading and writes only
 * if the scripts have no problems.
 */
#include "story_folder.h"

#include <set>

#include "content/stories/story_words.h"
#include "content/texts/text_language_code.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "tools/pack/bundle_rules.h"
#include "tools/pack/source_file.h"

namespace {

namespace fs = std::filesystem;

// "speakers" is both the name of the settings file and the key of the speakers' names among the
// originals, so their translations lie in a speakers.json for each language.
constexpr std::string_view Speakers = "speakers", Translations = "translations/*/*.json";

StorySource ReadScript(const fs::path& file) { return {file.string(), ReadSource(file)}; }

// The directory is the language: translations/German/park.json gives "German".
std::string LanguageOf(const fs::path& translation) { return translation.parent_path().filename().string(); }

// An unknown language becomes English here, so the one test for "en" refuses both a misspelt name
// and English itself, which is what the originals are written in.
std::string CodeOf(const std::string& language) {
  const std::string code(TextLanguageCode(ParseEnum<SystemLanguage>(language).value_or(SystemLanguage::English)));
  if (code == "en")
    throw InvalidDataError(Format("\"{0}\" is no language that stories are translated into", {language}));
  return code;
}

StoryGrammar ReadGrammar(const fs::path& folder, StoryFolder& stories) {
  const std::string file = (folder / Speakers).string() + ".json", text = ReadSource(file, "{}");
  StoryGrammar grammar = MakeStoryGrammar(text);
  for (const auto& [id, speaker] : grammar.Speakers) {
    std::size_t position = 0;
    if (speaker.Name.empty() || !IsStoryColour(speaker.Colour))
      stories.Problems.push_back(
          {file, LineOf(text, id, position), id + " needs a \"Name\", and a \"Colour\" such as FFD9A0"});
    // The name is added even when the speaker has a problem. Speakers come before all scripts, so
    // a script called speakers.story would clash with this entry in AddOriginals.
    stories.Originals[std::string(Speakers)].push_back(
        {.ID = SpeakerTextID(id), .Speaker = id, .English = speaker.Name});
  }
  return grammar;
}

void AddOriginals(const CompiledStory& story, const std::string& file, StoryFolder& stories) {
  // Originals go by file name without folder or ending, so shared/park.story and park.story can't
  // both exist: their translations would be the same file.
  const auto [originals, isNew] = stories.Originals.try_emplace(fs::path(file).stem().string());
  if (!isNew) return stories.Problems.push_back({file, 1, "another file of the stories has this name"});
  for (const StoryTextPlace& place : story.Places) {
    // A compiled story also has the texts of the shared scripts. They are listed under their own
    // file alone, so that they are translated once.
    if (place.File != file) continue;
    const std::string speaker = place.Is == StoryTextPlace::Role::Option  ? "(option)"
                                : place.Is == StoryTextPlace::Role::Words ? "(title)"
                                                                          : place.Speaker;
    originals->second.push_back({place.ID, place.Scene, speaker, story.Program.Texts.at(place.ID).English});
  }
}

void AddTranslation(const fs::path& file, StoryFolder& stories) {
  try {
    const std::string code = CodeOf(LanguageOf(file));
    const auto originals = stories.Originals.find(file.stem().string());
    if (originals == stories.Originals.end())
      throw InvalidDataError("this file is left over, since no script has its name: rename or delete it");
    // A shared text is part of every script's program, so the translation is put into each script
    // that has the ID.
    for (const auto& [id, translated] : StoryTranslation(file).Check(originals->second, stories.TranslationProblems))
      for (StoryScript& script : stories.Scripts)
        if (const auto text = script.Story.Program.Texts.find(id); text != script.Story.Program.Texts.end())
          text->second.Translations[code] = translated;
  } catch (const InvalidDataError& error) {
    stories.TranslationProblems.push_back({file.string(), 1, error.what()});
  }
}

// Ids begin with the scene's name, and a translation must find only its own text.
void CheckSceneNames(StoryFolder& stories) {
  // Holds the file where each scene was first seen. Shared scenes turn up in every script but with
  // the same file, so they don't clash with themselves.
  std::map<std::string, std::string> files;
  for (const StoryScript& script : stories.Scripts)
    for (const StoryScene& scene : script.Story.Program.Scenes)
      if (const std::string& first = files.emplace(scene.Name, scene.File).first->second; first != scene.File)
        stories.Problems.push_back(
            {scene.File, scene.Line, Format("a second scene \"{0}\": the first is in {1}", {scene.Name, first})});
}

}  // namespace

StoryFolder ReadStoryFolder(const fs::path& folder) {
  StoryFolder stories;
  const StoryGrammar grammar = ReadGrammar(folder, stories);
  const auto compile = [&](const std::vector<StorySource>& sources) {
    CompiledStory story = CompileStory(sources, grammar);
    std::ranges::copy(story.Problems, std::back_inserter(stories.Problems));
    return story;
  };

  std::vector<StorySource> sources;
  for (const fs::path& file : FindFiles(folder, "shared/*.story")) sources.push_back(ReadScript(file));
  // The shared scripts are also compiled alone, which gives their originals and shows their
  // problems even in a folder without stories.
  const CompiledStory shared = compile(sources);
  for (const StorySource& source : sources) AddOriginals(shared, source.File, stories);
  for (const fs::path& file : FindFiles(folder, "*.story")) {
    sources.push_back(ReadScript(file));
    // The file's name without its ending becomes the script's name, which rows of DogYarn refer
    // to.
    stories.Scripts.push_back({file.stem().string(), compile(sources)});
    AddOriginals(stories.Scripts.back().Story, file.string(), stories);
    // Takes the story out again, so the next one is compiled with the shared scripts only.
    sources.pop_back();
  }
  CheckSceneNames(stories);
  for (const fs::path& file : FindFiles(folder, std::string(Translations))) AddTranslation(file, stories);
  return stories;
}

std::map<std::string, std::size_t> UpdateStoryTranslations(const fs::path& folder, std::vector<std::string> languages) {
  const StoryFolder stories = ReadStoryFolder(folder);
  if (!stories.Problems.empty())  // the lines that are left out would lose their translations
    throw InvalidDataError("Mend the scripts first: " + stories.Problems.front().ToString());
  // Languages that already have files are updated along with those asked for.
  for (const fs::path& file : FindFiles(folder, std::string(Translations))) languages.push_back(LanguageOf(file));
  // CodeOf throws for a wrong language, and does so here before any file is written.
  std::ranges::for_each(languages, CodeOf);

  std::map<std::string, std::size_t> missing;
  // The set drops repeats: a language that was asked for and has ten files is still gone through
  // once.
  for (const std::string& language : std::set(languages.begin(), languages.end()))
    for (const auto& [name, originals] : stories.Originals) {
      const fs::path file = folder / "translations" / language / (name + ".json");
      // A script without texts gets no new file, but one that exists is still updated.
      if (originals.empty() && !fs::exists(file)) continue;
      missing[language] += StoryTranslation(file).Update(originals);
    }
  return missing;
}
