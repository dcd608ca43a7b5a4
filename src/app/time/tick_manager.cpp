/*
 * Measures the game's time once a frame, and from the gap since the last beat raises either an
 * ordinary tick or the event for missed time. The time of the last frame is saved with the game,
 * so a clock that was set back also shows after a restart.
 */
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
      _lastUpdate(_timeManager.GetTime()) {}

void TickManager::Tick() {
  const DateTime now = _timeManager.GetTime();
  SerializableDateTime& lastFrame = _gameServerData.GameplayData.LastFrameTime;
  // Must come before the next line, which overwrites the time that tells how far the clock was
  // ahead.
  if (now < lastFrame) FollowClockBack();
  lastFrame = now;
  if (!_tickStarted) return;
  const double gap = (now - _lastUpdate).TotalSeconds();
  // _lastUpdate stays as it is here, so short frames add up until they exceed a second.
  if (gap <= TICK_THRESHOLD) return;
  const DateTime last = std::exchange(_lastUpdate, now);
  if (gap > OFFLINE_THRESHOLD)
    OnApplicationUnpaused(last);
  else
    OnTick();
}

void TickManager::FollowClockBack() {
  const DateTime now = _timeManager.GetTime();
  const DateTime last =
      std::max<DateTime>(_gameServerData.GameplayData.LastFrameTime,
                         _gameServerData.ActiveBuffData.LastPlayedTime);  // earlier builds kept only this
  // Otherwise the gap would be negative, and no tick would come until the clock had caught up.
  _lastUpdate = std::min(_lastUpdate, now);
  StoredDates::FollowClockBack(_gameServerData, now, std::max(last - now, TimeSpan()));
  OnClockSetBack(now);
}

void TickManager::TickTimeChunks(const std::vector<DateTime>& timeChunks) {
  // Three moments make two chunks; a single one makes none, but still starts the beat.
  for (std::size_t i = 1; i < timeChunks.size(); ++i) {
    OnPreTimeChunkTick(timeChunks[i - 1], timeChunks[i]);
    OnTimeChunkTick(timeChunks[i - 1], timeChunks[i]);
  }
  _tickStarted = true;
}
