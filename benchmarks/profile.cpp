#include <algorithm>

#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "engine/outside/files.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/objects/scene.h"
#include "engine/scene/widgets/drop_down.h"
#include "ui/buttons/button_view.h"

namespace {

// The action, its frame and the next one, in which the pictures arrive.
double UntilShown(PlayedGame& game, const std::function<void()>& action) {
  const double acting = MillisecondsOnce(action), first = game.RunFrame();
  return acting + first + game.RunFrame();
}

}  // namespace

// A tap on the editor's dice: the median of many faces, after the pictures have been loaded.
MEASURE(avatar) {
  PlayedGame game;
  for (const char* line : {"hud PROFILE", "seconds 1", "tap ProfilePic", "seconds 1"}) game.Do(line);
  ButtonView& dice = *Scenes::FindObject("AvatarUI")->FindDeep("Randomise")->Get<ButtonView>();
  dice.DisableLimiter = true;
  std::vector<double> taps;
  for (int tap = 0; tap < 200; ++tap) {
    const double time = UntilShown(game, [&] { dice.TriggerPointerClick(); });
    if (tap >= 100) taps.push_back(time);
    game.Do("frames 2");
  }
  std::ranges::sort(taps);
  return {.ours = taps[taps.size() / 2], .limit = 2};
}

// From one dog's posts back to all 81.
MEASURE(posts) {
  PlayedGame game;
  for (const char* line :
       {"load tests/data/games/mack.json", "load tests/data/games/posts.json", "hud PROFILE", "seconds 1"})
    game.Do(line);
  DropDown& filter = *Scenes::FindObject("ProfileUI")->GetInChildren<DropDown>();
  double least = 1e9;
  for (int run = 0; run < 30; ++run) {
    filter.SetValue(1);
    game.Do("frames 5");
    least = std::min(least, UntilShown(game, [&] { filter.SetValue(0); }));
    game.Do("frames 5");
  }
  return {.ours = least, .limit = 16};
}

// The longest frame from the tap on Save until a photo of the whole indoor zone lies in the gallery.
MEASURE(share) {
  PlayedGame game;
  for (const char* line : {"load tests/data/games/furnished.json", "phone gallery allow", "hud SNAPSHOT", "seconds 1",
                           "tap SanctuarySnapshotButton", "seconds 1", "tap ShareButton", "seconds 1"})
    game.Do(line);
  Display::Draw();  // the photo is in the graphics memory, as for a player who has seen it
  Display::GetWindow()->Capture();
  ButtonView& save = *Scenes::FindObject("SnapshotModeUI")->FindDeep("SaveButton")->Get<ButtonView>();
  double longest = MillisecondsOnce([&] { save.TriggerPointerClick(); });
  for (int frame = 0; frame < 30; ++frame) longest = std::max(longest, game.RunFrame());
  if (!Files::Exists(Files::DataFolder() + "/gallery")) throw std::logic_error("Nothing was saved");
  return {.ours = longest, .limit = 16};
}
