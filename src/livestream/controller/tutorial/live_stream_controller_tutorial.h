#pragma once
#include "livestream/controller/play/live_stream_controller_ls.h"

// The road of the tutorial's stream: a guide explains the score before it is counted in.
class LiveStreamController_Tutorial : public LiveStreamController_LS {
 public:
  using LiveStreamController_LS::LiveStreamController_LS;

 protected:
  void InGameUILoaded(ILiveStreamInGameView& view) override;
};
