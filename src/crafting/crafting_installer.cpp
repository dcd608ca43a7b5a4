#include "crafting/crafting_installer.h"

#include "crafting/model/grocery_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "crafting/view/hurry/popup_speedup_view.h"
#include "engine/scene/files/component_types.h"

void InstallCraftingModels(Container& scene) {
  scene.Bind<GroceryManager>();
  scene.Bind<KitchenRecipeManager>(Container::When::Start);
  scene.Bind<WorkshopRecipeManager>(Container::When::Start);
}

void AddCraftingComponents() { ComponentTypes::Add<PopupSpeedupView>(); }
