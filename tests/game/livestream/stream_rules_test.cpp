/*
 * Checks how the executor matches actions to requests and scores them, how levels and requests are
 * generated, and how prizes and power change the saved game. Some tests build a stream with
 * StreamOf, alter it through the shared pointer and run it with Start and Pass or end it at once.
 * Others call a manager or generator directly and compare what it returns.
 */
#include <set>

#include "app/time/time_manager.h"
#include "economy/model/inventory_manager.h"
#include "livestream/model/levels/live_stream_level_generator.h"
#include "livestream/model/levels/live_stream_request_generator.h"
#include "livestream/model/live_stream_level_manager.h"
#include "livestream/model/play/live_stream_reward_calculator.h"
#include "tests/game/livestream/stream_rules_fixture.h"

using enum LiveStreamActionType;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

constexpr char Mack[] = "DOG001", Leo[] = "DOG002";  // Mack likes biscuits and balls, Leo neither
constexpr int32_t AnyDog = LiveStreamRequest::AnyDog;
const InventoryItem Biscuit("FOOD_BISCUITS_T2", 1), Ball("TOY_BALL_T0", 1);

PropertyDictionary Properties(std::initializer_list<std::pair<const char*, const char*>> pairs) {
  PropertyDictionary properties;
  for (const auto& [key, value] : pairs) properties.Set(key, value);
  return properties;
}

// A minute with Mack and Leo.
LiveStreamRef StreamOf(std::vector<LiveStreamRequest> requests) {
  const auto stream = std::make_shared<LiveStreamDataInstance>();
  stream->Config = {.TotalTime = 60, .AutoCompletePower = 40, .Goals = {300, 400, 500}};
  // The order gives the dogs their numbers: TargetDog 0 is Mack, 1 is Leo.
  stream->GennedLevel = {{Mack, Leo}};
  stream->Selected.emplace();
  stream->RequestSet.emplace();
  for (LiveStreamRequest& request : requests)
    stream->RequestSet->Requests.push_back(std::make_shared<LiveStreamRequest>(std::move(request)));
  return stream;
}

// Puts a stream's content in a string, so that two can be compared without being the same object.
// Each request needs a Character here.
std::string Describe(const LiveStreamDataInstance& stream) {
  std::string text = stream.ToString() + Join(stream.GennedLevel->SelectedDogs, ",");
  for (const auto& request : stream.RequestSet->Requests)
    text += Format(" {0}{1}{2}",
                   {static_cast<int32_t>(request->ActionType), request->TargetDog, request->Character->ProfilePic});
  return text;
}

// --- the executor

class StreamExecutorTest : public StreamRulesTest {
 protected:
  StreamExecutorTest() {
    Studio->Get<LiveStreamTuningConstants>() = {{1, 1.5f, 2}, {1, 1.2f, 1.5f}};
    SetPower(20);
    // Both keep only the last report; the -1 they start with tells no report from one of zero.
    Executor().OnRequestsCompleted.Add(*this, [this](float points, int32_t combo) { Points = points, Combo = combo; });
    Executor().OnRequestEnded.Add(*this, [this](const LiveStreamRequestRef& request, const auto&) {
      Ended.push_back(request->Skipped ? "skipped" : request->BaseComplete ? "met" : "failed");
    });
  }

  float Points = -1;
  int32_t Combo = -1;
  std::vector<std::string> Ended;
};

TEST_F(StreamExecutorTest, TheScoreHasItsFiveParts) {
  const auto viewer = std::make_shared<LiveStreamCharacter>(Properties({{"shape", "Food_Biscuit"}}));
  Start(StreamOf({{.ActionType = Feed, .TargetDog = 0, .Complexity = 2, .Character = viewer}}));
  Pass(1);
  Executor().HandleItemGiven(Dog(Mack), Biscuit);
  // The points reported are the sum of the four parts below other than the power's: 4.824 + 4.32 +
  // 2.16 + 0.36 = 11.664.
  EXPECT_NEAR(Points, 11.664, 1e-4);
  Pass(0.125);  // with its last request
  ASSERT_TRUE(Result);
  EXPECT_NEAR(Result->PowerLevelScore, 120, 1e-4);
  EXPECT_NEAR(Result->ComboScore, 4.32, 1e-4);
  EXPECT_NEAR(Result->DogFavScore, 2.16, 1e-4);
  EXPECT_NEAR(Result->ViewerFavScore, 0.36, 1e-4);
  EXPECT_NEAR(Result->RequestScore(), 4.824, 1e-4);
  auto& end = Studio->Get<Analytics>().Last["LiveStream_End"];
  EXPECT_THAT(end, SizeIs(11));
  // The result is False because 120 + 11.664 is far below the first goal of 300. The zeros are
  // what StreamOf leaves at its defaults.
  EXPECT_EQ(end["result"] + end["entry_score_frac"] + end["instance"], "False0.5Grind_Lvl:0_Thread:0_Conf:0");
}

