#pragma once
#include <string_view>

#include "engine/core/run/task.h"
#include "livestream/controller/tutorial/live_stream_request_script.h"

class IAnalytics;
class IGuidanceBlackoutManager;
class InteractionEventManager;

// The first stream's ten lessons: a pat, a treat, a toy, each for a named dog, then a combo. The clock stands still
// until the player has been shown it.
class LiveStreamTutorialController : public LiveStreamRequestScript {
 public:
  explicit LiveStreamTutorialController(Container& container);

 private:
  void InitialSetup();
  void ExplainRequests();
  Callback<> PointAtTrayItem(int32_t index, double delay = 2);
  Callback<> RemindOfRequest();
  Callback<> Completion(int32_t number, bool endsHelp);
  void OnLastSingle();
  void ExplainFreePlay();
  void ShowUntilTapped(std::string_view target, Callback<> onTapped);

  Callback<> BuildRunWithDelay(double delay, Callback<> action);  // a later one takes the place of an earlier one
  void CancelDelayRoutine() { _delayRoutine.Stop(); }
  void LogCompleted(std::string_view lesson);

  IGuidanceBlackoutManager& _blackout;
  InteractionEventManager& _interactionEvents;
  IAnalytics& _analytics;
  TaskRun _delayRoutine;
};
