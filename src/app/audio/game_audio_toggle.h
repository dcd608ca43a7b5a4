#pragma once
#include "engine/scene/objects/component.h"

// On the main camera: knows whether the player wants the game to be heard over other apps' music. Where the system
// mixes all programs, as on a desktop, there is nothing to switch.
class GameAudioToggle : public Component {
 public:
  void SetIgnoreBackgroundAudio(bool ignores) { _ignoreBackgroundAudio = ignores; }
  bool IgnoresBackgroundAudio() const { return _ignoreBackgroundAudio; }

 private:
  bool _ignoreBackgroundAudio = false;
};
