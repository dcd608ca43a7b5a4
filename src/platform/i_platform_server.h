#pragma once
#include "platform/offline/queued_records.h"

// What the rest of the game sees of the platform client.
class IPlatformServer {
 public:
  virtual ~IPlatformServer() = default;
  virtual bool IsAndroid() const = 0;
  virtual bool IsAmazon() const = 0;
  virtual void LogError(const ErrorLog& log) = 0;
};
