#include "stories/stories_installer.h"

#include "stories/controller/yarn_player.h"
#include "stories/model/dog_yarn_chooser.h"

void InstallStoryControllers(Container& scene) {
  scene.Bind<DogYarnChooser>();
  scene.Bind<YarnPlayer>();
}
