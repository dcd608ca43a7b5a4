/*
 * Carries events from the schedule or the saved game into running scenes and back into the save.
 * OnGameLoadComplete restores the saved runs first; until the last of them has reported back,
 * IsReady is false and nothing new is started or written. After that Tick looks for due rows about
 * once a minute. Both ways meet in LoadLTEvent, which loads the scene, then the row, then the
 * data, and then activates. The ids in _loading and _leftOut keep a run from being started twice
 * or tried over and over.
 */
#include "events/core/lt_event_manager.h"

#include "app/commands/command_manager.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "app/time/time_manager.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/scene/files/scene_files.h"
#include "quests/model/unlock_manager.h"
#include "ui/hud/button_manager.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

// Twice as many as run at once: when the clock is put right, the runs of the wrong date end, too.
constexpr std::size_t MostEnded = 10;

LTEventServerDataStore EntryOf(const LTEventBase& event) {
  return {event.UniqueID(), event.ConfigID(), event.BundleID(), event.SerializeServerData()};
}

}  // namespace

LTEventManager::LTEventManager(Container& container)
    : _container(container),
      _eventServerData(container.Get<GameServerData>().LTEventData),
      _timeManager(container.Get<TimeManager>()),
      _buttonManager(container.Get<ButtonManager>()),
      _sceneLoader(container.Get<ISceneLoader>()) {
  Log::Plain(Format("LTEVENT: Started with {0} entries", {std::ssize(_eventServerData.SerializedData)}));
  container.Get<PersistenceManager>().OnPreSave.Add<&LTEventManager::HandleOnPreSave>(*this);
  // The notice board may just have been unlocked, so due events start now and not at the next
  // minute's check.
  _buttonManager.OnActiveButtonsChanged.Add(*this, [this](ButtonIDs) { CheckForNewLTEvents(); });
  // The save of a scene change may have to wait for one under way, and then comes when the events have gone.
  _sceneLoader.OnSceneUnloading.Add(*this, [this] {
    // After the data has been cleared, writing here would put the running events back into it.
    if (IsReady() && !_eventServerData.Cleared) WriteEvents();
  });
  AddCommands();
}

void LTEventManager::AddCommands() {
  const auto start = [this](const std::vector<std::string>& words, const Callback<>& onComplete) {
    // The command's own name is words[0], so three arguments make 4 words.
    if (words.size() == 4) return StartFreshLTEvent(words[1], words[2], words[3], onComplete);
    Log::Plain("startevent <eventID> [<eventConfigID> <eventBundleID>]");
    onComplete();
  };
  const auto stop = [this](const std::vector<std::string>& words, const Callback<>& onComplete) {
    words.size() > 1 ? StopLTEvent(words[1], onComplete) : onComplete();
  };
  auto& commands = _container.Get<CommandManager>();
  commands.AddCommand(*this, "startevent", start, "usage: startevent <eventID> <eventConfigID> <eventBundleID>");
  commands.AddCommand(*this, "stopevent", stop, "usage: stopevent <eventID>");
}

bool LTEventManager::HasScene(std::string_view configID) const {
  return _container.Get<SceneFiles>().HasScene(configID);
}

bool LTEventManager::LTEventsEnabled() const { return _buttonManager.IsButtonActive(ButtonIDs::NOTICEBOARD); }

Handle<LTEventBase> LTEventManager::GetLTEvent(std::string_view id) const {
  for (const Handle<LTEventBase>& event : CurrentLTEvents)
    if (event && event->UniqueID() == id) return event;
  return nullptr;
}

// --- restoring

void LTEventManager::OnGameLoadComplete() {
  // A second call ends here because _data is set. Without a schedule the count stays at 1, so
  // IsReady never becomes true.
  if (_data || !(_data = LTEventSchedule::Load(_container))) return;
  SanityCheckSerializedData();
  DeserializeAllLTEvents();
  // Takes off the schedule's own step. With no saved events this brings 1 to 0, and
  // OnLoadingComplete is sent right away.
  OnEventFinishedLoading();
}

void LTEventManager::SanityCheckSerializedData() {
  std::set<std::string> seen;
  std::erase_if(_eventServerData.SerializedData, [&](const LTEventServerDataStore& entry) {
    if (Trim(entry.LTEventUniqueID).empty() || Trim(entry.LTEventConfigID).empty() ||
        Trim(entry.LTEventBundleID).empty())
      return true;
    if (!HasScene(entry.LTEventConfigID)) {
      Log::Warning("LTEVENT: could not find scene for serialized event '" + entry.LTEventConfigID + "', removing!");
      return true;
    }
    // Of several entries with the same id the first stays and the later ones are dropped.
    if (seen.insert(entry.LTEventUniqueID).second) return false;
    Log::Error("Attempted to load duplicate event:" + entry.LTEventUniqueID);
    return true;
  });
}

