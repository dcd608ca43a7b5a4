/*
 * Finds out what an id stands for by asking one source after another, then fills the card with
 * what that kind of thing has to tell. SetItemInformation begins a new request, clears the card
 * and enters the chain from FindDogItem to FindDog. The first hit calls its Show overload and then
 * the caller's action; a miss at the end leads to ShowUnknown, without the action. Asynchronous
 * lookups carry the current token of _fill, which ties them to the fill that started them. Since
 * Clear hides the optional parts first, a Show turns on just what applies.
 */
#include "ui/info/view/item_info_view.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/tables/database_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/buffs/buff_database.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/info/rarity_name.h"

namespace {

constexpr float Reach = 300;  // from the card's middle to the item, and to the screen's edge
constexpr Vector2 Corners[] = {{-290, 240}, {290, 240}, {290, -240}, {-290, -240}};

Image& IconOf(const Object& chip) { return *chip.Find("Icon")->Get<Image>(); }

// With the row that it stands in, which has a heading.
void ShowChip(Object& chip, std::string_view key) {
  // Clear and ShowWays hide parts of the card, rows included, so a chip that is shown has to bring
  // its row back with it.
  chip.Parent()->SetActive(true);
  chip.SetActive(true);
  chip.Find("Text")->Get<LocalisedText>()->SetKeyAndUpdate(key);
}

}  // namespace

void ItemInfoView::Initialise(Container& container) {
  _databaseManager = &container.Get<DatabaseManager>();
  _dogItemManager = &container.Get<DogItemManager>();
  _closeButton->OnButtonTap.Add(*this, [this](IButtonView&) { Close(); });
}

void ItemInfoView::SetItemInformation(const std::string& itemID, Callback<> onLoadedAction) {
  // Comes first, because the lookups below take their token from _fill.Current().
  _fill.Begin();
  Clear();
  FindDogItem(itemID, onLoadedAction);
}

void ItemInfoView::SetItemInformation(const InventoryItem& item, Callback<> onLoadedAction) {
  // Fills by id first and adds what only the stack knows once that has worked. The lambda copies
  // the item and the action, as the lookup may answer after the caller's references are gone. For
  // an unknown id it doesn't run, so no add-ons are shown either.
  SetItemInformation(item.ID, [=, this] {
    // For a dog item, the slot and the stock that were set by id are set again from the stack
    // itself. Other kinds keep what their Show put there.
    if (_dogItemManager->GetItem(item.ID)) {
      _itemView->SetItemInformation(item, {}, true);
      ShowStock(GetContainer().Get<GameServerData>().Inventory.GetItemCount(item));
    }
    ShowAddOn(item, "flavor", *_flavor);
    ShowAddOn(item, "color", *_color);
    onLoadedAction();
  });
}

// Hides the parts that some kinds of item don't use, so nothing of the last fill remains beside
// the new one. Name and description are emptied instead of hidden, because each outcome sets them
// again. The slot is left alone for the same reason.
void ItemInfoView::Clear() {
  for (const auto& parts : {_typeList, _propertyNodeList, _gettingList, _usingList})
    for (const Handle<Object>& part : parts) part->SetActive(false);
  for (const auto& part : {_unknownSign, _stockNode, _propertyParent, _addonParent, _flavor, _color, _getAndUseParent})
    part->SetActive(false);
  for (const auto& text : {_rarityTxt, _breedTxt}) text->Owner().SetActive(false);
  for (const auto& text : {_nameTxt, _descriptionTxt}) text->SetTextExplicit("");
}

// --- what an id is

void ItemInfoView::FindDogItem(const std::string& id, const Callback<>& onLoaded) {
  // The id and the action are copied into each link of the chain, since the answer may come after
  // this call has returned. An empty answer passes both on to the next source.
  _dogItemManager->GetItemAsync(id, {_fill.Current(), [=, this](Maybe<const DogItem> item) {
                                       if (!item) return FindSkin(id, onLoaded);
                                       Show(*item);
                                       onLoaded();
                                     }});
}

void ItemInfoView::FindSkin(const std::string& id, const Callback<>& onLoaded) {
  const auto take = [=, this](Maybe<const SkinDefinition> skin) {
    if (!skin) return FindFurniture(id, onLoaded);
    Show(*skin);
    onLoaded();
  };
  _databaseManager->SkinDefinitions.GetItemAsync(id, {_fill.Current(), take});
}

