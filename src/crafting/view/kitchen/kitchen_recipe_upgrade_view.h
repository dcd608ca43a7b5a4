/*
 * Declares the popup that shows a kind's next grade, its price and its recipes' cards. SetUp draws
 * through the handles below, so they must be filled first.
 */
#pragma once
#include "crafting/view/interfaces/i_kitchen_recipe_upgrade_view.h"
#include "ui/popups/popup_base_view.h"

class KitchenCarousel;
class Label;
class LocalisedText;

// The popup of a carousel's upgrade button.
class KitchenRecipeUpgradeView : public PopupBaseView, public virtual IKitchenRecipeUpgradeView {
 public:
  void SetUp(const std::vector<const Recipe*>& recipeList) override;

  void OnCreate() override;

 private:
  // A locked recipe gets a locked card, or none if it is marked HideLocked.
  void AddCard(const Recipe& recipe);

  Handle<KitchenCarousel> _carousel;
  Handle<IButtonView> _upgradeButton;
  Handle<Label> _upgradeCost;
  Handle<LocalisedText> _upgradeDescription;
  DESCRIBE_MORE(PopupBaseView, _carousel, _upgradeButton, _upgradeCost, _upgradeDescription)
};
