#include "economy/model/buff_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "app/time/tick_manager.h"
#include "app/time/time_manager.h"

BuffManager::BuffManager(Container& container)
    : _activeBuffData(container.Get<GameServerData>().ActiveBuffData),
      _timeManager(container.Get<TimeManager>()),
      _tickManager(container.Get<TickManager>()) {}

void BuffManager::PerformSetup() {
  _tickManager.OnTick.Add<&BuffManager::HandleOnTick>(*this);
  CalculateTimeChunks(_activeBuffData.LastPlayedTime);
  _tickManager.OnApplicationUnpaused.Add<&BuffManager::CalculateTimeChunks>(*this);
}

// A clock that was set back gives no time.
void BuffManager::CalculateTimeChunks(DateTime startTime) {
  const DateTime now = _timeManager.GetTime();
  _tickManager.TickTimeChunks({std::min(startTime, now), now});
  _activeBuffData.LastPlayedTime = now;  // or a game that is saved before the next tick would earn it all again
}

void BuffManager::HandleOnTick() { _activeBuffData.LastPlayedTime = _timeManager.GetTime(); }
