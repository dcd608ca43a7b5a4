/*
 * Adds both animation bridges to the known component types, in a single call.
 */
#include "utility/utility_components.h"

#include "engine/scene/component_types.h"
#include "utility/animation_event_bridge.h"
#include "utility/animation_particle_bridge.h"

void AddUtilityComponents() { ComponentTypes::Add<AnimationParticleBridge, AnimationEventBridge>(); }
