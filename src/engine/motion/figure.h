#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "engine/draw/asset_source.h"
#include "engine/motion/skeleton_data.h"

// What a SkeletonView shows: a skeleton with the pictures of its parts.
struct Figure {
  std::shared_ptr<const SkeletonData> data;
  std::vector<std::shared_ptr<const Sprite>> pictures;  // in the data's order; none where the bundle lacks it

  // From a bundle, in a later frame: Load(assets, "DOG006", "DOG006_SkeletonData", ...). None when it
  // has no such skeleton.
  static void Load(AssetSource& assets, std::string_view bundle, std::string_view name,
                   Callback<std::shared_ptr<const Figure>> then);
};
