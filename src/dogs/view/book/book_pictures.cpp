/*
 * Requests a sprite from a bundle and puts it on the image when the callback brings one.
 */
#include "dogs/view/book/book_pictures.h"

#include "content/bundles/asset_bundle_manager.h"
#include "engine/scene/drawing/image.h"

void LoadPicture(AssetBundleManager& bundles, std::string_view bundleID, std::string_view name,
                 const Handle<Image>& image) {
  if (!image) return;
  // Captures the handle by value, as the caller's reference may not outlive the request.
  const auto show = [image](Asset<Sprite> picture) {
    if (picture) image->SetPicture(std::move(picture));
  };
  bundles.GetAssetFromBundleAsync<Sprite>(bundleID, name, {*image, show});
}
