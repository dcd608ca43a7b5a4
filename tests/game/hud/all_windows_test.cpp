/*
 * Opens and closes the game's windows many times and compares the heap and the handler counts at
 * the end with those of an earlier round, when what loads once is already there. OpenAndClose
 * tells an open window from a closed one by the number of scenes, measured against _scenes, which
 * ComeHome sets; Weigh takes the measurements. Two further tests look at a window in its closing
 * frame and at one whose view can't be found.
 */
#include "app/state/game_server_data.h"
#include "engine/core/data/enums.h"
#include "engine/draw/late_page.h"
#include "engine/scene/files/scene_files.h"
#include "events/core/lt_event_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/game_fixture.h"
#include "tests/game/memory_in_use.h"
#include "ui/hud/input_controller.h"
#include "ui/popups/popup_controller.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

using enum ButtonIDs;

// How many refer to an object. Each of its handlers is one, wherever it listens; only a test wants to know.
template <auto Member>
struct References {
  // Defined inside the template so that it can use Member, a pointer to a member that code outside
  // Life may not name. A second instantiation would define the same function again.
  friend uint32_t ReferencesTo(const Life& life) { return life.*Member; }
};
// An explicit instantiation may name a private member, as access isn't checked there. This line is
// what brings the function above into being.
template struct References<&Life::_references>;
// A friend defined in a class isn't found by ordinary lookup until it is declared in the namespace
// too.
uint32_t ReferencesTo(const Life& life);

class AllWindowsTest : public GameTest {
 protected:
#if __has_feature(address_sanitizer)
  // Rounds has to be a multiple of RoundsInAScene, or the round that compares would be skipped.
  static constexpr int Rounds = 10, RoundsInAScene = 5;
#else
  static constexpr int Rounds = 20, RoundsInAScene = 5;
#endif

  explicit AllWindowsTest(std::vector<std::string> events = {}) : GameTest(Program::FirstScene, std::move(events)) {
    LatePage::AreUsed = false;  // pictures count
    Play("load assets/saves/highest_level.json", "step 100");
    ComeHome();
  }

  // Leaves no window open and then counts the scenes. OpenAndClose measures against that count, so
  // this has to follow a restart before more windows are opened.
  void ComeHome() {
    Play("enter", "hud", "seconds 2", "hud EXIT", "seconds 1");
    _scenes = Scenes::All().size();
  }

  // The ASSERTs leave only this function; the test goes on with the next window.
  void OpenAndClose(const std::string& what, const std::function<void()>& open) {
    open();
    Play("seconds 1");
    ASSERT_GT(Scenes::All().size(), _scenes) << what << " hasn't opened";
    // Up to six presses, one second apart, and none more once the count is back where it was.
    for (int key = 0; key < 6 && Scenes::All().size() > _scenes; ++key)
      Play("key Escape", "seconds 1");  // the checklist has a guide and a certificate
    ASSERT_EQ(Scenes::All().size(), _scenes) << what << " hasn't closed: " << Scenes::All().back()->Name();
  }

  // The heap, and the handlers of those who outlive a window.
  struct Burden {
    int64_t Bytes;
    uint32_t Handlers;
  };
  // Exceptions, log and requests pile up through the test's own doing, so they are emptied before
  // the heap is measured.
  Burden Weigh() {
    EXPECT_THAT(TakeExceptions(), testing::IsEmpty());  // which empties the log
    Play("log");
    Game->GetBackend()->ForgetRequests();
    // Adds up the references to each service given; a handler left behind in any of them raises
    // the sum.
    const auto count = [](const auto&... services) { return (ReferencesTo(services.GetLife()) + ...); };
    return {MemoryInUse(), count(Get<GameServerData>(), Get<InputController>(), Get<PopupController>(),
                                 Get<InteractionEventManager>(), Get<UnlockManager>(), Get<LTEventManager>())};
  }

  // A picture may still be on its way.
  Burden WeighAtRest(const Burden& settled, int64_t mostGrowth) {
    // Weighs again each second, up to 20 times, while the growth is above the limit. If it stays
    // there, the last weight is returned and the caller's check fails.
    Burden now = Weigh();
    for (int seconds = 0; seconds < 20 && now.Bytes - settled.Bytes > mostGrowth; ++seconds) {
      Play("seconds 1");
      now = Weigh();
    }
    return now;
  }

