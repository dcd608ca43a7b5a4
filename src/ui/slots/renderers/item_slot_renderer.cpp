#include "ui/slots/renderers/item_slot_renderer.h"

#include "content/bundles/asset_bundle_manager.h"

void ItemSlotRenderer::Initialise(Container& container) { _assetBundleManager = &container.Get<AssetBundleManager>(); }

void ItemSlotRenderer::SetQuantityDisplayed(bool displayed) {
  if (_quantText) _quantText->SetDisplayed(displayed);
}

// What has been shown before is there at once, so that a list that is filled anew hardly blinks.
void ItemSlotRenderer::LoadIcon(std::string_view bundle, std::string_view name) {
  if (_assetBundleManager->IsSpriteReady(bundle, name))
    return _mainImage->SetPicture(_assetBundleManager->GetSprite(bundle, name));
  _assetBundleManager->GetAssetFromBundleAsync<Sprite>(
      bundle, name, {*this, [this](Asset<Sprite> icon) { _mainImage->SetPicture(std::move(icon)); }});
}
