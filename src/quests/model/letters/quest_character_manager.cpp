/*
 * Looks up a letter's sender in two places: the table of characters, which answers by callback,
 * and the list of generated senders that the game state owns. The table is only read; the list is
 * changed here.
 */
#include "quests/model/letters/quest_character_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"

QuestCharacterManager::QuestCharacterManager(Container& container)
    : _generatedCharacters(container.Get<GameServerData>().ComputerData.GeneratedCharacters),
      _databaseManager(container.Get<DatabaseManager>()) {}

void QuestCharacterManager::GetCharacterByID(std::string id, Callback<Maybe<const QuestCharacter>> callback) {
  // Looked for now, since its quest may end before the table is there.
  const auto found = std::ranges::find(_generatedCharacters, id, &QuestCharacter::ID);
  const auto generated = found == _generatedCharacters.end() ? nullptr : *found;
  // The row comes first, then the generated sender, then null. The lambda's copy of the shared
  // pointer keeps that sender alive until the answer, even if it leaves the list meanwhile.
  const auto answer = [=](Maybe<const QuestCharacter> row) { callback(row ? row.Get() : generated.get()); };
  _databaseManager.BespokeCharacters.GetItemAsync(std::move(id), {*this, answer});
}

void QuestCharacterManager::GetBespokeCharactersByRequirements(std::string favTask, std::optional<std::string> favDogID,
                                                               Callback<const Characters&> callback) {
  // Captures copies, since the table may apply the filter after this method has returned.
  const auto fits = [=](const QuestCharacter& row) {
    return row.IsBespoke() && row.FavTaskType() == favTask && (!favDogID || row.FavDogID() == *favDogID);
  };
  _databaseManager.BespokeCharacters.GetItemsWhereAsync(fits, std::move(callback));
}

void QuestCharacterManager::AddCharacter(std::shared_ptr<QuestCharacter> character) {
  // Null is kept out because the searches here read the ID of each element.
  if (character) _generatedCharacters.push_back(std::move(character));
}

void QuestCharacterManager::RemoveCharacterIfGenerated(std::string characterID) {
  // A villager of the table isn't in this list, so QuestManager can call this without asking which
  // kind the sender is.
  std::erase_if(_generatedCharacters, [&](const auto& character) { return character->ID == characterID; });
}