  std::size_t _scenes = 0;  // with no window open
};

TEST_F(AllWindowsTest, TheHudsAndPopupsOpenTwentyTimesWithSceneChangesBetweenAndLeaveNothing) {
  Burden settled{};
  for (int round = 1; round <= Rounds; ++round) {
    for (const ButtonIDs window :
         {WOOF_BOOK, PROFILE, COMPUTER, SHOP, KITCHEN, WORKSHOP, TOYDESK, FURN_INVENTORY, FOOD_INVENTORY, SETTINGS,
          LIVESTREAM, MILESTONECHECKLIST, ABOUT, SNAPSHOT, NOTICEBOARD, SHELF})
      OpenAndClose(NameOf(window), [window] { Get<InputController>().TriggerButton(window); });
    for (const std::string popup : {"confirm SC 5 OKAY OKAY", "missing RECIPE_PUPCAKE_T3", "missing MATERIAL_WOOD",
                                    "speedup FOOD_BISCUITS_T0 600", "options OKAY A,B,C"})
      OpenAndClose(popup, [&] { Play(popup); });
    // Only rounds 5, 10, 15 and so on are weighed, so each weight is taken after the same five
    // rounds in one scene.
    if (round % RoundsInAScene != 0) continue;
    const Burden now = Weigh();
    // With 20 rounds, round 10 is the measure for round 20. What is loaded once and kept in the
    // first two scenes therefore doesn't count as growth.
    if (round == RoundsInAScene * 2) settled = now;
    if (round == Rounds) {
      // The heap may waver a little, but handlers are counted exactly: a single one left over
      // fails.
      EXPECT_LT(now.Bytes - settled.Bytes, 1'000'000);
      EXPECT_EQ(now.Handlers, settled.Handlers);
    }
    Play("restart");
    ComeHome();
  }
}

TEST_F(AllWindowsTest, TheHudsWindowsAreSeenWhileTheySlideAway) {
  for (const ButtonIDs window : {WOOF_BOOK, PROFILE, COMPUTER, SHOP, KITCHEN, WORKSHOP, LIVESTREAM, NOTICEBOARD}) {
    Get<InputController>().TriggerButton(window);
    Play("seconds 1");
    ASSERT_GT(Scenes::All().size(), _scenes) << NameOf(window);
    // A handle turns false when its object is destroyed, so the check after the close can ask it
    // without touching a dead object.
    const Handle<Object> root = Scenes::All().back()->Roots().front();
    Get<InputController>().TriggerButton(EXIT);
    // Just one frame: long enough for the close to begin, too short for the slide to end.
    Player->RunFrame();
    EXPECT_TRUE(root && root->IsActive()) << NameOf(window);
    Play("seconds 1");
  }
}

TEST_F(AllWindowsTest, AWindowThatLacksItsViewGoesAgain) {
  struct : Tracked {
  } listener;
  // Every root is renamed as its scene loads, so a search for the window by name comes to nothing.
  Scenes::OnLoaded.Add(listener, [](Scene& scene) {
    for (Object* root : scene.Roots()) root->Name = "Other";
  });
  for (const ButtonIDs window : {WOOF_BOOK, PROFILE, COMPUTER, SHOP, KITCHEN, WORKSHOP, TOYDESK, FURN_INVENTORY,
                                 FOOD_INVENTORY, SETTINGS, LIVESTREAM, ABOUT, SNAPSHOT, NOTICEBOARD, SHELF}) {
    SCOPED_TRACE(NameOf(window));
    Get<InputController>().TriggerButton(window);
    Play("seconds 1");
    EXPECT_EQ(Scenes::All().size(), _scenes) << "it covers the screen";
    EXPECT_EQ(Get<InputController>().CurrentUI, EXIT) << "lessons wait for its end";
  }
}

