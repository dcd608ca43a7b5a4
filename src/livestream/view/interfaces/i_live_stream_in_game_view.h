#pragma once
#include "engine/core/run/callback.h"
#include "ui/i_view.h"

// The screen of a running stream. It follows the executor by itself.
struct ILiveStreamInGameView : virtual IView {
  virtual void PlayCountIn(Callback<> callback) = 0;  // starts the stream's sound
  virtual void PlayScoreIn(Callback<> callback) = 0;  // the bar fills up to the starting score
  virtual void StartLiveStreamAudio() = 0;
  virtual void StopLiveStreamAudio() = 0;
};
