/*
 * Sets the loudness of a started event's voices from its volume, its curves, the channel and the
 * place. Follow, SetVolume and SetPlace each store their factor and let Slide() send the whole
 * product to the voices.
 */
#include "engine/sound/playing_sound.h"

#include <algorithm>
#include <cmath>

#include "engine/sound/sound_instance.h"

// What the curves silence may come back only while the event goes on by itself.
bool PlayingSound::IsPlaying() const {
  return std::ranges::any_of(
      _layers, [this](const Layer& layer) { return !layer.voice->IsOver() && (Event->Loop || layer.curves > 0); });
}

void PlayingSound::Stop(float seconds) {
  // The first stop counts. Later ones don't change its time, and Slide() does nothing from then
  // on, or it would override the fading.
  if (std::exchange(_isStopped, true)) return;
  for (const Layer& layer : _layers) layer.voice->SlideTo({0, 0}, seconds, Voice::Then::End);
}

float PlayingSound::LoudnessOf(const Layer& layer) const {
  // The event's volume is in decibels: 0 gives 1, -20 gives 0.1.
  return std::pow(10.f, Event->Volume / 20) * layer.curves * _volume;
}

void PlayingSound::Slide(float seconds) {
  if (_isStopped) return;
  for (const Layer& layer : _layers) layer.voice->SlideTo(_place * LoudnessOf(layer), seconds);
}

void PlayingSound::Follow(const Parameters& parameters, float seconds) {
  if (Event->Curves.empty()) return;
  for (Layer& layer : _layers) {
    // Each time it starts from 1, so that factors don't pile up. Curves without a sample's name
    // apply to every layer, and a parameter that isn't set counts as 0.
    layer.curves = 1;
    for (const SoundCurve& curve : Event->Curves) {
      if (!curve.Sample.empty() && curve.Sample != layer.voice->CurrentSample()) continue;
      const auto parameter = parameters.find(curve.Parameter);
      layer.curves *= curve.At(parameter == parameters.end() ? 0 : parameter->second);
    }
  }
  Slide(seconds);
}

void PlayingSound::SetVolume(float volume, float seconds) {
  _volume = volume;
  Slide(seconds);
}

void PlayingSound::SetPlace(Loudness place, float seconds) {
  if (_place == place) return;
  _place = place;
  Slide(seconds);
}

bool SoundInstance::IsPlaying() const { return _sound && _sound->IsPlaying(); }
void SoundInstance::Stop() const {
  if (_sound) _sound->Stop();
}
void SoundInstance::Stop(float seconds) const {
  if (_sound) _sound->Stop(seconds);
}
