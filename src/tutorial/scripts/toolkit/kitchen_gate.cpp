/*
 * Narrows the open kitchen to the one recipe a lesson wants and widens it again afterwards. Each
 * check shuts the buttons first and then opens only what the present selection calls for: flavor,
 * then color, then baking. Without an open kitchen the buttons are left alone, but the free hurry
 * is a flag of the recipe manager and outlives the window, so Open() has to end it.
 */
#include "tutorial/scripts/toolkit/kitchen_gate.h"

#include "crafting/controller/kitchen/kitchen_controller.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "quests/model/unlock_manager.h"
#include "tutorial/scripts/toolkit/tutorial_guide.h"
#include "ui/hud/input_controller.h"

void KitchenGate::ToggleColorFlavorGuidanceIDs(const std::string& flavor, const std::string& color,
                                               const std::string& food) {
  const auto kitchen = OpenKitchen();
  if (!kitchen) return;
  kitchen->EnableBakeButton(false);
  kitchen->EnablePropertyButtons(false, false);
  kitchen->EnablePropertyGuidanceTarget(flavor, false);
  kitchen->EnablePropertyGuidanceTarget(color, false);

  const std::string selection = kitchen->GetSelectedFoodOutcomeID();
  // The selection reads food, flavor, color, parted by bars, and all three parts must be there for
  // the indices below.
  const auto parts = Split(selection, "|");
  if (parts[0] != food) {
    kitchen->ScrollToRecipe(food);  // an event's recipes come first, and may have pushed it out of sight
    return Log::Plain(Format("Invalid food selection:{0} expected: {1}", {parts[0], food}));
  }
  // Color is looked at only once the flavor fits or none is asked for. With neither asked for,
  // nothing is opened and baking stays off.
  if (!flavor.empty() && parts[1] != flavor) {
    kitchen->EnablePropertyButtons(true, false);
    kitchen->EnablePropertyGuidanceTarget(flavor, true);
  } else if (!color.empty()) {
    ColorToggle(*kitchen, std::string(parts[2]), color);
  } else if (!flavor.empty()) {
    AllowBaking(*kitchen);
  }
}

void KitchenGate::ColorToggle(KitchenController& kitchenController, const std::string& colorID,
                              const std::string& color) {
  kitchenController.EnablePropertyButtons(true, true);
  if (colorID == color) return AllowBaking(kitchenController);
  // The exchange returns the old value, so the explanation comes only at the first wrong color.
  if (!std::exchange(_colorGuidanceAvatarSeen, true)) _guide.Avatar("AVATAR_TOBIN_EXPLAIN_COLOR");
  kitchenController.EnablePropertyGuidanceTarget(color, true);
}

void KitchenGate::AllowBaking(KitchenController& kitchenController) const {
  kitchenController.EnableBakeButton(true);
  SetFreeHurries(true);
}

void KitchenGate::SetBakeButton(bool isEnabled) const {
  const auto kitchen = OpenKitchen();
  Log::Plain(Format("Setting Bake Button {0} - controller = {1}", {isEnabled, kitchen ? "KitchenController" : "null"}));
  if (kitchen) kitchen->EnableBakeButton(isEnabled);
}

void KitchenGate::SetFreeHurries(bool isFree) const { _container.Get<KitchenRecipeManager>().IsSkipFree = isFree; }

void KitchenGate::Open() const {
  // Comes before the kitchen check, so that hurries stop being free even if the window is already
  // closed.
  SetFreeHurries(false);
  const auto kitchen = OpenKitchen();
  if (!kitchen) return;
  const auto& unlocks = _container.Get<UnlockManager>();
  kitchen->EnableBakeButton(true);
  kitchen->EnablePropertyButtons(unlocks.IsUnlocked("FLAVOR_FUNC", false), unlocks.IsUnlocked("COLOR_FUNC", false));
}

Maybe<KitchenController> KitchenGate::OpenKitchen() const {
  const auto router = _container.Find<InputController>();
  return router ? router->GetKitchenControllerIfOpen<KitchenController>() : nullptr;
}
