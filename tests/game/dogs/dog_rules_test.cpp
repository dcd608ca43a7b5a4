/*
 * Checks the arithmetic and the order of the dogs' rules: loyalty earned over time, wishes,
 * favourites, greetings, commands and saved dogs. Tests feed and stroke a dog through
 * DogInteractionManager, move time on through DogLoyaltyManager or the played clock, and compare
 * the model with sums worked out by hand. The fixture's Mack is the very model handed to
 * GameServerData, so the managers see what a test changes on him.
 */
#include "app/state/game_server_data.h"
#include "app/time/game_runtime_manager.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_greeting_manager.h"
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/model/dog_item_calculator.h"
#include "dogs/model/dog_loyalty_manager.h"
#include "economy/model/rewards/reward_display_bus.h"
#include "economy/model/rewards/reward_item_params.h"
#include "engine/core/data/json.h"
#include "quests/model/interaction_event_manager.h"
#include "tests/game/game_fixture.h"
#include "tests/game/numbers.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using enum DogDesireState;

TimeSpan Secs(double seconds) { return TimeSpan::FromSeconds(seconds); }

// The rules alone: Mack lives in the garden, where nobody looks. A can is worth 1 a minute for 1800 s, a
// stroke 1 for 600 s, and he likes biscuits (+20 %), balls, chicken (+15 %) and yellow (+10 %).
class DogRules : public GameTest, public Tracked {
 protected:
  DogRules() {
    UseNumbers(&DatabaseManager::DogItems, &DogItem::PlayTime, {{"FOOD_CAN", 1800}});
    UseNumbers(&DatabaseManager::DogItems, &DogItem::BaselineAffection, {{"FOOD_CAN", 1}, {"FOOD_BISCUITS_T0", 2}});
    Play("enter");
    Mack = Adopt("DOG001");
  }

  static std::shared_ptr<DogModel> Adopt(const std::string& id) {
    const auto dog = std::make_shared<DogModel>(*Get<DatabaseManager>().DogDescriptions.GetItemSynchronous(id));
    dog->CurrentZone = "ZONE_GARDEN";
    Get<GameServerData>().DogData.AddDog(dog);
    return dog;
  }
  static DateTime Now() { return Get<TimeManager>().GetTime(); }
  static DogLoyaltyManager& Loyalty() { return Get<DogLoyaltyManager>(); }
  static DogInteractionManager& Care() { return Get<DogInteractionManager>(); }
  // The rate is per minute but the cap is in seconds: 1 and 28800 allow 480 for one absence.
  static void SetBase(float perMinute, float cap) {
    Get<ConstantsManager>().Game.BaseLoyaltyPerMin = perMinute;
    Get<ConstantsManager>().Game.MaxLoyaltyAccumTime = cap;
  }

  // One can and three strokes: 30 + (30 + 20 + 10).
  void Spoil() {
    Loyalty().TimestepOnline(Now(), {});
    Mack->ResetDesiresForTutorial();
    Care().GiveDogItem(*Mack, {"FOOD_CAN", 1});
    // Strokes run out one after another, 600 s each, so the three bring 3, then 2, then 1 a
    // minute.
    for (int i = 0; i < 3; ++i) Care().PetDog(*Mack);
  }

  std::shared_ptr<DogModel> Mack;
};

TEST_F(DogRules, LoyaltyIsTheSameOnlineOfflineAndInAnyChunks) {
  SetBase(0, 0);
  // Chunks of 600 end exactly where a stroke runs out, those of 800 cross such moments, and 2400
  // covers everything in one step; the sum must come out the same.
  for (const auto step : {&DogLoyaltyManager::TimestepOnline, &DogLoyaltyManager::TimestepOffline})
    for (const double chunk : {2400.0, 600.0, 800.0, 1.5}) {
      Spoil();
      for (double time = 0; time < 2400; time += chunk) (Loyalty().*step)(Now() + Secs(time), Secs(chunk));
      EXPECT_NEAR(Mack->AccumulatedLoyaltyToClaim, 90, 0.01) << chunk;
      EXPECT_THAT(Mack->StomachItems(), IsEmpty());
      EXPECT_EQ(Mack->CurrentPettingCharges(), 0);
      // The date is that of the last loss, after 3 * 600 s, and not the end of the stepping at
      // 2400 s.
      EXPECT_EQ(Mack->LastPettingChargeLoss.DateTime(), Now() + Secs(1800));
    }

  Spoil();
  // Buffs are added to one: the can lasts 1800 * 1.5 = 2700 s and gives 45, and all that is earned
  // doubles, 210 together. The unknown item adds nothing.
  Mack->FoodLengthMultBuff = 0.5f;
  Mack->LoyaltyPerMinuteMultBuff = 1;
  Mack->AddStomachItem({"NO_LONGER_MADE", 1});
  Loyalty().TimestepOnline(Now(), Secs(3000));
  EXPECT_NEAR(Mack->AccumulatedLoyaltyToClaim, 2 * (45 + 60), 0.01);

  Spoil();
  // Stops the earning only; the food is still used up.
  Mack->LoyaltyAccumDisabled = true;
  Loyalty().TimestepOnline(Now(), Secs(3000));
  EXPECT_EQ(Mack->AccumulatedLoyaltyToClaim, 0);
  EXPECT_THAT(Mack->StomachItems(), IsEmpty());
}