TEST_F(StreamExecutorTest, AllThatAPatBringsCountsForTheWishes) {
  const auto stream = StreamOf({{.ActionType = Pat}, {.ActionType = Any}});
  // Both requests must be open when the pat comes, as it meets the two at once: 2 * 1.2 = 2.4, all
  // of it in RequestScore.
  stream->Config.ActiveRequests = 2;
  Start(stream);
  Pass(1);
  Executor().HandleDogPet(Dog(Mack));
  Pass(0.125);
  ASSERT_TRUE(Result);
  EXPECT_EQ(Result->ComboScore, 0);
  EXPECT_NEAR(Result->RequestScore(), 2.4, 1e-4);
}

TEST_F(StreamExecutorTest, AnActionMeetsWhatAsksForItsKindDogAndProperties) {
  const auto stream = StreamOf({{.ActionType = Feed, .TargetDog = 1},
                                {.ActionType = Feed, .ExpectedProperties = Properties({{"flavor", "FLAV_BEEF"}})},
                                {.ActionType = Toy, .ExpectedProperties = Properties({{"shape", "Toy_Ball"}})},
                                {.ActionType = Toy, .TargetDog = 1},
                                {.ActionType = Pat},
                                {.ActionType = Any, .TargetDog = 1}});
  stream->Config.ActiveRequests = 6;
  Start(stream);
  Pass(1);
  Executor().HandleItemGiven(Dog(Mack), Biscuit);
  // A plain biscuit for Mack meets none: the first and last requests want Leo, the second wants
  // beef.
  EXPECT_EQ(std::pair(Points, Combo), std::pair(0.f, 0));
  // This meets the Pat, which takes either dog, and the Any for Leo. The ball then meets both Toy
  // requests, one by shape and one by dog.
  Executor().HandleDogPet(Dog(Leo));
  EXPECT_EQ(Combo, 2);
  EXPECT_FLOAT_EQ(Points, 2 * 1.2f);  // a pat has no multiplier
  Executor().HandleItemGiven(Dog(Leo), Ball);
  EXPECT_FLOAT_EQ(Points, 2 * 1.2f * (1 + 1 + 4 + 1));
  // With beef among its own properties the same biscuit meets the second request. Only the Feed
  // for Leo remains: 6 - 2 - 2 - 1 = 1.
  Executor().HandleItemGiven(Dog(Mack), {Biscuit.ID, 1, Properties({{"flavor", "FLAV_BEEF"}})});
  EXPECT_EQ(Combo, 1);
  EXPECT_EQ(Executor().RemainingRequests(), 1);
}

TEST_F(StreamExecutorTest, RequestsWaitTheirTurnAndSkippedOnesNeverCountAsFinished) {
  const auto stream = StreamOf({{.ActionType = Toy, .DelayToNext = 3}, {Toy}, {Pat}, {Pat}});
  stream->Config.ActiveRequests = 2;
  stream->Config.FailAll = true;
  Start(stream);
  Pass(3);
  EXPECT_THAT(Executor().ActiveRequests(), SizeIs(1));
  Pass(1);
  EXPECT_THAT(Executor().ActiveRequests(), SizeIs(2));
  Executor().HandleRequestSkipRequested(Executor().ActiveRequests()[0]);
  Pass(1);
  Executor().HandleDogPet(Dog(Mack));
  Pass(1);
  stream->Config.SkipEnabled = false;
  Executor().HandleRequestSkipRequested(Executor().ActiveRequests()[0]);
  Executor().HandleDogPet(Dog(Mack));
  // Listed in the order of ending: the pat is met first, then FailAll fails the Toy that is still
  // open. The second skip leaves no trace because SkipEnabled is off.
  EXPECT_THAT(Ended, ElementsAre("skipped", "met", "failed", "met"));
  Pass(53);
  // All four requests have ended, yet at 3 + 1 + 1 + 1 + 53 = 59 seconds the stream is still on
  // the air, since one of them was skipped.
  EXPECT_FALSE(Result);
  Pass(0.125);  // less than a whole second is left
  EXPECT_TRUE(Result);
}

