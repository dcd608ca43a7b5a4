/*
 * Gives the renderers their shared icon loading and quantity switch.
 */
#include "ui/slots/renderers/item_slot_renderer.h"

#include "content/bundles/asset_bundle_manager.h"

void ItemSlotRenderer::Initialise(Container& container) { _assetBundleManager = &container.Get<AssetBundleManager>(); }

void ItemSlotRenderer::SetQuantityDisplayed(bool displayed) {
  // A template may lack the quantity sign, but one whose kind calls LoadIcon needs _mainImage,
  // which is used there unchecked.
  if (_quantText) _quantText->SetDisplayed(displayed);
}

void ItemSlotRenderer::LoadIcon(std::string_view bundle, std::string_view name) {
  _assetBundleManager->ShowSprite(bundle, name,
                                  {*this, [this](Asset<Sprite> icon) { _mainImage->SetPicture(std::move(icon)); }});
}
