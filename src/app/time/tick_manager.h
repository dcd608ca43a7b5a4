#pragma once
#include <vector>

#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "engine/core/values/date_time.h"

class GameServerData;
class TimeManager;

// Turns the game's clock into a beat for one scene's rules, first of all in every frame. Nothing is heard
// before the first replay of missed time; whoever replays it names the moments at which rules change:
//
//   _tickManager.TickTimeChunks({lastPlayed, buffEnds, now});
class TickManager : public Tracked {
 public:
  explicit TickManager(Container& container);

  void Tick();
  void TickTimeChunks(const std::vector<DateTime>& timeChunks);  // in order
  bool IsTickStarted() const { return _tickStarted; }            // never during a live stream

  Event<> OnTick;                                                 // about once a second
  Event<DateTime> OnApplicationUnpaused;                          // instead, after a gap: the time of the last tick
  Event<DateTime, DateTime> OnPreTimeChunkTick, OnTimeChunkTick;  // start and end

  // For a game that has been loaded, and was maybe played on a clock that was ahead. While the scene lives, it hears of
  // such a clock by itself.
  void FollowClockBack();
  Event<DateTime> OnClockSetBack;  // to this time: for whoever keeps dates outside the saved game

 private:
  TimeManager& _timeManager;
  GameServerData& _gameServerData;
  DateTime _lastUpdate;
  bool _tickStarted = false;
};
