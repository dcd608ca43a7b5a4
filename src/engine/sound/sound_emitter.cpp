/*
 * Plays an object's sounds through Sounds and keeps their loudness for each ear in step with where
 * the object is in the main camera's view. Play sets the first loudness, and OnLateUpdate slides
 * to the new one each frame while the sound lasts.
 */
#include "engine/sound/sound_emitter.h"

#include <algorithm>

#include "engine/scene/drawing/camera.h"
#include "engine/scene/files/component_types.h"
#include "engine/scene/objects/object.h"
#include "engine/sound/sounds.h"

void SoundEmitter::Initialise(Container& container) { _sounds = &container.Get<Sounds>(); }

// One that was refused because it comes too soon doesn't end what is to be heard.
SoundInstance SoundEmitter::Play(std::string_view path) {
  const SoundInstance instance = _sounds->Start(path, SoundChannel::Effects, Place());
  if (instance.IsPlaying()) std::exchange(_instance, instance).Stop();
  return instance;
}

void SoundEmitter::OnLateUpdate() {
  if (IsPlaying()) _instance._sound->SetPlace(Place(), 0.05f);
}

Voice::Loudness SoundEmitter::Place() const {
  const Handle<Camera> camera = Camera::Main();
  if (!camera) return {};
  const float x = camera->View().WorldToViewport(Owner().Position()).x;
  // At x = 0.25 the left ear gets 1 and the right 0.75. At x = 1.5 it is half a view outside, so
  // 0.5 and 1 are halved to 0.25 and 0.5.
  const float outside = std::max({0.f, -x, x - 1}), side = std::clamp(x - 0.5f, -0.5f, 0.5f);
  const float loudness = std::max(0.f, 1 - outside);
  return Voice::Loudness{std::min(1.f, 1 - side), std::min(1.f, 1 + side)} * loudness;
}

void AddSoundComponents() { ComponentTypes::Add<SoundEmitter>(); }
