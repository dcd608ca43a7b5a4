/*
 * Gathers the message, the trace, the kept log lines, the saved game as JSON and facts about the
 * device into one record, and hands it to the platform server. The two short forms of LogError
 * only find a trace and then go through the long one.
 */
#include "app/errors/server_error_logger.h"

#include "app/errors/log_handler_manager.h"
#include "app/settings/application_settings.h"
#include "app/settings/device_manager.h"
#include "app/state/game_server_data.h"
#include "engine/core/log/stack_trace.h"
#include "platform/i_platform_server.h"
#include "platform/offline/queued_records.h"

namespace {

// An empty text becomes nullopt, so the record has no message or trace instead of a blank one.
std::optional<std::string> NoneIfEmpty(std::string_view text) {
  return text.empty() ? std::nullopt : std::optional(std::string(text));
}

}  // namespace

ServerErrorLogger::ServerErrorLogger(Container& container)
    : _platformServer(container.Get<IPlatformServer>()),
      _gameServerData(container.Get<GameServerData>()),
      _logHandler(container.Get<LogHandlerManager>()),
      _deviceManager(container.Get<DeviceManager>()),
      _applicationSettings(container.Get<ApplicationSettings>()) {}

// The two platforms count their builds separately; whatever isn't an iPhone gets the Android code.
int32_t ServerErrorLogger::GetVersion() const {
  return Device::Current().IsIPhone() ? _applicationSettings.iosBuildNumber : _applicationSettings.androidVersionCode;
}

void ServerErrorLogger::LogError(std::string_view errorMessage, std::string_view stackTrace) {
  // The log is read during this call, so lines that come later aren't in the report.
  _platformServer.LogError({.version = GetVersion(),
                            .msg = NoneIfEmpty(errorMessage),
                            .trace = NoneIfEmpty(stackTrace),
                            .console = _logHandler.GetLogs(),
                            .userdata = _gameServerData.ToJson(),
                            .build = _deviceManager.GetVersion(),
                            .android = _platformServer.IsAndroid(),
                            .model = DeviceManager::GetDeviceModel()});
}

// Here the trace tells where the error was reported; for an exception it is asked of the
// exception.
void ServerErrorLogger::LogError(std::string_view errorMessage) { LogError(errorMessage, StackTrace::Here()); }
void ServerErrorLogger::LogError(const std::exception& error) { LogError(error.what(), StackTrace::Of(error)); }
