#pragma once
#include <functional>

#include "engine/motion/skeleton_view.h"
#include "stories/stage/view/actors/yarn_actor_view.h"

// Any figure that moves, on the stage: the cat, a parcel. It lies in the child "SpineAnimation", and wears its first
// skin until it is given another.
class YarnSpineView : public YarnActorView, public virtual IYarnSpineView {
 public:
  using Factory = std::function<Handle<YarnSpineView>()>;

  void Load(const std::string& bundleID, const std::string& spineName, Callback<> onLoaded);

  void SetSkin(const std::string& skinID) override;  // one that it hasn't changes nothing
  Task SetPositionScale(Vector2 position, float scale, float speed) override;
  float SetAnimation(const std::string& animationName, bool loop) override;
  void FlipSpine() override { Mirror(_skeletonAnimation->Owner()); }
  void OrderSpine(const std::string& spineOrder) override;
  void SetActive(bool active) override { Owner().SetActive(active); }

  void Initialise(Container& container) override;

 private:
  Handle<SkeletonView> _skeletonAnimation;
};
