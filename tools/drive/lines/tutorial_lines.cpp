/*
 * Keeps tutorials out of a script's way, or starts and plays them. By default a hook in each frame
 * marks the opening as completed and cuts the link from unlocks to new tutorials. The line
 * tutorials on stops the hook, but doesn't take back what it has already done. Follow lets a
 * GuidedPlayer carry a tutorial through and records each new deed with the step it belongs to.
 */
#include "app/state/game_server_data.h"
#include "dogs/model/dog_model.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/frame.h"
#include "engine/outside/files.h"
#include "engine/scene/objects/scene.h"
#include "quests/model/unlock_manager.h"
#include "tools/drive/guided/guided_player.h"
#include "tools/drive/script.h"
#include "tutorial/controller/tutorial_controller.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/runner/tutorial_node.h"

namespace {

// Without its opening the chain never begins, and a scene loads for several frames before it looks. Nor does an
// unlock start anything.
void PutTutorialsBehind() {
  if (Scenes::IsChanging() || Scenes::Find(Program::FirstScene)) return;
  if (std::ranges::none_of(Scenes::All(), &Scene::IsFull)) return;  // the program is still starting
  TutorialData& tutorials = Scenes::App().Get<GameServerData>().TutorialData;
  // This runs every frame, so the check keeps the list from filling with the same entry.
  if (!tutorials.IsCompleted("START")) tutorials.CompletedTutorials.emplace_back("START");
  Container& scene = Scenes::Current().GetContainer();
  // Another scene has a container of its own and may bring another controller, so cutting the link
  // once wouldn't last.
  if (const auto starter = scene.Find<TutorialController>())
    scene.Get<UnlockManager>().OnUnlock.Remove<&TutorialController::HandleOnTutorialUnlock>(*starter);
}

std::string DoTutorial(const Words& words) {
  auto& manager = Scenes::Current().GetContainer().Get<ITutorialManager>();
  // Without an ID it starts nothing and only reports, which is how Follow asks for the current
  // step.
  if (!words.empty()) manager.StartTutorial(words[0], true);
  const auto tutorial = manager.CurrentTutorial();
  if (!tutorial) return "none";
  // A tutorial may run without a current step; then nothing follows the colon.
  return tutorial->ID + ": " + (tutorial->CurrentStep() ? tutorial->CurrentStep()->StepName : "");
}

// A picture of each thing that is done for the first time in a step.
std::string Follow(Script& script, const Words& words) {
  GuidedPlayer player(script);
  std::vector<std::string> told;
  player.OnActing.Add(script, [&](const std::string& deed) {
    // The step is part of the line, so the same deed is told again in another step, but not twice
    // within one.
    const std::string line = DoTutorial({}) + ": " + deed;
    if (std::ranges::count(told, line) > 0) return;
    told.push_back(line);
    // The line is counted before its picture is taken, so the numbers start at 001 and match the
    // order of the answer.
    if (words.size() > 1) script.Do(Format("shot {0}-{1:000}.png", {words[1], told.size()}));
  });
  try {
    player.FinishTutorial(words[0]);
  } catch (const std::exception& error) {
    // The picture is taken at once, while the screen still shows where the player got stuck, and
    // its name goes into the error.
    const std::string picture = script.Do("shot " + Files::DataFolder() + "/stuck.png");
    throw InvalidOperationError(Format("{0}\nThe screen: {1}", {error.what(), picture}));
  }
  return Join(told, "\n");
}

void Befriend(const Words& words) {
  const auto dog = Scenes::App().Get<GameServerData>().DogData.GetDog(words[0]);
  if (!dog) throw InvalidOperationError("There is no such dog");
  dog->GiveDogTutorialLoyalty(static_cast<float>(dog->XPToNextLevel()));
}

void AddTutorialLines(Script& script) {
  // Both the hook and the line hold this flag, and both outlive this function, so they share its
  // ownership. As it starts false, the line has to come before the frames in which a tutorial
  // would be put behind.
  const auto isTaught = std::make_shared<bool>(false);
  Frame::Add(Step::Input, script, [isTaught] {
    if (!*isTaught) PutTutorialsBehind();
  });
  script.Add("tutorials", "on|off",
             "before `enter`: whether a new game and new features bring theirs, as for a player (off)",
             [isTaught](const Words& words) { *isTaught = words.IsOn(0); });
  script.Add("tutorial", "[ID]", "starts it; answers with the one that runs, and its step", DoTutorial);
  script.Add("befriend", "DOG", "in place of hours of care: the rest of its level waits in its bubble", Befriend);
  script.Add("follow", "TUTORIAL [PICTURES]",
             "does what the game shows until that one is completed, and says what; with a/b it writes a/b-001.png ...",
             [&script](const Words& words) { return Follow(script, words); });
}
const Script::Lines tutorialLines(AddTutorialLines);

}  // namespace