TEST_F(DogRules, StrokesOfAnOldGameThatKnewNoDateForThemRunOut) {
  // The text has charges but no date of a loss. Two strokes would otherwise last 1200 s, yet a
  // step of 2 s clears them.
  ReadJson(R"({"ID": "DOG001", "_currentPettingCharges": 2})", *Mack);
  Loyalty().TimestepOnline(Now(), Secs(2));
  EXPECT_EQ(Mack->CurrentPettingCharges(), 0);
}

TEST_F(DogRules, TheBaseRateEndsAtTheCapOfEachAbsence) {
  SetBase(1, 28800);
  // Without the cap 36000 s would give 600. The chunk of 28799.999 leaves a millisecond of the cap
  // to the second step, and 4114.2857 is about a seventh of the cap, so a step ends almost upon
  // it.
  for (const double chunk : {36000.0, 28799.999, 4114.2857, 7.3}) {
    // The empty online step ends the previous absence, so that each round has the whole cap before
    // it.
    Loyalty().TimestepOnline(Now(), {});
    Mack->AccumulatedLoyaltyToClaim = 0;
    for (double time = 0; time < 36000; time += chunk) Loyalty().TimestepOffline(Now() + Secs(time), Secs(chunk));
    EXPECT_NEAR(Mack->AccumulatedLoyaltyToClaim, 480, 0.05) << chunk;
  }
}

TEST_F(DogRules, MissedTimeCountsOnceAlsoOverRestarts) {
  SetBase(0.2f, 28800);
  Spoil();
  Play("clock +7200", "frames 2");
  EXPECT_NEAR(Mack->AccumulatedLoyaltyToClaim, 90 + 0.2 * 120, 0.1);
  Restart();
  Play("enter");
  // Loading must not pay for the same two hours again. Mack still points to the model from before
  // the restart, so the dog is looked up anew.
  EXPECT_NEAR(Get<GameServerData>().DogData.GetDog("DOG001")->AccumulatedLoyaltyToClaim, 114, 0.3);
}

TEST_F(DogRules, ForecastsLeaveTheDogsAlone) {
  SetBase(0, 6000);
  EXPECT_EQ(Loyalty().GetTimeTillAllItemsDecayed(), 0);
  Adopt("DOG002");  // whose story waits
  Mack->Level = 2;
  Mack->SetQuestYarnCompleted("MackC1P2");
  Spoil();
  // The forecasts expected below are worked out without this buff.
  Mack->LoyaltyPerMinuteMultBuff = 10;
  const std::string before = Play("state DogData");

  // The 1800 s of the can times 1.2.
  EXPECT_EQ(Loyalty().GetTimeTillAllItemsDecayed(), 2160);
  const auto levelUps = Loyalty().GetDogLevelUpTimes();  // 40, then 30 of 60
  ASSERT_EQ(levelUps.size(), 1u);
  EXPECT_EQ(levelUps[0].Dog->ID, "DOG001");
  // The first 600 s bring 40 at 4 a minute and the missing 20 take 400 s at 3 a minute; the
  // expected value is again 1.2 times those 1000 s.
  EXPECT_EQ(levelUps[0].Seconds, 1200);
  EXPECT_EQ(Play("state DogData"), before);
}

