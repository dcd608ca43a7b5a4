#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "content/rows/quests/quest_character.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"

class DatabaseManager;

// Who writes to the player: the villagers of the table, and the senders that were made up for one quest.
//
//   _characters.GetCharacterByID(quest.CharID, {*this, [this](Maybe<const QuestCharacter> sender) { Show(sender); }});
class QuestCharacterManager : public Tracked {
 public:
  using Characters = std::vector<const QuestCharacter*>;  // rows, never null

  explicit QuestCharacterManager(Container& container);

  // A generated sender ends with its quest: whoever needs it for longer than the answer keeps a copy.
  void GetCharacterByID(std::string id, Callback<Maybe<const QuestCharacter>> callback);
  // Without a dog, any favourite dog will do.
  void GetBespokeCharactersByRequirements(std::string favTask, std::optional<std::string> favDogID,
                                          Callback<const Characters&> callback);

  void AddCharacter(std::shared_ptr<QuestCharacter> character);
  void RemoveCharacterIfGenerated(std::string characterID);

 private:
  std::vector<std::shared_ptr<QuestCharacter>>& _generatedCharacters;
  DatabaseManager& _databaseManager;
};
