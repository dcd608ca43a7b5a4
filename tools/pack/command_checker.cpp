/*
 * Checks a letter's command line word by word against a table of permitted commands, and against
 * the game's data through References. The answer is the first thing found missing, or an empty
 * text if nothing is.
 */
#include "command_checker.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "references.h"

namespace {

// The commands that a letter may give, with the kind of each word; those after the needed ones may be left out.
// The console's other ones are for developers: they move the clock, set levels and take things away.
struct Command {
  // In lower case, since the line's first word is lowered before the search.
  std::string Name;
  std::size_t Needed;
  std::vector<std::string> Words;
};
// The number says how many words must follow the name: giveitem needs both of its words, genquest
// none.
const Command Commands[] = {{"unlock", 1, {"MilestoneToUnlocks"}},
                            {"lock", 1, {"MilestoneToUnlocks"}},
                            {"unlocktemp", 1, {"MilestoneToUnlocks"}},
                            {"locktemp", 1, {"MilestoneToUnlocks"}},
                            {"genquest", 0, {"number", "truth"}},
                            {"loadquest", 1, {"BespokeQuests"}},
                            {"deletequest", 1, {"BespokeQuests"}},
                            {"attachtask", 2, {"free", "EmailEntries"}},
                            {"attachcustomtask", 4, {"EmailEntries", "number", "TaskTypes", "number"}},
                            {"genattachtask", 1, {"EmailEntries", "number", "number"}},
                            {"setqueststars", 1, {"number"}},
                            {"setquestgacha", 1, {"MaterialGachaBoxData"}},
                            {"givesc", 1, {"number"}},
                            {"givehc", 1, {"number"}},
                            {"giveitem", 2, {"DogItem", "number"}},
                            {"givepack", 1, {"RewardBundles"}},
                            {"givereward", 3, {"free", "reward", "number"}},
                            {"adddog", 1, {"DogDescription", "truth"}},
                            {"startbundle", 1, {"ShopPack"}},
                            {"spawnmess", 0, {"CleanupItems"}}};

// Further words may say what a task is about: dogid=DOG001.
const std::map<std::string, std::string> Parameters = {
    {"dogid", "DogDescription"}, {"treatid", "DogItem"}, {"foodid", "DogItem"},
    {"itemid", "DogItem"},       {"toyid", "DogItem"},   {"chainid", "DogItem.ItemTypeChain"}};

std::string MissingWord(const std::string& kind, const std::string& word, const References& references) {
  if (kind == "number") return ParseInt(word) ? "" : "number \"" + word + "\"";
  if (kind == "truth") return ParseBool(word) ? "" : "truth value \"" + word + "\"";
  // "[THIS]" is accepted in place of an entry's name, but just where the kind is EmailEntries.
  return kind == "EmailEntries" && word == "[THIS]" ? "" : references.Missing(kind, word);
}

// A word that isn't a known name=value pair passes without complaint. "dogid=DOG001" looks for
// DOG001 in DogDescription, and "DogId" would do as well.
std::string MissingParameter(const std::string& word, const References& references) {
  const auto pair = Split(word, "=");
  const auto kind = pair.size() == 2 ? Parameters.find(ToLower(pair[0])) : Parameters.end();
  return kind == Parameters.end() ? "" : references.Missing(kind->second, pair[1]);
}

}  // namespace

std::string MissingInCommand(const std::string& line, const References& references) {
  // A slash separates words like a space: "giveitem/BONE/2" is read as "giveitem BONE 2".
  const auto words = Split(Replace(line, "/", " "), " ");
  const Command* command = std::ranges::find(Commands, ToLower(words[0]), &Command::Name);
  if (command == std::end(Commands)) return "command \"" + words[0] + "\" for letters";
  // The words include the command itself: "giveitem BONE" has 2, which isn't more than the 2
  // needed, so word 2 is reported, counted from the command as 0.
  if (words.size() <= command->Needed) return Format("word {0} in \"{1}\"", {words.size(), line});
  for (std::size_t i = 1; i < words.size(); ++i) {
    // Word i has the kind at i - 1, as the command takes place 0. Words past the listed kinds can
    // only be parameters.
    const std::string missing = i <= command->Words.size() ? MissingWord(command->Words[i - 1], words[i], references)
                                                           : MissingParameter(words[i], references);
    if (!missing.empty()) return missing;
  }
  // The reward is checked together with the word before it, which the loop can't do as it sees one
  // word at a time. Both are there, since givereward needs three.
  return command->Name == "givereward" ? references.MissingReward(words[2], words[1]) : "";
}
