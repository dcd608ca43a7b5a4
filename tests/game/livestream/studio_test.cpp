/*
 * Plays live streams by script lines that tap, drag and stroke, then checks what the dogs, the
 * clock, the score, the guidance and the saved game make of it. A test first calls Open for a
 * furnished home at a chosen level, then enters the studio with "stream boss", and either goes on
 * the air or is led through a tutorial. From there RunOut ends the stream by its clock and leads
 * to the summary, while GoHome leaves it halfway. CountActions must follow "stream boss", and what
 * it gathers in Combos is the main measure of whether a touch counted.
 */
#include <set>

#include "app/controllers/controller_manager.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "dogs/controller/life/dog_list_controller.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/view/dog/toy_world_view.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "engine/draw/late_page.h"
#include "engine/outside/files.h"
#include "engine/outside/phone/local/local_analytics_service.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/widgets/progress_bar.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_manager.h"
#include "profile/controller/settings/settings_window_controller.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/tasks/task_manager.h"
#include "tests/game/game_fixture.h"
#include "tests/game/memory_in_use.h"
#include "tests/game/videos.h"
#include "tools/drive/guided/guided_player.h"
#include "tutorial/model/i_guidance_blackout_manager.h"
#include "tutorial/model/i_guidance_target_manager.h"
#include "ui/i_popup_controller.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;

namespace {

// The script lines below spell these ids out, as in "offer 0 DOG001", so a change here has to be
// made there too.
constexpr char Mack[] = "DOG001", Bagel[] = "DOG006";
const std::string Tray = "DogInventoryUI/Stage/MainPanel/Page/List/Viewport/Content";

// The scenes of the live stream, played by touches.
class StudioTest : public GameTest, public Tracked {
 protected:
  // The level is written after both files are loaded, so that it holds whatever level they bring.
  // It has to be set before "stream boss", since the tests expect a different stream for different
  // levels.
  void Open(int32_t level) {
    Play("load tests/data/games/furnished.json", "load tests/data/games/dogs.json", "step 33");
    Saved().SanctuaryData.Level = level;
  }

  static GameServerData& Saved() { return Scenes::App().Get<GameServerData>(); }
  // Takes for granted that the dog is active, as the result of GetDog is dereferenced without a
  // look.
  static DogModel& Dog(std::string_view id) { return *Saved().DogData.ActiveDogs.GetDog(id); }
  static LiveStreamExecutor& Executor() { return Get<LiveStreamExecutor>(); }
  static std::vector<std::string> Pointed() { return Get<IGuidanceTargetManager>().CurrentTargets(); }
  static std::vector<std::string> Lit() { return Get<IGuidanceBlackoutManager>().CurrentTargets(); }

  // Puts zone, cell and furniture into one text, such as "ZONE_GARDEN 7,3 on 0", so that a single
  // comparison covers all three.
  static std::string PlaceOf(const DogModel& dog) {
    return Format("{0} {1},{2} on {3}", {dog.CurrentZoneActual(), dog.CurrentGridPosition().x,
                                         dog.CurrentGridPosition().y, dog.FurnitureInstanceID.Value()});
  }

  // Stores one number for each completed action: how many requests it met at once, with 0 for an
  // action that met none. One subscription lasts through the retries of a visit to the studio, but
  // a new visit needs its own.
  void CountActions() {
    Executor().OnRequestsCompleted.Add(*this, [this](float, int32_t combo) { Combos.push_back(combo); });
  }

  // Taking the whole time away makes the stream end by itself, on the same path as a clock that
  // has run down. The zero stays in the config, so whoever streams again under it must put the old
  // time back first.
  void RunOut() {
    Get<LiveStreamManager>().CurrentConfig().TotalTime = 0;
    Play("until LiveStreamSummaryView", "seconds 1");
  }

  void GoHome() {
    Get<LiveStreamManager>().ExitStream();
    Play("enter");
  }

