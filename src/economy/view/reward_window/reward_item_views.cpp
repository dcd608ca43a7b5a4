/*
 * Fills the reward window's entries, one Show for each kind. The base's Setup calls Show, which
 * casts the reward to the class of its kind, writes texts and amounts, starts loading icons and
 * may play a sound. Most of them also leave a line in _animationLog, which Animate logs later. The
 * casts are to references, so a reward of the wrong class throws std::bad_cast. Content rows are
 * handled apart from that: a missing one leaves out its icon or blanks its text.
 */
#include "economy/view/reward_window/reward_item_views.h"

#include <algorithm>

#include "content/rows/dogs/skin_definition.h"
#include "content/rows/items/dog_item.h"
#include "content/rows/items/recipe.h"
#include "content/rows/world/furniture_definition.h"
#include "dogs/model/dog_model.h"
#include "economy/model/rewards/reward_item_params.h"
#include "economy/view/reward_window/segmented_progress_bar_view.h"
#include "engine/core/log/log.h"
#include "engine/core/run/container.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "ui/theme/icon_locator.h"

namespace {

// Takes whatever can be tested and has a ToString, so a log line can be built without a row.
std::string TextOf(const auto& row) { return row ? row->ToString() : "NULL"; }

struct Function {
  std::string_view ID, NameKey;
  InternalIcons Icon;
};
// The IDs must be in lower case, because the lookup lowers the reward's ID before it compares.
constexpr Function Functions[] = {{"messages", "REWARD_FUNCTION_MESSAGES", InternalIcons::Messages},
                                  {"profile", "REWARD_FUNCTION_PROFILE", InternalIcons::Profile},
                                  {"shop", "REWARD_FUNCTION_SHOP", InternalIcons::Shop},
                                  {"donations", "REWARD_FUNCTION_DONATIONS", InternalIcons::Donations},
                                  {"friends", "REWARD_FUNCTION_FRIENDS", InternalIcons::Friends}};

}  // namespace

void RewardItemCurrencyView::Show(const RewardItemBaseParams& reward) {
  const bool isHC = reward.RewardType() == RewardTypes::HC, isSC = reward.RewardType() == RewardTypes::SC;
  // These parts are used without a test, unlike those that go through the helpers, so the template
  // must have them.
  Part("RewardBG/RewardIconHC")->SetActive(isHC);
  Part("RewardBG/RewardIconSC")->SetActive(isSC);
  Part("RewardBG/RewardIconSanctuary")->SetActive(false);
  // Made transparent and not inactive; ShowDouble brings it back by its alpha.
  Part("RightArea/RewardDoubleText")->Get<Label>()->SetAlpha(0);
  ShowAmount(reward.AddAmount);
  PlaySound(isHC ? "event:/SFX/Rewards/ReceiveHC"
                 : (isSC ? "event:/SFX/Rewards/ReceiveSC" : "event:/SFX/Rewards/RewardItem"));
}

void RewardItemCurrencyView::ShowDouble() { Part("RightArea/RewardDoubleText")->Get<Label>()->SetAlpha(1); }

void RewardItemItemView::Show(const RewardItemBaseParams& reward) {
  // Amount and sound come before the item is looked at, so they don't depend on its row.
  ShowAmount(reward.AddAmount);
  PlaySound(DogItem::NewItemAudioEventName);
  if (const auto item = dynamic_cast<const RewardItemItemParams&>(reward).Item)
    LoadIcon("RewardBG/RewardIcon", item->SpriteBundle, item->SpriteName);
}

// The bar shows the way through the dog's level, from where it stood before.
void RewardItemLoyaltyView::Show(const RewardItemBaseParams& reward) {
  Part("NewStoryIcon")->Get<Image>()->SetAlpha(0);
  const auto& dog = dynamic_cast<const RewardItemLoyaltyParams&>(reward).Dog;
  // Leaves _animationLog empty, which Animate takes as the sign that there is no bar to run.
  if (!dog || !dog->Description) return;
  _animationLog = Format("Animating reward item for Dog {0}", {dog->Description->ToString()});
  LoadIcon("DogPortraitIcon", dog->ID, dog->Description->Icon);
  // The whole level is what has been earned in it plus what is still to earn, and at least 1 so
  // that the divisions below can't be by zero. With 30 earned and 70 to go it is 100; a start of
  // 20 and 10 added move the bar from 0.2 to 0.3.
  const float whole = std::max(1.f, static_cast<float>(dog->LevelXP) + static_cast<float>(dog->XPToNextLevel()));
  _fillAfter = (static_cast<float>(reward.StartAmount) + static_cast<float>(reward.AddAmount)) / whole;
  Part("RewardXPBar")
      ->Get<SegmentedProgressBarView>()
      ->SetBarSegmentsAndFill(_barSegments, static_cast<float>(reward.StartAmount) / whole);
}

