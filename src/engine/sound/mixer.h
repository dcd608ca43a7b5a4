#pragma once
#include <memory>
#include <mutex>
#include <span>
#include <vector>

#include "engine/sound/voice.h"

// Adds up what sounds. A device, or a test, takes the mix on a thread of its own.
class Mixer {
 public:
  static constexpr float Gain = 1.6f;  // the samples leave room for many at once

  void Add(std::shared_ptr<Voice> voice);

  void Mix(std::span<StereoFrame> mix);
  void Skip(double seconds);  // time passes without a listener

 private:
  void TakeAdded();
  void DropEnded();

  std::mutex _addedLock;
  std::vector<std::shared_ptr<Voice>> _added;
  std::vector<std::shared_ptr<Voice>> _voices;  // only the listening thread's
};
