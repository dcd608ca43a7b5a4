/*
 * Registers the dog commands and carries them out on the player's live dogs. The constructor binds
 * each handler to its command name, and a handler then reads its arguments from words[1] onwards.
 * Changes go through DogData or straight to a dog's fields; adding a dog must first fetch its row
 * from the database, so that one ends in a callback.
 */
#include "dogs/model/dog_command_manager.h"

#include "app/commands/command_manager.h"
#include "app/commands/command_words.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"

using CommandWords::Word;

DogCommandManager::DogCommandManager(Container& container)
    : _commandManager(container.Get<CommandManager>()),
      _dogData(container.Get<GameServerData>().DogData),
      _databaseManager(container.Get<DatabaseManager>()) {
  Add("removedog", &DogCommandManager::RemoveDog, "Removes a dog from the sanctuary.\nUsage: removedog <DogID>");
  Add("adddog", &DogCommandManager::AddDog,
      "Adds a dog to the sanctuary.\n"
      "By default the dog will be added to the world, but passing false for inWorld will place the dog in a crate.\n"
      "Usage: adddog <DogID> <inWorld>");
  Add("setdoglevel", &DogCommandManager::SetDogLevel,
      "Sets a dog’s level. Does not correctly flag yarns as played, so may cause issues\n"
      "Usage: setdoglevel <DogID> <level> <xp>");
  Add("giveallxp", &DogCommandManager::GiveAllXP, "gives every dog a lot of xp");
  Add("logdoglevels", &DogCommandManager::LogDogLevels,
      "Logs the level info for a dog to the console.\nUsage: logdoglevels <DogID> ");
}

// bind_front fixes this as the handler's object, which leaves a callable that takes just the words
// and the completion callback.
void DogCommandManager::Add(std::string_view name, Handler handler, std::string_view help) {
  _commandManager.AddCommand(*this, name, std::bind_front(handler, this), help);
}

void DogCommandManager::RemoveDog(const Words& words, const Callback<>& onComplete) {
  _dogData.RemoveDog(Word(words, 1));
  onComplete();
}

void DogCommandManager::AddDog(const Words& words, const Callback<>& onComplete) {
  const std::string& dogID = Word(words, 1);
  if (_dogData.ActiveDogs.HasDog(dogID)) return;
  // With no third word the dog goes into the world. A word that can't be read as a bool counts as
  // false: "adddog DOG001" gives true, "adddog DOG001 maybe" gives false.
  const bool isInWorld = words.size() < 3 || ParseBool(words[2]).value_or(false);
  // The row may arrive after this method has returned, so the lambda takes copies of the ID and
  // the callback; dogID is a reference, but [=] copies the string behind it.
  _databaseManager.DogDescriptions.GetItemAsync(dogID, {*this, [=, this](Maybe<const DogDescription> row) {
                                                          if (!row) return Log::Warning("Failed to find dog " + dogID);
                                                          const auto dog = std::make_shared<DogModel>(*row);
                                                          if (isInWorld) dog->UnlockState = DogUnlockStates::InWorld;
                                                          _dogData.AddDog(dog);
                                                          onComplete();
                                                        }});
}

void DogCommandManager::SetDogLevel(const Words& words, const Callback<>& onComplete) {
  const auto dog = _dogData.GetDog(Word(words, 1));
  // A dog without a description counts as not found. Reading words[1] unchecked is fine here,
  // because Word has already demanded it.
  if (!dog || !dog->Description) {
    Log::Plain("Failed to find dog " + words[1]);
    return onComplete();
  }
  // The level word must be there but the XP may be left out; a number that can't be read becomes 0
  // in both.
  const int32_t level = ParseInt(Word(words, 2)).value_or(0);
  const int32_t xp = words.size() > 3 ? ParseInt(words[3]).value_or(0) : 0;

  // The stories first: whoever hears of the new level looks for the one that waits.
  dog->CompletedQuestYarns.clear();
  // Stories below the new level count as done and the one at that level stays open: for level 5,
  // those with UnlockLevel 1 to 4 are listed and 5 is not.
  for (const DogYarn* yarn : _databaseManager.DogYarns.GetAllItemsSynchronous())
    if (yarn->DogID == dog->ID && yarn->UnlockLevel < level) dog->CompletedQuestYarns.push_back(yarn->ID);
  // Zeroed first, so that the new level never stands beside XP left over from the old one.
  dog->LevelXP = 0;
  dog->Level = level;
  dog->LevelXP = xp;
  dog->CalculateLoyaltyCollected(true);
  onComplete();
}

// Overwrites the loyalty that waits to be claimed instead of adding to it; Level and LevelXP
// aren't written here.
void DogCommandManager::GiveAllXP(const Words&, const Callback<>&) {
  for (const auto& dog : _dogData.ActiveDogs) dog->AccumulatedLoyaltyToClaim = 1e8f;
}

void DogCommandManager::LogDogLevels(const Words& words, const Callback<>&) {
  if (const auto dog = _dogData.GetDog(Word(words, 1)); dog && dog->Description) Log::Plain(dog->LevelsToString());
}
