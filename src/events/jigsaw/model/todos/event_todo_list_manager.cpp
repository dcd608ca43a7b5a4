/*
 * Keeps the saved slots filled with running to-dos drawn from pools of config IDs. Initialize
 * revives what the save holds, brings slots and pools into line with the config, and only then
 * lets Tick and TryClaimTodo work. Progress arrives through a running to-do's OnProgressMade; a
 * claim marks the slot but leaves its to-do there until a later Tick replaces it. Slots and pools
 * are changed in place in the save data, and the claimable count is taken afresh from the slots
 * rather than adjusted.
 */
#include "events/jigsaw/model/todos/event_todo_list_manager.h"

#include "app/time/time_manager.h"
#include "engine/core/run/clock.h"
#include "engine/core/values/random.h"
#include "events/jigsaw/model/jigsaw_and_raffle_save_data.h"
#include "events/jigsaw/model/todos/event_todo_master_factory.h"

namespace {

// Takes out the first match only, so an ID listed twice stays available once: removing A from A,
// A, B leaves A, B. An ID that isn't there changes nothing.
void RemoveOne(std::vector<std::string>& ids, std::string_view id) {
  if (const auto found = std::ranges::find(ids, id); found != ids.end()) ids.erase(found);
}

}  // namespace

// These are kept as references, so what the container hands out has to outlive the list.
EventTodoListManager::EventTodoListManager(Container& container)
    : _timeManager(container.Get<TimeManager>()),
      _config(container.Get<EventTodoListConfig>()),
      _saveData(container.Get<EventTodoListSaveData>()),
      _masterFactory(container.Get<EventTodoMasterFactory>()),
      _eventSaveData(container.Get<JigsawAndRaffleSaveData>()) {}

// --- from the save

void EventTodoListManager::Initialize() {
  for (const auto& slot : _saveData.SlotInstances) RestoreTodo(*slot);
  MatchSaveToConfig();
  for (const EventTodoPool& pool : _config.Pools)
    if (!pool.NoReplace) Sanitise(pool);
  CalcClaimableTodos();
  _initialized = true;
  OnInitialized();
}

void EventTodoListManager::RestoreTodo(EventTodoSlotInstance& slot) {
  const auto config = _config.GetTodoConfig(slot.ConfigID());
  if (!config) return;
  // Dispose leaves the to-do in its slot, with progress that TaskSave may lack. Without this call
  // it would be rebuilt from the older text.
  slot.BeforeStore();  // if it ran before in this scene
  std::shared_ptr<IEventTodo> todo;
  try {
    todo = _masterFactory.DeserializeTodo(*config, slot.TaskSave);
  } catch (const std::exception& error) {
    Log::Error(error.what());
  }
  if (!todo) return;
  // A claimed to-do only lends its ID and config until the slot is refreshed, so it neither
  // watches the game nor reports.
  if (!slot.Claimed()) {
    todo->Initialize();
    todo->OnProgressMade.Add<&EventTodoListManager::HandleProgress>(*this);
  }
  slot.SetTodoData(std::move(todo), config);
}

// A new slot starts empty and is filled by Tick; a new pool starts full. Slots that the config has
// dropped must go before Sanitise runs, as that uses a slot's config without a check.
void EventTodoListManager::MatchSaveToConfig() {
  for (const EventTodoSlotConfig& slot : _config.Slots)
    if (!_saveData.GetSlot(slot.ID))
      _saveData.SlotInstances.emplace_back(std::make_shared<EventTodoSlotInstance>())->SlotID = slot.ID;
  for (const EventTodoPool& pool : _config.Pools)
    if (!_saveData.GetPool(pool.ID)) _saveData.RemovalPools.push_back({.ID = pool.ID, .ConfigIDs = pool.ConfigIDs});
  std::erase_if(_saveData.SlotInstances, [this](const auto& slot) { return !_config.GetSlot(slot->SlotID); });
}

// The pool becomes all that the tuning lists now and no slot holds.
void EventTodoListManager::Sanitise(const EventTodoPool& pool) {
  // This refers to the saved list itself, so the removals below change the save. Pools with
  // NoReplace never come here, since refilling them would bring back to-dos that are used up.
  std::vector<std::string>& left = _saveData.GetPool(pool.ID)->ConfigIDs = pool.ConfigIDs;
  std::vector<EventTodoSlotInstance*> outdated;
  for (const auto& slot : _saveData.SlotInstances) {
    if (!slot->Todo() || _config.GetSlot(slot->SlotID)->Pool != pool.ID) continue;
    RemoveOne(left, slot->ConfigID());
    if (std::ranges::count(pool.ConfigIDs, slot->ConfigID()) == 0) outdated.push_back(slot.get());
  }
  // Refreshing waits until the held IDs are out of the pool, or a draw could hand out one that a
  // later slot still holds. The outdated ID isn't put back, as the pool no longer lists it.
  for (EventTodoSlotInstance* slot : outdated) {
    Log::Error("Sanitising " + slot->ConfigID());
    RefreshSlot(*slot, *_config.GetSlot(slot->SlotID));
  }
}