TEST_F(AllWindowsTest, TheSceneOfEveryWindowOpensTwentyTimesAndLeavesNothing) {
  std::vector<UIScene> windows = AllValues<UIScene>();
  // Scenes that are already loaded are left out, because the first toggle would close them and
  // turn the order round. So are values that have no scene file.
  std::erase_if(windows, [](UIScene ui) {
    const bool isOfTheStudio = ui == UIScene::LiveStreamInGame || ui == UIScene::LiveStreamSummaryUI;
    return isOfTheStudio || !Get<SceneFiles>().HasScene(NameOf(ui)) || Get<ISceneLoader>().IsUILoaded(ui);
  });
  // Guards the filter above: if it dropped nearly everything, the rounds would prove little.
  ASSERT_GT(windows.size(), 60u);
  Burden settled{};
  for (int round = 1; round <= Rounds; ++round) {
    // The same toggle opens all windows in the first pass and closes them in the second. Each pass
    // has up to 100 frames and ends sooner when all are done.
    for (const bool isOpening : {true, false}) {
      const auto isDone = [isOpening](UIScene ui) { return Get<ISceneLoader>().IsUILoaded(ui) == isOpening; };
      for (const UIScene ui : windows) Get<ISceneLoader>().ToggleUIAsync(ui);
      for (int frames = 0; frames < 100 && !std::ranges::all_of(windows, isDone); ++frames) Player->RunFrame();
      for (const UIScene ui : windows) ASSERT_TRUE(isDone(ui)) << NameOf(ui);
    }
    // Taken after the closing pass, with all these scenes unloaded again.
    if (round == Rounds / 2) settled = Weigh();
  }
  const Burden now = WeighAtRest(settled, 300'000);
  EXPECT_LT(now.Bytes - settled.Bytes, 300'000);
  EXPECT_EQ(now.Handlers, settled.Handlers);
}

// Those of events and of what else comes unasked, in stories and streams too.
struct UnaskedWindowsTest : AllWindowsTest {
  UnaskedWindowsTest()
      : AllWindowsTest({"LoginBonus", "Jigsaw", "CommunityGoals", "BakeOff", "Fundraiser", "ZurudeBonus"}) {}

  // The calendar's four weeks, so that the same events run at the end of each round.
  void PlayThroughTheCalendar() {
    for (const std::string event : {"Jigsaw", "ZurudeBonus", "CommunityGoals", "BakeOff", "Fundraiser"}) {
      Play("event " + event, "seconds 1", "goon");
      Get<InputController>().TriggerButton(NOTICEBOARD);
      Play("seconds 1");
      // The event must leave the notice board able to open.
      EXPECT_EQ(Get<InputController>().CurrentUI, NOTICEBOARD) << event;
      Play("goon");
    }
  }
};

TEST_F(UnaskedWindowsTest, OpenTwentyTimesWithSceneChangesBetweenAndLeaveNothing) {
  constexpr int64_t MostGrowth = 1'000'000;
  Restart();
  const DateTime begin = DateTime::UtcNow();
  Burden settled{};
  for (int round = 1; round <= Rounds; ++round) {
    // Set back before the restart, so that each round begins at the same moment; otherwise the
    // weeks of every round would add up.
    DateTime::SetUtcNow(begin);  // the schedule knows two months
    Play("step 100", "restart", "enter", "goon");
    PlayThroughTheCalendar();
    for (const std::string window :
         {"info Item FOOD_CAN", "coupon", "open PARCEL SC:SC:1 Item:FOOD_CAN:1", "rewardwindow SHOP SC:SC:1",
          "guidance page WINDOW_KITCHEN", "guidance guide AVATAR_LIVESTREAMSTART", "command showcertificate",
          "buy SCPACK_001", "offerbox SILVER_CHEST 40"}) {
      Play("seconds 1");  // the settings close
      // Counted afresh for each window, since _scenes dates from before the restarts.
      const std::size_t scenes = Scenes::All().size();
      Play(window, "seconds 1");
      EXPECT_GT(Scenes::All().size(), scenes) << window;
      Play("goon");
    }
    Play("stream 1", "enter", "goon", "story MackC1P2", "enter", "goon");
    // In whole numbers: round 15 of 20, or 7 of 10.
    if (round == Rounds * 3 / 4) settled = Weigh();  // by then the dogs have got to all that they come to here
  }
  const Burden now = WeighAtRest(settled, MostGrowth);
  EXPECT_LT(now.Bytes - settled.Bytes, MostGrowth);
  EXPECT_EQ(now.Handlers, settled.Handlers);
}

}  // namespace
