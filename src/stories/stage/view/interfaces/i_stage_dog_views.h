#pragma once
#include <string>

#include "dogs/view/interfaces/i_dog_view.h"

// Where the dogs of the stage lie in the scene.
struct ISpineAnimationHolderView : virtual IView {
  virtual void AddSpineAnimation(DogModel& dogModel, Callback<IDogView&> onCompleteAction) = 0;  // answers at once
};

// A dog on the stage without a model: a rig, or a picture in its place.
struct IDisplayedDogView : virtual IView {
  virtual void RunAnimation(const std::string& name) = 0;
  virtual Task MoveToPosition(Vector2 position, float speed) = 0;  // units a second
  virtual void SetDog(const std::string& dogID, Callback<> onComplete) = 0;
  virtual Vector2 GetDogHeadBonePosition() const = 0;
  virtual void JumpToPosition(Vector2 position) = 0;
  virtual std::string GetDogID() const = 0;
  virtual void SetParent(Object& parent) = 0;
  virtual Task SetPortrait(std::string portraitID) = 0;
};