// Replaces the base's version, so the text fades and their waits don't run here. The bar goes from
// the fill that Show gave it to _fillAfter.
Task RewardItemLoyaltyView::Animate() {
  if (!_animationLog.empty()) {
    Log::Plain(_animationLog);
    co_await Part("RewardXPBar")
        ->Get<SegmentedProgressBarView>()
        ->RunIncreaseAnimation(_fillAfter, 0.4f * RewardSpeed(), Ease::OutCubic, false);
  }
  // Runs with or without a dog, and isn't scaled by the reward speed.
  co_await Seconds(0.5);
}

void RewardItemRecipeView::Show(const RewardItemBaseParams& reward) {
  const Recipe& recipe = dynamic_cast<const RewardItemRecipeParams&>(reward).Recipe;
  _animationLog = "Animating reward item " + recipe.ID;
  ShowText("RewardDescriptionText", recipe.GetNameID());
  LoadIcon("RewardIcon", recipe.RecipeType == "Furniture" ? "Furniture" : recipe.GetIconBundle(), recipe.Icon);
}

void RewardItemDogView::Show(const RewardItemBaseParams& reward) {
  const auto dog = dynamic_cast<const RewardItemDogParams&>(reward).Dog;
  // The dog's ID is both its text key and the bundle of its icon. Without a dog the empty key
  // blanks the text.
  ShowText("RewardDescriptionText", dog ? dog->ID : "");
  if (dog) LoadIcon("RewardIcon", dog->ID, dog->Icon);
}

void RewardItemUnlockFunctionView::Show(const RewardItemBaseParams& reward) {
  _animationLog = "Animating reward item";
  // "SHOP" becomes "shop" and finds the third row, with its name key and the Shop icon. An unknown
  // ID gives the end of the table, which must not be dereferenced: the template's text then stays,
  // and the icon is Settings.
  const auto function = std::ranges::find(Functions, ToLower(reward.ItemID), &Function::ID);
  const bool isKnown = function != std::end(Functions);
  if (isKnown) ShowText("RewardDescriptionText", function->NameKey);
  const IconLocator& icons = Owner().GetContainer().Get<IconLocator>();
  Part("RewardBG/RewardSprite")
      ->Get<Image>()
      ->SetPicture(icons.GetSprite(isKnown ? function->Icon : InternalIcons::Settings));
}

void RewardItemFurnitureView::Show(const RewardItemBaseParams& reward) {
  const auto piece = dynamic_cast<const RewardItemFurnitureParams&>(reward).Furniture;
  _animationLog = "Animating reward furniture " + TextOf(piece);
  // Without a row the name is blanked, but the amount below is still shown.
  ShowText("RewardDescriptionText", piece ? piece->GetNameID() : "");
  ShowAmount(reward.AddAmount);
  if (piece) LoadIcon("RewardBG/RewardIcon", piece->GetIconBundle(), piece->Icon);
}

void RewardItemDonationPackageView::Show(const RewardItemBaseParams&) {
  _animationLog = "Animating reward item Donation";
  // Played from Setup, when the entry is made, and not when it animates.
  PlaySound("event:/SFX/Rewards/NewDonationPackage");
}

void RewardItemDogSkinView::Show(const RewardItemBaseParams& reward) {
  const auto& outfit = dynamic_cast<const RewardItemDogSkinParams&>(reward);
  _animationLog = "Animating reward item " + TextOf(outfit.Dog);
  ShowText("RewardDogText", outfit.Dog ? outfit.Dog->ID : "");
  // A skin without a row falls back to its ID as the key, so the text isn't blanked as the dog's
  // is.
  ShowText("RewardSkinText", outfit.Skin ? outfit.Skin->GetNameID() : outfit.SkinID);
  // Dog and skin are tested apart, so one picture can appear without the other.
  if (outfit.Dog) LoadIcon("RewardDogBG/RewardIcon", outfit.Dog->ID, outfit.Dog->Icon);
  if (outfit.Skin) LoadIcon("RewardSkinBG/RewardIcon", outfit.Skin->GetIconBundle(), outfit.Skin->GetIconName());
}
