#include "crafting/crafting_installer.h"

#include "crafting/controller/spots/kitchen_collection_controller.h"
#include "crafting/controller/spots/workshop_collection_controller.h"
#include "crafting/model/grocery_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "crafting/view/done/in_panel_done_view.h"
#include "crafting/view/hurry/popup_speedup_view.h"
#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/component_types.h"

void InstallCraftingModels(Container& scene) {
  scene.Bind<GroceryManager>();
  scene.Bind<KitchenRecipeManager>(Container::When::Start);
  scene.Bind<WorkshopRecipeManager>(Container::When::Start);
}

void InstallCraftingControllers(Container& scene) {
  scene.Bind<KitchenCollectionController>();
  scene.Bind<WorkshopCollectionController>();
}

void AddCraftingComponents() { ComponentTypes::Add<PopupSpeedupView, InPanelDoneView>(); }