TEST_F(StreamExecutorTest, ItsClockIsThatOfTheFramesAndCanStandStillFromBeforeTheStart) {
  SetPower(1000);
  Executor().TimerPaused = true;
  Start(StreamOf({{Pat}}));
  EXPECT_EQ(Executor().Score(), 300);  // never above the pass mark
  Pass(100);
  EXPECT_EQ(Executor().TimeRemaining(), 60);
  Executor().TimerPaused = false;
  // A single tick after an hour takes less than a second off the stream's time.
  Clock::Step(3600);  // away from the game
  Executor().Tick();
  EXPECT_GT(Executor().TimeRemaining(), 59);
  EXPECT_THROW(Manager().StartStream(), InvalidOperationError);
  EXPECT_THROW(Manager().WarmupStream(), InvalidOperationError);
  EXPECT_THROW(Manager().EnterStream(StreamOf({})), InvalidOperationError);
}

// --- generation

TEST_F(StreamRulesTest, OneManagerAlwaysOffersTheSameStreamsAndItsRangeIsThatOfItsBoss) {
  LiveStreamLevelData data = Get<LiveStreamLevelData>();
  // Index 19 is level 20. Config 0 gets a mark of its own, so the range below must be taken from
  // the config that the boss uses.
  LevelGroupBlob& blob = data.blobs[19];
  blob.BossThread.Configs[0].AutoCompletePower = 40;
  blob.GrindLevels[1].Configs.clear();
  Studio->BindInstance(data);
  std::set<int32_t> configs;
  for (int scene = 0; scene < 20; ++scene) {
    // Each round makes a new manager. The config stays the same within one manager but differs
    // between them, and twenty should turn up both.
    const auto levels = Studio->Make<LiveStreamLevelManager>();
    const LiveStreamRef boss = levels->GetBossLevel(20);
    configs.insert(boss->ConfigIndex);
    EXPECT_EQ(levels->GetRecommendedScoreRange(20).AutoCompleteLevel, boss->Config.AutoCompletePower);
    EXPECT_EQ(Describe(*levels->GetBossLevel(20)), Describe(*boss));
    const auto grinds = levels->GetGrindLevels(20);
    ASSERT_THAT(grinds, SizeIs(2));  // the one without configs has no card
    // ThreadIndex is the place in the level data, not in the returned list, so the third grind
    // keeps 2.
    EXPECT_EQ(grinds[1]->ThreadIndex, 2);
    levels->ForceFirstLevels = true;
    EXPECT_EQ(levels->GetBossLevel(20)->Level, 1);
    EXPECT_THAT(levels->GetGrindLevels(20), IsEmpty());
  }
  EXPECT_THAT(configs, SizeIs(2));
}

TEST_F(StreamRulesTest, TheBossIsWithinReachAtItsMarkWhenItsDogsHaveMovedIn) {
  auto& levels = Get<LiveStreamLevelManager>();
  const auto range = [&](int32_t level, float previous) {
    Saved().LiveStreamData.PreviousPowerLevel = previous;
    const auto [least, intended, mark] = levels.GetRecommendedScoreRange(level);
    return Format("{0} {1:0.#} {2}", {least, intended, mark});
  };
  // The middle number lies four fifths of the way from the first to the mark: 10 + 0.8 * 35 = 38.
  // A previous power above the mark is brought to one below it, so 50 becomes 44, and 44 + 0.8 * 1
  // = 44.8.
  EXPECT_EQ(range(3, 10), "10 38 45");
  EXPECT_EQ(range(3, 50), "44 44.8 45");
  EXPECT_EQ(range(30, 50), "50 50 50");
  EXPECT_EQ(range(31, 50), "0 0 0");
  EXPECT_FALSE(levels.IsRequiredScoreForCurrentBossMet(0.59f));
  EXPECT_TRUE(levels.IsRequiredScoreForCurrentBossMet(0.6f));
  // One of the boss's dogs still in its crate bars the boss, whatever the power.
  Dog("DOG006").UnlockState = DogUnlockStates::InCrate;
  EXPECT_FALSE(levels.IsRequiredScoreForCurrentBossMet(100));
}

