/*
 * Reports recipes and letters that nothing in the content leads to. Two sets of words are gathered
 * first, one from tables and tunings, the other from letters' commands, stories and scenes; then
 * the id of each recipe and letter is looked up in its set. The words are taken without regard to
 * their meaning, so an id counts as reached wherever it stands as a word of its own.
 */
#include "reach_checker.h"

#include <algorithm>

#include "bundle_rules.h"
#include "engine/core/data/text.h"
#include "event_schedule.h"
#include "source_file.h"

namespace {

using Names = References::Names;

// Ids stand in quotes, or between the blanks of a letter's command.
void AddWords(std::string text, Names& words) {
  // The text is a copy, as it is changed here. ["A1", "B2"] turns into words among which A1 and B2
  // stand alone, without their quotes.
  std::ranges::replace_if(text, [](char letter) { return letter == '"' || letter == '/'; }, ' ');
  for (std::string& word : Split(text, " ", false)) words.insert(std::move(word));
}

// By milestones, which put them on sale or their blueprints into the boxes, and as gifts.
Names NamedRecipes(const std::vector<SourceTable>& tables, const std::filesystem::path& assets) {
  Names names;
  // The recipes' own table is left out: each id stands in its own row there, so every recipe would
  // name itself.
  for (const SourceTable& table : tables)
    if (table.Name() != "Recipes") AddWords(table.stored, names);
  for (const auto& tuning : FindFiles(assets, std::string(SourceSchedule::Tunings)))
    AddWords(ReadSource(tuning), names);
  return names;
}

// By other letters, by stories and events, and among the first requests.
Names SentLetters(const References& references, const std::filesystem::path& assets) {
  // These values are ids already and are taken whole; the commands below are split, since an id is
  // only one word of them.
  Names names = references.NamesOf("RoutineForcedQuests");
  for (const char* column : {"EmailEntries.Commands", "EmailEntries.CompletionCommands"})
    for (const std::string& line : references.NamesOf(column)) AddWords(line, names);
  for (const char* pattern : {"stories/**/*.story", "scenes/**/*.xml"})
    for (const auto& file : FindFiles(assets, pattern)) AddWords(ReadSource(file), names);
  return names;
}

}  // namespace

std::vector<std::string> CheckReach(const std::vector<SourceTable>& tables, const References& references,
                                    const std::filesystem::path& assets) {
  const Names recipes = NamedRecipes(tables, assets), letters = SentLetters(references, assets);
  std::vector<std::string> problems;
  for (const SourceTable& table : tables)
    for (const SourceRow& row : table.rows) {
      const std::string id = row.values["ID"].AsText();
      const auto report = [&](const std::string& problem) {
        problems.push_back(Format("{0}:{1}: {2}", {table.path.string(), row.line, problem}));
      };
      // A blueprint in a box counts too: the recipe "Stew" is reached by the word "Stew" or by
      // "GACHA_Stew".
      if (table.Name() == "Recipes" && !recipes.contains(id) && !recipes.contains("GACHA_" + id))
        report("no row of MilestoneToUnlocks names \"" + id + "\", so it stays a secret");
      if (table.Name() == "BespokeQuests" && !letters.contains(id))
        report("no \"loadquest " + id + "\", story or event sends this letter");
    }
  return problems;
}
