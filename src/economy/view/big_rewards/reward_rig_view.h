#pragma once
#include <string>

#include "engine/core/run/callback.h"
#include "engine/motion/skeleton.h"
#include "engine/scene/objects/object.h"

class AssetBundleManager;
class DatabaseManager;
class SkeletonView;
struct RewardDisplayParams;

// What rewards come out of, or who brings them: a parcel, a chest, a balloon or a dog, in the SkeletonView beside it.
//
//   _rig->Load(displayParams, {*this, [this](bool isThere) { _rig->Play("Closed", Repeat::Once); }});
class RewardRigView : public Component {
 public:
  // It always answers. A look that has no rig is there at once; a rig or a dog that is missing is logged.
  void Load(const RewardDisplayParams& look, const Callback<bool>& onDone);
  // Completes at the animation's end; none without a rig, and for a dog, who just sits there and is happy.
  Maybe<PlayedAnimation> Play(std::string_view animation, Repeat repeat);

  void SetInitialSkinName(std::string skin) { _initialSkinName = std::move(skin); }  // for the next rig
  void ReloadSkeleton();                                                             // wears all its skins at once
  Maybe<Skeleton> SkeletonInstance() const;

  void Initialise(Container& container) override;

 private:
  void LoadRig(const std::string& name, const Callback<bool>& onDone);
  void LoadDog(const std::string& dogID, const Callback<bool>& onDone);
  void WearInitialSkin();

  float _dogScale = 1;       // dogs are drawn for the room, the rigs for this window
  Handle<Object> _dogLight;  // the rigs have their own

  Maybe<AssetBundleManager> _assetBundleManager;
  Maybe<DatabaseManager> _databaseManager;
  Handle<SkeletonView> _skeletonGraphic;
  std::string _initialSkinName;
  bool _isDog = false;
  DESCRIBE(_dogScale, _dogLight)
};
