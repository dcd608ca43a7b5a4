#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "content/rows/dogs/dog_animations.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/task.h"
#include "engine/core/values/values.h"
#include "tutorial/model/i_guidable_object.h"
#include "ui/i_view.h"

class DogModel;
class InventoryItem;
class Object;
struct Touch;

// A dog to be seen: in the sanctuary, on a story's stage or in a window. Its rig arrives some frames after the view;
// the animation last asked for until then starts with it.
//
//   _dogView = _dogViewFactory.CreateDogViewCanvas(dog);
//   _dogView->SetAnimation(DogAnimations::SitFrontHappy, true, false);
struct IDogView : virtual IView, virtual IGuidableObject {
  Event<> OnLoadingComplete;  // also when the rig couldn't be had

  Event<IDogView&> OnDogClick;                 // its bubble was tapped; a tap on its body asks for its info
  Event<DogModel&> OnInfoRequested;            // the camera is on its way to it
  Event<IDogView&, const Touch&> OnDragEvent;  // every move of a drag that began on it
  Event<IDogView&, const Touch&> OnDogTapUp;   // the end of a press on it, wherever the finger is by then
  Event<> OnWardrobeRequested, OnDetailsRequested, OnFriendshipRequested;
  Event<> OnAnimationComplete;  // these two are raised by none of the game's views
  Event<IDogView&, const Touch&> OnDogTapDown;

  virtual const std::string& GetDogID() const = 0;
  virtual bool IsInYarn() const = 0;  // it stands in a story, where it shows no wishes
  virtual void SetIsInYarn(bool isInYarn) = 0;

  // Calls back at the end of every round. Never when that animation plays already, which goes on undisturbed, or
  // while the rig is loading or lacks it.
  virtual void SetAnimation(DogAnimations animation, bool loop, bool immediate,
                            Callback<DogAnimations> callback = {}) = 0;
  virtual void QueueAnimation(DogAnimations animation) = 0;  // looping, after the current round
  virtual std::vector<std::string> GetValidAnimations() const = 0;
  virtual bool SetAnimationFlipped(bool isFlipped) = 0;  // false without a rig

  virtual void SetAnimationItem(const InventoryItem& item) = 0;  // the toy in its mouth; an empty item for none
  // Changes what the dog wears, in the saved game too: a hat replaces a hat, and so on. The default skin first takes
  // everything off.
  virtual void ChangeSkin(std::string_view skinID, bool defaultSkin) = 0;
  virtual void ReloadSkeleton() = 0;  // puts on what the model says it wears

  virtual Object& GetTransform() const = 0;    // also the host for tasks that are to end with the view
  virtual void SetParent(Object& parent) = 0;  // keeps its local place
  virtual void SetViewPosition(Vector2 position) = 0;
  virtual Task SetViewScale(Vector2 targetScale, float scaleTime) = 0;
  virtual void SetOrder(int32_t order) = 0;
  virtual Vector2 GetDogHeadBonePosition() const = 0;
  virtual std::optional<std::array<Vector2, 2>> GetBounds() const = 0;  // in the world: lower left, upper right

  virtual void EnableTaps(bool isEnabled) = 0;  // only noted
  virtual void OpenDogInfo() = 0;
};
