#pragma once
#include <string_view>

#include "engine/sound/sound_instance.h"

class SoundEmitter;
enum class DogAnimations : int32_t;

// All that is heard, by the paths of assets/sounds/events.json: "event:/SFX/UI/GenericButton". What can't be
// played is logged and does no harm.
struct IAudioInterface {
  virtual ~IAudioInterface() = default;

  // Starts a sound once a frame at most, however many ask for it.
  virtual bool PlayOneShot(std::string_view eventID) = 0;
  virtual SoundInstance PlayEvent(std::string_view eventID) = 0;  // a loop lasts as long as somebody keeps this
  // At the main camera or nowhere: it is where the listener is, so both sound the same.
  SoundInstance PlayEvent(std::string_view eventID, bool /*addPosition*/) { return PlayEvent(eventID); }
  virtual void StopEvent(const SoundInstance& instance) = 0;  // which may be empty

  // Music and ambience go on over scene changes. What plays already isn't begun again.
  virtual SoundInstance PlayMusic(std::string_view musicEventID = {}) = 0;  // none: the music of the day
  virtual void StopMusic() = 0;
  virtual bool PlayAmbience(std::string_view ambienceEventID = {}) = 0;  // none: indoors and outdoors together
  virtual void StopAmbience() = 0;
  virtual void OverrideAmbienceEvents(std::string_view interiorEventID, std::string_view exteriorEventID) = 0;

  virtual void SetAudioVolume(float volume) = 0;  // of effects; all three from 0 to 1
  virtual void SetMusicVolume(float volume) = 0;
  virtual void SetAmbienceVolume(float volume) = 0;

  virtual void PlayDogSFX(std::string_view dogID, DogAnimations animation, SoundEmitter& emitter) = 0;
  virtual void SetGlobalParameter(std::string_view key, float value) = 0;
};
