#pragma once
#include <cstdint>

#include "engine/core/run/event.h"

class Mixer;

// The machine's loudspeakers. Silent while the app is in the background.
class SoundDevice : public Tracked {
 public:
  explicit SoundDevice(Mixer& mixer);  // throws InvalidOperationError when there are none
  ~SoundDevice();
  SoundDevice(const SoundDevice&) = delete;

  bool IsPaused() const { return _isPaused; }  // then it leaves the mixer alone

 private:
  void HandlePause(bool isPaused);
  uint32_t _device = 0;
  bool _isPaused = false;
};
