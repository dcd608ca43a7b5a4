/*
 * Loads the pack's picture once, at the start, so SetInstance has to come first; without a
 * definition, or if loading fails, the image stays as it was.
 */
#include "shop/view/side_buttons/image_pack_side_button_view.h"

#include "content/bundles/asset_bundle_manager.h"

void ImagePackSideButtonView::OnStart() {
  DefaultPackSideButtonView::OnStart();
  if (!_instance.Definition) return;
  const auto show = [this](const Asset<Sprite>& picture) {
    if (picture && _mainImage) _mainImage->SetPicture(picture);
  };
  auto& bundles = GetContainer().Get<AssetBundleManager>();
  bundles.GetAssetFromBundleAsync<Sprite>("icons", _instance.Definition->ButtonImageID, {*this, show});
}
