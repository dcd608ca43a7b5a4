#pragma once
#include "dogs/controller/life/dog_controller.h"

// A dog in the studio. Its scene has no stories, no HUD and no information panel, so it offers none of them.
class LiveStreamDogControllerInstance : public DogController {
 public:
  using DogController::DogController;
};