TEST_F(DogRules, WishesComeInTheirOrderAndATutorialsFirst) {
  std::vector<DogDesireState> wishes;
  Mack->OnDesireChanged.Add(*this, [&](DogDesireState, DogDesireState wish) { wishes.push_back(wish); });
  // Polls twice after each deed, so a wish announced again without a change would show up as an
  // extra entry.
  const auto then = [&](const auto& deed) {
    deed();
    Mack->PollForDesireChange();
    Mack->PollForDesireChange();
  };
  then([&] { Mack->AccumulatedLoyaltyToClaim = 5; });
  // At 59 s after a collection the waiting loyalty is not offered yet and food comes first; at 61
  // s it is.
  then([&] { Mack->StoryInteractionAvailable = false, Mack->LastLoyaltyCollection = Now() - Secs(59); });
  then([&] { Mack->LastLoyaltyCollection = Now() - Secs(61); });
  then([&] { Mack->ClaimLoyalty(), Care().GiveDogItem(*Mack, {"FOOD_CAN", 1}); });
  then([&] { Care().PetDog(*Mack); });
  then([&] { Care().GiveDogItem(*Mack, {"TOY_CHEW_T1", 1}); });
  // The forced wish outranks the loyalty given with it, which is announced once the force is
  // lifted.
  then([&] { Mack->SetTutorialForcedDesire(PlayToy), Mack->GiveDogTutorialLoyalty(3); });
  then([&] { Mack->SetTutorialForcedDesire(None); });
  EXPECT_THAT(wishes, ElementsAre(WantsStory, WantsFood, CollectLoyalty, WantsPetting, WantsToy, None, PlayToy,
                                  CollectLoyalty));
}

TEST_F(DogRules, FavouritesAddUpAndAreDiscoveredOnce) {
  std::vector<std::string> notices;
  Get<RewardDisplayBus>().OnRewardGiven.Add(*this, [&](const auto& reward, const RewardDisplayParams& display) {
    notices.push_back(reward->ItemID + ": " + display.IconID);
  });
  InventoryItem treat("FOOD_BISCUITS_T0", 1);
  treat.SetProperty("flavor", "FLAV_CHICKEN");
  treat.SetProperty("color", "COLOR_RED");
  // The bonuses are summed: 20 % and 15 % make 1.35, where multiplying them would make 1.38. Red
  // adds nothing.
  EXPECT_FLOAT_EQ(Get<DogItemCalculator>().CalculateLPMGain(treat, *Mack->Description).LPMGain, 2 * 1.35f);

  Care().GiveDogItem(*Mack, treat);
  treat.SetProperty("flavor", "FLAV_CHEESE");  // which all dogs like
  EXPECT_FLOAT_EQ(Get<DogItemCalculator>().CalculateLPMGain(treat, *Mack->Description).LPMGain, 2 * 1.25f);
  Care().GiveDogItem(*Mack, treat);
  Care().GiveDogItem(*Mack, {"TOY_BALL_T1", 1});
  Play("seconds 0.1");  // the table of shapes
  EXPECT_THAT(notices, ElementsAre("Mack loves these: treat", "Mack loves this flavour: poultry-leg",
                                   "Mack loves this one: softball"));
  // A favourite that has been discovered stands at Hidden here; nothing yellow was given, so the
  // colour is still Locked.
  EXPECT_EQ(Mack->GetUnlockStageForFavID("flav_fav"), UnlockStages::Hidden);
  EXPECT_EQ(Mack->GetUnlockStageForFavID("color_fav"), UnlockStages::Locked);

  Mack->SetUnlockStageForFavID("sock_fav", UnlockStages::Hidden);
  EXPECT_TRUE(Log->Contains(LogLevel::Error, "Invalid favorite : sock_fav"));
  // Restoring accepts an ID that setting refuses; PostDeserialise then removes it, and the ID
  // reads as Locked.
  Mack->RestoreUnlockStageForFavID("sock_fav", UnlockStages::Hidden);
  Get<GameServerData>().PostDeserialise();
  EXPECT_EQ(Mack->GetUnlockStageForFavID("sock_fav"), UnlockStages::Locked) << "a load drops it";
  EXPECT_EQ(Mack->GetUnlockStageForFavID("toy_fav"), UnlockStages::Hidden);
}

