/*
 * Looks up the furniture that a bundle sells and shows its texts with the best picture that can be
 * had. An animated icon is tried first if the row names one, then the large still picture, then
 * the small one. Each step gives way to the next when its asset doesn't arrive.
 */
#include "shop/view/popups/popup_confirm_furniture_buy_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/log/log.h"

void PopupConfirmFurnitureBuyView::ShowBundle(const RewardBundle& bundle) {
  // The last entry with an ID wins, so of "chair" and "lamp" it is "lamp" that is shown. Going
  // through the whole payload also lets CheckID warn of each entry without an ID.
  std::string last;
  for (const RewardBundleItem& entry : bundle.Payload)
    if (CheckID(entry)) last = entry.ItemID;
  if (last.empty()) return;
  auto& pieces = GetContainer().Get<DatabaseManager>().FurnitureDefinitions;
  pieces.GetItemAsync(last, {*this, [this](auto piece) { ShowFurniture(piece); }});
}

void PopupConfirmFurnitureBuyView::ShowFurniture(Maybe<const FurnitureDefinition> piece) {
  if (!piece)
    return Log::Warning("Incorrect item data, this item is not a furniture item but has been passed to this view");
  piece->SpineIconPrefab.empty() ? ShowPlainIcon(*piece) : ShowAnimatedIcon(*piece);
  ShowTexts(piece->Name, piece->Description);
}

void PopupConfirmFurnitureBuyView::ShowAnimatedIcon(const FurnitureDefinition& piece) {
  const auto show = [this, &piece](const Template& icon) {
    if (!icon) return ShowPlainIcon(piece);
    icon.Copy(*_spineAnchor);
    // The still image is hidden only once the animated copy is in place; a failed load leaves it
    // for the plain icon.
    _image->SetEnabled(false);
  };
  GetContainer().Get<AssetBundleManager>().GetTemplateAsync("furniturespineicons", piece.SpineIconPrefab,
                                                            {*this, show});
}

void PopupConfirmFurnitureBuyView::ShowPlainIcon(const FurnitureDefinition& piece) {
  auto& bundles = GetContainer().Get<AssetBundleManager>();
  const auto showSmall = [this](const Asset<Sprite>& icon) {
    if (icon) _image->SetPicture(icon);
  };
  const auto showLarge = [this, &bundles, &piece, showSmall](const Asset<Sprite>& picture) {
    if (picture) return _image->SetPicture(picture);
    bundles.GetAssetFromBundleAsync<Sprite>("furnitureicons", piece.Icon, {*this, showSmall});
  };
  bundles.GetAssetFromBundleAsync<Sprite>("furniture", piece.LargeIcon, {*this, showLarge}, true);
}
