/*
 * Makes the large picture of a material box by loading its template, copying it under the parent
 * and giving the copy its box. The answer goes to the callback, with null when nothing could be
 * made.
 */
#include "ui/slots/renderers/material_gacha_big_display.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/rows/rewards/material_gacha_box_data.h"
#include "engine/core/log/log.h"

MaterialGachaBigDisplay::Factory::Factory(Container& container)
    : _assetBundleManager(container.Get<AssetBundleManager>()) {}

void MaterialGachaBigDisplay::Factory::CreateDisplay(const MaterialGachaBoxData& data, Object& parent,
                                                     Callback<Handle<MaterialGachaBigDisplay>> callback) const {
  // The parent is kept as a handle because it may go while the template loads. The box data is
  // only referenced and has to live until then.
  const auto create = [&data, parent = Handle(&parent), callback](const Template& found) {
    if (!found)
      Log::Error("Missing prefab for gacha box '" + data.BigDisplayPrefab + "' in bundle '" + data.SmallDisplayBundle +
                 "'");
    if (!found || !parent) return callback(nullptr);
    const auto display = found.Copy(*parent).Get<MaterialGachaBigDisplay>();
    display->SetBox(data);
    callback(display);
  };
  _assetBundleManager.GetTemplateAsync(data.SmallDisplayBundle, data.BigDisplayPrefab, create);
}

void MaterialGachaBigDisplay::SetBox(const MaterialGachaBoxData& data) {
  // Without the override the picture in the template stays.
  if (!_overrideSprite) return;
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(
      data.SmallDisplayBundle, data.SmallDisplaySprite,
      {*this, [this](Asset<Sprite> picture) { _mainImage->SetPicture(std::move(picture)); }});
}
