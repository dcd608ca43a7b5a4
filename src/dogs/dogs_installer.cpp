/*
 * Registers the dog classes with a scene's container, in groups from which a composition root
 * picks what its scene needs. Bind registers a class itself; BindFactory registers a factory type
 * that others fetch and call to make objects when needed, as DogListController does for each dog
 * it shows. The sanctuary's controller group already includes the group for zones.
 */
#include "dogs/dogs_installer.h"

#include "dogs/controller/behaviours/basic_interaction_hander.h"
#include "dogs/controller/behaviours/dog_anticipation_behaviour.h"
#include "dogs/controller/behaviours/dog_greet_video_cat_behaviour.h"
#include "dogs/controller/behaviours/dog_greeting_behaviour.h"
#include "dogs/controller/behaviours/dog_idle_behaviour.h"
#include "dogs/controller/behaviours/dog_petting_behaviour.h"
#include "dogs/controller/book/woof_book_controller.h"
#include "dogs/controller/book/woof_book_detail_controller.h"
#include "dogs/controller/book/woof_book_master_controller.h"
#include "dogs/controller/book/woof_book_select_controller.h"
#include "dogs/controller/drawer/dog_inventory_controller.h"
#include "dogs/controller/info/dog_info_ui_controller.h"
#include "dogs/controller/life/dog_focus_controller.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/controller/life/dragged_item_manager.h"
#include "dogs/controller/wardrobe/dog_accessory_controller.h"
#include "dogs/model/dog_command_manager.h"
#include "dogs/model/dog_greeting_manager.h"
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/model/dog_item_calculator.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_loyalty_manager.h"
#include "ui/hud/hud_features.h"

// These come without any controllers. DraggedItemManager fetches DogItemManager in its
// constructor, so a scene with the zone group needs that binding too.
void InstallDogModels(Container& scene) {
  scene.Bind<DogItemManager>();
  scene.Bind<DogItemCalculator>();
  scene.Bind<DogLoyaltyManager>();
  scene.Bind<DogInteractionManager>();
  scene.Bind<DogGreetingManager>();
}

// DogListController fetches DogController::Factory in its constructor, and this group doesn't bind
// it. A scene that uses the group alone must supply a factory of its own before the list is
// created.
void InstallDogsOfZone(Container& scene) {
  scene.Bind<DogFocusController>();
  scene.Bind<DogListController>();
  scene.Bind<DraggedItemManager>();
}

void InstallDogControllers(Container& scene) {
  InstallDogsOfZone(scene);
  // This is the factory that DogListController starts with and returns to on
  // ResetControllerFactory.
  scene.BindFactory<DogController::Factory, DogController>();
  scene.Bind<DogInfoUIController>();
  scene.BindFactory<DogAccessoryController::Factory, DogAccessoryController>();
  // HudFeatures is fetched during installation, not later, so the container must be able to
  // provide it before this function runs.
  scene.Get<HudFeatures>().AddDrawer<DogInventoryController>();
  scene.Bind<DogCommandManager>(Container::When::Start);
  scene.Get<HudFeatures>().AddDogs<DogListController>();

  scene.Bind<WoofBookMasterController>();
  scene.BindFactory<WoofBookSelectController::Factory, WoofBookSelectController>();
  scene.BindFactory<WoofBookDetailController::Factory, WoofBookDetailController>();
  scene.BindFactory<WoofBookController::Factory, WoofBookController>();
  scene.Get<HudFeatures>().AddDogBook<WoofBookMasterController>();
  scene.Get<HudFeatures>().AddOldDogBook<WoofBookController>();
}

// Several factory types here belong to an interface or a base class, such as
// IRootBehaviour::Factory for DogIdleBehaviour. Code that asks for them doesn't name the concrete
// class, so another scene can bind a different one.
void InstallDogBehaviours(Container& scene) {
  scene.BindFactory<IRootBehaviour::Factory, DogIdleBehaviour>();
  scene.BindFactory<IBasicInteractionHandlerFactory, BasicInteractionHander>();
  scene.BindFactory<DogWalkBehaviour::Factory, DogWalkBehaviour>();
  scene.BindFactory<DogPettingBehaviour::Factory, DogPettingBehaviour>();
  scene.BindFactory<DogAnticipationBehaviourBase::Factory, DogAnticipationBehaviour>();
  scene.BindFactory<DogGreetingBehaviour::Factory, DogGreetingBehaviour>();
  scene.BindFactory<DogGreetVideoCatBehaviour::Factory, DogGreetVideoCatBehaviour>();
}
