/*
 * Plays random actions and tests whether the game can still be played. PlayAtRandom writes its
 * lines to a replay file as it goes, so a failure leaves behind the way that led to it.
 * CheckThatItGoesOn plays until the camera has moved and the settings have opened, and throws if
 * that takes too many acts.
 */
#include <fstream>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/outside/files.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/guided/guided_player.h"
#include "tools/drive/guided/sight.h"
#include "tools/drive/random_player.h"
#include "tools/drive/script.h"

namespace {

// Every line is in the file before it is played, which a crash may be the end of.
std::string PlayAtRandom(Script& script, RandomPlayer& player, int32_t actions) {
  const std::string path = Files::DataFolder() + "/replay.txt";
  std::ofstream replay(path);
  replay << "# Shows the same again with the same --seed, on a data folder as this one was at first.\n";
  // The script's history goes in first, since the random actions build on the state it has led to.
  for (const std::string& line : script.History()) replay << line << '\n';
  const auto play = [&](const RandomPlayer::Lines& lines) {
    for (const std::string& line : lines) {
      // The endl flushes the line out of the stream's buffer before it is played. If writing
      // fails, the run stops here, as the replay would lack a line.
      if (!(replay << line << std::endl)) throw FileError("Can't write " + path);
      script.Do(line);
      script.Remember(line);
      // Checked after each line, so that a failure is pinned to the action that caused it.
      script.CheckExceptions();
    }
  };
  const bool isTrialScene = script.Game().GetOptions().Scene != Program::FirstScene;
  // Counted up before an action is played: a failure at 0 comes from the opening "stay", at 1 from
  // the first random action, and at one more than the number asked for from the finish.
  int32_t action = 0;
  try {
    play({"stay"});
    while (++action <= actions) play(player.NextAction());
    if (!isTrialScene) play(player.Finish());
  } catch (const std::exception& error) {
    throw InvalidOperationError(
        Format("At action {0}: {1}\nThe lines that led to it: {2}", {action, error.what(), path}));
  }
  return Format("{0}; written down in {1}", {player.Summary(), path});
}

// Whatever has happened to the game, a player clears the screen, looks around and opens a window.
void CheckThatItGoesOn(Script& script) {
  constexpr int32_t Patience = 150;  // a new player hears two stories before there is a button
  script.Do("enter");
  GuidedPlayer player(script);
  Finger finger(script);
  bool hasLookedAround = false;
  for (int32_t acts = 0; acts < Patience; ++acts) {
    if (Sight::IsPlayable()) {
      const Vector2 middle = Camera::Main()->Owner().Position(), way{500, 0};
      // Tries 500 to the right and, if that fails, 500 to the left: from x = 100 to 600, then to
      // -400. Once a pan has worked, the flag keeps later rounds from panning again.
      hasLookedAround = hasLookedAround || finger.PanTo(middle + way) || finger.PanTo(middle - way);
      // The button is tapped only after a pan has worked, which lets the final error tell a stuck
      // camera from a HUD without an answer.
      if (hasLookedAround && finger.TapIfReachable("SettingsButton")) script.RunSeconds(1);
      if (Scenes::Find("SettingsUI")) return script.Do("key Escape"), script.CheckExceptions();
    }
    player.Act();
    script.CheckExceptions();
  }
  // The shot command returns the path it wrote, so the message ends with the place of the picture.
  throw InvalidOperationError(
      Format("The {0}. The screen: {1}", {hasLookedAround ? "HUD doesn't answer" : "camera doesn't move",
                                          script.Do("shot " + Files::DataFolder() + "/stuck.png")}));
}

void AddRandomLines(Script& script) {
  // One player serves all calls of random, so a second call doesn't start again from the seed.
  // Without a seed in the options it is 0, not a chance value.
  const auto player = std::make_shared<RandomPlayer>(script.Game().GetOptions().Seed.value_or(0));
  script.Add("goon", "", "clears the screen as a player would, looks around and opens the settings",
             [&script](const Words&) { CheckThatItGoesOn(script); });
  script.Add("random", "N",
             "plays N random actions from the seed, then shows that the game goes on; replay.txt in the data folder "
             "holds them",
             [&script, player](const Words& words) { return PlayAtRandom(script, *player, words.Int(0)); });
}

const Script::Lines randomLines(AddRandomLines);

}  // namespace
