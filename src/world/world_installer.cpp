/*
 * Fills the containers of the app and of its scenes with the world's services, models and
 * controllers, and registers the component types. The functions nest: InstallWorldControllers
 * takes in InstallZoneControllers, which takes in the furniture's controllers. A composition root
 * therefore calls the widest one that its scene needs. AddWorldComponents touches no container and
 * stands apart from the rest.
 */
#include "world/world_installer.h"

#include "engine/scene/files/component_types.h"
#include "engine/scene/objects/scene.h"
#include "world/controller/atmosphere/atmospheric_controller.h"
#include "world/controller/atmosphere/performance_controller.h"
#include "world/controller/atmosphere/time_of_day_controller.h"
#include "world/controller/cleanup/cleanup_master_controller.h"
#include "world/controller/cleanup/interaction_controller.h"
#include "world/controller/coordinate_calculator.h"
#include "world/controller/navigation/navigation_controller.h"
#include "world/controller/spots/wallpaper_controller.h"
#include "world/controller/zone/zone_controller.h"
#include "world/furniture_installer.h"
#include "world/model/decorate_event_bus.h"
#include "world/model/dog_places.h"
#include "world/model/furniture_looks.h"
#include "world/model/map_manager.h"
#include "world/view/atmosphere/atmospheric_view.h"
#include "world/view/atmosphere/light_disable_on_low_performance.h"
#include "world/view/atmosphere/light_switch.h"
#include "world/view/atmosphere/lighting_view.h"
#include "world/view/atmosphere/main_light_view.h"
#include "world/view/camera/camera_dragger.h"
#include "world/view/camera/click_toggle_component.h"
#include "world/view/camera/drag_enabler.h"
#include "world/view/camera/dragged_item_view_world.h"
#include "world/view/camera/fixed_camera.h"
#include "world/view/camera/screen_edge_marker.h"
#include "world/view/camera/shared_touch_observer.h"
#include "world/view/cleanup/draggable_cleanup_item_view.h"
#include "world/view/cleanup/in_game_cleanup_item_view_factory.h"
#include "world/view/spots/collect/collect_animation_view.h"
#include "world/view/spots/collect/zone_action_spot_donation_collect_view.h"
#include "world/view/spots/collect/zone_action_spot_kitchen_collect_view.h"
#include "world/view/spots/collect/zone_action_spot_workshop_collect_view.h"
#include "world/view/spots/in_game_zone_action_spot_view_factory.h"
#include "world/view/spots/upgrade_timer_ui_view.h"
#include "world/view/spots/zone_action_spot_event_panel_view.h"
#include "world/view/zone/anim.h"
#include "world/view/zone/scroll.h"
#include "world/view/zone/zone_view.h"

// Goes into the app's container, whereas the models below are bound for one scene at a time.
void InstallWorldServices(Container& app) { app.Bind<FurnitureLooks>(); }

void InstallWorldModels(Container& scene) {
  scene.Bind<MapManager>();
  scene.Bind<DogPlaces>();
  scene.Bind<DecorateEventBus>();
}

void InstallWorldSharedControllers(Container& scene) {
  scene.Bind<AtmosphericController>();
  scene.Bind<PerformanceController>();
  scene.Bind<TimeOfDayController>();
  scene.Bind<NavigationController>();
}

// Enough for a scene that shows a zone but has no action spots, cleanup or decorating.
void InstallZoneControllers(Container& scene) {
  InstallFurnitureControllers(scene);
  scene.Bind<ZoneController>();
  scene.Bind<CoordinateCalculator>();
}

void InstallWorldControllers(Container& scene) {
  // Brings in the zone's controllers, so a scene that calls this function must not call
  // InstallZoneControllers as well, or the same types would be bound twice.
  InstallZoneControllers(scene);
  InstallDecorateControllers(scene);
  // A factory is bound where controllers are made on demand, as many as there are spots, cleanup
  // items or wallpapers. The plain bindings stand for one shared instance.
  scene.BindFactory<ZoneActionSpotController::Factory, ZoneActionSpotController>();
  scene.Bind<InteractionController>();
  // Asks to be made at the start, which no other binding in this function does.
  scene.Bind<CleanupMasterController>(Container::When::Start);
  scene.BindFactory<CleanupItemController::Factory, CleanupItemController>();
  scene.BindFactory<WallpaperController::Factory, WallpaperController>();
}

void InstallWorldViews(Container& scene) { InstallFurnitureViews(scene); }

void AddWorldComponents() {
  // A type has to be registered before a scene's file that names it is read.
  ComponentTypes::Add<InGameZoneActionSpotViewFactory, ZoneActionSpotView, ZoneActionSpotEventPanelView,
                      ZoneActionSpotKitchenCollectView, ZoneActionSpotWorkshopCollectView,
                      ZoneActionSpotDonationCollectView, KitchenCollectAnimationView, WorkshopCollectAnimationView,
                      UpgradeTimerUIView>();
  ComponentTypes::Add<InGameCleanupItemViewFactory, CleanupItemView, DraggableCleanupItemView>();
  ComponentTypes::Add<InGameDraggedItemViewWorldFactory, DraggedItemViewWorld, Anim, Scroll>();
  AddFurnitureComponents();
  ComponentTypes::Add<SharedTouchObserver, DragEnabler, ClickToggleComponent, ScreenEdgeMarker, LightSwitch,
                      LightDisableOnLowPerformance>();
  // ZoneView reaches its pictures through described handles, so ChunkedPicture must be known here
  // too. ZoneParallaxView is not in the list because ZoneView adds it in code, one for each layer
  // of the zone.
  ComponentTypes::Add<ZoneView, ChunkedPicture, CameraDragger, FixedCamera, MainLightView, AtmosphericView,
                      LightingView, DayNightLight>();
}
