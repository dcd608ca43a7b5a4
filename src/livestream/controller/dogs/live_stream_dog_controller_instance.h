#pragma once
#include "dogs/controller/life/dog_controller.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "economy/model/inventory_item.h"

// A dog in the studio. Its scene has no stories, no HUD and no information panel, so it offers none of them. What it
// was playing with has stayed at home.
class LiveStreamDogControllerInstance : public DogController {
 public:
  LiveStreamDogControllerInstance(Container& container, std::shared_ptr<DogModel> dogModel)
      : DogController(container, std::move(dogModel)) {
    OnLoadingComplete.Add(*this, [this] { DogViewInteract()->ForcePlayItemDisplay({}); });
  }
};
