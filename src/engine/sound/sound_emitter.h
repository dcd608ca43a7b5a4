#pragma once
#include "engine/scene/objects/component.h"
#include "engine/sound/playing_sound.h"
#include "engine/sound/sound_instance.h"

class Sounds;

// Lets an object be heard, one sound at a time, from where it is: to the left or right in the main
// camera's view, and fainter the further it is outside.
class SoundEmitter : public Component {
 public:
  SoundInstance Play(std::string_view path);
  bool IsPlaying() const { return _instance.IsPlaying(); }
  void Stop() const { _instance.Stop(); }

  void Initialise(Container& container) override;
  void OnLateUpdate() override;
  void OnDestroy() override { Stop(); }

 private:
  Voice::Loudness Place() const;

  Maybe<Sounds> _sounds;
  SoundInstance _instance;
};

void AddSoundComponents();
