#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "engine/core/log/errors.h"
#include "engine/outside/files.h"
#include "engine/outside/temporary_folder.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/objects/scene.h"
#include "platform/offline/connectivity_checker.h"
#include "stories/controller/yarn_player.h"
#include "tests/allocations.h"
#include "tools/pack/stories/story_checker.h"

namespace {

constexpr std::string_view Story = R"(scene MackC1P2
  [SetBackground zones Story_Gate]
  [AddDog DOG001]
  [AddDog DOG006]
  [AddNPC vet VET_calm (1.3,0) 1]
  Mack has sat by this gate every morning for a week, and nobody in the village can tell me <i>who</i> he is waiting for.
  [CloseDialogue]
)";

// Plays until the sanctuary is covered.
void Leave(PlayedGame& game) {
  const TemporaryFolder folder;
  Files::Write(folder.Path + "/Measured.story", Story);
  game.Do("stories " + folder.Path);
  game.Do("load tests/data/games/mack.json");
  bool isCovered = false;
  Scenes::Current().GetContainer().Get<YarnPlayer>().PlayYarn("MackC1P2", "DOG001", [&] { isCovered = true; });
  while (!isCovered) game.RunFrame();
}

const Label& PlayToFirstLetter(PlayedGame& game) {
  for (int frame = 0; frame < 600; ++frame) {
    game.RunFrame();
    const Handle<Object> box = Scenes::FindObject(
        "DogInteractionCanvas/DogInteractionUIView/SafeAreaFitter/DialogueUI/DialogueBG/DialogueBox");
    const Handle<Label> line = box ? box->Get<Label>() : nullptr;
    if (line && !line->Text().empty() && line->VisibleLetters == 1) return *line;
  }
  throw InvalidOperationError("The story hasn't begun");
}

int AllocatingFrames(PlayedGame& game, const Label& line) {
  int allocating = 0;
  while (line.VisibleLetters < line.LetterCount()) {
    const size_t before = AllocationCount;
    game.RunFrame();
    allocating += AllocationCount != before;
  }
  return allocating;
}

}  // namespace

// From the covered sanctuary to the first letter: all that is loaded and done, without the pauses between frames.
MEASURE(story) {
  const auto untilFirstLetter = [] {
    PlayedGame game;
    Leave(game);
    return MillisecondsOnce([&] { PlayToFirstLetter(game); });
  };
  return {.ours = LeastOfProcesses(3, untilFirstLetter), .limit = 1000};
}

// How many frames allocate while a line is typed; laying it out again would. So does the connection's probe, which
// rests.
MEASURE(story_typing) {
  PlayedGame game;
  Leave(game);
  auto& probe = Scenes::App().Get<ConnectivityChecker>();
  probe.CheckFrequency = 3600;
  probe.StartConnectionCheckingLoop();
  return {.ours = static_cast<double>(AllocatingFrames(game, PlayToFirstLetter(game))), .limit = 0, .unit = "frames"};
}

// Compiling and checking all scripts of the game.
MEASURE(story_check) {
  const References references = References::OfPacked("assets", BuildFolder() + "/content");
  const auto check = [&] {
    if (!CheckStories("assets/stories", {"assets", "stories", references}).empty())
      throw InvalidDataError("The stories have mistakes");
  };
  return {.ours = MillisecondsOnce(check), .limit = 1000};
}
