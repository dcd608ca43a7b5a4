/*
 * Shows a material box: its name, a text about its contents, a big display and, on request, the
 * blueprints it can still give. Both ways in, by box id and by shop pack, end in ShowBox, which
 * differs for a sale just in the row of buttons. ShowBox stores the box id, and ContentsText and
 * Plans read it from there, so it has to be set before either is called. A tap on the info button
 * leads to ShowBlueprints, which works out the plans anew.
 */
#include "ui/info/view/popup_info_gacha_view.h"

#include <algorithm>

#include "content/texts/i_localisation_manager.h"
#include "content/texts/shown_number.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "economy/model/gacha/material_gacha_data_provider.h"
#include "engine/core/data/enums.h"
#include "engine/core/log/errors.h"
#include "engine/scene/layout/rect_transform.h"
#include "shop/model/shop_pack_instance.h"
#include "ui/info/rarity_name.h"
#include "ui/slots/renderers/material_gacha_big_display.h"
#include "utility/values/color_extensions.h"

void PopupInfoGachaView::OnCreate() {
  PopupInfoView::OnCreate();
  _buyButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnBuyRequested(); });
  _infoButton->OnButtonTap.Add<&PopupInfoGachaView::ShowBlueprints>(*this);
}

void PopupInfoGachaView::SetItemInformation(const std::string& boxID, Callback<> onLoadedAction) {
  // ShowBox doesn't report whether the box was found, so the action runs for an unknown id too.
  ShowBox(boxID, false);
  onLoadedAction();
}

void PopupInfoGachaView::SetItemInformation(const InventoryItem&, Callback<>) {
  throw InvalidOperationError("Inventory item is not valid for GachaView popup. Did you pass the wrong RewardType?");
}

void PopupInfoGachaView::AddShopItem(const ShopPackInstance& pack) {
  // Sets the price from the pack before ShowBox brings up the row that holds the button.
  _buyButton->SetCurrency(*pack.Definition);
  ShowBox(pack.Definition->RewardID, true);
}

void PopupInfoGachaView::ShowBox(const std::string& boxID, bool isForSale) {
  BeginFill();
  // Must precede ContentsText, which takes the box from this field.
  _boxID = boxID;
  _buyButton->Owner().Parent()->SetActive(isForSale);  // the row of both buttons
  // Closes the blueprints that may have been opened for the box before.
  _toEnable->SetActive(false);
  _infoText->SetText(ContentsText());
  _spawnBoxDisplayIn->DestroyChildren();
  const Maybe<const MaterialGachaBoxData> box = GetContainer().Get<MaterialGachaDataProvider>().GetBoxDataForID(boxID);
  // For an unknown box the buttons and the contents text are already set; name and display are
  // left out.
  if (!box) return;
  ShowTexts(box->NameID);
  Object& place = Object::Create("Box", *_spawnBoxDisplayIn);  // a box that comes after the next fill finds it gone
  place.Add<RectTransform>();
  GetContainer().Get<MaterialGachaBigDisplay::Factory>().CreateDisplay(*box, place);
}

// Builds one line for the total, one for each guaranteed rarity with a count above zero, and one
// for recipes if there are plans. With two such rarities and a plan that makes four lines.
std::string PopupInfoGachaView::ContentsText() const {
  const auto& boxes = GetContainer().Get<MaterialGachaDataProvider>();
  const auto& texts = GetContainer().Get<ILocalisationManager>();
  std::vector lines{Replace(texts.GetString(_totalLineKey), "{COUNT}", ShownNumber(boxes.GetTotalCountForBox(_boxID)))};
  auto guaranteed = boxes.GetGuaranteedItems(_boxID);
  // Puts the lines in order of rarity, whatever order the provider gives.
  std::ranges::sort(guaranteed);
  for (const auto& [rarity, count] : guaranteed) {
    if (count <= 0) continue;
    // A rarity that the palette doesn't list is written in opaque black.
    const Color color = _rarityColors.GetColorByID(NameOf(rarity)).value_or(Color{0, 0, 0, 1});
    std::string line = Replace(texts.GetString(_rarityLineKey), "{COUNT}", ShownNumber(count));
    line = Replace(line, "{RARITY}", texts.GetString(RarityNameKey(rarity)));
    lines.push_back(Replace(line, "{COLOR}", ColorExtensions::ToHex(color)));
  }
  if (!Plans().empty()) lines.push_back(texts.GetString(_recipeLineKey));
  return Join(lines, "\n");
}

// What it can hold and the player may still get.
std::vector<RewardBundleItem> PopupInfoGachaView::Plans() const {
  // A plan fits when its rarity's name is among the keys of the box's recipe weights. Without a
  // box nothing fits, so the list is empty.
  const Maybe<const MaterialGachaBoxData> box = GetContainer().Get<MaterialGachaDataProvider>().GetBoxDataForID(_boxID);
  const auto canHold = [&](const Recipe& plan) {
    return box && std::ranges::count(box->RecipePickWeight, NameOf(plan.Rarity), &SerializableKeyIntPair::K) > 0;
  };
  std::vector<RewardBundleItem> plans;
  for (const Recipe* recipe : GetContainer().Get<WorkshopRecipeManager>().GetUnlockedButUnownedGachaRecipes())
    if (canHold(*recipe)) plans.emplace_back(recipe->Outcome, 0, RewardTypes::Furniture);
  return plans;
}

void PopupInfoGachaView::ShowBlueprints(IButtonView&) {
  // Asked for at each tap instead of kept from ShowBox, so a blueprint gained in the meantime is
  // no longer listed.
  const std::vector<RewardBundleItem> plans = Plans();
  _toEnable->SetActive(true);
  // With no plans left the title alone says so, and the list below it is hidden.
  _recipesTitle->SetKeyAndUpdate(plans.empty() ? "ALL_BLUEPRINTS_UNLOCKED" : "MATERIAL_PACK_GENERAL_TITLE");
  _rewardDisplay->Owner().SetActive(!plans.empty());
  _rewardDisplay->DisplayRewards(plans, true);
}