void LTEventManager::DeserializeAllLTEvents() {
  Log::Plain(Format("LTEVENT: Restoring {0} events", {std::ssize(_eventServerData.SerializedData)}));
  // Comes on top of the schedule's step: two saved events make 3, and it takes three calls of
  // OnEventFinishedLoading to reach 0.
  _initialised += static_cast<int32_t>(_eventServerData.SerializedData.size());
  for (const LTEventServerDataStore& entry : _eventServerData.SerializedData)
    LoadLTEvent(RowOf(entry), entry.Data, {*this, [this] { OnEventFinishedLoading(); }});
}

// A run that the schedule no longer knows is long over. It still ends as itself, knows what it has paid, and pays the
// rest by the tuning of its kind's next run.
LTEventScheduleData LTEventManager::RowOf(const LTEventServerDataStore& entry) const {
  LTEventScheduleData row;
  if (const auto known = _data->GetItem(entry.LTEventUniqueID)) {
    row = *known;
  } else {
    Log::Warning("LTEVENT: No schedule found for event " + entry.LTEventUniqueID);
    row.ID = entry.LTEventUniqueID;
    row.LTEventBundleID = entry.LTEventBundleID;
    const auto isOfItsKind = [&](const auto& other) { return other.LTEventConfigID == entry.LTEventConfigID; };
    if (const auto kind = _data->GetItemsWhere(isOfItsKind); !kind.empty())
      row.LTEventTuningData = kind.front().LTEventTuningData;
  }
  // The saved kind wins over the schedule's, since this is the scene whose presence was checked
  // and whose event wrote the data.
  row.LTEventConfigID = entry.LTEventConfigID;
  return row;
}

void LTEventManager::OnEventFinishedLoading() {
  // Loads that fail count down too, so one unreadable event doesn't hold up the others.
  if (--_initialised != 0) return;
  Log::Plain("Sending LTEventManager.OnLoadingComplete");
  OnLoadingComplete();
}

// --- starting

void LTEventManager::Tick() {
  if (!IsReady()) return;
  // Goes by index because a tick may complete its event, which erases it from this list and would
  // invalidate an iterator.
  for (std::size_t i = 0; i < CurrentLTEvents.size(); ++i)
    if (const auto tickable = dynamic_cast<ITickableEvent*>(CurrentLTEvents[i].Get())) tickable->Tick();
  const DateTime now = _timeManager.GetTime();
  // After a check at 12:00:00, a tick at 12:01:00 still returns and one at 12:01:01 goes on. A
  // clock that was set back to 11:00 is checked at once, or nothing would start for an hour.
  if (now >= _lastUpdate && now - _lastUpdate <= TICK_RATE) return;
  _lastUpdate = now;
  CheckForNewLTEvents();
}

void LTEventManager::CheckForNewLTEvents() {
  if (!IsReady() || !LTEventsEnabled()) return;
  const DateTime now = _timeManager.GetTime();
  for (const LTEventScheduleData& row : _data->GetItems()) {
    // Runs start from PreStartTime, ahead of StartTime, so that they can show their waiting state.
    // Both ends are exclusive.
    if (now <= row.PreStartTime || now >= row.EndTime) continue;
    if (!_container.Get<UnlockManager>().IsUnlocked(row.UnlockReqID, true)) {
      Log::Warning("LTEVENT: Not starting " + row.ID + " due to milestone =" + row.UnlockReqID + "= not reached");
    } else if (!GetLTEvent(row.ID) && !_loading.contains(row.ID) && !_leftOut.contains(row.ID)) {
      Log::Plain("LTEVENT: Starting fresh scheduled LTEvent " + row.ID);
      StartFreshLTEvent(&row);
    }
  }
}

void LTEventManager::StartFreshLTEvent(Maybe<const LTEventScheduleData> row, Callback<> onDone) {
  if (!row) {
    Log::Error("LTEVENT: Null LTEventScheduleProvided");
    return onDone();
  }
  // A run that is there or on its way counts as done, so callers may ask again freely.
  if (GetLTEvent(row->ID) || _loading.contains(row->ID)) return onDone();
  if (HasScene(row->LTEventConfigID)) {
    // When the clock goes back into the time of a run that has ended, it resumes from its kept
    // data and still knows what it has paid. A fresh start would forget that.
    const auto& ended = _eventServerData.Ended;
    const auto before = std::ranges::find(ended, row->ID, &LTEventServerDataStore::LTEventUniqueID);
    return LoadLTEvent(*row, before == ended.end() ? std::nullopt : std::optional(before->Data), std::move(onDone));
  }
  Log::Error("LTEVENT: The build has no scene '" + row->LTEventConfigID + "' for event " + row->ID);
  // Keeps the regular check from trying this row again every minute.
  _leftOut.insert(row->ID);
  onDone();
}

