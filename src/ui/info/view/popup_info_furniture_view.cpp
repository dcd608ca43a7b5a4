/*
 * Shows a piece of furniture with the best picture it has: the animated one if a prefab is named
 * and loads, else the large still, with the small icon as its fallback.
 */
#include "ui/info/view/popup_info_furniture_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"

void PopupInfoFurnitureView::SetItemInformation(const std::string& id) {
  _spineAnchor->DestroyChildren();
  const auto show = [this](Maybe<const FurnitureDefinition> furniture) {
    if (!furniture) return;
    furniture->SpineIconPrefab.empty() ? ShowStillIcon(*furniture) : ShowAnimatedIcon(*furniture);
    ShowTexts(furniture->Name, furniture->Description);
  };
  _databaseManager->FurnitureDefinitions.GetItemAsync(id, {BeginFill(), show});
}

void PopupInfoFurnitureView::ShowAnimatedIcon(const FurnitureDefinition& furniture) {
  // Holds the row by reference, so the row must stay in place until the template has arrived.
  const auto show = [this, &furniture](const Template& icon) {
    if (!icon) return ShowStillIcon(furniture);
    icon.Copy(*_spineAnchor);
    // Hidden only after the copy is made, so the still image isn't taken away for a template that
    // failed to load.
    _image->Owner().SetActive(false);
  };
  _assetBundleManager->GetTemplateAsync("furniturespineicons", furniture.SpineIconPrefab, {_fill.Current(), show});
}

void PopupInfoFurnitureView::ShowStillIcon(const FurnitureDefinition& furniture) {
  LoadPicture("furniture", furniture.LargeIcon, [this, &furniture] { LoadPicture("furnitureicons", furniture.Icon); });
}
