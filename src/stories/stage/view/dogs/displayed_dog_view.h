#pragma once
#include <functional>

#include "engine/motion/skeleton_view.h"
#include "engine/scene/drawing/sprite_view.h"
#include "stories/stage/view/interfaces/i_stage_dog_views.h"

struct DogDescription;

// The older dog of the stage, which no command makes: a rig in its child "SkeletonAnimation", or in place of that a
// picture in its child "Portrait".
class DisplayedDogView : public Component, public virtual IDisplayedDogView {
 public:
  using Factory = std::function<Handle<DisplayedDogView>()>;

  void SetDog(const std::string& dogID, Callback<> onComplete) override;  // calls back without a row, too
  std::string GetDogID() const override;
  void RunAnimation(const std::string& name) override;
  Task SetPortrait(std::string portraitID) override;

  Task MoveToPosition(Vector2 position, float speed) override;
  void JumpToPosition(Vector2 position) override { Owner().SetPosition(position); }
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  Vector2 GetDogHeadBonePosition() const override;

  void Initialise(Container& container) override;

 private:
  void LoadSkeleton(Callback<> onComplete);
  void ShowSkeleton(bool isShown);

  Handle<SkeletonView> _dogSkeletonAnimation;
  Handle<SpriteView> _portrait;
  Maybe<const DogDescription> _dog;
};
