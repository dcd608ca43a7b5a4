#pragma once
#include <string>
#include <string_view>

enum class DogAnimations : int32_t;

// The path of what a dog is heard to do in an animation: "event:/DogSFX/Beagle/Bark". Empty when it is silent.
std::string DogSoundPath(std::string_view dogID, DogAnimations animation);
