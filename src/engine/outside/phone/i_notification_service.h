#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/date_time.h"
#include "engine/core/described.h"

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

// Stands in where there is no such service: a list of what is to come, "notifications.json" in the data
// folder.
class LocalNotificationService : public INotificationService {
 public:
  struct Scheduled {
    std::string Channel, Title, Text, FireTime;
    DESCRIBE(Channel, Title, Text, FireTime)
  };

  Permission Answer = Permission::Allowed;  // Pending until a test says more

  void RequestPermission() override {}
  Permission GetPermission() const override { return Answer; }
  bool Initialise() override { return true; }
  void RegisterChannel(const Channel&) override {}
  void Send(const std::string& channelId, const Notification& notification) override;
  void CancelAll() override;

  const std::vector<Scheduled>& GetScheduled() const { return _scheduled; }
  static std::string Path();

 private:
  std::vector<Scheduled> _scheduled;
};
