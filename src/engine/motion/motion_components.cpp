/*
 * Hands the motion components to ComponentTypes as one list, to which a further component type has
 * to be added.
 */
#include "engine/motion/motion_components.h"

#include "engine/motion/animation_show.h"
#include "engine/motion/particle_view.h"
#include "engine/motion/skeleton_view.h"
#include "engine/motion/state_machine.h"
#include "engine/scene/files/component_types.h"

void AddMotionComponents() {
  ComponentTypes::Add<SkeletonView, BoneFollower, ClipPlayer, StateMachine, ParticleView, AnimationShow>();
}
