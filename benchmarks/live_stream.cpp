#include <algorithm>

#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "engine/core/log/errors.h"
#include "engine/scene/objects/scene.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_level_manager.h"

// All streams of a level, for the level that takes longest.
MEASURE(streams) {
  PlayedGame game;
  game.Do("load tests/data/games/dogs.json");
  const auto& levels = Scenes::Current().GetContainer().Get<LiveStreamLevelManager>();
  double longest = 0;
  for (const int32_t level : {15, 21, 27, 29}) {
    const auto generate = [&] {
      if (!levels.GetBossLevel(level) || levels.GetGrindLevels(level).size() < 3)
        throw InvalidOperationError("Streams are missing");
    };
    longest = std::max(longest, MillisecondsOf(generate));
  }
  return {.ours = longest, .limit = 2};
}

// A whole frame of a stream with five cards and four dogs, up to the draw list: the middle one of five seconds.
MEASURE(requests) {
  PlayedGame game;
  for (const char* line : {"load tests/data/games/dogs.json", R"(load {"SanctuaryData": {"Level": {"_d": 29}}})",
                           "stream boss", "onair", "seconds 8"})
    game.Do(line);
  if (Scenes::FindObject("LiveStreamInGame/Screen/Requests")->Children().size() != 5)
    throw InvalidOperationError("There aren't five cards");
  std::vector<double> frames(300);
  for (double& frame : frames) frame = game.RunFrame();
  std::ranges::sort(frames);
  return {.ours = frames[frames.size() / 2], .limit = 0.3};
}
