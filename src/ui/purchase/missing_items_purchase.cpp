/*
 * Works out what is lacking, either one named item or the shortfall of a recipe, and offers it for
 * gems, in the shop, in the live stream or for a video. Opening the popup fills a list once, and
 * the price, the ways offered and the delivery all read that same list. So the player gets what
 * the popup showed, even if the inventory has changed since. Both the gems and the video end in
 * the same delivery.
 */
#include "ui/purchase/missing_items_purchase.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "content/rows/items/shop_pack_definition.h"
#include "content/texts/i_localisation_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/core/data/text.h"
#include "quests/model/unlock_manager.h"
#include "ui/hud/button_manager.h"
#include "ui/hud/input_controller.h"

namespace {

constexpr int32_t CoinsForAGem = 15;
constexpr int32_t MostGemsForAVideo = 5;

struct Wording {
  const char *title = "", *keyword = "", *shopSection = "";
};

// A system other than these two gets empty strings: no title, no keyword in the message and no
// section of the shop.
Wording WordingOf(ParentSystem system) {
  if (system == ParentSystem::Kitchen) return {"NOT_ENOUGH_IG_TITLE", "IG_KEYWORD", "Ingredient"};
  if (system == ParentSystem::Workshop) return {"NOT_ENOUGH_MT_TITLE", "MT_KEYWORD", "Material"};
  return {};
}

}  // namespace

MissingItemsPurchase::MissingItemsPurchase(Container& container, ParentSystem system, std::string itemId,
                                           Callback<> onDelivered)
    : Purchase(container, UIScene::PopupItemUI, std::move(onDelivered)),
      _dogItemManager(container.Get<DogItemManager>()),
      _system(system),
      _itemId(std::move(itemId)) {}

MissingItemsPurchase::MissingItemsPurchase(Container& container, ParentSystem system, const Recipe& recipe,
                                           Callback<> onDelivered)
    : MissingItemsPurchase(container, system, "", std::move(onDelivered)) {
  _ingredients = recipe.Ingredients;
}

void MissingItemsPurchase::Open() {
  _audioInterface.PlayOneShot("event:/SFX/UI/PopupPanel_NotEnough");
  Load<IPopupItemView>("PopupItemCanvas", [this](IPopupItemView& view) { Fill(view); });
}

void MissingItemsPurchase::Fill(IPopupItemView& view) {
  ShowTexts(view);
  FindMissing();
  // Without this an empty list would still be for sale, as the price of nothing is 1 gem. No
  // button is asked for and no tap is listened to.
  if (_missing.empty()) return;
  for (const Missing& missing : _missing) view.AddMissingItem(*missing.item, missing.count);
  view.UpdateButtonState(CurrencyType::HC, Price());
  OnTap(view.OnBuyRequested, [this] { Buy(); });
  OfferOtherWays(view);
}

void MissingItemsPurchase::ShowTexts(IPopupItemView& view) const {
  const Wording wording = WordingOf(_system);
  const auto& texts = _container.Get<ILocalisationManager>();
  const std::string keyword = *wording.keyword ? texts.GetString(wording.keyword) : "";
  view.SetTitle(wording.title);
  view.SetMessage(Replace(texts.GetString("NOT_ENOUGH_TH_DESC"), "{0}", keyword), true);
}

void MissingItemsPurchase::FindMissing() {
  const auto add = [this](const std::string& id, int32_t count) {
    // Drops ids without a row, and whatever the player has enough of: a recipe that needs 3 where
    // 5 are there gives -2. The list keeps bare pointers to the rows, so they have to outlive the
    // purchase.
    if (const auto item = _dogItemManager.GetItem(id); item && count > 0) _missing.push_back({item.Get(), count});
  };
  if (!_itemId.empty()) add(_itemId, 1);
  for (const RecipeIngredient& ingredient : _ingredients)
    add(ingredient.DogItemID, ingredient.ItemCount - _gameServerData.Inventory.GetItemCount(ingredient.DogItemID));
}

int32_t MissingItemsPurchase::Price() const {
  int32_t coins = 0;
  for (const Missing& missing : _missing) coins += missing.item->DefaultCostSC * missing.count;
  // The division rounds down and one gem is added, so the price is at least 1. Two items at 20
  // coins and one at 34 make 74 coins: 74 / 15 = 4, and 5 gems in all. One coin more makes 6.
  return coins / CoinsForAGem + 1;
}

void MissingItemsPurchase::OfferOtherWays(IPopupItemView& view) {
  const auto areAll = [this](bool (DogItemManager::*is)(std::string_view) const) {
    return std::ranges::all_of(_missing,
                               [&](const Missing& missing) { return (_dogItemManager.*is)(missing.item->ID); });
  };
  // An empty id marks a recipe. Only a recipe can lead to the shop, and only if the shop sells
  // everything that is missing; otherwise the stream is tried. A single item skips the question
  // whether the stream is unlocked. Neither button appears if just some of the items can be had
  // there.
  const bool isRecipe = _itemId.empty();
  const bool canStream = !isRecipe || _container.Get<UnlockManager>().IsUnlocked("LIVESTREAM_FUNC", false);
  const bool hasShop = _container.Get<ButtonManager>().IsButtonActive(ButtonIDs::SHOP);
  if (isRecipe && hasShop && areAll(&DogItemManager::IsItemShopUnlocked))
    view.ActiveShopButton();
  else if (canStream && areAll(&DogItemManager::IsItemAvailable))
    view.ActiveLSButton();
  OnTap(view.OnShopRequested, [this] {
    Close();
    _container.Get<InputController>().TriggerButton(ButtonIDs::SHOP, {.SubMenu = WordingOf(_system).shopSection});
  });
  OnTap(view.OnLSRequested, [this] {
    Close();
    _container.Get<InputController>().TriggerButton(ButtonIDs::LIVESTREAM);
  });

  // At most 5 gems means less than 75 coins' worth; from 75 on the price is 6 and there is no
  // video.
  if (Price() > MostGemsForAVideo) return;
  view.ActiveVideoButton();
  OnTap(view.OnVideoRequested, [this] { PlayVideo("MissingItem", [this] { Deliver(); }); });
}

void MissingItemsPurchase::Buy() {
  if (!PayHC(Price(), "Purchase missing " + (_itemId.empty() ? "ingredients" : _itemId))) return;
  _audioInterface.PlayOneShot("event:/SFX/Rewards/SpendHC");
  // Closes before delivering, so that a second tap finds the purchase no longer open and nothing
  // is paid or given twice.
  CloseTaken();
  Deliver();
}

// Saves before the caller is told, so what they do next starts from an inventory that already
// holds the items.
void MissingItemsPurchase::Deliver() {
  for (const Missing& missing : _missing) _gameServerData.Inventory.AddItem(missing.item->ID, missing.count);
  _gameServerData.SaveState(false);
  _onBought();
}
