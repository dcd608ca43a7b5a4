#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/data/described.h"

enum class DogAnimations : int32_t;

// What dogs are heard to do. Only barks differ from breed to breed, as assets/settings/dog_barks.json says.
class DogSounds {
 public:
  std::string PathOf(std::string_view dogID, DogAnimations animation) const;  // "event:/DogSFX/Beagle/Bark"; or silence

 private:
  struct Bark {
    std::string DogID, Breed;
    DESCRIBE(DogID, Breed)
  };
  std::vector<Bark> _barks;
  DESCRIBE_AS("Barks", _barks)
};
