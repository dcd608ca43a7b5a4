#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "engine/draw/asset_source.h"
#include "engine/sound/mixer.h"
#include "engine/sound/playing_sound.h"
#include "engine/sound/sound_device.h"
#include "engine/sound/sound_instance.h"

// Plays the events of sounds/events.json, which come with the program. Bound in the app's container, so
// that music goes on over scene changes.
//
//   const SoundInstance rain = sounds.Start("event:/Ambience/Exterior", SoundChannel::Ambience);
//   sounds.SetParameter("Rain", 0.5f);
//   rain.Stop();
//
// A scene that is being built may change its mind about the music: what is asked for behind the closed circle begins a
// moment after it has opened, and only the last wish is heard.
//
// Without a device, and while the app is in the background, sounds pass with the frames' time and nobody hears them.
class Sounds : public Tracked {
 public:
  explicit Sounds(Container& container);
  void OpenDevice() { _device.emplace(_mixer); }

  // Empty, with a warning, when there is no such event. One that is started again too soon is silent.
  SoundInstance Start(std::string_view path, SoundChannel channel, Voice::Loudness place = {});

  void SetVolume(SoundChannel channel, float volume);  // from 0 to 1
  void SetSilent(bool isSilent);                       // all goes on, unheard
  void SetParameter(std::string_view name, float value);

  struct Heard {
    std::string Path, Sample;
    float Loudness;
  };
  std::vector<Heard> WhatSounds() const;  // in the order in which it began

  // For who records what a player would hear, without a device.
  Event<const Heard&> OnStart;
  Event<std::span<const StereoFrame>> OnMixed;  // each frame's

  Mixer& GetMixer() { return _mixer; }

 private:
  struct Known {
    std::shared_ptr<const SoundEvent> event;
    std::optional<double> started;
    std::size_t last = SIZE_MAX;  // the sample that was picked
  };

  void Update();
  void BeginMusic();
  void Announce(const PlayingSound& sound) const;
  void MixForListeners();
  bool IsDrownedOut(const SoundEvent& event) const;
  void DrownOutLesser(const SoundEvent& event) const;
  bool MakeRoomFor(const SoundEvent& event);
  std::size_t Pick(Known& known) const;
  std::shared_ptr<Voice> MakeVoice(const SoundEvent& event, std::vector<std::string> samples);
  float VolumeOf(const PlayingSound& sound) const;
  void HushMusic();

  AssetSource& _assets;
  std::unordered_map<std::string, Known> _events;
  PlayingSound::Parameters _parameters;
  std::array<float, 3> _volumes{1, 1, 1};
  std::vector<std::shared_ptr<PlayingSound>> _playing;
  bool _isSilent = false;
  bool _isMusicHushed = false;  // by other music that was started as an effect
  double _musicBegins = 0;      // that is held back

  Mixer _mixer;
  std::optional<SoundDevice> _device;  // takes from the mixer until it ends
};
