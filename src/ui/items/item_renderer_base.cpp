/*
 * Draws an item in layers: a tinted icon, then an outline and a flavour on renderers that the
 * derived class supplies through TakeOverlay. Pictures and flavour rows come asynchronously, so
 * each answer carries the number of its request and draws nothing once BeginRequest has counted
 * on. DrawDogItem has to run before SetPropertyInfo, which takes the item's default colour from
 * _dogItem and decides from it whether the pale picture is needed.
 */
#include "ui/items/item_renderer_base.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"

void ItemRendererBase::Initialise(Container& container) {
  _assetBundleManager = &container.Get<AssetBundleManager>();
  _databaseManager = &container.Get<DatabaseManager>();
}

// Nothing of the item before is left over the next.
ItemRendererBase::Request ItemRendererBase::BeginRequest() {
  _cancelLoad = _isDough = false;
  _dogItem = nullptr;
  ClearOverlays();
  // The new number makes answers to earlier requests stale.
  return ++_request;
}

void ItemRendererBase::Report(const Callback<>& onLoadedAction) const {
  if (!_cancelLoad) onLoadedAction();
}

void ItemRendererBase::SetItemInformation(Maybe<const DogItem> dogItem, Callback<> onLoadedAction) {
  // Without an item the request isn't begun: what was shown stays, and nothing is reported.
  if (!dogItem) return Log::Error("This dog item doesn't exsit!!");
  BeginRequest();
  DrawDogItem(*dogItem);
  Report(onLoadedAction);
}

void ItemRendererBase::DrawDogItem(const DogItem& dogItem) {
  // Kept as a pointer to the row, not a copy, so the row has to live for as long as it is shown.
  _dogItem = &dogItem;
  OnDisplayableDataLoaded(dogItem);
  if (_itemIcon) _itemIcon->SetColor(dogItem.DefaultColor);
  LoadIcon(dogItem.SpriteBundle, dogItem.SpriteName);
  if (dogItem.HasOutlineSprite()) LoadOverlay(Overlay::Outline, dogItem.SpriteBundle, dogItem.OutlineSpriteName);
  OnItemSet();
}

void ItemRendererBase::SetPropertyInfo(const InventoryItem& inventoryItem, Callback<> onLoadedAction) {
  Color color = _dogItem ? _dogItem->DefaultColor : Color();
  // The stack's own colour wins if the palette knows it; an unknown id falls back to the item's
  // default, or to a plain Color when no dog item is shown.
  if (const auto colorID = inventoryItem.Properties().TryGetValue("color"))
    color = _colorPalette.GetColorByID(*colorID).value_or(color);
  SetPropertyInfoWithColor(inventoryItem, color, std::move(onLoadedAction));
}

void ItemRendererBase::SetPropertyInfoWithColor(const InventoryItem& inventoryItem, Color color,
                                                Callback<> onLoadedAction) {
  if (!_itemIcon) return;
  _itemIcon->SetColor(color);
  // A stack in the item's default colour keeps the ordinary picture; just a different colour calls
  // for the pale one.
  if (_dogItem && color != _dogItem->DefaultColor) LoadDough(*_dogItem);
  const auto flavorID = inventoryItem.Properties().TryGetValue("flavor");
  if (!flavorID) return Report(onLoadedAction);
  // The request number is captured now, because _request may have moved on by the time the
  // flavour's row arrives.
  const auto draw = [this, request = _request, onLoadedAction](Maybe<const FlavorData> flavor) {
    if (IsLatest(request)) {
      if (flavor) LoadOverlay(Overlay::Flavor, flavor->SpriteBundle, flavor->SpriteName);
      OnItemSet();
    }
    Report(onLoadedAction);
  };
  _databaseManager->FlavorData.GetItemAsync(*flavorID, {*this, draw});
}

void ItemRendererBase::SetItemIcon(const SpriteRef& sprite) {
  if (!_itemIcon) return;
  _itemIcon->SetSprite(sprite);
  _itemIcon->SetVisible(true);
}

void ItemRendererBase::HideIcon() {
  if (!_itemIcon) return;
  _itemIcon->SetSprite({});
  _itemIcon->SetVisible(false);
}

void ItemRendererBase::LoadIcon(std::string_view bundle, std::string_view name, Callback<> onLoadedAction) {
  // A picture that is already loaded is shown at once, without a gap. The load below still runs,
  // as it is what reports.
  if (!_isDough && _assetBundleManager->IsSpriteReady(bundle, name))
    SetItemIcon(_assetBundleManager->GetSprite(bundle, name));
  const auto show = [this, request = _request, onLoadedAction](const Asset<Sprite>& icon) {
    // The plain picture may arrive after the pale one and mustn't cover it.
    if (IsLatest(request) && !_isDough) SetItemIcon(icon);
    Report(onLoadedAction);
  };
  _assetBundleManager->GetAssetFromBundleAsync<Sprite>(bundle, name, {*this, show});
}

// A golden biscuit wouldn't turn blue: what is packed for dyeing has a pale picture, and its trimmings apart.
void ItemRendererBase::LoadDough(const DogItem& dogItem) {
  const auto show = [this, request = _request](const Asset<Sprite>& dough) {
    if (!IsLatest(request) || !dough) return;
    SetItemIcon(dough);
    _isDough = true;
  };
  // The last argument marks the picture as optional: an item "bone" without a "bone-dough" keeps
  // its plain icon under the tint.
  _assetBundleManager->ShowSprite(dogItem.SpriteBundle, dogItem.SpriteName + "-dough", {*this, show}, true);
  // An item's own outline, loaded by DrawDogItem, takes precedence; "-trim" is tried just for
  // items that have none.
  if (!dogItem.HasOutlineSprite())
    LoadOverlay(Overlay::Outline, dogItem.SpriteBundle, dogItem.SpriteName + "-trim", true);
  OnItemSet();
}

void ItemRendererBase::LoadOverlay(Overlay overlay, std::string_view bundle, std::string_view name, bool isOptional) {
  const Handle<RendererAdapter> renderer = TakeOverlay(overlay);
  if (!renderer) return;
  // Clears any tint and hides the overlay until its picture is there, so that a reused renderer
  // doesn't show its old one.
  renderer->SetColor({});
  renderer->SetVisible(false);
  const auto show = [this, request = _request, renderer](const Asset<Sprite>& picture) {
    if (!IsLatest(request) || !picture || !renderer) return;
    renderer->SetSprite(picture);
    renderer->SetVisible(true);
  };
  _assetBundleManager->ShowSprite(bundle, name, {*this, show}, isOptional);
}