// --- refreshing

void EventTodoListManager::Tick() {
  // _lastUpdate starts at minus one second, so the first call after Initialize passes even at time
  // 0.
  if (!_initialized || Clock::UnscaledTime() - _lastUpdate < THROTTLE) return;
  _lastUpdate = Clock::UnscaledTime();
  for (const auto& slot : _saveData.SlotInstances) {
    const auto config = _config.GetSlot(slot->SlotID);
    const auto pool = config ? _config.GetPool(config->Pool) : nullptr;
    if (!pool || !IsDue(*slot, *config)) continue;
    pool->NoReplace ? RefreshSlot(*slot, *config) : RefreshAndReturnSlot(*slot, *config);
  }
  CalcClaimableTodos();
}

bool EventTodoListManager::IsDue(const EventTodoSlotInstance& slot, const EventTodoSlotConfig& config) const {
  const DateTime now = _timeManager.GetTime();
  if (now < GetStartTimeForSlot(config)) return false;
  // The start time comes first, even for a forced refresh. After it, an empty slot is due at once,
  // a forced one whether claimed or not, and any other only when it is claimed and its time has
  // come.
  return !slot.Todo() || slot.ShouldForceRefresh || (slot.Claimed() && now >= GetRefeshTimeForSlot(slot, config));
}

void EventTodoListManager::RefreshAndReturnSlot(EventTodoSlotInstance& slot, const EventTodoSlotConfig& config) {
  // The old ID goes back before the draw, so a pool of one can serve its slot forever. In a
  // sequential pool this rotates: with B, C left and A in the slot, the list becomes B, C, A, and
  // B is drawn.
  if (slot.Todo()) _saveData.GetPool(config.Pool)->ConfigIDs.push_back(slot.ConfigID());
  RefreshSlot(slot, config);
}

void EventTodoListManager::RefreshSlot(EventTodoSlotInstance& slot, const EventTodoSlotConfig& config) {
  slot.StartTime = _timeManager.GetTime();
  DisposeTodo(slot);
  const auto drawn = DrawFromPool(config.Pool);
  slot.SetTodoData(drawn ? GenerateToDo(*drawn) : nullptr, drawn);
  // The new to-do is already in place here, so listeners to OnClaimed find it and not the old one.
  slot.SetClaimed(false);
  slot.ShouldForceRefresh = false;
  OnSlotRefreshed(slot, config);
  // A to-do that was complete from its start could not be counted while it was being made, as the
  // slot didn't hold it yet.
  CalcClaimableTodos();
}

Maybe<const EventTodoListTodoConfig> EventTodoListManager::DrawFromPool(const std::string& poolID) {
  const auto saved = _saveData.GetPool(poolID);
  if (!saved) {
    Log::Error("Null pool for " + poolID);
    return nullptr;
  }
  const EventTodoPool& pool = *_config.GetPool(poolID);
  std::vector<std::string>& left = saved->ConfigIDs;
  if (left.empty()) {
    // A pool with NoReplace may run dry, which just leaves the slot empty.
    if (!pool.NoReplace) Log::Error("No items remaining in pool '" + poolID + "', something has gone wrong");
    return nullptr;
  }
  // The ID is copied because the next line erases the element it came from. It is gone from the
  // pool even if its config turns out to be missing, so the next draw gets another.
  const std::string id = left[pool.Sequential ? 0 : Random::Shared().Next(static_cast<int32_t>(left.size()))];
  RemoveOne(left, id);
  const auto config = _config.GetTodoConfig(id);
  if (!config) Log::Error("Null config for " + id);
  return config;
}

std::shared_ptr<IEventTodo> EventTodoListManager::GenerateToDo(const EventTodoConfig& config) {
  std::shared_ptr<IEventTodo> todo;
  try {
    todo = _masterFactory.GenerateTodo(config);
  } catch (const std::exception& error) {
    Log::Error(error.what());
  }
  if (!todo) return nullptr;
  // Listening starts before Initialize, so progress reported during it is passed on. RestoreTodo
  // does this in the opposite order, and such reports go unheard there.
  todo->OnProgressMade.Add<&EventTodoListManager::HandleProgress>(*this);
  todo->Initialize();
  return todo;
}

