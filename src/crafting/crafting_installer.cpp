/*
 * Makes the crafting feature known to the rest of the program in three separate steps: models and
 * controllers go into a scene's container, view components into the table of component types. The
 * controllers fetch the recipe managers from the container in their constructors, so the models
 * must be bound before a controller is made.
 */
#include "crafting/crafting_installer.h"

#include "crafting/controller/spots/kitchen_collection_controller.h"
#include "crafting/controller/spots/workshop_collection_controller.h"
#include "crafting/controller/toy_desk/toy_desk_controller.h"
#include "crafting/controller/workshop/workshop_controller.h"
#include "crafting/model/grocery_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "crafting/view/done/in_panel_done_view.h"
#include "crafting/view/hurry/popup_speedup_view.h"
#include "crafting/view/toy_desk/toy_desk_cards.h"
#include "crafting/view/toy_desk/toy_desk_injection.h"
#include "crafting/view/toy_desk/toy_desk_panels.h"
#include "crafting/view/toy_desk/toy_desk_view.h"
#include "crafting/view/workshop/view_installer_workshop_ui.h"
#include "crafting/view/workshop/workshop_crafting_view.h"
#include "crafting/view/workshop/workshop_item_view.h"
#include "crafting/view/workshop/workshop_recipe_view.h"
#include "crafting/view/workshop/workshop_view.h"
#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/component_types.h"
#include "engine/scene/widgets/button.h"
#include "engine/scene/widgets/progress_bar.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/elements/localised_text.h"
#include "ui/hud/hud_features.h"
#include "ui/slots/item_slot.h"
#include "ui/widgets/tab_view.h"

void InstallCraftingModels(Container& scene) {
  // This one takes the default moment, while the two recipe managers below ask for When::Start.
  scene.Bind<GroceryManager>();
  scene.Bind<KitchenRecipeManager>(Container::When::Start);
  scene.Bind<WorkshopRecipeManager>(Container::When::Start);
}

void InstallCraftingControllers(Container& scene) {
  // The collection controllers are bound in the container rather than added as windows, because
  // other code gets them from there; WorkshopController does so to pay out finished pieces.
  scene.Bind<KitchenCollectionController>();
  scene.Bind<WorkshopCollectionController>();
  // HudFeatures has to be in the container already. The IDs are the ones that controllers pass to
  // TriggerButton, so the workshop and the toy desk can open each other.
  scene.Get<HudFeatures>().AddWindow<WorkshopController>(ButtonIDs::WORKSHOP);
  scene.Get<HudFeatures>().AddWindow<ToyDeskController>(ButtonIDs::TOYDESK);
}

// Needs no container, as the types are added through static calls. A new view component of this
// feature belongs in one of these lists.
void AddCraftingComponents() {
  ComponentTypes::Add<PopupSpeedupView, InPanelDoneView>();
  ComponentTypes::Add<WorkshopView, WorkshopRecipeView, WorkshopItemView, WorkshopCraftingView,
                      ViewInstaller_WorkshopUI>();
  ComponentTypes::Add<ToyDeskView, ToyDeskRepairView, ToyDeskUpgradeView, ToyDeskUpgradePanelView, RepairStub,
                      UpgradeStub, ToyDeskInjection>();
}
