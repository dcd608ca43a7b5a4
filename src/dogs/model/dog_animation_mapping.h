#pragma once
#include <string_view>

#include "content/rows/dogs/dog_animations.h"

// Between what a dog is seen doing and the names that rigs and stories have for it.
namespace DogAnimationMapping {

std::string_view Map(DogAnimations animation);               // the rig's name: "Sit_Front/Idle"
DogAnimations GetAnimation(std::string_view animationName);  // from a story's: "SitFrontIdle"

}  // namespace DogAnimationMapping
