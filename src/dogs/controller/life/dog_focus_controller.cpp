/*
 * Holds at most one focused dog model and sets the camera lock to match. The state and the camera
 * change before OnFocusChanged goes out, so listeners find both settled; they get null on release.
 */
#include "dogs/controller/life/dog_focus_controller.h"

#include "dogs/model/dog_model.h"
#include "world/view/interfaces/i_camera_dragger.h"

void DogFocusController::Initialise(Container& container) { _cameraDragger = &container.Get<ICameraDragger>(); }

bool DogFocusController::FocusOnDog(Handle<DogModel> focusedModel) {
  if (_focusedDogModel) return false;
  _focusedDogModel = focusedModel;
  _cameraDragger->LockCamera(static_cast<bool>(focusedModel));
  OnFocusChanged(focusedModel);
  return true;
}

void DogFocusController::UnFocusDog() {
  _focusedDogModel = nullptr;
  _cameraDragger->UnFocus();
  _cameraDragger->LockCamera(false);
  OnFocusChanged(nullptr);
}
