/*
 * Turns a part type into a button: the enum's name serves as object name, text key and icon name.
 * Renaming a value therefore needs the text and the icon renamed too.
 */
#include "profile/view/editor/avatar_catagory_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"

void AvatarCatagoryView::Initialise(Container&) {
  _button->OnButtonTap.Add(*this, [this](IButtonView&) { OnSortTypeRequested(_buttonType); });
}

void AvatarCatagoryView::SetElements(AvatarPartTypes buttonType) {
  _buttonType = buttonType;
  Owner().Name = NameOf(buttonType);
  // Head, for example, looks up AVATAR_PART_HEAD.
  _text->SetText(GetContainer().Get<ILocalisationManager>().GetString("AVATAR_PART_" + ToUpper(NameOf(buttonType))));
  // The icon is loaded asynchronously, so the button can be up before its picture is.
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(
      "avatarparts", NameOf(buttonType), {*_icon, [this](Asset<Sprite> icon) { _icon->SetPicture(icon); }});
  SetSelected(false);
}

void AvatarCatagoryView::SetSelected(bool state) {
  _background->SetEnabled(state);
  _outline->SetActive(state);
}
