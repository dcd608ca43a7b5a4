#pragma once
#include <cstdint>

// What a dog's bubble asks for. Only views and tutorials come up with a greeting or with playing.
enum class DogDesireState : int32_t {
  None,
  WantsStory,
  WantsPetting,
  WantsFood,
  WantsToy,
  WantsGreeting,
  PlayToy,
  CollectLoyalty
};
