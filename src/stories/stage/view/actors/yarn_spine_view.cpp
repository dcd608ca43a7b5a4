/*
 * Loads a skeleton into the child "SpineAnimation" and lets commands dress, animate and order it.
 * Initialise has to run first, since the other methods go through the view it finds. Skins and
 * animations are looked up in the skeleton's own data before use, so an unknown name ends in a
 * warning and changes nothing.
 */
#include "stories/stage/view/actors/yarn_spine_view.h"

#include <algorithm>

#include "dogs/view/dog/spine_bundle_loader.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "stories/stage/stage_words.h"

void YarnSpineView::Initialise(Container&) { _skeletonAnimation = Owner().Find("SpineAnimation")->Get<SkeletonView>(); }

void YarnSpineView::Load(const std::string& bundleID, const std::string& spineName, Callback<> onLoaded) {
  // Runs when the loader has answered. It puts on the first skin if there is one, and calls
  // onLoaded even when no skeleton came.
  const auto dress = [this, onLoaded] {
    const Maybe<Skeleton> skeleton = _skeletonAnimation->GetSkeleton();
    if (skeleton && !skeleton->Data().skins.empty()) SetSkin(skeleton->Data().skins.front().name);
    onLoaded();
  };
  GetContainer().Get<SpineBundleLoader>().LoadSkeletonFromAssetBundle(bundleID, spineName, *_skeletonAnimation,
                                                                      {*this, dress});
}

void YarnSpineView::SetSkin(const std::string& skinID) {
  const Maybe<Skeleton> skeleton = _skeletonAnimation->GetSkeleton();
  // Wear takes a list of names, here a list of one that points at skinID itself.
  if (skeleton && std::ranges::count(skeleton->Data().skins, skinID, &SkeletonData::Skin::name))
    skeleton->Wear({&skinID, 1});
  else
    Log::Warning(Format("Skin does not exist: {0}", {skinID}));
}

Task YarnSpineView::SetPositionScale(Vector2 position, float scale, float speed) {
  // The move is only started, not awaited. Both tasks last speed seconds, so waiting for the
  // scaling covers the move as well.
  Start(SetPosition(position, speed));
  co_await SetScale(scale, speed);
}

float YarnSpineView::SetAnimation(const std::string& animationName, bool loop) {
  const Maybe<Skeleton> skeleton = _skeletonAnimation->GetSkeleton();
  if (!skeleton) Log::Warning("Attempted to get animations from skeleton " + ID + " after it is destroyed");
  // The result is the duration of what was started, or 0 if nothing was, so that a caller who
  // waits for it isn't held up by a wrong name.
  if (skeleton && skeleton->Data().FindAnimation(animationName))
    return skeleton->Play(animationName, loop ? Repeat::Loop : Repeat::Once).Duration();
  Log::Warning(Format("Animation does not exist: {0}", {animationName}));
  return 0;
}

void YarnSpineView::OrderSpine(const std::string& spineOrder) {
  // A word that isn't a whole number gives order 0.
  _skeletonAnimation->Order = StageWords::Whole(spineOrder);
}
