#pragma once
#include <memory>

class PlayingSound;

// A sound that was started; copies stand for the same one. Empty when it couldn't be. An effect that
// loops ends with its last copy, and so with its owner; all else plays on.
class SoundInstance {
 public:
  SoundInstance() = default;
  explicit SoundInstance(std::shared_ptr<PlayingSound> sound) : _sound(std::move(sound)) {}

  explicit operator bool() const { return _sound != nullptr; }
  bool IsPlaying() const;  // until it has faded out; never for one that was silent from the start
  void Stop() const;       // fades it out
  void Stop(float seconds) const;

  friend bool operator==(const SoundInstance&, const SoundInstance&) = default;

 private:
  friend class SoundEmitter;
  std::shared_ptr<PlayingSound> _sound;
};
