/*
 * Collects notifications in three lists and hands the chosen ones to the device. Setup starts a
 * task that waits for the permission, initialises the service and begins to follow the app's
 * focus. Each loss of focus in a started game then runs SetNotifications, which cancels the
 * earlier set, lets listeners and producers fill the lists, and empties them again: one from the
 * hour's list, one from the day's, and all the forced ones.
 */
#include "services/model/notifications/push_notification_manager.h"

#include <algorithm>

#include "app/settings/application_settings.h"
#include "app/startup/startable_manager.h"
#include "app/state/game_local_data.h"
#include "app/time/game_runtime_manager.h"
#include "app/time/time_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/outside/phone/i_notification_service.h"
#include "utility/values/date_time_extensions.h"

namespace {

// The profile name is used both to register the channel and to send, so the two have to stay the
// same.
constexpr char NOTIFICATION_PROFILE_NAME[] = "hollowmere", NOTIFICATION_ICON_ID[] = "hmiconsmall";
constexpr int32_t Hour = 3'600, Day = 24 * Hour;

// A time of 23:30 becomes 07:00 the next morning, while one at noon stays as it is.
DateTime OutOfTheNight(DateTime time) {
  return DateTimeExtensions::SkipTimeOfDaySegment(time, PushNotificationManager::NightStartHour,
                                                  PushNotificationManager::NightEndHour);
}

void LogQueueing(int32_t time, const std::string& message) {
  Log::Plain(Format("Queueing notification in {0} seconds with message {1}", {time, message}));
}

}  // namespace

// The producers receive this object before it is fully built. That works because their constructor
// only keeps the reference; it mustn't queue anything.
PushNotificationManager::PushNotificationManager(Container& container)
    : _container(container),
      _service(container.Get<INotificationService>()),
      _gameLocalData(container.Get<GameLocalData>()),
      _producers(container, *this) {}

// --- on and off

void PushNotificationManager::EnableNotifications(bool isEnabled) {
  // Set before Setup, which reads it to choose between starting and cleaning up.
  _gameLocalData.NotificationsEnabled = isEnabled;
  if (!isEnabled) _service.CancelAll();
  Setup();
}

void PushNotificationManager::Setup() {
  if (!_gameLocalData.NotificationsEnabled) return Cleanup();
  _producers.Setup();
  // Setup can be called again while the player is still being asked for permission; the running
  // task is then left to finish.
  if (!_deviceSetup.IsRunning()) _deviceSetup = Frame::Tasks().Start(*this, SetupDevice());
}

Task PushNotificationManager::SetupDevice() {
  using enum INotificationService::Permission;
  _service.RequestPermission();
  while (_service.GetPermission() == Pending) co_await NextFrame();
  // Initialise comes last so that it is only called when everything else holds. The test of
  // _isInitialised keeps a repeated Setup from adding the focus handler twice.
  if (_service.GetPermission() == Allowed && !_isInitialised && _container.Get<ApplicationSettings>().Notifications &&
      _service.Initialise()) {
    _isInitialised = true;
    _service.RegisterChannel({NOTIFICATION_PROFILE_NAME, "Main Channel", "All notifications"});
    _container.Get<GameRuntimeManager>().OnAppFocusChange.Add<&PushNotificationManager::HandleOnAppFocusChanged>(*this);
  }
  if (!_isInitialised) Log::Warning("The notification service is not initialised");
}

void PushNotificationManager::Cleanup() {
  // Stopped first, or a permission granted later could still add the handler after the cleanup.
  // What the device already holds is not cancelled here.
  _deviceSetup.Stop();
  // The handler was added only if this was true, and resetting it makes a second call harmless.
  if (!std::exchange(_isInitialised, false)) return;
  _container.Get<GameRuntimeManager>().OnAppFocusChange.Remove<&PushNotificationManager::HandleOnAppFocusChanged>(
      *this);
}

void PushNotificationManager::Withdraw() {
  // Stops following the focus before cancelling, so that no later loss of focus fills the device
  // again.
  Cleanup();
  _service.CancelAll();
}

// --- the pass

void PushNotificationManager::HandleOnAppFocusChanged(bool isFocused) {
  if (!isFocused && _container.Get<StartableManager>().IsGameStarted()) SetNotifications();
}