bool EventTodoListManager::TryHCRefreshSlot(std::string_view slotID) {
  // Only sets the flag; the next Tick that finds the slot due does the work. The slot must exist.
  _saveData.GetSlot(slotID)->ShouldForceRefresh = true;
  return true;
}

// --- progress and claims

void EventTodoListManager::HandleProgress(IEventTodo& todo, float from, float) {
  // Raised with each report from a complete to-do, so listeners may hear of the same one again.
  if (todo.IsComplete()) OnTodoComplete(todo);
  CalcClaimableTodos();
  OnTodoProgressMade(todo, *_config.GetTodoConfig(todo.ConfigID()), from);
}

bool EventTodoListManager::IsSlotClaimable(std::string_view slotID) const {
  const auto slot = _saveData.GetSlot(slotID);
  return slot && IsSlotClaimable(*slot);
}

bool EventTodoListManager::IsSlotClaimable(const EventTodoSlotInstance& slot) {
  return !slot.Claimed() && slot.Todo() && slot.Todo()->IsComplete();
}

void EventTodoListManager::CalcClaimableTodos() {
  const auto count = static_cast<int32_t>(
      std::ranges::count_if(_saveData.SlotInstances, [](const auto& slot) { return IsSlotClaimable(*slot); }));
  // The new count is stored before listeners are told, so they read the right number. Going from 2
  // to 1 tells them; staying at 1 doesn't.
  if (std::exchange(_claimableTodos, count) != count) OnClaimableUpdated();
}

bool EventTodoListManager::TryClaimTodo(std::string_view slotID) {
  if (!_initialized || !IsSlotClaimable(slotID)) return false;
  EventTodoSlotInstance& slot = *_saveData.GetSlot(slotID);
  // Marking comes first, so a listener that claims the same slot again gets false. Disposal comes
  // last, so OnTodoClaimed still sees a working to-do.
  slot.SetClaimed(true);
  CalcClaimableTodos();
  OnTodoClaimed(*slot.Config(), slot);
  DisposeTodo(slot);
  return true;
}

// The to-do stays in the slot, so its Dispose can run again at the refresh or when the list ends,
// and also on a claimed one that was restored without Initialize.
void EventTodoListManager::DisposeTodo(const EventTodoSlotInstance& slot) {
  if (!slot.Todo()) return;
  slot.Todo()->OnProgressMade.Remove<&EventTodoListManager::HandleProgress>(*this);
  slot.Todo()->Dispose();
}

void EventTodoListManager::Dispose() {
  for (const auto& slot : _saveData.SlotInstances) DisposeTodo(*slot);
  _initialized = false;
}

// --- times

DateTime EventTodoListManager::GetStartTimeForSlot(const EventTodoSlotConfig& config) const {
  return _eventSaveData.PlayerStartEventTime.DateTime().AddSeconds(config.DelayStart);
}

DateTime EventTodoListManager::GetRefeshTimeForSlot(std::string_view slotID) const {
  const auto slot = _saveData.GetSlot(slotID);
  const auto config = _config.GetSlot(slotID);
  return slot && config ? GetRefeshTimeForSlot(*slot, *config) : DateTime::MaxValue();
}

DateTime EventTodoListManager::GetRefeshTimeForSlot(const EventTodoSlotInstance& slot,
                                                    const EventTodoSlotConfig& config) const {
  // A second ago counts as due in IsDue, even though the clock is read twice.
  if (config.RefreshAfterClaim && slot.Claimed()) return _timeManager.GetTime().AddSeconds(-1);
  const TimeSpan period = TimeSpan::FromMinutes(config.RefreshTimeM);
  if (period.Ticks <= 0) return DateTime::MaxValue();
  const DateTime start = slot.StartTime;
  // Rounds the start down to a multiple of the period and adds one period, so slots change
  // together on the clock: with 60 minutes, starts at 10:05 and 10:50 both give 11:00, and 11:00
  // itself gives 12:00.
  return start - TimeSpan(start.Ticks() % period.Ticks) + period;
}

TimeSpan EventTodoListManager::GetRemainingRefreshTimeForSlot(const EventTodoSlotInstance& slot,
                                                              const EventTodoSlotConfig& config) const {
  return _timeManager.GetRemainingTimeUntil(GetRefeshTimeForSlot(slot, config));
}

DateTime EventTodoListManager::GetSoonestRefreshTime() const {
  const DateTime now = _timeManager.GetTime();
  DateTime soonest = DateTime::MaxValue();
  // Slots that are already due are passed over, as the next Tick takes them.
  for (const auto& slot : _saveData.SlotInstances)
    if (const DateTime time = GetRefeshTimeForSlot(slot->SlotID); slot->Claimed() && time > now)
      soonest = std::min(soonest, time);
  return soonest;
}
