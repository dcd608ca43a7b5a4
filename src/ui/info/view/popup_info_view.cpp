/*
 * Gives info popups a fill that can be repeated: the template's own texts and picture are kept at
 * start and put back by BeginFill. Row data then goes over them through ShowTexts and LoadPicture,
 * where an empty key or name leaves the default standing.
 */
#include "ui/info/view/popup_info_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"

void PopupInfoView::Initialise(Container& container) {
  PopupBaseView::Initialise(container);
  _databaseManager = &container.Get<DatabaseManager>();
  _assetBundleManager = &container.Get<AssetBundleManager>();
  // Read before the first fill, since ShowTexts overwrites these keys.
  _firstTitle = _title->Key;
  if (_desc) _firstDescription = _desc->Key;
  if (_image) _firstPicture = _image->Picture;
}

const Tracked& PopupInfoView::BeginFill() {
  ShowTexts(_firstTitle, _firstDescription);
  if (_image) _image->SetPicture(_firstPicture);
  return _fill.Begin();
}

void PopupInfoView::ShowTexts(std::string_view titleKey, std::string_view descriptionKey) {
  if (!titleKey.empty()) _title->SetKeyAndUpdate(titleKey);
  if (!descriptionKey.empty()) _desc->SetKeyAndUpdate(descriptionKey);
}

void PopupInfoView::LoadPicture(std::string_view bundle, std::string_view name, Callback<> ifMissing) {
  if (name.empty()) return ifMissing();
  const auto show = [this, ifMissing](const Asset<Sprite>& picture) {
    picture ? _image->SetPicture(picture) : ifMissing();
  };
  // Bound to the current fill, so a late picture can't land on the next item.
  _assetBundleManager->GetAssetFromBundleAsync<Sprite>(bundle, name, {_fill.Current(), show});
}
