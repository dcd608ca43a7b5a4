#pragma once
#include "app/controllers/controller_base.h"

class DogModel;
struct ICameraDragger;

// The one dog that the player is busy with. Meanwhile the camera can't be dragged.
class DogFocusController : public ControllerBase {
 public:
  void Initialise(Container& container);

  bool FocusOnDog(Handle<DogModel> focusedModel);  // false while another one is focused
  void UnFocusDog();
  Handle<DogModel> GetFocusedDogController() const { return _focusedDogModel; }

  Event<Handle<DogModel>> OnFocusChanged;

 private:
  Handle<ICameraDragger> _cameraDragger;
  Handle<DogModel> _focusedDogModel;
};