void ItemInfoView::FindFurniture(const std::string& id, const Callback<>& onLoaded) {
  const auto take = [=, this](Maybe<const FurnitureDefinition> furniture) {
    if (!furniture) return FindBuff(id, onLoaded);
    Show(*furniture);
    onLoaded();
  };
  _databaseManager->FurnitureDefinitions.GetItemAsync(id, {_fill.Current(), take});
}

// The buff database answers at once, so this link needs no token.
void ItemInfoView::FindBuff(const std::string& id, const Callback<>& onLoaded) {
  if (const Maybe<const BuffConfig> buff = GetContainer().Get<BuffDatabase>().GetBuffConfig(id)) {
    Show(*buff);
    return onLoaded();
  }
  FindDog(id, onLoaded);
}

void ItemInfoView::FindDog(const std::string& id, const Callback<>& onLoaded) {
  const auto take = [=, this](Maybe<const DogDescription> dog) {
    // End of the chain: no source knows the id, and the caller's action is left out.
    if (!dog) return ShowUnknown();
    Show(*dog);
    onLoaded();
  };
  _databaseManager->DogDescriptions.GetItemAsync(id, {_fill.Current(), take});
}

// --- what the card says of it

void ItemInfoView::ShowUnknown() {
  Log::Plain("The item doesn't exsit!!");
  _itemView->SetItemInformation("", RewardTypes::Item);
  _unknownSign->SetActive(true);
  _nameTxt->SetKeyAndUpdate("INFO_UNKNOWN_NAME");
  _descriptionTxt->SetKeyAndUpdate("INFO_UNKNOWN_DESC");
}

// Food, toys and materials have kinds of their own; any other item type falls under OtherDogItem.
void ItemInfoView::Show(const DogItem& item) {
  const ItemKind kind = item.ItemType == DogItemTypes::Food       ? ItemKind::Food
                        : item.ItemType == DogItemTypes::Toy      ? ItemKind::Toy
                        : item.ItemType == DogItemTypes::Material ? ItemKind::Material
                                                                  : ItemKind::OtherDogItem;
  ShowRow(item, kind, item.Description, item.GetnUse);
  ShowStock(GetContainer().Get<GameServerData>().Inventory.GetItemCount(item.ID));
  _propertyParent->SetActive(kind == ItemKind::Food || kind == ItemKind::Toy);
  // Food and toys each have a text for the same value. Both are set, and the property node that
  // ShowRow turned on for the kind decides which is seen.
  for (const auto& text : {_foodAffectionTxt, _toyAffectionTxt}) text->SetText(ShownNumber(item.BaselineAffection));
  // The play time is divided by 60 for a text in minutes, so 120 is shown as 2.
  _toyPlayTimeTxt->SetText(
      Format(GetContainer().Get<ILocalisationManager>().GetString("INFO_MINUTES"), {item.PlayTime / 60}));
  // Hides the whole row, not just the number, for a play time below 1.
  _toyPlayTimeTxt->Owner().Parent()->SetActive(item.PlayTime >= 1);
}

// Shows no stock, so the stock node stays hidden as Clear left it.
void ItemInfoView::Show(const SkinDefinition& skin) {
  ShowRow(skin, ItemKind::DogSkin, skin.Description, skin.GetnUse);
  _dogSkinScoreTxt->SetText(ShownNumber(skin.LSScore));
}

void ItemInfoView::Show(const FurnitureDefinition& furniture) {
  ShowRow(furniture, ItemKind::Furniture, furniture.Description, furniture.GetnUse);
  ShowStock(GetContainer().Get<GameServerData>().FurnitureInventory.GetCount(furniture.ID));
}

// A buff doesn't go through ShowRow, so rarity, type and ways stay hidden.
void ItemInfoView::Show(const BuffConfig& buff) {
  _itemView->SetItemInformation(buff.BuffID, RewardTypes::Buff, {}, true);
  _nameTxt->SetKeyAndUpdate(buff.BuffID);
  _descriptionTxt->SetKeyAndUpdate(buff.Description());
}

void ItemInfoView::Show(const DogDescription& dog) {
  _itemView->SetItemInformation(dog.ID, RewardTypes::Dog, {}, true);
  _nameTxt->SetKeyAndUpdate(dog.Name);
  _descriptionTxt->SetKeyAndUpdate(dog.PersonalityDescription);
  // Clear hides the breed, and a dog is the one kind that brings it back.
  _breedTxt->Owner().SetActive(true);
  _breedTxt->SetKeyAndUpdate(dog.BreedID);
}

