/*
 * Turns a text key into the wording a player reads by replacing bracketed marks with values of a
 * task. The work runs as a chain: FormatText puts in the count, the player's name and the sender
 * at once, passes the string to the dog step, whose answer goes to the item step, whose answer
 * reaches the caller. The dog and item steps may wait for a table row, so each closure holds
 * copies of what it still needs. DescribeTask stands in front of the chain and takes the key from
 * the task's type.
 */
#include "quests/model/tasks/task_text_formatter.h"

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

TaskTextFormatter::TaskTextFormatter(Container& container)
    : _dogItemManager(container.Get<DogItemManager>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _localisationManager(container.Get<ILocalisationManager>()),
      _gameServerData(container.Get<GameServerData>()) {}

void TaskTextFormatter::FormatText(std::string_view textID, Maybe<const QuestCharacter> character,
                                   Maybe<const TaskInstance> task, Callback<std::string> callback, bool preLocalised) {
  // An empty textID skips the lookup and yields an empty text.
  std::string text = preLocalised || textID.empty() ? std::string(textID) : _localisationManager.GetString(textID);
  if (!task) return callback(std::move(text));
  text = Replace(text, NUMBER_REPLACE, ShownNumber(task->EventCount));
  text = Replace(text, SANC_NAME_REPLACE, _gameServerData.ProfileData.PlayerName);
  FormatSender(text, character);
  // The task is copied into the closure, since the caller's own may be gone when the dog's row
  // arrives.
  const auto formatItem = [this, task = *task, callback = std::move(callback)](std::string withDog) {
    AquireAndFormatItemStrings(std::move(withDog), task, callback);
  };
  AquireAndFormatDogStrings(std::move(text), *task, {*this, formatItem});
}

void TaskTextFormatter::DescribeTask(std::shared_ptr<const TaskInstance> task, Maybe<const QuestCharacter> character,
                                     Callback<std::string> callback) {
  // The sender is only lent by the caller, so a shared copy waits with the task until the type's
  // row is there.
  const auto sender = character ? std::make_shared<const QuestCharacter>(*character) : nullptr;
  const auto describe = [=, this](Maybe<const TaskTypeData> type) {
    if (type) FormatText(type->Description, sender.get(), task.get(), callback);
  };
  _databaseManager.TaskTypes.GetItemAsync(task->TaskTypeID, {*this, describe});
}

std::string TaskTextFormatter::GetSenderName(const QuestCharacter& character) const {
  const std::string& name = character.Name();
  // A bespoke name is looked up whenever it isn't empty; another name only if such a key exists,
  // and otherwise it is returned unchanged.
  const bool isKey = character.IsBespoke() ? !name.empty() : _localisationManager.DoesKeyExistWithFallback(name);
  return isKey ? _localisationManager.GetString(name) : name;
}

void TaskTextFormatter::FormatSender(std::string& text, Maybe<const QuestCharacter> character) const {
  // Leaving early keeps texts without the mark from logging a missing sender.
  if (text.find(NAME_REPLACE) == text.npos) return;
  const std::string name = character ? GetSenderName(*character) : "";
  if (name.empty()) Log::Plain("#Messages# " + (character ? character->Name() : "") + " couldnt be localised");
  text = Replace(text, NAME_REPLACE, name);
}

void TaskTextFormatter::AquireAndFormatDogStrings(std::string text, const TaskInstance& task,
                                                  Callback<std::string> callback) {
  if (!task.IsDogTask()) return callback(std::move(text));
  const auto format = [=, this](Maybe<const DogDescription> dog) {
    // Without a row the text goes on with [DOG] still in it, so the item step and the caller's
    // callback are still reached.
    callback(dog ? Replace(text, DOG_REPLACE, _localisationManager.GetString(dog->ID)) : text);
  };
  _databaseManager.DogDescriptions.GetItemAsync(task.DogID, {*this, format});
}

void TaskTextFormatter::AquireAndFormatItemStrings(std::string text, const TaskInstance& task,
                                                   Callback<std::string> callback) {
  // Chains are tested before items, so a chain task needs no item row: a ChainID of "toys" is
  // looked up as "CHAIN_toys".
  if (task.IsChainTask())
    return callback(Replace(text, TARGET_REPLACE, _localisationManager.GetString("CHAIN_" + task.ChainID)));
  if (!task.IsItemTask()) return callback(std::move(text));
  const auto format = [=, this](Maybe<const DogItem> item) {
    callback(item ? Replace(text, TARGET_REPLACE, _localisationManager.GetString(item->ItemName)) : text);
  };
  _dogItemManager.GetItemAsync(task.TargetID, {*this, format});
}