void PushNotificationManager::SetNotifications() {
  if (!_gameLocalData.NotificationsEnabled) return;
  // Without this the notifications of the previous pass would stay on the device beside the new
  // ones.
  if (_isInitialised) _service.CancelAll();
  // Listeners queue before the producers do, so at equal priority within a group theirs is the one
  // sent.
  OnPreSchedule();
  _producers.QueueAll();
  // Each list is swapped for an empty one as it is used, so nothing is carried over into the next
  // pass.
  ScheduleBestOf(std::exchange(OneHourNotifications, {}));
  ScheduleBestOf(std::exchange(OneDayNotifications, {}));
  for (const QueuedNotification& forced : std::exchange(ForcedNotifications, {})) ScheduleNotification(forced);
  Log::Plain("QUEUED NOTIFICATIONS");
}

void PushNotificationManager::ScheduleBestOf(const std::vector<QueuedNotification>& candidates) {
  // The maximum of an empty range is undefined, hence the check. Among equal priorities the first
  // queued is taken.
  if (!candidates.empty()) ScheduleNotification(std::ranges::max(candidates, {}, &QueuedNotification::Priority));
}

// The device goes by its own clock, not by the game's.
void PushNotificationManager::ScheduleNotification(const QueuedNotification& notification) {
  const auto& [time, message, title, priority] = notification;
  // The pass may run without an initialised service; it then leaves only log lines and sends
  // nothing.
  if (!_gameLocalData.NotificationsEnabled || !_isInitialised)
    return Log::Plain(Format("Sheduled notification in {0} seconds with message {1}", {time, message}));
  _service.Send(NOTIFICATION_PROFILE_NAME, {title, message, NOTIFICATION_ICON_ID, DateTime::Now().AddSeconds(time)});
}

// --- queueing

std::string PushNotificationManager::DefaultTitle() const {
  return _container.Get<ILocalisationManager>().GetString("NOTIFICATION_DEFAULT_TITLE");
}

// The night is judged by this clock. Only a number of seconds is passed on, which
// ScheduleNotification adds to the device's time.
DateTime PushNotificationManager::LocalNow() const { return _container.Get<TimeManager>().GetLocalisedTime(); }

void PushNotificationManager::QueueNotification(int32_t time, const std::string& message, float priority,
                                                bool skipNight) {
  QueueNotification(time, message, DefaultTitle(), priority, skipNight);
}

void PushNotificationManager::QueueNotification(int32_t time, const std::string& message, const std::string& title,
                                                float priority, bool skipNight) {
  LogQueueing(time, message);
  // The night is skipped before the group is chosen, so the moved time decides. At 22:30 a wait of
  // 3,000 seconds ends at 23:20 and is moved to 07:00, which makes it 30,600 seconds and puts it
  // in the day's group instead of the hour's.
  if (skipNight) {
    const DateTime now = LocalNow(), target = now.AddSeconds(time), moved = OutOfTheNight(target);
    Log::Plain(Format("Skipping night from {0}", {target.ToString("s")}));
    Log::Plain(Format("Skipping night to {0}", {moved.ToString("s")}));
    time = ToInt((moved - now).TotalSeconds());
  }
  // Beyond a day priorities no longer count and the notification is always sent, out of the night
  // even if skipNight was false.
  if (time > Day) return ForceQueueNotification(time, message, title, true);
  (time <= Hour ? OneHourNotifications : OneDayNotifications).push_back({time, message, title, priority});
}

void PushNotificationManager::ForceQueueNotification(const NotificationData& notification) {
  ForceQueueNotification(notification.Time, notification.Message, notification.SkipNight);
}

void PushNotificationManager::ForceQueueNotification(int32_t time, const std::string& message, bool) {
  ForceQueueNotification(time, message, DefaultTitle(), true);
}

void PushNotificationManager::ForceQueueNotification(int32_t time, const std::string& message, const std::string& title,
                                                     bool skipNight) {
  LogQueueing(time, message);
  // Only callers that give a title of their own can get past this with false; the overload without
  // one passes true.
  if (skipNight) {
    const DateTime now = LocalNow();
    time = ToInt((OutOfTheNight(now.AddSeconds(time)) - now).TotalSeconds());
  }
  ForcedNotifications.push_back({time, message, title});
}
