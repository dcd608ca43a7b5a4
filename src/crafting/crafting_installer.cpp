#include "crafting/crafting_installer.h"

#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"

void InstallCraftingModels(Container& scene) {
  scene.Bind<KitchenRecipeManager>(Container::When::Start);
  scene.Bind<WorkshopRecipeManager>(Container::When::Start);
}
