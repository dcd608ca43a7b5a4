#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "engine/core/errors.h"
#include "engine/scene/objects/scene.h"
#include "ui/i_popup_controller.h"

// The longest frame while a window of the real game opens for the first time: with its files, pictures and letters.
MEASURE(window) {
  const auto longestFrame = [] {
    PlayedGame game;
    game.Do("load tests/data/games/furnished.json");
    game.Do("load tests/data/games/dogs.json");
    game.Do("seconds 2");
    auto& popups = Scenes::Current().GetContainer().Get<IPopupController>();
    double longest = MillisecondsOnce([&] {
      popups.ShowDialog({.Title = "NETWORK_ERROR_TITLE",
                         .Message = "NETWORK_ERROR_SAVING_DESC",
                         .Img = PopupImg::Sad,
                         .Buttons = {{"CANCEL"}, {"OKAY"}}});
    });
    longest += game.RunFrame();
    for (int frame = 0; frame < 60; ++frame) longest = std::max(longest, game.RunFrame());
    if (!Scenes::Find("PopupUI")) throw InvalidOperationError("The window hasn't opened");
    return longest;
  };
  return {.ours = LeastOfProcesses(5, longestFrame), .reference = 8};
}
