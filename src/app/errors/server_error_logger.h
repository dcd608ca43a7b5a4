#pragma once
#include <exception>
#include <string_view>

#include "engine/core/run/container.h"

class DeviceManager;
class GameServerData;
class IPlatformServer;
class LogHandlerManager;
struct ApplicationSettings;

// Reports an error to the platform server, with the saved game and the last lines of the log; offline it
// waits until there is a connection. Each call is a report.
class ServerErrorLogger : public Tracked {
 public:
  explicit ServerErrorLogger(Container& container);

  void LogError(std::string_view errorMessage, std::string_view stackTrace);
  void LogError(std::string_view errorMessage);  // with the calls that led here
  void LogError(const std::exception& error);
  int32_t GetVersion() const;  // the build number

 private:
  IPlatformServer& _platformServer;
  const GameServerData& _gameServerData;
  const LogHandlerManager& _logHandler;
  const DeviceManager& _deviceManager;
  const ApplicationSettings& _applicationSettings;
};
