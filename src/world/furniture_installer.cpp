#include "world/furniture_installer.h"

#include "engine/scene/files/component_types.h"
#include "world/controller/furniture/map_furniture_controller.h"
#include "world/controller/furniture/map_furniture_item_controller.h"
#include "world/view/furniture/furniture_animator.h"
#include "world/view/furniture/furniture_item_view.h"
#include "world/view/furniture/furniture_view.h"
#include "world/view/furniture/in_game_furniture_item_view_factory.h"

void InstallFurnitureControllers(Container& scene) {
  scene.Bind<MapFurnitureController>();
  scene.BindFactory<MapFurnitureItemController::Factory, MapFurnitureItemController>();
}

void InstallFurnitureViews(Container& scene) {
  scene.Bind<InGameFurnitureItemViewFactory, IFurnitureItemViewFactory>();
}

void AddFurnitureComponents() { ComponentTypes::Add<FurnitureView, FurnitureItemView, FurnitureAnimator>(); }
