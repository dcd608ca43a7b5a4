/*
 * Finds out what an id names by asking one source after another, and draws the first match.
 * FindItem settles the two currencies and then asks for a dog item; skin, furniture, buff and
 * finally a bare picture follow, each step started by the miss before it. DrawOr builds the answer
 * for the table lookups. A Search carries the id, the request number and the callback along the
 * chain, so an answer that comes late can be told from the current one.
 */
#include "ui/items/item_renderer.h"

#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/buffs/buff_database.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/items/skin_icon.h"

namespace {

constexpr float FlavorShare = 0.5f;  // a flavour lies on the lower left quarter of the icon
constexpr float IconSide = 192;      // of the pictures of items, in the world

// The anchors run from the icon's lower left corner: a share of 0.5 covers a quarter of its area,
// 1 the whole icon.
void AddImageOver(Object& overlay, float share) {
  RectTransform& rect = overlay.Add<RectTransform>();
  rect.Stretch();
  rect.SetAnchors({0, 0}, {share, share});
  Image& image = overlay.Add<Image>();
  image.KeepsAspect = true;
  image.IsTouchable = false;
}

void AddSpriteOver(Object& overlay, float share, const SpriteView& icon) {
  // Scaling keeps the centre in place, so the overlay has to be moved into the corner. For a share
  // of 0.5 this is (0.5 - 1) * 192 / 2 = -48: a picture 96 wide then reaches from -96 to 0. A
  // share of 1 gives no shift.
  const float shift = (share - 1) * IconSide / 2;
  overlay.SetLocalPosition(Vector2{shift, shift});
  overlay.SetLocalScale(share);
  SpriteView& sprite = overlay.Add<SpriteView>();
  // Taken from the icon, so that the overlay is sorted and lit along with it.
  sprite.Layer = icon.Layer;
  sprite.Order = icon.Order;
  sprite.Light = icon.Light;
}

}  // namespace

void ItemRenderer::Initialise(Container& container) {
  ItemRendererBase::Initialise(container);
  _dogItemManager = &container.Get<DogItemManager>();
  _buffData = &container.Get<BuffDatabase>();
}

void ItemRenderer::SetItemInformation(const InventoryItem& inventoryItem, Callback<> onLoadedAction) {
  const Request request = BeginRequest();
  HideIcon();
  // The stack's colour and flavour wait for the lookup, because SetPropertyInfo compares with the
  // _dogItem that DrawDogItem sets. An overtaken request skips them and just reports.
  FindItem({inventoryItem.ID, request, [=, this] {
              if (IsLatest(request))
                SetPropertyInfo(inventoryItem, onLoadedAction);
              else
                onLoadedAction();
            }});
}

void ItemRenderer::SetItemInformation(const std::string& itemID, Callback<> onLoadedAction) {
  FindItem({itemID, BeginRequest(), std::move(onLoadedAction)});
}

template <class Row>
Callback<Maybe<const Row>> ItemRenderer::DrawOr(void (ItemRenderer::*lookFurther)(const Search&),
                                                const Search& search) {
  return {*this, [=, this](Maybe<const Row> row) {
            // An overtaken search stops here without asking the next table, but its caller still
            // hears that it is done.
            if (!IsLatest(search.Number)) return Report(search.OnLoaded);
            if (!row) return (this->*lookFurther)(search);
            if constexpr (std::same_as<Row, DogItem>) {
              DrawDogItem(*row);
              // A dog item reports as soon as its drawing has begun; the other rows pass the
              // callback to LoadIcon and report when the icon's load has answered.
              Report(search.OnLoaded);
            } else {
              OnDisplayableDataLoaded(*row);
              if constexpr (std::same_as<Row, SkinDefinition>)
                LoadIcon(row->GetIconBundle(), SkinIconName(*row, GetContainer()), search.OnLoaded);
              else
                LoadIcon(row->GetIconBundle(), row->GetIconName(), search.OnLoaded);
              OnItemSet();
            }
          }};
}

void ItemRenderer::FindItem(const Search& search) {
  // Takes off the tint of the item before, since the rows other than dog items set no colour of
  // their own.
  if (_itemIcon) _itemIcon->SetColor({});
  if (search.ItemID == "HC") return LoadIcon("dogitems", "Icon_HardCurrency", search.OnLoaded);
  if (search.ItemID == "SC") return LoadIcon("dogitems", "Icon_Coins", search.OnLoaded);
  _dogItemManager->GetItemAsync(search.ItemID, DrawOr<DogItem>(&ItemRenderer::FindSkin, search));
}

void ItemRenderer::FindSkin(const Search& search) {
  _databaseManager->SkinDefinitions.GetItemAsync(search.ItemID,
                                                 DrawOr<SkinDefinition>(&ItemRenderer::FindFurniture, search));
}

void ItemRenderer::FindFurniture(const Search& search) {
  _databaseManager->FurnitureDefinitions.GetItemAsync(search.ItemID,
                                                      DrawOr<FurnitureDefinition>(&ItemRenderer::FindBuff, search));
}

void ItemRenderer::FindBuff(const Search& search) {
  // Buffs are answered on the spot, so the check for the latest request in DrawOr still holds
  // here.
  const Maybe<const BuffConfig> buff = _buffData->GetBuffConfig(search.ItemID);
  if (!buff) return FindPicture(search);
  SetItemIcon(buff->Icon.Get());
  Report(search.OnLoaded);
  OnItemSet();
}

// The last resort takes the id itself as a picture's name. If there is none, the icon is left as
// it is, and the request reports all the same.
void ItemRenderer::FindPicture(const Search& search) {
  Log::Plain("The item doesn't exsit!!");
  const auto show = [this, search](const Asset<Sprite>& icon) {
    if (icon && IsLatest(search.Number)) SetItemIcon(icon);
    Report(search.OnLoaded);
  };
  _assetBundleManager->GetAssetFromBundleAsync<Sprite>("dogitems", search.ItemID, {*this, show});
}

// Overlays hang on the icon, so they move and grow with it.
Handle<RendererAdapter> ItemRenderer::TakeOverlay(Overlay overlay) {
  if (!_itemIcon) return nullptr;
  const bool isFlavor = overlay == Overlay::Flavor;
  Object& object = Object::Create(isFlavor ? "Flavor" : "Outline", _itemIcon->Owner());
  // An icon with a SpriteView lies in the world and needs an overlay of the same kind; otherwise
  // it is on a canvas.
  if (const Handle<SpriteView> icon = _itemIcon->Owner().Get<SpriteView>())
    AddSpriteOver(object, isFlavor ? FlavorShare : 1, *icon);
  else
    AddImageOver(object, isFlavor ? FlavorShare : 1);
  return _extraObjects.emplace_back(&object.Add<RendererAdapter>());
}

void ItemRenderer::ClearOverlays() {
  // The list is emptied before the objects are destroyed, so the next item starts with no old
  // overlays in it.
  for (const Handle<RendererAdapter>& overlay : std::exchange(_extraObjects, {}))
    if (overlay) overlay->Owner().Destroy();
}
