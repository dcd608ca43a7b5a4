/*
 * Registers the story views as component types and binds the story classes to the containers they
 * belong in. The split follows the scope of each container, from the whole app down to the one
 * scene where a story is played.
 */
#include "stories/stories_installer.h"

#include "engine/scene/files/component_types.h"
#include "stories/controller/runner/dog_yarn_spinner_controller.h"
#include "stories/controller/scene/dog_interaction_controller.h"
#include "stories/controller/yarn_player.h"
#include "stories/model/broken_stories.h"
#include "stories/model/dog_yarn_chooser.h"
#include "stories/model/yarn_spinner_function_handler.h"
#include "stories/view/runner/dog_interaction_view.h"
#include "stories/view/runner/yarn_spinner_event_variable_storage.h"
#include "stories/view/runner/yarn_spinner_variable_holder_view.h"
#include "stories/view/runner/yarn_spinner_view.h"

void AddStoryComponents() {
  ComponentTypes::Add<DogInteractionView, YarnSpinnerView, YarnSpinnerEventVariableStorage,
                      YarnSpinnerVariableHolderView>();
}

// Bound to the app and not to a scene, so it doesn't end when a scene does.
void InstallStoryServices(Container& app) { app.Bind<BrokenStories>(); }

void InstallStorySharedControllers(Container& scene) {
  scene.Bind<DogYarnChooser>();
  scene.Bind<YarnSpinnerFunctionHandler, IYarnFunctionLoader>();
}

void InstallStoryControllers(Container& scene) { scene.Bind<YarnPlayer>(); }

void InstallStorySceneControllers(Container& scene) {
  scene.Bind<DogInteractionController>();
  // Bound as a factory: the container hands out a maker of these controllers and not one shared
  // controller.
  scene.BindFactory<DogYarnSpinnerController::Factory, DogYarnSpinnerController>();
}
