#include "dogs/dogs_installer.h"

#include "dogs/controller/behaviours/basic_interaction_hander.h"
#include "dogs/controller/behaviours/dog_anticipation_behaviour.h"
#include "dogs/controller/behaviours/dog_greet_video_cat_behaviour.h"
#include "dogs/controller/behaviours/dog_greeting_behaviour.h"
#include "dogs/controller/behaviours/dog_idle_behaviour.h"
#include "dogs/controller/behaviours/dog_petting_behaviour.h"
#include "dogs/controller/life/dog_focus_controller.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/controller/life/dragged_item_manager.h"
#include "dogs/model/dog_command_manager.h"
#include "dogs/model/dog_greeting_manager.h"
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/model/dog_item_calculator.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_loyalty_manager.h"
#include "ui/hud/hud_features.h"

void InstallDogModels(Container& scene) {
  scene.Bind<DogItemManager>();
  scene.Bind<DogItemCalculator>();
  scene.Bind<DogLoyaltyManager>();
  scene.Bind<DogInteractionManager>();
  scene.Bind<DogGreetingManager>();
}

void InstallDogControllers(Container& scene) {
  scene.Bind<DogFocusController>();
  scene.Bind<DogListController>();
  scene.BindFactory<DogController::Factory, DogController>();
  scene.Bind<DraggedItemManager>();
  scene.Bind<DogCommandManager>(Container::When::Start);
  scene.Get<HudFeatures>().AddDogs<DogListController>();
}

void InstallDogBehaviours(Container& scene) {
  scene.BindFactory<IRootBehaviour::Factory, DogIdleBehaviour>();
  scene.BindFactory<IBasicInteractionHandlerFactory, BasicInteractionHander>();
  scene.BindFactory<DogWalkBehaviour::Factory, DogWalkBehaviour>();
  scene.BindFactory<DogPettingBehaviour::Factory, DogPettingBehaviour>();
  scene.BindFactory<DogAnticipationBehaviour::Factory, DogAnticipationBehaviour>();
  scene.BindFactory<DogGreetingBehaviour::Factory, DogGreetingBehaviour>();
  scene.BindFactory<DogGreetVideoCatBehaviour::Factory, DogGreetVideoCatBehaviour>();
}
