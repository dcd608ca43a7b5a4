/*
 * Asks the bundle manager for one sprite when the object is created, and puts it on the image of
 * the same object when it arrives.
 */
#include "ui/widgets/sprite_asset_bundle_fixer.h"

#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/scene/drawing/image.h"

void SpriteAssetBundleFixer::Initialise(Container& container) {
  _assetBundleManager = &container.Get<AssetBundleManager>();
}

void SpriteAssetBundleFixer::OnCreate() {
  // Without both ids nothing is requested and the image stays as it is.
  if (AssetBundleID.empty() || Trim(SpriteID).empty())
    return Log::Warning("Invalid settings for SpriteAssetBundleFixer " + Owner().Path());
  const auto show = [this](Asset<Sprite> sprite) {
    // The image is looked up on arrival and not beforehand, as it may be missing by then; an empty
    // sprite leaves the present picture in place.
    if (const Handle<Image> image = Owner().Get<Image>(); image && sprite) image->SetPicture(sprite);
  };
  _assetBundleManager->GetAssetFromBundleAsync<Sprite>(AssetBundleID, SpriteID, {*this, show});
}
