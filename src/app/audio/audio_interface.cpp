/*
 * Starts and stops sounds on three channels, each with its own rule for repeats. Effects start
 * once a frame for each event, music goes on when the same piece is asked for again, and ambience
 * is replaced as a whole. The instances of music and ambience are kept in members so that later
 * calls can stop them. Dog sounds take their path from DogSounds and go to the dog's own emitter,
 * with barks limited by MayBark.
 */
#include "app/audio/audio_interface.h"

#include <algorithm>

#include "app/audio/dog_sounds.h"
#include "content/rows/dogs/dog_animations.h"
#include "engine/core/run/clock.h"
#include "engine/sound/sound_emitter.h"
#include "engine/sound/sounds.h"

AudioInterface::AudioInterface(Container& container)
    : _sounds(container.Get<Sounds>()), _dogSounds(container.Get<DogSounds>()) {}

SoundInstance AudioInterface::PlayEvent(std::string_view eventID) {
  // The first call in a new frame empties the list, so it only ever holds what started in the
  // current one.
  if (std::exchange(_frame, Clock::FrameNumber()) != Clock::FrameNumber()) _startedInFrame.clear();
  // A repeat gets an empty instance, so PlayOneShot returns false for it although the sound is
  // heard.
  if (eventID.empty() || std::ranges::count(_startedInFrame, eventID)) return {};
  const SoundInstance instance = _sounds.Start(eventID, SoundChannel::Effects);
  // A failed start isn't noted, so the same event may be tried again within the frame.
  if (instance) _startedInFrame.emplace_back(eventID);
  return instance;
}

// The next piece may be in another key, so the last one is soon gone.
SoundInstance AudioInterface::PlayMusic(std::string_view musicEventID) {
  constexpr float Changeover = 0.4f;  // seconds
  const std::string_view path = musicEventID.empty() ? "event:/Music/MusicRotation" : musicEventID;
  if (path == _currentMusicEventID) return _musicInstance;
  _musicInstance.Stop(Changeover);
  StopMusic();
  _musicInstance = _sounds.Start(path, SoundChannel::Music);
  // Noted only after a successful start. Otherwise the next request for this piece would be taken
  // for one that plays already.
  if (_musicInstance) _currentMusicEventID = path;
  return _musicInstance;
}

void AudioInterface::StopMusic() {
  std::exchange(_musicInstance, {}).Stop();
  _currentMusicEventID.clear();
}

bool AudioInterface::PlayAmbience(std::string_view ambienceEventID) {
  StopAmbience();
  // OverrideAmbienceEvents reads this to tell the pair from an ambience that was asked for by
  // name.
  _isAmbienceDefault = ambienceEventID.empty();
  if (_isAmbienceDefault)
    _ambience = {_sounds.Start(_interiorEventID, SoundChannel::Ambience),
                 _sounds.Start(_exteriorEventID, SoundChannel::Ambience)};
  else
    _ambience = {_sounds.Start(ambienceEventID, SoundChannel::Ambience)};
  // One of the pair is enough for true.
  return std::ranges::any_of(_ambience, &SoundInstance::operator bool);
}

void AudioInterface::StopAmbience() {
  for (const SoundInstance& instance : std::exchange(_ambience, {})) instance.Stop();
}

void AudioInterface::OverrideAmbienceEvents(std::string_view interiorEventID, std::string_view exteriorEventID) {
  // An empty ID means "leave as it is". With two of them nothing changes, so the ambience needn't
  // start over.
  if (interiorEventID.empty() && exteriorEventID.empty()) return;
  if (!interiorEventID.empty()) _interiorEventID = interiorEventID;
  if (!exteriorEventID.empty()) _exteriorEventID = exteriorEventID;
  // Only a running default pair is restarted with the new events. A named ambience plays on, and
  // after a stop there is silence until the next PlayAmbience.
  if (!_ambience.empty() && _isAmbienceDefault) PlayAmbience();
}

void AudioInterface::SetAudioVolume(float volume) { _sounds.SetVolume(SoundChannel::Effects, volume); }
void AudioInterface::SetMusicVolume(float volume) { _sounds.SetVolume(SoundChannel::Music, volume); }
void AudioInterface::SetAmbienceVolume(float volume) { _sounds.SetVolume(SoundChannel::Ambience, volume); }
void AudioInterface::SetGlobalParameter(std::string_view key, float value) {
  // MayBark needs the time of day too, so it is picked up on its way to the engine. As in the
  // ambience manager, 0.5 is night.
  if (key == "TimeOfDay") _isNight = value <= 0.5f;
  _sounds.SetParameter(key, value);
}

void AudioInterface::PlayDogSFX(std::string_view dogID, DogAnimations animation, SoundEmitter& emitter) {
  const std::string path = _dogSounds.PathOf(dogID, animation);
  // MayBark is asked last and only for a greeting that has a path, because asking it uses up the
  // turn.
  if (!path.empty() && (animation != DogAnimations::Greet || MayBark())) emitter.Play(path);
}

// In a full house somebody always barks, with nothing to say. The others only open their mouths.
bool AudioInterface::MayBark() {
  constexpr double DayTurn = 20, NightTurn = 60;  // seconds
  const double now = Clock::UnscaledTime();
  // All dogs share one turn. After a bark at second 100, the next may come at 120 by day or at 160
  // by night, as judged when it is asked for. A refusal doesn't prolong the wait.
  if (_barked && now < *_barked + (_isNight ? NightTurn : DayTurn)) return false;
  _barked = now;
  return true;
}
