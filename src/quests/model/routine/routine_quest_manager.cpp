/*
 * Keeps the slots of routine quests filled, swaps quests on request and works out the waits. Once
 * the tables are loaded, Tick has CheckQuests look at each slot: an empty one whose wait is over
 * is given to GenQuest, and one whose quest can no longer be found is emptied. An answer may come
 * later, so _asyncLock marks the slot until then, and PlaceQuest writes the quest's ID and the
 * time into the saved data. Swaps go through ClearSlot and GenQuest as well, but without the wait.
 */
#include "quests/model/routine/routine_quest_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/log/errors.h"
#include "engine/core/values/values.h"
#include "quests/model/generation/quest_generator.h"

namespace {

constexpr float HoursToFreeRefresh = 8;

}  // namespace

RoutineQuestManager::RoutineQuestManager(Container& container)
    : _questManager(container.Get<IQuestManager>()),
      _timeManager(container.Get<TimeManager>()),
      _questGenerator(container.Get<QuestGenerator>()),
      _gameServerData(container.Get<GameServerData>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _data(_gameServerData.ComputerData.RoutineQuestData) {}

// With a buff of 0.5, an amount of 10 becomes 15.
int32_t RoutineQuestManager::GetBuffedAmount(int32_t amount) const {
  return ToInt(static_cast<float>(amount) * (1 + OutcomeAmmountBuff));
}

// The generator's tables too: slots that are due together are then filled in turn, each unlike those before.
void RoutineQuestManager::OnGameLoaded() {
  // Loads in two stages, first these tables and then the generator's; GetQuestCD runs last and
  // opens the gate that holds Tick back.
  WhenLoaded({&_databaseManager.SanctuaryLevels, &_databaseManager.RoutineForcedQuests},
             {*this, [this] { _questGenerator.LoadTables({*this, [this] { GetQuestCD(); }}); }});
}

void RoutineQuestManager::GetQuestCD() {
  const int32_t level = _gameServerData.SanctuaryData.Level;
  const auto row = _databaseManager.SanctuaryLevels.GetItemSynchronous(ToText(level));
  // Returns with _loadComplete unchanged, so after a failed first load Tick fills nothing.
  if (!row) return Log::Warning(Format("No routine quests: there is no sanctuary level {0}", {level}));
  _questCD = row->RTaskCD;
  // Emptied first so that loading again does not double the list. The saved ForcedQuestsShown is
  // an index into it, so a change in the order of the rows changes which quests a player still
  // gets.
  _forcedQuestIDs.clear();
  for (const RoutineForcedQuest* forced : _databaseManager.RoutineForcedQuests.GetAllItemsSynchronous())
    _forcedQuestIDs.push_back(forced->ID);
  _loadComplete = true;
}

// --- keeping the slots filled

void RoutineQuestManager::Tick() {
  if (_loadComplete) CheckQuests();
}

void RoutineQuestManager::CheckQuests() {
  if (_gameServerData.ComputerData.ResetRoutine) ResetAll();
  for (Slot slot = 0; slot < RoutineQuestData::NUM_ROUTINE; ++slot) {
    if (_asyncLock[slot]) continue;
    if (_data.CurrentIDs[slot].empty()) {
      // A slot that was never used has the time MinValue and is therefore due at once.
      if (TimeUntilDue(slot) < TimeSpan()) GenQuest(slot, {});
    } else if (!_questManager.GetPreloadedQuestByID(_data.CurrentIDs[slot])) {
      // The quest is gone already, so only the slot is reset; its wait starts now.
      ClearSlot(slot);
    }
  }
}

void RoutineQuestManager::ResetAll() {
  // Dropped first, so that one request causes one reset and not one on every tick.
  _gameServerData.ComputerData.ResetRoutine = false;
  for (Slot slot = 0; slot < RoutineQuestData::NUM_ROUTINE; ++slot) RefreshSlot(slot, PaidBy::Other, {});
}

void RoutineQuestManager::ClearSlot(Slot slot) {
  _data.CurrentIDs[slot].clear();
  _data.Time[slot] = _timeManager.GetTime();
  _data.HasAdSkipped[slot] = false;
}

void RoutineQuestManager::GenQuest(Slot slot, Callback<> onComplete) {
  // The order of the tests matters: the lock is taken only when quests are active, as otherwise no
  // answer would ever come to release it.
  if (!_data.QuestsActive || std::exchange(_asyncLock[slot], true)) return;
  const IQuestManager::Answer place(*this, [=, this](const std::shared_ptr<QuestInstance>& quest) {
    // Released before the callback, so that the callback can start another fill of this slot.
    // Without a quest the slot keeps its old time and is tried again once due.
    _asyncLock[slot] = false;
    if (quest) PlaceQuest(slot, *quest);
    onComplete();
  });
  // The count rises with the request, not with the answer, so slots due in the same pass ask for
  // different quests. With two written quests and a count of 0, slots 0 and 1 take them and slot 2
  // gets a generated one.
  if (static_cast<std::size_t>(_data.ForcedQuestsShown) < _forcedQuestIDs.size())
    _questManager.LoadBespokeQuest(_forcedQuestIDs[_data.ForcedQuestsShown++], place);
  else
    _questGenerator.GenerateRandomQuest(Random::Shared().Range(0, 3), QuestType::Routine, false, place,
                                        CurrentQuestIDs());
}

void RoutineQuestManager::PlaceQuest(Slot slot, const QuestInstance& quest) {
  // A slot that is already taken keeps its quest, and the newcomer is deleted instead of being
  // left without a slot.
  if (!_data.CurrentIDs[slot].empty()) return _questManager.DeleteQuest(quest.ID, true);
  _data.CurrentIDs[slot] = quest.ID;
  _data.Time[slot] = _timeManager.GetTime();
}

// --- how they stand

std::optional<RoutineQuestManager::Slot> RoutineQuestManager::SlotOf(std::string_view questID) const {
  const auto found = std::ranges::find(_data.CurrentIDs, questID);
  // An empty ID would match an empty slot, so it is ruled out here.
  if (questID.empty() || found == _data.CurrentIDs.end()) return std::nullopt;
  return found - _data.CurrentIDs.begin();
}

std::vector<std::string> RoutineQuestManager::CurrentQuestIDs() const {
  std::vector<std::string> ids(_data.CurrentIDs.begin(), _data.CurrentIDs.end());
  std::erase(ids, "");
  return ids;
}

bool RoutineQuestManager::IsTimeForANewQuest() const { return std::ranges::count(_data.CurrentIDs, "") == 0; }

// Gives TimeSpan::MaxValue when no slot is empty, which a caller must not show as a real wait.
TimeSpan RoutineQuestManager::NextQuestTime() const {
  TimeSpan next = TimeSpan::MaxValue();
  for (Slot slot = 0; slot < RoutineQuestData::NUM_ROUTINE; ++slot)
    if (_data.CurrentIDs[slot].empty()) next = std::min(next, TimeUntilDue(slot));
  return next;
}

TimeSpan RoutineQuestManager::TimeUntilDue(Slot slot) const {
  // With a wait of 30 minutes, a slot emptied 10 minutes ago gives 20 minutes, and one emptied 40
  // minutes ago gives minus 10.
  return TimeToNew() - (_timeManager.GetTime() - _data.Time[slot]);
}

TimeSpan RoutineQuestManager::TimeToNew() const { return TimeSpan::FromMinutes(_questCD); }

TimeSpan RoutineQuestManager::TimeToFreeRefresh() const {
  // A buff of 1 halves the 8 hours to 4.
  return TimeSpan::FromHours(HoursToFreeRefresh / (1 + RefreshTimerBuff));
}

// --- swapping

bool RoutineQuestManager::IsQuestSkipFree(std::string_view questID) const {
  const auto quest = _questManager.GetPreloadedQuestByID(questID);
  return quest && _timeManager.GetTime() - quest->CreatedTime > TimeToFreeRefresh();
}

bool RoutineQuestManager::IsQuestSkipAd(std::string_view questID) const {
  const auto slot = SlotOf(questID);
  if (!slot) throw ArgumentError("Not a routine quest: " + std::string(questID));
  return !_data.HasAdSkipped[*slot];
}

int32_t RoutineQuestManager::GetRefreshHCCost(std::string_view questID) const {
  return _questManager.GetPreloadedQuestByID(questID) ? REFRESH_HC_COST : 0;
}

void RoutineQuestManager::RefreshQuest(std::string_view questID, Callback<> onComplete) {
  if (const auto slot = SlotOf(questID)) RefreshSlot(*slot, PaidBy::Other, std::move(onComplete));
}

void RoutineQuestManager::RefreshQuestAdWatch(std::string_view questID, Callback<> onComplete) {
  if (const auto slot = SlotOf(questID)) RefreshSlot(*slot, PaidBy::Video, std::move(onComplete));
}

void RoutineQuestManager::RefreshCompletedQuest(Callback<> onCompleted) {
  const auto empty = std::ranges::find(_data.CurrentIDs, "");
  if (empty != _data.CurrentIDs.end()) GenQuest(empty - _data.CurrentIDs.begin(), std::move(onCompleted));
}

// A video stays spent for the quest that it brings.
void RoutineQuestManager::RefreshSlot(Slot slot, PaidBy paidBy, Callback<> onComplete) {
  // The quest is deleted while the slot still names it, since ClearSlot wipes the ID. ClearSlot
  // also resets HasAdSkipped, so the flag has to be set after it. If the fill brings nothing, the
  // slot waits its normal time.
  if (const auto quest = _questManager.GetPreloadedQuestByID(_data.CurrentIDs[slot]))
    _questManager.DeleteQuest(quest->ID, true);
  ClearSlot(slot);
  _data.HasAdSkipped[slot] = paidBy == PaidBy::Video;
  GenQuest(slot, std::move(onComplete));
}
