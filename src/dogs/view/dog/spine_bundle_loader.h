#pragma once
#include <string_view>

#include "engine/core/run/callback.h"

class AssetBundleManager;
class Container;
class SkeletonView;

// Gives a SkeletonView, in the world or on a canvas, its figure out of a content bundle. It always calls back; a
// figure that can't be had is logged, and the view stays as it was.
//
//   _loader.LoadSkeletonFromAssetBundle("DOG006", "DOG006", *_rig, {*this, [this] { Dress(); }});
class SpineBundleLoader {
 public:
  explicit SpineBundleLoader(Container& container);

  void LoadSkeletonFromAssetBundle(std::string_view bundleId, std::string_view skeletonName,
                                   SkeletonView& targetRenderer, Callback<> onLoadAction);

 private:
  AssetBundleManager& _assetBundleManager;
};
