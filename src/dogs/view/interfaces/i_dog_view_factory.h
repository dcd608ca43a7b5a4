#pragma once
#include "dogs/view/interfaces/i_dog_crate_view.h"
#include "dogs/view/interfaces/i_dog_view.h"

// Makes the views of a dog, which must have its description. Who asked for one ends it with DestroySelf.
//
//   _dogView = dynamic_cast<IDogViewInteract*>(_dogViewFactory.CreateDogView(dog).Get());
struct IDogViewFactory {
  virtual ~IDogViewFactory() = default;

  virtual Handle<IDogView> CreateDogView(DogModel& dog) = 0;  // an IDogViewInteract and an IDogViewWorld too
  virtual Handle<IDogCrateView> CreateDogCrateView(DogModel& dog) = 0;
  virtual Handle<IDogView> CreateDogViewCanvas(DogModel& dog) = 0;  // for a window, which gives it its parent
};
