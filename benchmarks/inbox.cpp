#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "engine/scene/objects/scene.h"
#include "quests/controller/computer/computer_controller.h"
#include "quests/view/computer/email_view.h"
#include "ui/hud/input_controller.h"

// The open computer makes its twelve rows anew and lays them out: four from villagers and eight with generated faces.
// What the next frame adds counts too: the old rows' end, and the portraits and rewards that arrive.
MEASURE(inbox) {
  PlayedGame game;
  for (const char* line : {"load tests/data/games/mack.json", "load tests/data/games/village.json"}) game.Do(line);
  for (int i = 0; i < 8; ++i) game.Do("command genquest 1 false");
  game.Do("tap ComputerButton");
  game.Do("seconds 1");
  const auto window = Scenes::Current().GetContainer().Get<InputController>().GetControllerIfOpen(ButtonIDs::COMPUTER);
  auto& computer = dynamic_cast<ComputerController&>(*window);

  const double idle = MillisecondsOf([&] { game.RunFrame(); });
  const double rebuilding = MillisecondsOf([&] {
    computer.RefreshEmailViews();
    game.RunFrame();
  });
  if (Script::FindShown("ComputerCanvas").GetAllInChildren<EmailView>().size() != 12)
    throw std::logic_error("These aren't twelve rows");
  return {.ours = rebuilding - idle, .limit = 16};
}
