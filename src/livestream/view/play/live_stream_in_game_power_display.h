#pragma once
#include "livestream/view/play/live_stream_power_display.h"

// The level, and how much more each request is worth for the sanctuary's power; both as the stream begins.
class LiveStreamInGamePowerDisplay : public LiveStreamPowerDisplay {
 public:
  void OnCreate() override;
  void OnUpdate() override {}

 private:
  Handle<Label> _bonusText;
  DESCRIBE_MORE(LiveStreamPowerDisplay, _bonusText)
};
