#pragma once
#include <string_view>

#include "engine/core/run/lifetime.h"

class AssetBundleManager;
class Image;

// Shows a picture of a bundle once it has come. One that is missing leaves the image as it is.
//
//   LoadPicture(*_assetBundleManager, dog.ID, dog.Description->Icon, _dogPortrait);
void LoadPicture(AssetBundleManager& bundles, std::string_view bundleID, std::string_view name,
                 const Handle<Image>& image);