TEST_F(StreamRulesTest, DogsThatThePlayerLacksAreFilledInAndViewersAreThoseThereAre) {
  DogsList& dogs = Saved().DogData.ActiveDogs;
  while (dogs.Count() > 2) dogs.RemoveAt(2);
  // One forced and three random dogs make four places, but only dogs[0] is left to draw; DOG420
  // fills the rest and may repeat. Viewers aren't filled up: three are wanted, one comes.
  const LiveStreamLevelConfig config{.Characters = {std::make_shared<LiveStreamCharacter>()},
                                     .CharactersToSelect = 3,
                                     .ForcedDogs = {dogs[1]->ID},
                                     .RandomGennedDogs = 3};
  const LiveStreamGeneratedLevel level = Get<LiveStreamLevelGenerator>().GenerateLevel(config, 7);
  EXPECT_THAT(level.SelectedDogs, ElementsAre(dogs[1]->ID, dogs[0]->ID, "DOG420", "DOG420"));
  EXPECT_THAT(level.SelectedCharacters, SizeIs(1));
}

TEST(StreamRequestsTest, ThreadsTakeTurnsAndExpectOnlyTheirViewersFavourites) {
  // Favourites for food come first, then those for toys. The second thread asks about flavor and
  // color, which the toys' set lacks, so only its Feed requests expect something.
  const auto viewer = std::make_shared<LiveStreamCharacter>(
      Properties({{"shape", "Food_Cake"}, {"flavor", "FLAV_BEEF"}, {"color", "COLOR_RED"}}),
      Properties({{"shape", "Toy_Ball"}}));
  const LiveStreamLevelConfig config{
      .RequestThreads = {{1, 2, 0, 0, {"shape"}, 10}, {5, 5, 3, 3, {"flavor", "color"}, 20}}};
  const auto set = LiveStreamRequestGenerator().GenerateRequests(config, {{Mack, Leo}, {viewer}}, 3);
  ASSERT_THAT(set.Requests, SizeIs(200));
  std::set<std::pair<LiveStreamActionType, int32_t>> kinds;
  for (std::size_t i = 0; i < 200; ++i) {
    const LiveStreamRequest& request = *set.Requests[i];
    const bool isPicky = i % 2 == 1 && request.ActionType == Feed;
    kinds.emplace(request.ActionType, request.TargetDog);
    EXPECT_EQ(request.Duration, i % 2 ? 20 : 10);
    // The first thread waits 1 to 2 seconds, hence 1.5 within 0.5; the second waits exactly 5.
    EXPECT_NEAR(request.DelayToNext, i % 2 ? 5 : 1.5, i % 2 ? 0 : 0.5);
    EXPECT_EQ(request.ExpectedProperties,
              isPicky ? Properties({{"flavor", "FLAV_BEEF"}, {"color", "COLOR_RED"}}) : PropertyDictionary());
    // A set action for a named dog counts 2, otherwise 1, and the two expected properties add 2: a
    // picky Feed for Mack is 4.
    EXPECT_EQ(request.Complexity, (request.ActionType == Any || request.TargetDog == AnyDog ? 1 : 2) + 2 * isPicky);
  }
  EXPECT_THAT(kinds, SizeIs(4 * 3 - 1));
  EXPECT_FALSE(kinds.contains({Any, AnyDog}));
}

// --- prizes and power

TEST_F(StreamRulesTest, PrizesGoByTheGoalsReachedAndOnlyAWonBossRaisesTheLevel) {
  const auto stream = StreamOf({});
  stream->RewardPool = {
      {{.Rewards = {{"FLAV_BEEF", 2, 1}}},
       {.PlayerSelects = true, .Rewards = {{"COLOR_RED", 1, 1}, {"COLOR_BLUE", 1, 1}}, .GoalToBeMet = 1},
       {.Rewards = {{"", 1, 1}}, .GoalToBeMet = 1},
       {.Rewards = {{"FLAV_PORK", 1, 1}}, .GoalToBeMet = 2}}};
  stream->IsBoss = true;
  stream->Level = 1;
  const int32_t before = Get<InventoryManager>().GetItemCount("FLAV_BEEF");
  // EndStream has to come first, as its event fills the Result and Rewards that the next lines
  // read. The power is a tenth of the score, so a saved 45 can be traced to 450.
  const auto finish = [&](float score) {
    Manager().EndStream({.Score = score, .PowerLevel = score / 10, .Instance = stream});
    Manager().GiveRewards(*Result, Rewards.at(0).Items);
    return Format("{0} prizes, {1} beef, level {2} from {3}",
                  {Rewards.size(), Get<InventoryManager>().GetItemCount("FLAV_BEEF") - before,
                   Saved().SanctuaryData.Level.Value(), Saved().LiveStreamData.PreviousPowerLevel});
  };
  // 299 misses the first goal: a prize is listed, but giving it adds no beef.
  EXPECT_EQ(finish(299), "1 prizes, 0 beef, level 1 from 0");
  EXPECT_EQ(finish(450), "2 prizes, 2 beef, level 2 from 45");
  EXPECT_THAT(Rewards[1].Items, SizeIs(2));
  Manager().DoubleRewards();
  // Beef is counted from the start of the test: 2 from the first win and 4 from the doubling and
  // this win together. The power of 50 isn't saved.
  EXPECT_EQ(finish(500), "3 prizes, 6 beef, level 2 from 45");  // a boss of a lower level
  EXPECT_EQ(LiveStreamRewardCalculator(Get<InventoryManager>()).GetWeightForItem(8, "TOY_BALL_T0"), 2);  // of 3
}

