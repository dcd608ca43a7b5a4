#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "content/stories/tutorial_ids.h"
#include "engine/core/log/errors.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/scene.h"
#include "tests/allocations.h"
#include "tutorial/runner/tutorial_manager.h"
#include "tutorial/scripts/tutorial_factory.h"
#include "tutorial/view/targets/guidance_blackout_target.h"

// Building and registering all tutorials, as every scene does: the first time in a container of their own.
MEASURE(tutorial) {
  const auto build = [] {
    PlayedGame game;
    Container scene(&Scenes::Current().GetContainer());
    scene.Bind<TutorialManager, ITutorialManager>();
    const double milliseconds = MillisecondsOnce([&] { scene.Make<TutorialFactory>()->BuildTutorials(); });
    if (scene.Get<TutorialManager>().Tutorials().size() != std::size(TutorialIDs))
      throw InvalidOperationError("They weren't built");
    return milliseconds;
  };
  return {.ours = LeastOfProcesses(3, build), .limit = 2};
}

// How many frames of ten seconds allocate with a step waiting and the hand and the blackout showing, and how many do
// without: saves, the connection's probe and the mail check.
MEASURE(tutorial_frame) {
  const auto allocatingFrames = [](bool isTeaching) {
    PlayedGame game;
    game.Do("hud");
    game.Do("hud SHOP");
    game.Do("seconds 1");
    Script::FindShown("CloseUIButton").Add<GuidanceBlackoutTarget>().OverrideID("HUD_CLOSE_BUTTON").Register();
    if (isTeaching)
      for (const char* line : {"tutorial TUTORIAL_LEVELUP_PART2", "blackout HUD_CLOSE_BUTTON"}) game.Do(line);
    game.Do("seconds 15");
    if (isTeaching)
      for (const char* path : {"PointerCanvas/Pointer", "Rotator/Cutout"}) Script::FindShown(path);  // or it throws
    int allocating = 0;
    for (int frame = 0; frame < 600; ++frame) {
      const size_t before = AllocationCount;
      game.RunFrame();
      allocating += AllocationCount != before;
    }
    return static_cast<double>(allocating);
  };
  return {.ours = allocatingFrames(true), .limit = allocatingFrames(false), .unit = "frames"};
}
