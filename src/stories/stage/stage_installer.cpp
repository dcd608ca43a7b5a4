/*
 * Registers the component types that scene files of the stage may name, and binds the controllers
 * that work on them in a scene's container. The two halves belong together: a view left out of the
 * first can't be made from a scene file by its type, and a controller left out of the second can't
 * be had from the container through these bindings.
 */
#include "stories/stage/stage_installer.h"

#include "engine/scene/files/component_types.h"
#include "stories/controller/dialogue/dog_interaction_dialogue_controller.h"
#include "stories/stage/controller/dog_interaction_camera_controller.h"
#include "stories/stage/controller/dog_interaction_world_controller.h"
#include "stories/stage/controller/emote_controller.h"
#include "stories/stage/controller/yarn_dog_list_controller.h"
#include "stories/stage/view/actors/actor_holder_views.h"
#include "stories/stage/view/dogs/displayed_dog_view.h"
#include "stories/stage/view/dogs/dog_view_stage.h"
#include "stories/stage/view/dogs/spine_animation_holder_view.h"
#include "stories/stage/view/emotes/emote_holder_view.h"
#include "stories/stage/view/scenery/dog_interaction_background_view.h"
#include "stories/stage/view/scenery/dog_interaction_camera_view.h"
#include "stories/stage/view/scenery/dog_interaction_world_view.h"
#include "stories/stage/view/scenery/god_ray_view.h"
#include "stories/view/dialogue/dog_interaction_dialogue_ui_view.h"

void AddStageComponents() {
  ComponentTypes::Add<DogInteractionWorldView, DogInteractionCameraView, DogInteractionBackgroundView, GodRayView>();
  ComponentTypes::Add<YarnSpriteView, YarnSpineView, YarnNPCView>();
  ComponentTypes::Add<YarnSpriteHolderView, YarnSpineHolderView, YarnNPCHolderView>();
  ComponentTypes::Add<SpineAnimationHolderView, DogViewStage, DisplayedDogView, EmoteHolderView, EmoteView>();
  ComponentTypes::Add<DogInteractionDialogueUIView, YarnButtonView, StoryGifts>();
}

void InstallStageControllers(Container& scene) {
  scene.Bind<YarnDogListController>();
  scene.Bind<EmoteController>();
  scene.Bind<DogInteractionDialogueController>();
  scene.Bind<DogInteractionCameraController>();
  scene.Bind<DogInteractionWorldController>();
  // YarnDogController gets a factory instead of a single binding, because YarnDogListController
  // makes a new one for every dog it adds. That list also asks the container for DatabaseManager,
  // DogItemManager and GameServerData, which aren't bound here and have to come from elsewhere.
  scene.BindFactory<YarnDogController::Factory, YarnDogController>();
}
