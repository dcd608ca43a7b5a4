/*
 * Starts, finds and ends quests in the list that the game state owns. Loading a written quest
 * clones its row as of now, then has its conversation loaded, and adds the quest only when that
 * has succeeded. Tick ends overdue quests through DeleteQuest with teardown, which takes the
 * conversation and a generated sender along before listeners are told.
 */
#include "quests/model/letters/quest_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"
#include "quests/model/letters/email_chain_manager.h"
#include "quests/model/letters/quest_character_manager.h"

namespace {

// Null where the row's end is no date, or one that no date can hold.
std::shared_ptr<QuestInstance> BeginQuest(const QuestInstance& row, DateTime now) {
  try {
    return std::make_shared<QuestInstance>(row.Clone(now));
  } catch (const std::exception& error) {
    Log::Error("Unable to read the end time of " + row.ToString() + ": " + error.what());
    return nullptr;
  }
}

}  // namespace

QuestManager::QuestManager(Container& container)
    : _loadedQuests(container.Get<GameServerData>().ComputerData.QuestInstances),
      _databaseManager(container.Get<DatabaseManager>()),
      _emailManager(container.Get<EmailChainManager>()),
      _questCharacterManager(container.Get<QuestCharacterManager>()),
      _timeManager(container.Get<TimeManager>()) {}

void QuestManager::OnGameLoaded() {
  _databaseManager.QuestTextDataBlob.EnsureLoaded();
  WhenLoaded({&_databaseManager.TaskTypes, &_databaseManager.BespokeCharacters});
}

void QuestManager::Tick() {
  // Goes backwards, since DeleteQuest erases from this list; the min covers listeners that remove
  // more. If 5 quests shrink to 1 while the last is deleted, i becomes min(4, 1) = 1 and stays in
  // range.
  for (std::size_t i = _loadedQuests.size(); i > 0; i = std::min(i - 1, _loadedQuests.size())) {
    const QuestInstance& quest = *_loadedQuests[i - 1];
    // The comparison is strict: a quest that ends exactly now stays until a later tick.
    if (quest.IsLimitedTime() && quest.EndTime.DateTime() < _timeManager.GetTime()) DeleteQuest(quest.ID, true);
  }
}

// --- coming and going

void QuestManager::GetQuestByID(std::string_view id, Answer callback, bool loadIfMissing) {
  if (loadIfMissing)
    LoadBespokeQuest(id, std::move(callback));
  else
    callback(GetPreloadedQuestByID(id));
}

void QuestManager::LoadBespokeQuest(std::string_view id, Answer callback) {
  if (const auto active = GetPreloadedQuestByID(id)) return callback(active);
  const auto row = _databaseManager.BespokeQuests.GetItemSynchronous(id);
  // A missing row is only warned of here; PopulateLoadedQuest then answers null, so the caller
  // still gets its callback.
  if (!row) Log::Warning("Unable to find QuestInstance for BespokeQuest(" + std::string(id) + ")");
  const auto add = [this, callback = std::move(callback)](std::shared_ptr<QuestInstance> quest) {
    if (!quest) return callback(nullptr);
    // The same quest may have been added while the conversation was loading. The later of two
    // overlapping loads then gets the quest that is there, and the list holds it once.
    if (const auto meanwhile = GetPreloadedQuestByID(quest->ID)) return callback(meanwhile);
    AddQuest(quest);
    callback(quest);
  };
  PopulateLoadedQuest(row, {*this, add});
}

void QuestManager::PopulateLoadedQuest(Maybe<const QuestInstance> row, Answer callback) {
  const auto quest = row ? BeginQuest(*row, _timeManager.GetTime()) : nullptr;
  if (!quest) return callback(nullptr);
  _emailManager.LoadBespokeEmailChain(quest->ChainID, [=](std::shared_ptr<EmailChain> chain) {
    if (!chain) Log::Error("Null chain loaded for " + quest->ChainID);
    callback(chain ? quest : nullptr);
  });
}

void QuestManager::AddQuest(std::shared_ptr<QuestInstance> quest) {
  // In the list before the event, so listeners can already look it up by ID.
  _loadedQuests.push_back(quest);
  OnQuestAdded(quest);
}

void QuestManager::DeleteQuest(std::string_view id, bool teardown) {
  // This shared pointer keeps the quest alive after the erase, for the teardown and the event, and
  // also for an id that is a view of the quest's own ID, as in Tick.
  const auto quest = GetPreloadedQuestByID(id);
  if (!quest)
    return Log::Error("Failed to find quest to delete, this could be due to a scary issue causing orphanned data. ID:" +
                      std::string(id));
  std::erase(_loadedQuests, quest);
  if (!teardown) return;
  _emailManager.RemoveEmail(quest->ChainID);
  _questCharacterManager.RemoveCharacterIfGenerated(quest->CharID);
  OnQuestRemoved(quest);
}

void QuestManager::ClearQuests() {
  // ActiveQuests returns a copy, which the loop can walk while DeleteQuest erases from the real
  // list.
  for (const auto& quest : ActiveQuests()) DeleteQuest(quest->ID, true);
}

// --- those under way

std::shared_ptr<QuestInstance> QuestManager::GetPreloadedQuestByID(std::string_view id) const {
  const auto found = std::ranges::find(_loadedQuests, id, &QuestInstance::ID);
  return found == _loadedQuests.end() ? nullptr : *found;
}

std::vector<std::shared_ptr<TaskInstance>> QuestManager::GetTasksForLoadedQuests(
    std::span<const std::string> ids) const {
  std::vector<std::shared_ptr<TaskInstance>> tasks;
  // IDs without a quest or a current task are skipped, so the result can be shorter than ids and
  // its positions needn't match them.
  for (const std::string& id : ids)
    if (auto task = GetTaskForLoadedQuest(id)) tasks.push_back(std::move(task));
  return tasks;
}

std::shared_ptr<TaskInstance> QuestManager::GetTaskForLoadedQuest(std::string_view id) const {
  const auto quest = GetPreloadedQuestByID(id);
  return quest ? _emailManager.GetCurrentTaskForChain(quest->ChainID) : nullptr;
}