  // Taps the middle of the 1080 by 1920 screen about once a second until the guide has said
  // everything. Ten taps are the limit, so a guide that never leaves fails the test and doesn't
  // hang it. The assertion leaves only this helper; the test that called it goes on.
  void HearGuide() {
    Play("until GuidanceAvatarUI");
    for (int tap = 0; tap < 10 && Scenes::Find("GuidanceAvatarUI"); ++tap)
      Play("seconds 0.7", "tap 540,960", "seconds 0.3");
    ASSERT_FALSE(Scenes::Find("GuidanceAvatarUI"));
  }

  std::vector<int32_t> Combos;  // of each action
};

TEST_F(StudioTest, DogsTakeWhateverComesOutOfTheTrayAndOneRubIsOnePat) {
  Open(5);
  // Mack needs a toy at home, or its absence in the studio would prove nothing.
  Dog(Mack).GiveToy({"TOY_BALL_T0", 1}, Get<DogItemManager>().GetItem("TOY_BALL_T0"));
  // Looks the dog's controller and view up at every call, so that the same question can be asked
  // at home and again in the studio.
  const auto toyOfMack = [] {
    const auto mack = Get<DogListController>().GetDogController(Mack);
    return dynamic_cast<Component&>(*mack->DogViewInteract()).Owner().GetInChildren<ToyWorldView>();
  };
  EXPECT_TRUE(toyOfMack());
  Play("stream boss", "onair");
  EXPECT_FALSE(toyOfMack()) << "it stays at home";
  CountActions();
  // Taken on the air but before the first offer, to be compared once all the treats, toys and
  // strokes are done.
  const std::string before = Play("state Inventory") + Play("state LiveStreamData");
  const std::size_t meals = Dog(Mack).StomachItems().size();
  // Five treats and the two toys of the next line make the seven actions expected below.
  for (int treat = 0; treat < 5; ++treat) Play("offer 0 DOG001");  // each while it still eats the last
  Play("offer 2 DOG006", "offer 2 DOG006");
  EXPECT_THAT(Combos, SizeIs(7));
  // A stroke of three seconds is still one action, the eighth.
  Play("pet DOG001 3");
  EXPECT_THAT(Combos, SizeIs(8));
  Dog(Mack).PettingDisabled = true;
  // Mack no longer lets himself be stroked, so only Bagel's rub is added and the count goes from 8
  // to 9.
  Play("pet DOG001 1", "pet DOG006 1");
  EXPECT_THAT(Combos, SizeIs(9));

  const Vector2 cell = Script::PlaceOf(*Script::FindShown(Tray).Children()[0]);
  // Positions are given as offsets from the tray's first item, so the drags hold wherever the
  // layout puts it.
  const auto at = [&](float x, float y) { return Format("{0},{1}", {RoundToInt(cell.x + x), RoundToInt(cell.y + y)}); };
  const auto carried = [] { return Scenes::FindObject("DraggedItems")->Children().size(); };
  // A sideways drag belongs to the list, and nothing is lifted at an offset of 120,-20. At 120,20
  // the item comes into the hand.
  Play("press " + at(0, 0), "move " + at(60, 0), "move " + at(120, -20));
  EXPECT_EQ(carried(), 0u);
  Play("move " + at(120, 20));
  EXPECT_EQ(carried(), 1u);
  Play("move 228,975", "move " + at(0, 0), "release " + at(0, 0));  // past Mack, and back into the tray
  Play("press " + at(0, 0) + " 1", "move " + at(0, 200) + " 1", "move 228,975 1", "release 228,975 1");
  // Neither the treat carried past Mack and put back nor the second drag counts as an action.
  EXPECT_THAT(Combos, SizeIs(9));
  // What the tray hands out on the air is not taken from the player's own inventory.
  EXPECT_EQ(Play("state Inventory") + Play("state LiveStreamData"), before);
  // Five treats must not fill the stomach. The bound is one-sided, so having digested something in
  // the meantime is fine.
  EXPECT_LE(Dog(Mack).StomachItems().size(), meals);

  Play("seconds 1", "press " + at(0, 0), "move " + at(0, 200), "move 228,975");
  EXPECT_NEAR(Script::PlaceOf(*Script::FindShown(Tray).Children()[0]).x, cell.x, 1);  // the tray holds still
  RunOut();                                                                           // with a treat in the hand
  // The stream takes the item out of the hand although the finger is still down, and the release
  // that follows has to do no harm.
  EXPECT_EQ(carried(), 0u);
  Play("release 228,975");
  EXPECT_THAT(Play("sounds"), Not(HasSubstr("LiveStreamStart")));
}

// Bagel is placed at a known cell in the garden, while Mack sits on furniture indoors. The first
// stream is left by ExitStream and the second is cut off by a restart, and both must bring the
// dogs back to the same places.
TEST_F(StudioTest, DogsComeHomeToWhereTheyLiveHoweverTheStreamEnds) {
  Open(2);
  Dog(Bagel).CurrentZone = "ZONE_GARDEN";
  Dog(Bagel).SetGridPosition({7, 3});
  Play("stream boss", "onair");
  // Both dogs are on the air, although Bagel lives in another zone.
  EXPECT_EQ(Get<DogListController>().CurrentDogs.Count(), 2);
  EXPECT_THAT(Play("sounds"), HasSubstr("LiveStreamStart"));
  GoHome();
  EXPECT_THAT(Play("sounds"), Not(HasSubstr("LiveStreamStart")));
  EXPECT_EQ(PlaceOf(Dog(Bagel)), "ZONE_GARDEN 7,3 on 0");
  EXPECT_TRUE(Dog(Mack).IsOnFurniture());

  const std::string seat = PlaceOf(Dog(Mack));
  Play("stream boss", "onair");
  // ExitStream isn't called here, so zone, cell and seat have to come out right from the saved
  // game.
  Restart();
  Play("enter");
  EXPECT_EQ(Saved().ZoneData.CurrentZoneActual(), "ZONE_INDOOR");
  EXPECT_EQ(PlaceOf(Dog(Mack)), seat);
  EXPECT_EQ(PlaceOf(Dog(Bagel)), "ZONE_GARDEN 7,3 on 0");
}

// Walks through the whole tutorial, right and wrong moves included. The combos at the end add up
// to the ten requests: 1+1+1+1+0+1+1+1+3.
TEST_F(StudioTest, TheFirstStreamTeachesItsTenRequestsWhileTheClockStandsStill) {
  Open(1);
  // Has to be set before "stream boss", which then opens the tutorial.
  Get<LiveStreamManager>().SetLoadTutorialScene(true);
  Play("stream boss");
  CountActions();
  std::set<std::string> deeds;
  Get<InteractionEventManager>().OnEventObserved.Add(*this, [&](std::string_view id, int32_t) { deeds.emplace(id); });
  HearGuide();  // the score
  HearGuide();  // the first request
  Play("seconds 1.5");
  EXPECT_THAT(Lit(), ElementsAre("LS_REQUEST_WINDOW"));
  Play("tap 540,960", "seconds 0.5");
  EXPECT_THAT(Pointed(), ElementsAre("DOG_VIEW_RUB"));
  // Each round does what the hand shows and then looks at where it points next: the rub leads to
  // the treat, the treat to the toy. The toy itself is given by the call after the loop.
  for (const char* target : {"LS_INV_0", "LS_INV_1"}) {
    ASSERT_TRUE(GuidedPlayer(*Player).FollowHand());
    Play("seconds 2.5");
    EXPECT_THAT(Pointed(), ElementsAre(target));
  }
  ASSERT_TRUE(GuidedPlayer(*Player).FollowHand());
  Play("seconds 5");
  // The player is left to think first: no hand after five seconds, but one after ten.
  EXPECT_THAT(Pointed(), IsEmpty());
  Play("seconds 5");
  EXPECT_THAT(Pointed(), ElementsAre("LS_INV_0")) << "who wonders what the heart means";
  // The stroke meets its request, while the treat goes to the wrong dog. That is the 0 among the
  // combos.
  Play("pet DOG001 0.6", "seconds 1.5", "offer 0 DOG001", "seconds 9");
  EXPECT_THAT(Lit(), ElementsAre("LS_REQUEST_WINDOW")) << "the treat was for the other dog";
  Play("tap 540,960", "seconds 0.5");
  EXPECT_THAT(Pointed(), IsEmpty()) << "the hand would lead to the wrong dog again";
  Play("seconds 9");
  EXPECT_THAT(Lit(), ElementsAre("LS_REQUEST_WINDOW")) << "as often as it takes";
  Play("tap 540,960", "seconds 0.5");
  // One request each, with a pause before every action; these are the three ones before the final
  // 3.
  for (const char* line : {"offer 0 DOG006", "offer 1 DOG001", "pet DOG001 0.6"}) Play("seconds 1.5", line);
  EXPECT_THAT(Pointed(), IsEmpty());
  HearGuide();  // the combo
  // A single toy that meets three requests at once.
  Play("offer 1 DOG001");
  EXPECT_THAT(Combos, ElementsAre(1, 1, 1, 1, 0, 1, 1, 1, 3));
  HearGuide();  // free play
  Play("seconds 1");
  EXPECT_THAT(Lit(), ElementsAre("LS_TIMER"));
  // The clock still shows its full 40 seconds after all these lessons. It starts only when the tap
  // below dismisses the light on the timer, and two seconds later it reads 38.
  EXPECT_NEAR(Executor().TimeRemaining(), 40, 0.1);
  EXPECT_FALSE(deeds.contains("LIVESTREAM_MAINTUT_COMPLETE"));
  Play("tap 540,960", "seconds 2");
  EXPECT_NEAR(Executor().TimeRemaining(), 38, 0.2);
  const auto mark = static_cast<float>(Get<LiveStreamManager>().GoalScore());
  EXPECT_NEAR(Executor().Score(), 0.9f * mark, 0.1f) << "the first star is the player's own";
  // The lessons leave the score at nine tenths of the mark, and two grants carry it over.
  Play("grant", "seconds 1.5", "grant", "seconds 1.5");
  EXPECT_GE(Executor().Score(), mark);
  RunOut();
  EXPECT_FALSE(Scenes::Find("DogInventoryUI"));
  EXPECT_THAT(deeds, testing::IsSupersetOf({"LIVESTREAM_MAINTUT_COMPLETE", "LIVESTREAM_TREAT_USED",
                                            "LIVESTREAM_TOY_USED", "LIVESTREAM_ENDED_ANY", "LIVESTREAM_ENDED_BOSS",
                                            "LIVESTREAM_COMPLETE_BOSS", "LIVESTREAM_SUMMARY_OPEN"}));
  // Each lesson must have left its own entry in the local analytics file, as must the start and
  // the end of the stream.
  const std::string analytics = Files::Read(LocalAnalyticsService::Path()).value();
  for (const char* lesson : {"1", "2", "3", "4", "5", "6", "COMBO"})
    EXPECT_THAT(analytics, HasSubstr(Format("TutorialCompleted_LIVESTREAM_REQUEST_{0}", {lesson})));
  for (const char* event : {"LiveStream_Start", "LiveStream_End"}) EXPECT_THAT(analytics, HasSubstr(event));
}

TEST_F(StudioTest, WhoStrokesWhileTheFirstRequestIsShownIsntLedBackToIt) {
  Open(1);
  Get<LiveStreamManager>().SetLoadTutorialScene(true);
  Play("stream boss");
  HearGuide();
  HearGuide();
  // The stroke comes 0.4 seconds after the guide's last words, while the first request is still
  // being shown. It counts as that lesson, so the hand goes straight on to the treat.
  Play("seconds 0.4", "pet DOG001 1", "seconds 0.5", "tap 540,960", "seconds 0.5");
  EXPECT_THAT(Pointed(), IsEmpty());
  Play("seconds 2");
  EXPECT_THAT(Pointed(), ElementsAre("LS_INV_0"));
}

TEST_F(StudioTest, WhoStrokesAsTheCountdownEndsHearsNothingOfTheFirstRequest) {
  Open(1);
  Get<LiveStreamManager>().SetLoadTutorialScene(true);
  Play("stream boss");
  HearGuide();
  // Goes frame by frame to stroke as soon as the first request exists, before the guide can speak
  // of it. The limit of 1000 frames keeps a request that never comes from hanging the test.
  for (int frame = 0; frame < 1000 && Executor().ActiveRequests().empty(); ++frame) Play("frames 1");
  Play("pet DOG001 0.5", "seconds 4");
  EXPECT_FALSE(Scenes::Find("GuidanceAvatarUI"));
  EXPECT_THAT(Pointed(), ElementsAre("LS_INV_0"));
}

TEST_F(StudioTest, TheBossOfLevelEightTeachesSkippingOnce) {
  Open(8);
  Play("stream boss");
  HearGuide();
  Play("seconds 3");
  // The clock still reads 60.0 three seconds after the guide has gone, so it is held until the
  // player follows the hand.
  EXPECT_THAT(Play("wishes"), testing::EndsWith("time 60.0\nFeed DOG001 FLAV_SALMON COLOR_YELLOW"));
  ASSERT_TRUE(GuidedPlayer(*Player).FollowHand());
  Play("seconds 4");
  EXPECT_THAT(Pointed(), IsEmpty());
  // Once the one request is skipped the usual three are there, and the clock has begun to run.
  EXPECT_THAT(Executor().ActiveRequests(), SizeIs(3));
  EXPECT_LT(Executor().TimeRemaining(), 57);

  GoHome();
  Play("stream boss", "onair");
  // On the second visit the lesson is over: no held clock and no salmon request.
  EXPECT_FALSE(Executor().TimerPaused);
  EXPECT_THAT(Play("wishes"), Not(HasSubstr("FLAV_SALMON")));
}

TEST_F(StudioTest, TheLastBossCountsForARequestAndLeavesTheSanctuarysBarFull) {
  Open(29);
  Saved().LiveStreamData.TotalCollectedLoyalty = 3'250'000;
  const auto task = std::make_shared<TaskInstance>();
  task->UniqueID = task->TaskTypeID = "STREAM";
  // The task waits for the interaction its table row names, and one such event is enough. Merely
  // reaching the end of the stream has to supply it, as nothing is done on the air.
  task->EventID = Get<DatabaseManager>().TaskTypes.GetItemSynchronous("STREAM")->InteractionID;
  task->EventCount = 1;
  Get<TaskManager>().AddTask(task);
  Play("stream boss", "onair");
  RunOut();
  EXPECT_TRUE(task->IsRequirementsMet());
  Play("tap NextButton", "seconds 1", "tap ClaimButton", "seconds 2", "tap HomeButton", "enter", "seconds 2");
  EXPECT_EQ(Saved().SanctuaryData.Level, 30);
  // At level 30 the bar must read 1, which is full, and not start again from the bottom.
  EXPECT_EQ(Script::FindShown("SanctuaryBlock/Bar").Get<ProgressBar>()->Value(), 1);
}

TEST_F(StudioTest, ALetterFromTheOfficeWaitsAtHome) {
  Open(5);
  // The clock jumps by a day of 86,400 seconds, which makes the letter due. It must not pop up
  // during 35 seconds in the studio, only after the return.
  Play("stream boss", "onair", "clock +86400", "seconds 35");
  EXPECT_FALSE(Scenes::FindObject("PopupCanvas"));
  Play("enter", "until PopupCanvas 45", "seconds 0.5");
  EXPECT_THAT(Play("tree PopupCanvas"), HasSubstr("somebody snored"));
}

TEST_F(StudioTest, TheClockWaitsWhileAMessageLiesOverTheStream) {
  Open(5);
  Play("stream boss", "onair");
  Get<IPopupController>().ShowDialog({.Title = "ADMIN_MAIL_MESSAGE", .Message = "ADMIN_MAIL_MESSAGE"});
  Play("until PopupCanvas");
  const float left = Executor().TimeRemaining();
  Play("seconds 20");
  // Twenty seconds under the dialog may cost one at most. Once Escape has closed it, five seconds
  // must cost more than three, which shows that the clock runs again.
  EXPECT_NEAR(Executor().TimeRemaining(), left, 1);
  Play("key Escape", "seconds 5", "key Escape");  // with nothing open it does nothing
  EXPECT_LT(Executor().TimeRemaining(), left - 3);
}

TEST_F(StudioTest, WhoMinimisesAStreamHasAsMuchTimeLeftAfterwards) {
  Open(5);
  Play("stream boss", "onair", "seconds 20");
  const float left = Executor().TimeRemaining();
  // Half a minute without focus must not come off the stream's time.
  Play("focus off", "seconds 30", "focus on");
  EXPECT_NEAR(Executor().TimeRemaining(), left, 0.1);
  Play("seconds 5");
  EXPECT_LT(Executor().TimeRemaining(), left - 4);
}

TEST_F(StudioTest, WhatExplainedAnItemIsGoneWhenTheSummaryComes) {
  Open(3);
  Play("stream boss", "onair", "info Item FOOD_CAN", "until ItemInfoCanvas");
  RunOut();
  EXPECT_FALSE(Scenes::FindObject("ItemInfoCanvas"));
}

TEST_F(StudioTest, FillsAScreenThatTakesAnotherShape) {
  Open(3);
  Play("stream boss", "onair", "resize 1920 1080", "frames 2");
  const Rect seen = Camera::Main()->View().World();
  // On a wide screen the view has to stay within the picture, from 0 to 2048, or its edges would
  // show.
  EXPECT_GE(seen.x, 0);
  EXPECT_LE(seen.MaxX(), 2048) << "as wide as the studio's picture";

  Play("resize 1080 2340", "frames 2");
  EXPECT_EQ(Camera::Main()->Size, 768) << "as its file has it";
  RunOut();
  Play("tap NextButton", "seconds 1", "resize 1080 1920", "frames 1");
  // The summary is open while the screen changes shape, so its rewards must move to the new
  // middle, 540,960.
  EXPECT_EQ(Script::PlaceOf(Script::FindShown("Content/Rewards")), (Vector2{540, 960}));
}

TEST_F(StudioTest, TheSettingsOfferNoHelpDeskHere) {
  Open(3);
  Play("stream boss", "onair");
  // The window is made here directly and no button is pressed for it, which is why the test also
  // destroys it at the end.
  const auto settings = Scenes::Current().GetContainer().Make<SettingsWindowController>();
  settings->InitialiseController(Get<ControllerManager>());
  Play("seconds 1");
  EXPECT_THAT(Play("tree SettingsUI"), testing::AllOf(HasSubstr("ResetTutorial"), Not(HasSubstr("HowToPlay")),
                                                      Not(HasSubstr("ContactSupport"))));
  settings->Destroy();
}

TEST_F(StudioTest, TenStreamsLeaveMemoryFlatAndEachActionCountsOnce) {
  LatePage::AreUsed = false;  // pictures count
  Open(25);                   // lost, however much these dogs have earned
  Play("step 100");
  HaveShortVideos();
  // One stream with exactly three actions. A subscription left over from an earlier take would
  // make the count higher.
  const auto take = [this] {
    Combos.clear();
    Play("onair", "offer 0 DOG001", "offer 2 DOG006", "pet DOG001 1.5");
    EXPECT_THAT(Combos, SizeIs(3));
    RunOut();
  };
  std::vector<int64_t> atHome;
  for (int visit = 0; visit < 5; ++visit) {
    Play("stream boss");
    CountActions();
    // Read before the first take, because RunOut sets it to zero; the retry needs it back.
    const float time = Get<LiveStreamManager>().CurrentConfig().TotalTime;
    take();
    Get<LiveStreamManager>().CurrentConfig().TotalTime = time;
    Play("tap NextButton", "seconds 1", "tap TryAgainButton", "until PopupCanvas", "seconds 1",
         "tap PopupCanvas/MainContent/PopupWindow/ContentWindow/ButtonPanel");
    take();
    Play("tap NextButton", "seconds 1", "tap LeaveButton", "enter", "seconds 2");
    EXPECT_THAT(TakeExceptions(), IsEmpty());  // and the log, which grows
    atHome.push_back(MemoryInUse());
  }
  // Compares the second visit with the fifth, so what is loaded once at the start doesn't count.
  // Three visits are six streams, and together they may keep less than a million bytes.
  EXPECT_LT(atHome[4] - atHome[1], 1'000'000);  // the back end in this process remembers the saved games it is sent
}

}  // namespace
