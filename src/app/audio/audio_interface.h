/*
 * Declares the implementation of IAudioInterface together with what it must remember between
 * calls: the effects of the current frame, the music and ambience that play, and when a dog last
 * barked.
 */
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "app/audio/i_audio_interface.h"
#include "engine/core/run/container.h"

class DogSounds;
class Sounds;

// The game's one way to the engine's sounds. App-wide.
class AudioInterface : public Tracked, public IAudioInterface {
 public:
  explicit AudioInterface(Container& container);

  // True only if this very call started the sound.
  bool PlayOneShot(std::string_view eventID) override { return static_cast<bool>(PlayEvent(eventID)); }
  using IAudioInterface::PlayEvent;
  SoundInstance PlayEvent(std::string_view eventID) override;
  void StopEvent(const SoundInstance& instance) override { instance.Stop(); }

  SoundInstance PlayMusic(std::string_view musicEventID = {}) override;
  void StopMusic() override;
  bool PlayAmbience(std::string_view ambienceEventID = {}) override;
  void StopAmbience() override;
  void OverrideAmbienceEvents(std::string_view interiorEventID, std::string_view exteriorEventID) override;

  void SetAudioVolume(float volume) override;
  void SetMusicVolume(float volume) override;
  void SetAmbienceVolume(float volume) override;

  void PlayDogSFX(std::string_view dogID, DogAnimations animation, SoundEmitter& emitter) override;
  void SetGlobalParameter(std::string_view key, float value) override;

 private:
  bool MayBark();

  Sounds& _sounds;
  const DogSounds& _dogSounds;
  // Unscaled time of the last bark that was let through. Empty until then, so the first one
  // needn't wait.
  std::optional<double> _barked;
  // Follows the last "TimeOfDay" parameter and counts as day until one comes.
  bool _isNight = false;

  std::vector<std::string> _startedInFrame;
  uint64_t _frame = 0;  // that these were started in

  // The event of _musicInstance, or empty when no music was started. The two have to change
  // together, since PlayMusic compares only this.
  std::string _currentMusicEventID;
  SoundInstance _musicInstance;

  std::string _interiorEventID = "event:/Ambience/Interior", _exteriorEventID = "event:/Ambience/Exterior";
  // Two instances for the default pair, one for a named ambience, none after a stop. A failed
  // start leaves an empty instance in its place.
  std::vector<SoundInstance> _ambience;
  bool _isAmbienceDefault = false;
};
