#include <algorithm>

#include "benchmarks/bench.h"
#include "benchmarks/played_game.h"
#include "economy/controller/currencies/main_currency_controller.h"
#include "economy/model/i_reward_manager.h"
#include "engine/scene/objects/scene.h"

namespace {

// The mean frame of the quickest of several seconds, since the buffs' timers change once in each.
double IdleFrame(PlayedGame& game) {
  game.Do("seconds 3");
  const auto second = [&] {
    for (int frame = 0; frame < 60; ++frame) game.RunFrame();
  };
  double least = MillisecondsOnce(second);
  for (int run = 0; run < 60; ++run) least = std::min(least, MillisecondsOnce(second));
  return least / 60;
}

}  // namespace

// What the currency panel and six running buffs add to a frame in which nothing happens.
MEASURE(counters) {
  PlayedGame game;
  Container& scene = Scenes::Current().GetContainer();
  scene.Get<MainCurrencyController>().HideCurrencyView();
  const double without = IdleFrame(game);

  scene.Get<MainCurrencyController>().ShowCurrencyView();
  for (const char* buff : {"BUFF_CLEANUP", "BUFF_MACK", "BUFF_DONATION", "BUFF_KITCHEN", "BUFF_WORKSHOP", "BUFF_QUEST"})
    scene.Get<IRewardManager>().GiveReward(RewardTypes::Buff, buff, 3000, RewardDisplayParams::None());
  return {.ours = IdleFrame(game) - without, .limit = 0.05};
}
