#pragma once
#include <string>

#include "engine/scene/objects/object.h"

class AssetBundleManager;

// Fetches the picture of the image beside it from a bundle, without its window waiting for it.
//
//   <Image/><SpriteAssetBundleFixer AssetBundleID="icons" SpriteID="trophy"/>
// Nothing in the game uses it yet.
class SpriteAssetBundleFixer : public Component {
 public:
  std::string AssetBundleID, SpriteID;

  void Initialise(Container& container) override;
  void OnCreate() override;

 private:
  Maybe<AssetBundleManager> _assetBundleManager;
  DESCRIBE(AssetBundleID, SpriteID)
};
