/*
 * Connects the kitchen window to the game at two points. One function takes HudFeatures from the
 * sanctuary's container and ties KitchenController to the kitchen's HUD button. The other takes no
 * container: it registers the component classes that scene files can name, so it does not depend
 * on the first having run.
 */
#include "crafting/kitchen_installer.h"

#include "crafting/controller/kitchen/kitchen_controller.h"
#include "crafting/view/cards/cinnamon_bun_recipe_stub.h"
#include "crafting/view/cards/recipe_upgrade_stub.h"
#include "crafting/view/kitchen/kitchen_carousel.h"
#include "crafting/view/kitchen/kitchen_injection.h"
#include "crafting/view/kitchen/kitchen_recipe_upgrade_view.h"
#include "crafting/view/kitchen/kitchen_recipe_view.h"
#include "crafting/view/kitchen/kitchen_view.h"
#include "crafting/view/kitchen/oven_stub.h"
#include "crafting/view/parts/buy_recipe_stub.h"
#include "crafting/view/parts/locked_recipe_stub.h"
#include "crafting/view/parts/oven_queue_stub.h"
#include "crafting/view/parts/recipe_ingredient_stub.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/component_types.h"
#include "engine/scene/widgets/progress_bar.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/elements/localised_text.h"
#include "ui/hud/hud_features.h"
#include "ui/slots/item_slot.h"

void InstallKitchenControllers(Container& scene) {
  scene.Get<HudFeatures>().AddWindow<KitchenController>(ButtonIDs::KITCHEN);
}

void AddKitchenComponents() {
  // Parts first, then the cards, the window and its upgrade view. A kitchen component that scene
  // files come to use has to join one of these lists as well.
  ComponentTypes::Add<OvenQueueStub, RecipeIngredientStub, LockedRecipeStub, BuyRecipeStub>();
  ComponentTypes::Add<RecipeStub, CinnamonBunRecipeStub, RecipeUpgradeStub, RecipeCardInjection>();
  ComponentTypes::Add<KitchenView, KitchenRecipeView, KitchenCarousel, OvenStub, KitchenInjection>();
  ComponentTypes::Add<KitchenRecipeUpgradeView, RecipeUpgradeInjection>();
}