void LTEventManager::StartFreshLTEvent(std::string_view id, Callback<> onDone) {
  StartFreshLTEvent(_data ? _data->GetItem(id) : nullptr, std::move(onDone));
}

void LTEventManager::StartFreshLTEvent(std::string id, std::string configID, std::string bundleID, Callback<> onDone) {
  LTEventScheduleData row;
  row.ID = std::move(id);
  row.LTEventConfigID = std::move(configID);
  row.LTEventBundleID = std::move(bundleID);
  row.PreStartTime = _timeManager.GetTime();
  row.StartTime = row.PreStartTime.AddMinutes(10);
  row.EndTime = row.PreStartTime.AddDays(1);
  // Makes the run known to later lookups by id, such as those for its row when the next scene
  // restores it.
  if (_data) _data->AddDebugItem(row);
  // The address of a local is enough, as LoadLTEvent copies the row before the scene starts
  // loading.
  StartFreshLTEvent(&row, std::move(onDone));
}

void LTEventManager::LoadLTEvent(LTEventScheduleData row, std::optional<std::string> savedData, Callback<> onDone) {
  _loading.insert(row.ID);
  const auto take = [=, this](Handle<LTEventBase> event, Handle<Scene> scene) {
    if (_sceneLoader.IsDestroyed()) return;  // the next scene's manager takes it up
    // ShutdownForReset empties _loading, so a scene that arrives after it is unloaded again and
    // its event never starts.
    const bool isWanted = _loading.erase(row.ID) > 0;
    if (event && isWanted) return StartLTEventWithSchedule(*event, row, savedData, onDone);
    if (!event)
      Log::Error(Format("LTEVENT: Null LTEventBase component for '{0}' in SceneName {0}", {row.LTEventConfigID}));
    if (scene) _sceneLoader.UnloadScene(*scene);
    onDone();
  };
  _sceneLoader.LoadSceneAdditiveAsync<LTEventBase>({.SceneName = row.LTEventConfigID, .Contract = row.ID},
                                                   {*this, take});
}

// One event that can't be read must keep no other from running and being saved.
void LTEventManager::StartLTEventWithSchedule(LTEventBase& event, const LTEventScheduleData& row,
                                              const std::optional<std::string>& savedData, const Callback<>& onDone) {
  // These two are built back to front: LoadConfigData calls fill, and fill's load calls activate.
  // The row has to come first, because restoring an event compares the clock with its dates.
  const Callback<> activate(event, [this, &event, onDone] { StartConfiggedAndLoadedLTEvent(event, onDone); });
  const auto fill = [&event, savedData, activate] {
    savedData ? event.LoadFromServerData(*savedData, activate) : event.InitialiseFresh(activate);
  };
  // Also catches what fill throws when it is called from within LoadConfigData, so unreadable
  // saved data ends up here as well.
  try {
    event.LoadConfigData(row, {event, fill});
  } catch (const std::exception& error) {
    Log::Error(Format("LTEVENT: Leaving out {0}, which can't be read: {1}", {row.ID, error.what()}));
    _leftOut.insert(row.ID);
    _sceneLoader.UnloadScene(event.Owner().GetScene());
    onDone();
  }
}

void LTEventManager::StartConfiggedAndLoadedLTEvent(LTEventBase& event, const Callback<>& onDone) {
  // Listed and listened to before it is activated: an event restored after its end may complete
  // during Activate, and HandleOnLTEventComplete must find it in the list.
  CurrentLTEvents.emplace_back(&event);
  event.OnLTEventComplete.Add<&LTEventManager::HandleOnLTEventComplete>(*this);
  // Makes sure that onDone runs once, even when Activate calls back and then fails. The copies of
  // done share one callback, and the first call empties it. A second call would bring _initialised
  // to -1 in the end, and IsReady would stay false.
  const auto awaited = std::make_shared<Callback<>>(onDone);
  const auto done = [awaited] { std::exchange(*awaited, {})(); };
  if (!Frame::Guard([&] { event.Activate(done); })) done();
}

// --- ending