TEST_F(DogRules, ChaptersAndSkinsAreKnown) {
  std::vector<std::string> deeds;
  Get<InteractionEventManager>().OnEventObserved.Add(*this,
                                                     [&](std::string_view id, int32_t) { deeds.emplace_back(id); });
  Get<GameServerData>().DogData.AddDogSkin("DOG003", "Hat01");
  EXPECT_THAT(deeds, ElementsAre("DOG_SKIN_GET_DOG003|Hat01", "DOG_SKIN_GET_ANY"));

  std::vector<bool> answers;
  const auto ask = [&] { Mack->IsAboutToUnlockDog([&](bool isSo) { answers.push_back(isSo); }); };
  Mack->UnlockState = DogUnlockStates::InWorld;
  ask();
  Mack->Level = 4;  // brings Bagel
  ask();
  // With the rewards of level 4 collected, no dog is about to come any more.
  Mack->CollectedLevelRewards = {4};
  ask();
  EXPECT_THAT(answers, ElementsAre(false, true, false));
  EXPECT_GT(Mack->CalculateStoryChapterCount(), 0);
}

TEST_F(DogRules, ReturningToTheGameOpensTheTimeForGreetings) {
  Get<GameRuntimeManager>().DebugResetFirstLoad();
  Get<GameServerData>().OnDataLoaded();
  const DateTime next = Now() + Secs(14400);
  EXPECT_EQ(Mack->NextGreetTime.DateTime(), next);
  EXPECT_FALSE(Mack->GreetingInteractionRequested);

  Mack->GreetingInteractionRequested = true;
  // Thirty seconds pass in all, but regaining the focus restarts the count halfway; the 6 s
  // further on bring it to 21.
  Play("step 250", "seconds 15", "focus off", "focus on", "seconds 15");
  EXPECT_GT(Mack->NextGreetTime.DateTime(), next);
  EXPECT_TRUE(Mack->GreetingInteractionRequested) << "the 20 seconds began anew";
  Play("seconds 6");
  EXPECT_FALSE(Mack->GreetingInteractionRequested);
}

TEST_F(DogRules, CommandsChangeNothingUnlessTheyAreWhole) {
  const std::string before = Play("state DogData");
  // Each of these lacks an argument and has to throw. The complete ones after them name an unknown
  // dog, or one already there, and leave the state as it was.
  for (const char* line : {"adddog", "removedog", "setdoglevel DOG001", "logdoglevels"})
    EXPECT_ANY_THROW(Play(std::string("command ") + line)) << line;
  Play("command adddog DOG999", "command adddog DOG001", "command setdoglevel DOG999 3", "command removedog DOG999");
  EXPECT_EQ(Play("state DogData"), before);

  // Slashes separate arguments as spaces do, and the ID is found in lower case.
  Play("command setdoglevel/dog001/3/50", "command logdoglevels DOG001");
  EXPECT_THAT(Mack->CompletedQuestYarns, ElementsAre("MackC0P0", "MackC1P1", "MackC1P2"));
  // Levels 1 and 2 took 25 and 60, and 50 lie in level 3; with 1950 still to go, that level needs
  // 2000.
  EXPECT_EQ(Mack->GetTotalLoyalty(), 25 + 60 + 50);
  EXPECT_TRUE(Log->Contains(LogLevel::Plain, "Level: 3 LevelXP: 50 MaxGain: 0  ToNextlevel: 1950 YarnPlayed:False"));
}

TEST_F(DogRules, ADogThatTheTableHasLostStaysSavedAndTroublesNobody) {
  // The loaded game takes the place of Mack's, so its only dog is one without a description. The
  // charges and the two hours give the loyalty rules something to work on, which they must pass
  // over.
  Play(
      R"(load {"DogData": {"ActiveDogs": {"_items": [{"ID": "DOG999", "UnlockState": 2, "_currentPettingCharges": 2}]}}})",
      "clock +7200", "seconds 3", "command logdoglevels DOG999", "command setdoglevel DOG999 2");
  EXPECT_EQ(Get<DogListController>().CurrentDogs.Count(), 0);
  EXPECT_EQ(Loyalty().GetTimeTillAllItemsDecayed(), 0);
  EXPECT_THAT(Loyalty().GetDogLevelUpTimes(), IsEmpty());
  Restart();
  Play("enter");
  // The dog has to outlast saving and loading even though no controller was made for it.
  EXPECT_TRUE(Get<GameServerData>().DogData.ActiveDogs.HasDog("DOG999"));
}

}  // namespace
