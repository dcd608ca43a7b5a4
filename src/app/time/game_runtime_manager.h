#pragma once
#include <utility>

#include "engine/core/run/event.h"

// Tells the whole game when the app goes to the background or loses the focus, and who is the first to
// load in this run.
class GameRuntimeManager : public Tracked {
 public:
  GameRuntimeManager();

  bool GetFirstLoadToken() { return std::exchange(_isFirstLoad, false); }  // true once
  void DebugResetFirstLoad() { _isFirstLoad = true; }

  Event<> OnAppPaused;
  Event<bool> OnAppPauseChanged;  // after it; false when the app comes back
  Event<bool> OnAppFocusChange;
  Event<> OnAppLeft;  // after all have heard of a lost focus: the moment to save what they have changed

 private:
  void HandlePause(bool isPaused);
  void HandleFocus(bool hasFocus);

  bool _isFirstLoad = true;
};