// Its scene stays, idle, until the game's scene is left.
void LTEventManager::HandleOnLTEventComplete(const std::string& id) {
  const Handle<LTEventBase> event = GetLTEvent(id);
  if (!event) return;
  event->OnLTEventComplete.Remove<&LTEventManager::HandleOnLTEventComplete>(*this);
  std::erase(CurrentLTEvents, event);
  // Without this the run would be restored as a running one in the next scene.
  std::erase_if(_eventServerData.SerializedData, [&](const auto& entry) { return entry.LTEventUniqueID == id; });
  KeepEnded(*event);
}

void LTEventManager::KeepEnded(const LTEventBase& event) {
  auto& ended = _eventServerData.Ended;
  // An older entry of the same run is replaced, and the run moves to the end as the newest.
  std::erase_if(ended, [&](const auto& entry) { return entry.LTEventUniqueID == event.UniqueID(); });
  ended.push_back(EntryOf(event));
  // The eleventh entry pushes out the one at the front, which was kept longest ago.
  if (ended.size() > MostEnded) ended.erase(ended.begin());
}

void LTEventManager::StopLTEvent(std::string_view id, Callback<> onDone) {
  if (const Handle<LTEventBase> event = GetLTEvent(id)) return event->ForceEnd(std::move(onDone));
  onDone();
}

void LTEventManager::ShutdownForReset() {
  // Walks over a copy, since ForceEnd may complete an event and so erase it from CurrentLTEvents.
  for (const Handle<LTEventBase>& event : std::vector(CurrentLTEvents)) {
    event->ForceEnd({});
    event->FlagFatalError();  // or it would end once more by the clock, into the new game
  }
  CurrentLTEvents.clear();
  _loading.clear();
  // Otherwise the new game would resume these runs with what the old one had collected.
  _eventServerData.Ended.clear();
}

// --- saving

void LTEventManager::HandleOnPreSave() {
  // The flag holds for one save only: this one is skipped, and the next writes the events again.
  if (std::exchange(_eventServerData.Cleared, false))
    Log::Plain("LTEVENT: Skipped saving due to debug cleared data");
  else if (!IsReady())
    Log::Plain("LTEVENT: Failed to serialize, init not complete");
  else
    WriteEvents();
}

void LTEventManager::WriteEvents() {
  const auto hasGone = [](const Handle<LTEventBase>& event) { return !event; };
  // Leaves the stored entries as they are; a list without the events that have gone would lose
  // their progress.
  if (std::ranges::any_of(CurrentLTEvents, hasGone)) return;  // the scene is being taken down

  std::vector<LTEventServerDataStore> entries;
  for (const Handle<LTEventBase>& event : CurrentLTEvents) {
    try {
      entries.push_back(EntryOf(*event));
    } catch (const std::exception& error) {
      Log::Error(Format("LTEVENT: Failed to serialize {0}: {1}", {event->UniqueID(), error.what()}));
    }
  }
  // Must run before the assignment below, which throws the old entries away.
  for (LTEventServerDataStore& entry : _eventServerData.SerializedData)
    if (IsKeptAsStored(entry.LTEventUniqueID)) entries.push_back(std::move(entry));
  _eventServerData.SerializedData = std::move(entries);
}

// A later download or build may be able to read it.
bool LTEventManager::IsKeptAsStored(const std::string& id) const {
  // An event that was left out but has been started since is already written from its live state,
  // and its old entry would be a duplicate.
  if (!_leftOut.contains(id) || GetLTEvent(id)) return false;
  const auto row = _data->GetItem(id);
  // Once the run is over or its row has left the schedule, the unread entry is dropped.
  return row && _timeManager.GetTime() <= row->EndTime;
}

// --- what others ask

bool LTEventManager::AnyAlerts() const {
  return std::ranges::any_of(CurrentLTEvents, [](const auto& event) { return event->DoShowEventBoardAlert(); });
}

// Goes by StartTime, so a run that is already in its waiting state is still announced. Rows
// without a text, or still locked for the player, are passed over.
std::vector<IEventNotificationSource::FutureEvent> LTEventManager::GetFutureEventsWithStartNotifications() {
  std::vector<FutureEvent> events;
  if (!_data || !LTEventsEnabled()) return events;
  const DateTime now = _timeManager.GetTime();
  const auto& unlocks = _container.Get<UnlockManager>();
  for (const LTEventScheduleData& row : _data->GetItems())
    if (row.StartTime > now && !row.StartNotificationLocID.empty() && unlocks.IsUnlocked(row.UnlockReqID, true))
      events.push_back({row.StartTime, row.StartNotificationLocID});
  return events;
}

std::vector<NotificationData> LTEventManager::GetNextNotificationsForRunningEvents() {
  std::vector<NotificationData> notifications;
  for (const Handle<LTEventBase>& event : CurrentLTEvents)
    std::ranges::move(event->GetNextNotification(), std::back_inserter(notifications));
  return notifications;
}
