#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "engine/core/log/errors.h"
#include "engine/scene/objects/scene.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"

namespace {

// The longest frame while a window of the real game opens for the first time: with its files, pictures and letters.
Measurement FirstOpening(const std::string& sceneName, void (*open)(Container& scene)) {
  const auto longestFrame = [&] {
    PlayedGame game;
    game.Do("load tests/data/games/furnished.json");
    game.Do("load tests/data/games/dogs.json");
    game.Do("seconds 2");
    double longest = MillisecondsOnce([&] { open(Scenes::Current().GetContainer()); });
    longest += game.RunFrame();
    for (int frame = 0; frame < 60; ++frame) longest = std::max(longest, game.RunFrame());
    if (!Scenes::Find(sceneName)) throw InvalidOperationError("The window hasn't opened");
    return longest;
  };
  return {.ours = LeastOfProcesses(5, longestFrame), .limit = 16};
}

}  // namespace

// The dogs' book, which fills the screen.
MEASURE(window) {
  return FirstOpening("WoofBookSelectUI",
                      [](Container& scene) { scene.Get<InputController>().TriggerButton(ButtonIDs::WOOF_BOOK); });
}

MEASURE(popup) {
  return FirstOpening("PopupUI", [](Container& scene) {
    scene.Get<IPopupController>().ShowDialog({.Title = "NETWORK_ERROR_TITLE",
                                              .Message = "NETWORK_ERROR_SAVING_DESC",
                                              .Img = PopupImg::Sad,
                                              .Buttons = {{"CANCEL"}, {"OKAY"}}});
  });
}
