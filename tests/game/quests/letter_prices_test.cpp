/*
 * Generates 150 requests for each of three difficulties at levels 2 to 30 and compares extremes:
 * the least valuable single reward must be worth no less than the dearest request. This is
 * stricter than comparing each letter with its own reward.
 */
#include "quests/model/generation/task_generator.h"
#include "quests/model/generation/task_reward_generator.h"
#include "tests/game/quests/quest_fixture.h"
#include "tools/drive/letter_scales.h"

namespace {

TEST_F(QuestTest, NoLetterPaysLessThanWhatItAsksForCosts) {
  constexpr int32_t LastLevel = 30, Draws = 150;
  LoadVillage();
  for (int32_t level = 2; level <= LastLevel; ++level) {
    Get<GameServerData>().SanctuaryData.Level = level;
    for (int32_t difficulty = 0; difficulty < 3; ++difficulty) {
      std::string dearest;
      int32_t price = 0, worth = std::numeric_limits<int32_t>::max();
      for (int32_t seed = 0; seed < Draws; ++seed) {
        const auto task = Get<TaskGenerator>().GenerateRandomTask(difficulty, seed).Task;
        // Must run before price is raised, or the dearest request would never be noted for the
        // failure message.
        if (LetterScales::PriceOf(*task) > price) dearest = WriteJson(*task);
        price = std::max(price, LetterScales::PriceOf(*task));
        for (const RewardBundleItem& reward : Get<TaskRewardGenerator>().GenerateRewardsForRoutineTask(*task))
          worth = std::min(worth, LetterScales::WorthOf(reward));
      }
      EXPECT_GE(worth, price) << "at level " << level << " for " << dearest;
    }
  }
}

}  // namespace