// The part that dog items, skins and furniture share. It relies on Clear having hidden all type
// and property nodes, since it turns on just those of the given kind.
void ItemInfoView::ShowRow(const IDisplayableData& row, ItemKind kind, std::string_view description,
                           std::string_view getnUse) {
  _itemView->SetItemInformation(row.GetID(), row.RewardType(), {}, true);
  _nameTxt->SetKeyAndUpdate(row.GetNameID());
  _descriptionTxt->SetKeyAndUpdate(description);
  _rarityTxt->Owner().SetActive(row.GetRarity() != Rarities::None);
  _rarityTxt->SetKeyAndUpdate(RarityNameKey(row.GetRarity()));
  if (const auto color = _rarityColors.GetColorByID(NameOf(row.GetRarity())))
    _rarityTxt->Owner().Get<Label>()->Tint = *color;
  // The kind's position in the enum is the index into both lists. A list may be shorter than the
  // enum: with two entries it would serve Food at 0 and Toy at 1, and DogSkin at 3 would be passed
  // over.
  const auto index = static_cast<std::size_t>(kind);
  for (const auto& parts : {_typeList, _propertyNodeList})
    if (index < parts.size()) parts[index]->SetActive(true);
  ShowGetnUseWays(getnUse);
}

void ItemInfoView::ShowStock(int32_t count) {
  _stockNode->SetActive(true);
  _stockTxt->SetText(ShownNumber(count));
}

void ItemInfoView::ShowGetnUseWays(std::string_view getnUse) {
  // Getting stands before the semicolon and using after it: "1,2;0" gives ways 1 and 2 for getting
  // and way 0 for using.
  std::vector<std::string> sides = Split(getnUse, ";");
  // Makes sure that there are two sides, so a text without a semicolon leaves the second empty;
  // further sides are dropped.
  sides.resize(2);
  ShowWays(sides[0], _gettingList);
  ShowWays(sides[1], _usingList);
}

// A number without a way is skipped, and so is one for which there is no place left.
void ItemInfoView::ShowWays(std::string_view numbers, const std::vector<Handle<Object>>& places) {
  // Hides the row with its heading until a chip is shown in it. The list needs at least one place,
  // as the row is found through the first.
  places.front()->Parent()->SetActive(false);
  auto place = places.begin();
  for (const std::string& text : Split(numbers, ",")) {
    // Text that isn't a number becomes -1 and is skipped by the same test as a number out of
    // range.
    const int32_t number = ParseInt(text).value_or(-1);
    if (number < 0 || number >= std::ssize(_wayList) || place == places.end()) continue;
    const Way& way = _wayList[static_cast<std::size_t>(number)];
    IconOf(**place).SetPicture(way.Icon);
    // Moves on to the next place, so the picture has to be set before. Skipped numbers don't move
    // it, which leaves no gaps between chips.
    ShowChip(**place++, way.Name);
    _getAndUseParent->SetActive(true);
  }
}

void ItemInfoView::ShowAddOn(const InventoryItem& item, std::string_view property, Object& place) {
  const Maybe<const DogItem> addOn = _dogItemManager->GetItem(item.GetPropertyValueOrDefault(property, ""));
  // Without the property, or with an id that isn't a dog item, the chip stays hidden.
  if (!addOn) return;
  _addonParent->SetActive(true);
  ShowChip(place, addOn->ItemName);
  // Takes away the last add-on's picture while the new one loads.
  IconOf(place).SetPicture({});
  // The place is one of the card's own chips, not a local, so the callback can hold it by
  // reference.
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(
      addOn->SpriteBundle, addOn->SpriteName,
      {_fill.Current(), [&place](Asset<Sprite> icon) { IconOf(place).SetPicture(std::move(icon)); }});
}

// --- where it stands; in the canvas's own units, which are the same at every zoom

void ItemInfoView::SetPosition(Vector2 itemPos) {
  const Vector2 item = Owner().ToLocal(itemPos);
  const Rect screen = Owner().GetRect()->GetRect();
  // Keeps the card's middle at least Reach from both sides. On a screen from -960 to 960, an item
  // at 900 puts it at 660. On one narrower than twice Reach the left limit wins, because it is
  // applied last.
  const float x = std::max(screen.x + Reach, std::min(item.x, screen.MaxX() - Reach));
  _allParent->SetPosition(Owner().ToWorld({x, item.y + Reach}));
}

void ItemInfoView::SetPosition(int32_t posIndex) {
  // Index 1 gives {290, 240}; -1 or 4 gives a zero offset.
  const bool isCorner = posIndex >= 0 && posIndex < std::ssize(Corners);
  _allParent->GetRect()->SetAnchoredPosition(isCorner ? Corners[posIndex] : Vector2());
}
