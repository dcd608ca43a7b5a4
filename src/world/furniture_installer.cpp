/*
 * Registers what furniture needs in a scene's container: its controllers, the decorate window, the
 * view factories and the component types. The functions don't call one another, so a scene can
 * take only some of them. AddFurnitureComponents needs no container, as it adds to ComponentTypes
 * directly.
 */
#include "world/furniture_installer.h"

#include "engine/scene/files/component_types.h"
#include "ui/hud/hud_features.h"
#include "world/controller/decorate/decorate_controller.h"
#include "world/controller/furniture/map_furniture_controller.h"
#include "world/controller/furniture/map_furniture_item_controller.h"
#include "world/controller/furniture_list/furniture_list_controller.h"
#include "world/view/decorate/in_game_decorate_grid_view_factory.h"
#include "world/view/furniture/furniture_animator.h"
#include "world/view/furniture/furniture_collider.h"
#include "world/view/furniture/furniture_item_view.h"
#include "world/view/furniture/furniture_view.h"
#include "world/view/furniture/in_game_furniture_item_view_factory.h"
#include "world/view/furniture_list/furniture_list_category_view.h"
#include "world/view/furniture_list/furniture_list_view.h"
#include "world/view/furniture_list/view_installer_furniture_display_ui.h"
#include "world/view/spots/zone_action_spot_wallpaper_view.h"

void InstallFurnitureControllers(Container& scene) {
  // ZoneController takes this one from the container in its constructor, so it must be bound
  // wherever a zone is shown.
  scene.Bind<MapFurnitureController>();
  scene.BindFactory<MapFurnitureItemController::Factory, MapFurnitureItemController>();
}

void InstallDecorateControllers(Container& scene) {
  scene.BindFactory<FurnitureListController::Factory, FurnitureListController>();
  // HudFeatures has to be obtainable from the container by now.
  scene.Get<HudFeatures>().AddWindow<DecorateController>(ButtonIDs::FURN_INVENTORY);
}

void InstallFurnitureViews(Container& scene) {
  // Bound under its interface, so that users of the factory needn't know the in-game class.
  scene.Bind<InGameDecorateGridViewFactory, IDecorateGridViewFactory>();
  scene.Bind<InGameFurnitureItemViewFactory, IFurnitureItemViewFactory>();
}

void AddFurnitureComponents() {
  // The view of wallpaper spots is registered along with the furniture.
  ComponentTypes::Add<FurnitureView, FurnitureItemView, FurnitureCollider, FurnitureAnimator,
                      ZoneActionSpotWallpaperView, FurnitureListView, FurnitureListItemView, FurnitureListCategoryView,
                      ViewInstaller_FurnitureDisplayUI>();
}
