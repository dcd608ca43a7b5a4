/*
 * Asks the current scene's ProfileMasterController for the profile creation, so that its window
 * can be seen at any point of a script.
 */
#include "engine/scene/objects/scene.h"
#include "profile/controller/creation/profile_master_controller.h"
#include "tools/drive/script.h"

namespace {

void AddProfileLines(Script& script) {
  script.Add("newprofile", "", "opens the window in which a new player rolls a name", [](const Words&) {
    Scenes::Current().GetContainer().Get<ProfileMasterController>().SetupProfileCreation();
  });
}
const Script::Lines profileLines(AddProfileLines);

}  // namespace
