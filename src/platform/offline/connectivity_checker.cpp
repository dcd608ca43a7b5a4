/*
 * Runs an endless task that has PlatformServer check its connection at a fixed interval, and
 * answers whether the device and the platform client both count as connected.
 */
#include "platform/offline/connectivity_checker.h"

#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/outside/device.h"
#include "platform/platform_server.h"

ConnectivityChecker::ConnectivityChecker(Container& container) : _platformServer(container.Get<PlatformServer>()) {
  Log::Plain("Building ConnectivityChecker");
}

void ConnectivityChecker::StartConnectionCheckingLoop() {
  _platformServer.CheckConnectionStatus();
  // Ends the loop of an earlier start, so that a single one runs, with the present CheckFrequency.
  _loop.Stop();
  _loop = Frame::Tasks().Start(*this, CheckRepeatedly(CheckFrequency));
}

Task ConnectivityChecker::CheckRepeatedly(float frequency) {
  for (;;) {
    co_await UnscaledSeconds(frequency);
    _platformServer.CheckConnectionStatus();
  }
}

bool ConnectivityChecker::IsOnline() const { return Device::Current().IsConnected() && _platformServer.IsOnline(); }
