/*
 * Loads the picture of a skin from the bundle and hands out the skin's name when the button is
 * tapped.
 */
#include "dogs/view/wardrobe/skin_display_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "ui/buttons/i_button_view.h"

void SkinDisplayView::Initialise(Container&) {
  _icon = Owner().Find("Icon")->Get<Image>();
  Owner().Get<IButtonView>()->OnButtonTap.Add(*this, [this](IButtonView&) { OnChangeSkinRequested(_skin); });
}

void SkinDisplayView::SetElements(std::string skin) {
  _skin = std::move(skin);
  // The request remembers its skin, so a picture that arrives after SetElements got another name
  // is dropped.
  const auto show = [this, asked = _skin](Asset<Sprite> icon) {
    if (asked == _skin) _icon->SetPicture(std::move(icon));
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>("skins", _skin, {*this, show});
}
