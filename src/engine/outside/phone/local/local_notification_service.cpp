#include "engine/outside/phone/local/local_notification_service.h"

#include "engine/core/run/frame.h"
#include "engine/outside/phone/local/phone_screen.h"

LocalNotificationService::LocalNotificationService(Container& container) : _screen(container.Get<PhoneScreen>()) {
  Frame::Add(Step::Update, *this, [this] { ShowWhatIsDue(); });
}

void LocalNotificationService::RequestPermission() {
  if (_kept.IsAllowed || std::exchange(_isAsking, true)) return;
  _screen.Ask({.Title = _screen.Say("PHONE_ALLOW_NOTIFICATIONS", {_screen.AppName()}),
               .Yes = _screen.Say("PHONE_ALLOW"),
               .No = _screen.Say("PHONE_DONT_ALLOW"),
               .Answered = {*this, [this](bool yes) {
                              _isAsking = false;
                              SetPermission(yes ? Permission::Allowed : Permission::Denied);
                            }}});
}

void LocalNotificationService::SetPermission(Permission permission) {
  _kept.IsAllowed = permission == Permission::Pending ? std::nullopt : std::optional(permission == Permission::Allowed);
  _file.NoteChange();
}

INotificationService::Permission LocalNotificationService::GetPermission() const {
  if (!_kept.IsAllowed) return Permission::Pending;
  return *_kept.IsAllowed ? Permission::Allowed : Permission::Denied;
}

void LocalNotificationService::RegisterChannel(const Channel& channel) {
  std::erase_if(_channels, [&](const Channel& known) { return known.Id == channel.Id; });
  _channels.push_back(channel);
}

void LocalNotificationService::Send(const std::string& channelId, const Notification& notification) {
  const int64_t time = notification.FireTime.ToUniversalTime().ToUnixSeconds();
  _kept.Schedule.insert(std::ranges::upper_bound(_kept.Schedule, time, {}, &Scheduled::FireTime),
                        {channelId, notification.Title, notification.Text, notification.SmallIcon, time});
  _file.NoteChange();
}

void LocalNotificationService::CancelAll() {
  _screen.RemoveBanners(_screen.AppName());
  if (_kept.Schedule.empty()) return;
  _kept.Schedule.clear();
  _file.NoteChange();
}

// What came due while the game was closed, or the machine asleep, is old by now.
void LocalNotificationService::ShowWhatIsDue() {
  constexpr int64_t LongestFrame = 15;  // seconds
  const int64_t now = DateTime::UtcNow().ToUnixSeconds();
  const bool isNews = now - std::exchange(_lookedAt, now) <= LongestFrame;
  auto& schedule = _kept.Schedule;
  while (!schedule.empty() && schedule.front().FireTime <= now) {
    const Scheduled due = std::move(schedule.front());
    schedule.erase(schedule.begin());
    _file.NoteChange();
    if (isNews && GetPermission() == Permission::Allowed) _screen.ShowBanner({_screen.AppName(), due.Title, due.Text});
  }
}
