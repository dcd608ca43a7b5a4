#pragma once
#include "engine/core/container.h"
#include "engine/core/date_time.h"

class TickManager;
class TimeManager;
struct ActiveBuffData;

// Lets the whole game catch up on the time that it missed, at its start and after each pause.
class BuffManager : public Tracked {
 public:
  explicit BuffManager(Container& container);

  void PerformSetup();  // once, late in the scene's start: from then on the game ticks

 private:
  void CalculateTimeChunks(DateTime startTime);
  void HandleOnTick();

  ActiveBuffData& _activeBuffData;
  TimeManager& _timeManager;
  TickManager& _tickManager;
};
