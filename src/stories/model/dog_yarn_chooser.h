#pragma once
#include "dogs/model/dog_model.h"

// Which story a dog has to tell. In a scene without a chooser dogs tell none.
class DogYarnChooser {
 public:
  Maybe<const DogYarn> GetYarnForDog(const DogModel& dog) const { return dog.GetWaitingYarn(); }
};
