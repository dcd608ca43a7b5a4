#include "app/time/tick_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "app/time/stored_dates.h"
#include "app/time/time_manager.h"

namespace {
constexpr double OFFLINE_THRESHOLD = 3, TICK_THRESHOLD = 1;  // seconds
}

TickManager::TickManager(Container& container)
    : _timeManager(container.Get<TimeManager>()),
      _gameServerData(container.Get<GameServerData>()),
      _lastFrame(_timeManager.GetTime()),
      _lastUpdate(_lastFrame) {}

void TickManager::Tick() {
  const DateTime now = _timeManager.GetTime();
  if (const DateTime last = std::exchange(_lastFrame, now); now < last) FollowClockBack(last);
  if (!_tickStarted) return;
  const double gap = (now - _lastUpdate).TotalSeconds();
  if (gap <= TICK_THRESHOLD) return;
  const DateTime last = std::exchange(_lastUpdate, now);
  if (gap > OFFLINE_THRESHOLD)
    OnApplicationUnpaused(last);
  else
    OnTick();
}

void TickManager::FollowClockBack(DateTime lastPlayed) {
  const DateTime now = _timeManager.GetTime();
  _lastUpdate = std::min(_lastUpdate, now);
  StoredDates::FollowClockBack(_gameServerData, now, std::max(lastPlayed - now, TimeSpan()));
  OnClockSetBack(now);
}

void TickManager::TickTimeChunks(const std::vector<DateTime>& timeChunks) {
  for (std::size_t i = 1; i < timeChunks.size(); ++i) {
    OnPreTimeChunkTick(timeChunks[i - 1], timeChunks[i]);
    OnTimeChunkTick(timeChunks[i - 1], timeChunks[i]);
  }
  _tickStarted = true;
}
