#pragma once
#include <cstdint>
#include <string>

#include "engine/core/values/date_time.h"

// Messages that the device shows at a given time, also while the game isn't running.
class INotificationService {
 public:
  enum class Permission : int32_t { Pending, Allowed, Denied };
  struct Channel {
    std::string Id, Name, Description;
  };
  struct Notification {
    std::string Title, Text, SmallIcon;
    DateTime FireTime;  // local
  };

  virtual ~INotificationService() = default;
  virtual void RequestPermission() = 0;  // asks the player, if need be
  virtual Permission GetPermission() const = 0;
  virtual bool Initialise() = 0;
  virtual void RegisterChannel(const Channel& channel) = 0;
  virtual void Send(const std::string& channelId, const Notification& notification) = 0;
  virtual void CancelAll() = 0;  // those to come and those on the screen
};