TEST_F(StreamRulesTest, EachWindowAllowsTwoDoublesTheOneThatOpensItAmongThem) {
  const auto stream = StreamOf({});
  Manager().SetLiveStreamInstance(stream);
  stream->Level = 2;
  EXPECT_FALSE(Manager().CanDoubleRewards());
  stream->IsBoss = true;
  for (int window = 0; window < 3; ++window) {
    int doubles = 0;
    // The bound of 9 ends the loop even if doubling were never refused.
    for (; Manager().CanDoubleRewards() && doubles < 9; ++doubles) Manager().DoubleRewards();
    EXPECT_EQ(doubles, 2);
    Get<TimeManager>().CheatTime(TimeSpan::FromMinutes(241));
  }
}

TEST_F(StreamRulesTest, PowerGrowsWithLoyaltyUpToTheMarkOfTheBoss) {
  auto& power = Get<LiveStreamPowerLevelManager>();
  power.SetTotalCollectedLoyalty(0);
  EXPECT_FLOAT_EQ(power.CalculateTotalPowerLevel(), 0.6f);  // the dogs have far more
  Dog(Mack).OnXPAdded(Dog(Mack), 500);
  EXPECT_FLOAT_EQ(power.TotalCollectedLoyalty(), 60);
  Saved().SanctuaryData.Level = 2;
  // A gain is held against the mark before it is added, and isn't cut to fit: two gains leave the
  // power below 9, so the third counts in full.
  for (int gain = 0; gain < 3; ++gain) Dog(Leo).OnXPAdded(Dog(Leo), 500);
  EXPECT_FLOAT_EQ(power.CalculateTotalPowerLevel(), 10.6f);  // the last gain carries it past the 9

  // Takes the dogs back to the start, so that the power checked below can't come from what they
  // have earned.
  for (const auto& dog : Saved().DogData.ActiveDogs) {
    dog->Level = 1;
    dog->LevelXP = 0;
    dog->CalculateLoyaltyCollected(true);
  }
  Saved().SanctuaryData.Level = 6;
  Saved().LiveStreamData.DoSanityCheckXP = true;
  Power().GameStarted();
  EXPECT_FLOAT_EQ(power.CalculateTotalPowerLevel(), 0.8f * 130);  // what the boss of level 4 is meant for
  // The check is made once, as GameStarted clears the flag that asks for it.
  EXPECT_FALSE(Saved().LiveStreamData.DoSanityCheckXP);
}

// Dogs that are full give no more, so whoever rarely goes live would otherwise never see the last levels.
TEST_F(StreamRulesTest, WhatTheDogsEarnWhileThePowerStandsCountsForTheNextLevels) {
  SetPower(9);
  // Acts as a game reopened at that level, since GameStarted is what brings in the dogs' earlier
  // loyalty.
  const auto powerAt = [&](int32_t level) {
    Saved().SanctuaryData.Level = level;
    Power().GameStarted();
    return Power().CalculateTotalPowerLevel();
  };
  EXPECT_FLOAT_EQ(powerAt(2), 9);
  // That loyalty is let in only up to the level's mark: 9 at level 2, 45 at level 3.
  EXPECT_FLOAT_EQ(powerAt(3), 45);
  const float all = Power().TotalLoyaltyToPowerLevel(Power().GetTotalCombinedDogLoyalty());
  EXPECT_FLOAT_EQ(powerAt(29), all - 90.85f);  // the lessons' part doesn't count
  // A second start at the same level must not count the same loyalty again.
  EXPECT_FLOAT_EQ(powerAt(29), all - 90.85f);
}

}  // namespace
