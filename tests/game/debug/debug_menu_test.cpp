/*
 * Works through the buttons of the debug menu and checks what they change in the saved game, the
 * clock, the weather, the scene and the tutorials. Tests choose a button by its label, which opens
 * the menu if needed, and then read the model or look for the window that should appear. Several
 * first bring about a state that the button has to change, so that a button without effect is
 * noticed.
 */
#include "app/time/time_manager.h"
#include "content/tables/database_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/tasks/task_manager.h"
#include "tests/game/debug/debug_fixture.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/runner/tutorial_node.h"
#include "world/controller/atmosphere/atmospheric_controller.h"

using namespace testing;

namespace {

class DebugMenuTest : public DebugTest, public Tracked {
 protected:
  // The settings come first because applying them restarts the game. The saved games are loaded
  // into the game that is running afterwards.
  DebugMenuTest() {
    StartAs("developer");
    EnterWith({"furnished", "mack", "village"});
  }
  static bool IsOpen() { return IsShown("DebugMenuCanvas"); }
};

TEST_F(DebugMenuTest, ItsButtonsChangeTheSavedGame) {
  const int32_t gems = Saved().Currencies.HardCurrency(), coins = Saved().Currencies.SoftCurrency();
  // The count is set to something other than 0, or the reset would have nothing to show.
  Saved().ShopData.MultiBuyCount = 3;
  Choose("DEBUG_REWARD_CURRENCY");
  EXPECT_EQ(Saved().Currencies.HardCurrency(), gems + 200);
  EXPECT_EQ(Saved().Currencies.SoftCurrency(), coins + 200);
  Choose("DEBUG_RESET_SHOP");
  EXPECT_EQ(Saved().ShopData.MultiBuyCount, 0);
  ASSERT_TRUE(IsOpen());
  // The number is that of the entries in the menu's list, so it changes when a button is added or
  // removed.
  EXPECT_THAT(Script::FindShown("Scroll View/Viewport/Content").Children(), SizeIs(34));
  EXPECT_THAT(Play("text DebugWindow/TitleText"), ContainsRegex("Debug.  UserID:[1-9]"));

  Choose("DEBUG_UNLOCK_POST");
  EXPECT_FALSE(IsOpen());
  EXPECT_EQ(Saved().ProfileData.UnlockedStories.back().ID, "DOG001_SC01_SCS01");

  DogModel& mack = *Saved().DogData.GetDog("DOG001");
  // Starting from an empty list, its size must equal the number of definitions for this dog.
  // Definitions are named with the dog in front, "DOG001|", while the dog's own list holds the
  // bare name, such as "Hat01".
  mack.UnlockedSkins.clear();
  Choose("DEBUG_UNLOCK_ALL_DOG_SKINS");
  const auto skins = Get<DatabaseManager>().SkinDefinitions.GetAllItemsSynchronous();
  EXPECT_THAT(mack.UnlockedSkins, AllOf(Contains("Hat01"), SizeIs(std::ranges::count_if(skins, [](const auto* skin) {
                                          return skin->ID.starts_with("DOG001|");
                                        }))));
  Choose("DEBUG_REWARD_LOYALTY");
  EXPECT_GT(mack.AccumulatedLoyaltyToClaim, 0);

  const auto& tasks = Saved().ComputerData.ActiveTasks;
  const auto isDone = [](const auto& task) { return TaskManager::CheckTaskComplete(task); };
  // At least one task must be open beforehand, or the button would have nothing to complete.
  ASSERT_FALSE(std::ranges::all_of(tasks, isDone));
  Choose("DEBUG_COMPLETE_DAILIES");
  EXPECT_TRUE(std::ranges::all_of(tasks, isDone));

  std::map<std::string, int32_t> deeds;
  // Counts are added up per event, so the 100 may arrive in one call or in several.
  Get<InteractionEventManager>().OnEventObserved.Add(
      *this, [&](std::string_view id, int32_t count) { deeds[std::string(id)] += count; });
  Choose("DEBUG_ADVANCE_BAKEOFF_QUEST");
  EXPECT_EQ(deeds["FEED_CHAIN_CinnamonBun_ANY"], 100);

  const std::string recipes = Play("state RecipeData");
  Choose("DEBUG_TEST_RECIPE_REWARD");
  EXPECT_THAT(recipes, Not(HasSubstr("RECIPE_SOFA_CUTEYELLOW6X3")));
  EXPECT_THAT(Play("state RecipeData"), HasSubstr("RECIPE_SOFA_CUTEYELLOW6X3"));
  Choose("DEBUG_REWARD_FURNITURE");
  EXPECT_EQ(Saved().FurnitureInventory.GetCount("Sofa_Brick5x2"), 4);
  // The observer writes into the local map deeds, so the tracked life ends while that map still
  // exists.
  EndLife();
}

TEST_F(DebugMenuTest, SkippedTimeIsTimeAwayAndFasterMotionIsNot) {
  Choose("DEBUG_FASTER");
  const DateTime before = Get<TimeManager>().GetTime();
  const double motion = Clock::Time();
  Play("frames 20");
  // Twenty frames of 50 ms are one second of game time, in which the motion clock runs five
  // seconds ahead. Speeding up motion therefore doesn't bring the player any earned time.
  EXPECT_NEAR(Clock::Time() - motion, 5, 0.01);
  EXPECT_NEAR((Get<TimeManager>().GetTime() - before).TotalSeconds(), 1, 0.01);
  Choose("DEBUG_NORMAL");
  EXPECT_EQ(Clock::Scale(), 1);

  const float donations = Saved().DonationData.AccumulatedCoins;
  DogModel& mack = *Saved().DogData.GetDog("DOG001");
  const float loyalty = mack.AccumulatedLoyaltyToClaim;
  // This is a reference, so the checks below see what the skips add to the list.
  const auto& baked = Saved().RecipeData.CompletedKitchenInvItems;
  Saved().RecipeData.OvenStartTime = Get<TimeManager>().GetTime();
  Saved().RecipeData.OvenQueueItems.push_back({"RECIPE_DONUT_T3", 2});  // for two hours
  // Ten and sixty minutes make 70, which is short of the two hours in the oven. The twelve hours
  // that follow go past them.
  for (const char* skip : {"DEBUG_SKIP_10", "DEBUG_SKIP_60"}) Choose(skip);
  EXPECT_THAT(baked, IsEmpty());
  for (const char* skip : {"DEBUG_SKIP_12HR", "DEBUG_SKIP_7D"}) Choose(skip);
  EXPECT_THAT(baked, SizeIs(1));
  EXPECT_GT(mack.AccumulatedLoyaltyToClaim, loyalty + 1);
  EXPECT_GT(Saved().DonationData.AccumulatedCoins, donations + 10);
  // The skipped time must outlast a restart. It is the sum of the four skips: 10 + 60 + 720 +
  // 10,080 = 10,870 minutes.
  Restart();
  Play("enter");
  EXPECT_EQ(Get<TimeManager>().GetCheatedTime().TotalSeconds(), 60 * (10 + 60 + 720 + 10'080));
}

struct SkippedDaysTest : DebugTest {
  // Passes the name of the event to the fixture and keeps the shipped settings, so time is skipped
  // here by command and not from the menu.
  SkippedDaysTest() : DebugTest(Program::FirstScene, {"LoginBonus"}) {}
};

TEST_F(SkippedDaysTest, EndOneRunOfAnEventAndBeginTheNext) {
  Play("step 50");
  EnterWith({"furnished", "dogs"});
  CloseEverything();
  ASSERT_THAT(Play("events"), StartsWith("LoginBonus_661"));
  // Fourteen days lead from run 661 to run 662, and the old run must be gone when the new one is
  // there.
  Play("command skipdays 14");
  CloseEverything();
  EXPECT_THAT(Play("events"), AllOf(HasSubstr("LoginBonus_662"), Not(HasSubstr("LoginBonus_661"))));
}

TEST_F(DebugMenuTest, SeasonsWeatherAndTheCatComeWhenCalled) {
  auto& atmosphere = Get<AtmosphericController>();
  for (const std::string season : {"Autumn", "Winter", "Spring", "Halloween", "Summer"}) {
    Choose("DEBUG_SEASON_" + season);
    EXPECT_EQ(NameOf(atmosphere.CurrentSeason()), season);
  }
  // This season is set directly and differs from the others in the loop, so the summer button has
  // to lead out of it as well.
  atmosphere.SetCurrentSeason(Seasons::Christmas);
  Choose("DEBUG_SEASON_Summer");
  EXPECT_EQ(atmosphere.CurrentSeason(), Seasons::Summer);

  std::vector<std::string> rain;
  for (const char* weather : {"DEBUG_AUDIO_HEAVY", "DEBUG_AUDIO_LIGHT", "DEBUG_AUDIO_CLEAR"}) {
    Choose(weather);
    std::vector<std::string> sounds = Split(Play("seconds 3", "sounds"), "\n");
    // Keeps the sounds with "rain" in their name, in capitals or not. The three weathers must
    // leave three different lists, and one of them may be empty.
    std::erase_if(sounds, [](const std::string& sound) { return ToLower(sound).find("rain") == sound.npos; });
    rain.push_back(Join(sounds, " "));
  }
  EXPECT_THAT(std::set(rain.begin(), rain.end()), SizeIs(3)) << PrintToString(rain);

  Choose("DEBUG_FORCE_VIDEO_CAT");
  Play("until VideoCat");
}

TEST_F(DebugMenuTest, WhatItOpensOutlivesIt) {
  // The windows are closed by their own buttons, which works if they are still there once the menu
  // is done with them.
  Choose("Test LS Launch");
  Tap("LiveStreamLaunchUI/Stage/MainPanel/CloseButton");
  Choose("Test Milestone Scene");
  Tap("MilestoneChecklistDisplayUI/Stage/MainPanel/CloseButton");
  Play("seconds 1");
  EXPECT_FALSE(IsShown("LiveStreamLaunchUI") || IsShown("MilestoneChecklistDisplayUI"));
  Choose("DEBUG_SNAPSHOT_UI");
  Tap("SnapshotModeUI/BG/SafeArea/CloseButton");
  Choose("DEBUG_COMMAND_WINDOW");
  Tap("DebugConsole/SafeArea/Panel/CloseButton");

  // The button switches the display on, off and on again. It ends switched on, because the reload
  // below has to find it shown.
  for (const bool isShown : {true, false, true}) {
    Choose("DEBUG_GRAPHY");
    ASSERT_EQ(IsShown("Module"), isShown);
    if (!isShown) continue;
    // With steps of 50 ms the rate is 1000 / 50 = 20.
    EXPECT_EQ(Play("text Module/Rate"), "20 FPS");
    EXPECT_LT(Script::PlaceOf("Module").y, 200);
  }
  // The handle turns false once its scene is destroyed, which proves that the scene was really
  // replaced. The display stays through the change and can still be switched off.
  const Handle<Scene> before = &Scenes::Current();
  Choose("DEBUG_RELOAD_SCENE");
  Play("enter");
  EXPECT_FALSE(before);
  ASSERT_TRUE(IsShown("Module"));
  Choose("DEBUG_GRAPHY");
  EXPECT_FALSE(IsShown("Module"));
}

TEST_F(DebugMenuTest, ItsListsStartStoriesAndTutorials) {
  Choose("DEBUG_PLAY_YARN");
  Tap("SelectOptionListView/MainWindow/CloseButton");
  EXPECT_FALSE(IsShown("SelectOptionListView"));
  Play("stories real");
  Choose("DEBUG_PLAY_YARN");
  // Two lists follow each other: first the dog, then one of its stories.
  Pick("DOG002");
  Pick("LeoC1P2-LeoC1P2");
  EXPECT_THAT(Play("tell"), HasSubstr("Leo"));

  Choose("DEBUG_TUTORIAL_START");
  // This name is on the list but starts nothing, so no tutorial may be running afterwards.
  Pick("MESSAGES2");
  EXPECT_EQ(Play("tutorial"), "none");
  Choose("DEBUG_TUTORIAL_START");
  Pick("FIRST_PETTING");
  EXPECT_THAT(Play("tutorial"), StartsWith("FIRST_PETTING"));
  CloseEverything();
  Choose("DEBUG_TUTORIAL_SHOW");
  EXPECT_THAT(Play("text DialogText"), HasSubstr("FIRST_PETTING"));
  Tap("PopupWindow/CloseButton");
  Choose("DEBUG_TUTORIAL_COMPLETE");
  EXPECT_TRUE(Saved().TutorialData.IsCompleted("FIRST_PETTING"));
}

TEST_F(DebugMenuTest, EveryTutorialOfItsListStartsAndCanBeCompleted) {
  Choose("DEBUG_TUTORIAL_START");
  Play("until SelectOptionListView", "seconds 0.4");
  std::vector<std::string> names, strangers;
  // Labels are taken from the scrolled part of the window, which leaves out the texts around the
  // list.
  for (const Handle<Label>& label :
       Script::FindShown("SelectOptionListView").GetInChildren<ScrollArea>()->Owner().GetAllInChildren<Label>())
    if (label->IsActive()) names.emplace_back(label->Text());
  Tap("SelectOptionListView/MainWindow/CloseButton");
  ASSERT_THAT(names, SizeIs(19));

  auto& tutorials = Get<ITutorialManager>();
  for (const std::string& name : names) {
    tutorials.StartTutorial(name, false);
    // The "<" closes the name in the message, so a name that merely begins with this one doesn't
    // count.
    if (HasLogged("Unable to find Tutorial " + name + "<", LogLevel::Warning)) strangers.push_back(name);
    Play("seconds 1");
    // Completing one tutorial can bring up the next, so this goes on until none is left. The limit
    // of 30 ends the loop if they never run out.
    for (int32_t i = 0; i < 30 && tutorials.CurrentTutorial(); ++i)
      tutorials.ForceCompleteTutorial(tutorials.CurrentTutorial()->ID);
    EXPECT_EQ(Play("tutorial"), "none") << name;
  }
  EXPECT_THAT(strangers, ElementsAre("COLLECT_LOYALTY", "MESSAGES2", "TUTORIAL_LEVELUP_PART1"));
}

TEST_F(DebugMenuTest, TheCrashIsReportedAndTheGameStartsAgain) {
  Choose("DEBUG_CRASH");
  // Taking the exception here also checks that it is the only one.
  EXPECT_THAT(TakeExceptions(), ElementsAre(HasSubstr("Test Crash")));
  Tap("ErrorWindow/CloseButton");
  Play("enter");
  EXPECT_TRUE(Saved().DogData.GetDog("DOG001"));
  EXPECT_FALSE(IsShown("ErrorCanvas") || IsOpen());

  const auto hasReport = [](const auto& file) {
    // The type is tested first, so folders met on the way are never read as files.
    return file.is_regular_file() && Files::Read(file.path())->find("Test Crash") != std::string::npos;
  };
  EXPECT_TRUE(std::ranges::any_of(std::filesystem::recursive_directory_iterator(Folder + "/backend"), hasReport));
}

}  // namespace
