/*
 * Follows buffs from their start to their end: their icon and explanation, the effect each has on
 * the system it belongs to, and what becomes of them over a restart, time away or a clock that was
 * changed. The fixture enters a save with one dog. Some tests give a buff by command as a reward,
 * others call the BuffManager directly, and time is moved on with the clock command. Since effects
 * are kept as amounts in several managers and in the dog's saved data, the tests chiefly watch
 * that each is added once and taken back exactly.
 */
#include "app/time/tick_manager.h"
#include "app/time/time_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "economy/model/buffs/buff_manager.h"
#include "economy/model/currencies/cleanup_manager.h"
#include "economy/model/donations/donation_coin_manager.h"
#include "engine/scene/drawing/image.h"
#include "events/core/lt_event_stat_block.h"
#include "quests/model/routine/routine_quest_manager.h"
#include "tests/game/world/indoor_fixture.h"

using testing::ElementsAre;

namespace {

class BuffTest : public IndoorTest {
 protected:
  // The save names one active dog, which the loyalty buff needs as its target.
  BuffTest() { Enter(R"("DogData":{"ActiveDogs":{"_items":[{"ID":"DOG001","UnlockState":2}]}})"); }

  void Give(const std::string& id, int32_t seconds) { Play(Format("command givereward {0} Buff {1}", {id, seconds})); }
  static const std::vector<Object*>& Icons() { return Scenes::FindObject("BuffUI/SafeArea/Icons")->Children(); }
  static bool IsExplained() { return Scenes::FindObject("BuffUI/Above/SafeArea/Info")->IsActive(); }
  // Returned by reference into the save, so a test can empty the pool as well as read it.
  static float& Pool() { return Saved().DonationData.AccumulatedCoins; }
};

TEST_F(BuffTest, ABuffShowsWorksAndRunsOutWhileTheRoomCanBePanned) {
  Give("BUFF_DONATION", 60);
  // About 45 of the 60 seconds are gone, so the ring stands at 0.75: it fills with the time that
  // has passed.
  Play("clock +44", "seconds 1.1");
  EXPECT_FLOAT_EQ(Get<DonationCoinManager>().BuffAmount, 0.5f);
  ASSERT_EQ(Icons().size(), 1);
  EXPECT_NEAR(Icons()[0]->Find("Timer")->Get<Image>()->Amount, 0.75, 0.02);

  Play("tap Icons/BuffIcon", "seconds 0.5");
  EXPECT_EQ(Play("text Words/Description"), "People are generous: more coins for a while.");
  const float x = CameraPlace().x;
  // The drag has to reach the room behind the open explanation, and it closes the explanation too.
  Play("drag 800,700 300,700 0.3");
  EXPECT_GT(CameraPlace().x, x + 100);
  EXPECT_FALSE(IsExplained());

  // With the waits before it this comes to more than 60 seconds (44 + 1.1 + 0.5 + 15 + 1.2), so
  // the buff ends while its explanation is open and has to take it along.
  Play("tap Icons/BuffIcon", "clock +15", "seconds 1.2");
  EXPECT_EQ(Get<DonationCoinManager>().BuffAmount, 0);
  EXPECT_TRUE(Icons().empty());
  EXPECT_FALSE(IsExplained());
}

TEST_F(BuffTest, EachChangesOnlyItsOwnAlsoAfterARestartUntilItRunsOut) {
  using Effects = std::map<std::string, double>;
  const auto effects = [] {
    // The longest recipe is used so that any rounding of the craft time weighs least. A timer of
    // 300 crafted in 200 seconds gives 1.5.
    const auto speedOf = [](const RecipeManager& station) {
      const Recipe& recipe = **std::ranges::max_element(station.Recipes(), {}, &Recipe::Timer);
      return recipe.Timer / station.GetCraftTime(recipe).TotalSeconds();
    };
    const auto& coins = Get<DonationCoinManager>();
    const auto& requests = Get<RoutineQuestManager>();
    // Brings every system to one scale on which 1 means no buff. Bonuses kept as a share get 1
    // added, the others are quotients: 100 paid as 125 gives 1.25, and a wait of four hours
    // instead of eight gives 2.
    Effects factors{{"tidying", 1 + Get<CleanupManager>().RewardAmmountMultiplierBuff},
                    {"loyalty", 1 + Saved().DogData.GetDog("DOG001")->LoyaltyPerMinuteMultBuff},
                    {"coins", coins.GetOnlineDonationRatePerSecond(true) / coins.GetOnlineDonationRatePerSecond(false)},
                    {"oven", speedOf(Get<KitchenRecipeManager>())},
                    {"bench", speedOf(Get<WorkshopRecipeManager>())},
                    {"pay", requests.GetBuffedAmount(100) / 100.0},
                    {"swaps", 8 * 3600 / requests.TimeToFreeRefresh().TotalSeconds()},
                    {"points", 1 + Get<LTEventStatBlock>().PointGainMultiplier}};
    // Rounded to hundredths, so that the comparison with 1 in the next step and the exact
    // comparison of the maps both hold. What remains names just the systems that are changed.
    for (auto& [what, factor] : factors) factor = std::round(factor * 100) / 100;
    std::erase_if(factors, [](const auto& entry) { return entry.second == 1; });
    return factors;
  };
  const std::pair<std::string, Effects> buffs[] = {{"BUFF_CLEANUP", {{"tidying", 2}}},
                                                   {"BUFF_MACK", {{"loyalty", 1.5}}},
                                                   {"BUFF_DONATION", {{"coins", 1.5}}},
                                                   {"BUFF_KITCHEN", {{"oven", 1.5}}},
                                                   {"BUFF_WORKSHOP", {{"bench", 1.5}}},
                                                   {"BUFF_QUEST", {{"pay", 1.25}, {"swaps", 2}}},
                                                   {"BUFF_DoubleCinnamonPoints", {{"points", 2}}}};
  Effects all;
  // The buffs pile up from round to round, so each check shows that the new one adds its own
  // entries and leaves those of the earlier ones alone.
  for (const auto& [id, own] : buffs) {
    Give(id, 600);
    all.insert(own.begin(), own.end());
    EXPECT_EQ(effects(), all) << id;
  }
  Restart();
  Play("enter");
  EXPECT_EQ(effects(), all);
  Play("clock +600", "frames 2");
  EXPECT_EQ(effects(), Effects());
}

TEST_F(BuffTest, ItsExplanationLiesOverItsNotice) {
  Give("BUFF_DONATION", 60);
  Play("seconds 1.2", "tap Icons/BuffIcon", "seconds 0.5");
  // For a tap, Play returns what was hit. It has to belong to the buff's own canvas and not to the
  // notice of the reward, which is still up.
  EXPECT_THAT(Play("tap Words/Description"), testing::HasSubstr("BuffUI/"));
}

TEST_F(BuffTest, SomeStackAndTheOthersLastLonger) {
  // Each is started twice, for 100 and for 200 seconds. The kitchen's stack: 0.5 twice makes 1,
  // then 0.5 after 150 seconds and 0 after 250. The donation stays at 0.5 and adds up its times,
  // so at 250 it is still running towards 300. Each id has one icon, even the one without an
  // effect.
  for (const char* id : {"BUFF_KITCHEN", "BUFF_DONATION", "BUFF_OF_NOTHING"})
    for (const int32_t seconds : {100, 200}) Get<BuffManager>().StartBuff(id, seconds);
  const auto speeds = [] {
    return std::pair(Get<KitchenRecipeManager>().CraftSpeedIncreaseBuff, Get<DonationCoinManager>().BuffAmount);
  };
  EXPECT_EQ(Icons().size(), 3);
  EXPECT_EQ(speeds(), std::pair(1.f, 0.5f));
  Play("clock +150", "frames 2");
  EXPECT_EQ(speeds(), std::pair(0.5f, 0.5f));
  Play("clock +100", "frames 2");
  EXPECT_EQ(speeds(), std::pair(0.f, 0.5f));
  Get<BuffManager>().StopAllBuffsOfType("BUFF_DONATION");
  EXPECT_TRUE(Icons().empty());
}

TEST_F(BuffTest, OneThatRanOutWhereNothingTicksLastsItsTimeWhenItComesAgain) {
  auto& buffs = Get<BuffManager>();
  const DateTime now = Get<TimeManager>().GetTime();
  buffs.StartBuff("BUFF_DONATION", 60);
  const auto buff = buffs.GetExistingBuff("BUFF_DONATION");
  // Puts the end into the past without a tick that would clear the buff away. Starting it again
  // must count from now; added to the old end, 60 seconds would still lie 540 in the past. The
  // same object is checked afterwards, so it has to be renewed in place.
  buff->ExpireTime = now.AddSeconds(-600);
  buffs.StartBuff("BUFF_DONATION", 60);
  EXPECT_GT(buff->ExpireTime, now.AddSeconds(59));
  EXPECT_EQ(buff->Duration, 60) << "or its ring would begin half full";
}

TEST_F(BuffTest, TimeAwayIsEarnedOnceWithTheBuffsOfItsTime) {
  Give("BUFF_DONATION", 1200);
  Pool() = 0;
  Play("clock +3600", "frames 2");
  // The rate is 3.3 a minute. Of the 60 minutes away the buff covers the first 20 at one and a
  // half times, which gives 3.3 * 70 = 231.
  const double earned = 3.3 * (20 * 1.5 + 40);
  EXPECT_NEAR(Pool(), earned, 0.2);
  // Entering again must not pay the same hour a second time; the wider margin leaves room for the
  // coins of the moments in between.
  Enter();  // saved before the first tick after the replay
  EXPECT_NEAR(Pool(), earned, 0.5);
}

TEST_F(BuffTest, NoTimeIsReplayedTwiceNorAnyThatAClockSetBackHasSeen) {
  Play("seconds 1.1");
  const DateTime now = DateTime::UtcNow();
  std::vector<double> chunks;
  auto& ticks = Get<TickManager>();
  ticks.OnTimeChunkTick.Add(*this, [&](DateTime from, DateTime to) { chunks.push_back((to - from).TotalSeconds()); });
  // The game was last played 10 seconds ago though the pause is said to have begun 60 ago, so just
  // 10 are replayed. The second call finds them used up and replays about 0.
  Saved().ActiveBuffData.LastPlayedTime = now.AddSeconds(-10);
  ticks.OnApplicationUnpaused(now.AddSeconds(-60));
  ticks.OnApplicationUnpaused(now.AddSeconds(-60));
  // A last played time in the future, as after a clock is set back, gives a chunk of exactly 0 and
  // never a negative one.
  Saved().ActiveBuffData.LastPlayedTime = now.AddSeconds(3600);
  ticks.OnApplicationUnpaused(now.AddSeconds(-60));
  EXPECT_THAT(chunks, ElementsAre(testing::DoubleNear(10, 0.01), testing::DoubleNear(0, 0.01), 0));
}

TEST_F(BuffTest, ADogHasItsBuffOnceAndLosesOnlyWhatItGot) {
  const auto share = [] { return Saved().DogData.GetDog("DOG001")->LoyaltyPerMinuteMultBuff; };
  Get<BuffManager>().StartBuff("BUFF_MACK", 600);
  // Entering anew loads the dog with its saved bonus and the buff still running. Applying it again
  // would make 1 instead of 0.5.
  Enter();
  EXPECT_EQ(share(), 0.5f);
  Get<BuffManager>().StopAllBuffsOfType("BUFF_MACK");

  // The dog is kept aside before the list is cleared, as it couldn't be looked up afterwards. The
  // buff starts while there is no dog to receive it, so ending it must take nothing away;
  // otherwise the share would be -0.5.
  const auto mack = Saved().DogData.GetDog("DOG001");
  Saved().DogData.ActiveDogs.Clear();
  Get<BuffManager>().StartBuff("BUFF_MACK", 600);
  Saved().DogData.AddDog(mack);
  Get<BuffManager>().StopAllBuffsOfType("BUFF_MACK");
  EXPECT_EQ(share(), 0);
}

}  // namespace
