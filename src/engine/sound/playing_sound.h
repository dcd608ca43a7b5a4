#pragma once
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/sound/sound_event.h"
#include "engine/sound/voice.h"

enum class SoundChannel : int32_t { Effects, Music, Ambience };  // each as loud as the player wants it

// An event that was started: one voice, or one for each sample whose loudness follows parameters.
class PlayingSound {
 public:
  using Parameters = std::unordered_map<std::string, float>;
  using Loudness = Voice::Loudness;

  PlayingSound(std::shared_ptr<const SoundEvent> event, SoundChannel channel)
      : Event(std::move(event)), Channel(channel) {}

  const std::shared_ptr<const SoundEvent> Event;
  const SoundChannel Channel;
  bool IsHeldBack = false;  // it begins when it is let go

  void Add(std::shared_ptr<Voice> voice) { _layers.push_back({std::move(voice)}); }
  bool IsPlaying() const;
  bool IsStopped() const { return _isStopped; }
  void Stop() { Stop(Event->IsMusic() ? 1.5f : 0.4f); }
  void Stop(float seconds);

  // What makes it louder or softer: the event's curves, the channel's volume, the place it comes from.
  void Follow(const Parameters& parameters, float seconds);
  void SetVolume(float volume, float seconds);
  void SetPlace(Loudness place, float seconds);

  template <class Visit>
  void ForEachVoice(const Visit& visit) const {
    for (const Layer& layer : _layers) visit(layer.voice);
  }
  template <class Visit>
  void ForEachHeard(const Visit& visit) const {  // (sample's name, loudness)
    for (const Layer& layer : _layers)
      if (const float loudness = LoudnessOf(layer); loudness > 0 && !layer.voice->IsOver())
        visit(layer.voice->CurrentSample(), loudness);
  }

 private:
  struct Layer {
    std::shared_ptr<Voice> voice;
    float curves = 1;
  };
  float LoudnessOf(const Layer& layer) const;
  void Slide(float seconds);

  std::vector<Layer> _layers;
  float _volume = 1;
  Loudness _place;
  bool _isStopped = false;
};
