#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/log/errors.h"
#include "engine/motion/particle_view.h"

// Lets a clip begin and end effects by their number:
//
//   <AnimationParticleBridge ParticleSystems="Hearts, Dust"/>
// Nothing in the game uses it yet.
class AnimationParticleBridge : public Component {
 public:
  std::vector<Handle<ParticleView>> ParticleSystems;

  void PlaySystem(int32_t index) { System(index).Play(); }
  void StopSystem(int32_t index) { System(index).Stop(); }  // what has appeared lives out its time

 private:
  ParticleView& System(int32_t index) const {
    if (index < 0 || index >= std::ssize(ParticleSystems)) throw OutOfRangeError("index");
    return *ParticleSystems[index];
  }

  DESCRIBE(ParticleSystems)
  CALLABLE(&AnimationParticleBridge::PlaySystem, &AnimationParticleBridge::StopSystem)
};
