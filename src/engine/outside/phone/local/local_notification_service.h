#pragma once
#include <optional>
#include <vector>

#include "engine/core/run/container.h"
#include "engine/outside/phone/i_notification_service.h"
#include "engine/outside/phone/local/kept_file.h"

class PhoneScreen;

// Stands in where there is no such service. The player's answer and what is to come are kept in "notifications.json"
// in the data folder; what falls due while the program runs comes down as a banner.
class LocalNotificationService : public INotificationService, public Tracked {
 public:
  struct Scheduled {
    std::string Channel, Title, Text, SmallIcon;
    int64_t FireTime = 0;  // Unix seconds
    DESCRIBE(Channel, Title, Text, SmallIcon, FireTime)
  };

  explicit LocalNotificationService(Container& container);

  void SetPermission(Permission permission);  // Pending: the player is asked at the next request
  const std::vector<Scheduled>& GetScheduled() const { return _kept.Schedule; }  // the earliest first
  const std::vector<Channel>& GetChannels() const { return _channels; }

  void RequestPermission() override;
  Permission GetPermission() const override;
  bool Initialise() override { return true; }
  void RegisterChannel(const Channel& channel) override;
  void Send(const std::string& channelId, const Notification& notification) override;
  void CancelAll() override;

 private:
  struct Kept {
    std::optional<bool> IsAllowed;
    std::vector<Scheduled> Schedule;
    DESCRIBE(IsAllowed, Schedule)
  };
  void ShowWhatIsDue();

  PhoneScreen& _screen;
  Kept _kept;
  KeptFile _file{"notifications.json", _kept};
  std::vector<Channel> _channels;
  int64_t _lookedAt = 0;  // Unix seconds
  bool _isAsking = false;
};
