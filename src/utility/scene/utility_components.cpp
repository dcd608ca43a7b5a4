/*
 * Registers three component types in one call, which has to come before scene files that name them
 * are read.
 */
#include "utility/scene/utility_components.h"

#include "engine/scene/files/component_types.h"
#include "utility/scene/animation_event_bridge.h"
#include "utility/scene/animation_particle_bridge.h"
#include "utility/scene/event_trigger.h"

void AddUtilityComponents() { ComponentTypes::Add<AnimationParticleBridge, AnimationEventBridge, EventTrigger>(); }
