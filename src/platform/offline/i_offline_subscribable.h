#pragma once

// Told when the platform client gets or loses its connection. Derives from Tracked too.
class IOfflineSubscribable {
 public:
  virtual ~IOfflineSubscribable() = default;
  virtual void GoOnline() = 0;
  virtual void GoOffline() = 0;
};
