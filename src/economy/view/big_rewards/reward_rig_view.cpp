/*
 * Loads the figure that the display params ask for into the SkeletonView on the same object, and
 * plays animations on it. Load goes by DisplayType to LoadRig, which fetches a Figure from the
 * rewards bundle, or to LoadDog, which looks up the dog's row and then its skeleton. Both see to
 * the initial skin before they report success through onDone, so the caller may play an animation
 * right there.
 */
#include "economy/view/big_rewards/reward_rig_view.h"

#include <algorithm>

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "dogs/view/dog/spine_bundle_loader.h"
#include "economy/model/rewards/reward_display_params.h"
#include "engine/core/log/log.h"
#include "engine/motion/skeleton_view.h"

void RewardRigView::Initialise(Container& container) {
  _assetBundleManager = &container.Get<AssetBundleManager>();
  _databaseManager = &container.Get<DatabaseManager>();
  _skeletonGraphic = Owner().Get<SkeletonView>();
}

void RewardRigView::Load(const RewardDisplayParams& look, const Callback<bool>& onDone) {
  if (_dogLight) _dogLight->SetActive(look.DisplayType == RewardDisplayTypes::DOG);
  switch (look.DisplayType) {
    case RewardDisplayTypes::PARCEL:
      // An empty SkinID leaves a name given earlier through SetInitialSkinName in force.
      if (!look.SkinID.empty()) SetInitialSkinName(look.SkinID);
      // A TargetID of nothing but spaces counts as empty and gets the standard parcel.
      return LoadRig(Trim(look.TargetID).empty() ? "Parcel_SkeletonData" : look.TargetID, onDone);
    case RewardDisplayTypes::LEVELUP:
      return LoadRig("LevelUp_SkeletonData", onDone);
    case RewardDisplayTypes::DOG:
      return LoadDog(look.TargetID, onDone);
    default:
      return onDone(true);
  }
}

void RewardRigView::LoadRig(const std::string& name, const Callback<bool>& onDone) {
  // Both parameters are references, and [=] copies what they refer to, as the figure may arrive
  // after LoadRig has returned.
  const auto show = [=, this](std::shared_ptr<const Figure> figure) {
    if (!figure) {
      Log::Error("Failed to find spineasset " + name);
      return onDone(false);
    }
    _skeletonGraphic->SetFigure(std::move(figure));
    WearInitialSkin();
    onDone(true);
  };
  Figure::Load(*_assetBundleManager, "rewards", name, {*this, show});
}

void RewardRigView::LoadDog(const std::string& dogID, const Callback<bool>& onDone) {
  const auto seat = [=, this] {
    const Maybe<Skeleton> dog = SkeletonInstance();
    if (!dog) return onDone(false);
    // Set before onDone, whose receiver may call Play at once: from here on Play does nothing, so
    // the dog's own animation below isn't replaced.
    _isDog = true;
    Owner().SetLocalScale(_dogScale);
    SetInitialSkinName("01");
    WearInitialSkin();
    dog->Play("Sit_Front/Happy", Repeat::Once);
    onDone(true);
  };
  // The first of two steps: the row names the skeleton to load, and seat runs when the loader
  // calls back.
  const auto load = [=, this](Maybe<const DogDescription> dog) {
    Log::Plain((dog ? "Dog ID found: " : "No Dog description for ID: ") + dogID);
    if (!dog) return onDone(false);
    Owner().GetContainer().Get<SpineBundleLoader>().LoadSkeletonFromAssetBundle(dogID, dog->SpineSkeleton,
                                                                                *_skeletonGraphic, {*this, seat});
  };
  _databaseManager->DogDescriptions.GetItemAsync(dogID, {*this, load});
}

// One that the rig doesn't have leaves it in its first.
void RewardRigView::WearInitialSkin() {
  // Needs a skeleton in place, as the pointer isn't tested; LoadRig sets a figure first and
  // LoadDog checks for one.
  Skeleton& skeleton = *SkeletonInstance();
  if (std::ranges::count(skeleton.Data().skins, _initialSkinName, &SkeletonData::Skin::name) > 0)
    skeleton.Wear({&_initialSkinName, 1});
}

void RewardRigView::ReloadSkeleton() {
  const Maybe<Skeleton> skeleton = SkeletonInstance();
  if (!skeleton) return;
  std::vector<std::string> mixed;
  for (const SkeletonData::Skin& skin : skeleton->Data().skins) mixed.push_back(skin.name);
  skeleton->Wear(mixed);
}

Maybe<PlayedAnimation> RewardRigView::Play(std::string_view animation, Repeat repeat) {
  const Maybe<Skeleton> skeleton = SkeletonInstance();
  return skeleton && !_isDog ? &skeleton->Play(animation, repeat) : nullptr;
}

Maybe<Skeleton> RewardRigView::SkeletonInstance() const { return _skeletonGraphic->GetSkeleton(); }
