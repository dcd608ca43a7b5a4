#pragma once
#include <cstdint>

#include "engine/core/run/event.h"
#include "engine/core/run/task.h"

class Mixer;

// The machine's loudspeakers. Silent while the app is in the background. Where there are none, or the headset or the
// sound server goes, it looks for others every few seconds. (On Debian 13 and 14 SDL finds no sound server that has
// begun anew: the game is silent then until its next start.)
class SoundDevice : public Tracked {
 public:
  explicit SoundDevice(Mixer& mixer);
  ~SoundDevice();
  SoundDevice(const SoundDevice&) = delete;

  bool TakesTheMix() const { return _device != 0 && !_isPaused; }  // else it leaves the mixer alone

 private:
  Task StayOpen();
  void Open();
  void HandlePause(bool isPaused);

  Mixer& _mixer;
  uint32_t _device = 0;
  bool _isPaused = false, _isMissing = false;
};
