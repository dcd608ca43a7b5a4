#pragma once
#include <string>

#include "engine/core/data/described.h"
#include "engine/scene/objects/component.h"

// A sound for clips and action lists to play:
//
//   <SoundCue Sound="event:/SFX/UI/SmallSparkles"/>      <call time="0.2" do="SoundCue.Play"/>
class SoundCue : public Component {
 public:
  std::string Sound;

  void Play();

 private:
  DESCRIBE(Sound)
  CALLABLE(&SoundCue::Play)
};
