#include "app/time/tick_manager.h"

#include "app/time/time_manager.h"

namespace {
constexpr double OFFLINE_THRESHOLD = 3, TICK_THRESHOLD = 1;  // seconds
}

TickManager::TickManager(Container& container)
    : _timeManager(container.Get<TimeManager>()), _lastUpdate(_timeManager.GetTime()) {}

void TickManager::Tick() {
  if (!_tickStarted) return;
  const DateTime now = _timeManager.GetTime();
  const double gap = (now - _lastUpdate).TotalSeconds();
  if (gap <= TICK_THRESHOLD) return;
  const DateTime last = std::exchange(_lastUpdate, now);
  if (gap > OFFLINE_THRESHOLD)
    OnApplicationUnpaused(last);
  else
    OnTick();
}

void TickManager::TickTimeChunks(const std::vector<DateTime>& timeChunks) {
  for (std::size_t i = 1; i < timeChunks.size(); ++i) {
    OnPreTimeChunkTick(timeChunks[i - 1], timeChunks[i]);
    OnTimeChunkTick(timeChunks[i - 1], timeChunks[i]);
  }
  _tickStarted = true;
}
