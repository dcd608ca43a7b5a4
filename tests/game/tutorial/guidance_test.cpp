/*
 * Drives the game's guidance as a player would and checks what is shown: pages, the line of help,
 * speaking guides, the pointing hand and the blackout. Requests go to the controller, the managers
 * or script commands; frames are then played, because most of the effects need time. Closing
 * events and callbacks end up in one list, so a test can check their order and that each came
 * once. The second half adds a window of its own in which targets can be placed, hidden, moved and
 * destroyed. Many waits lie just before and just after a delay, so changing a delay changes these
 * numbers too.
 */
#include "app/state/game_server_data.h"
#include "content/rows/guidance_data.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/run/clock.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/canvas.h"
#include "engine/scene/drawing/clip.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/layout/rect_transform.h"
#include "quests/model/interaction_event_manager.h"
#include "tests/allocations.h"
#include "tests/game/game_fixture.h"
#include "tools/drive/guided/guided_player.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_guidance_blackout_manager.h"
#include "tutorial/model/i_guidance_target_manager.h"
#include "tutorial/view/overlay/guidance_view.h"
#include "tutorial/view/targets/guidance_blackout_target.h"
#include "tutorial/view/targets/guidance_target.h"
#include "ui/i_popup_controller.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

class GuidanceTest : public GameTest {
 protected:
  // The game is entered first, since the handler is added for the scene that is then current. Just
  // the closing events are kept, so other events don't disturb the exact lists in the tests.
  GuidanceTest() {
    Play("enter", "seconds 1");
    Get<InteractionEventManager>().OnEventObserved.Add(Scenes::Current(), [this](std::string_view id, int32_t) {
      if (id.ends_with("GUIDANCE_CLOSED")) _heard.emplace_back(id);
    });
  }

  static GuidanceController& Guidance() { return Get<GuidanceController>(); }
  // Also false when nothing lies at the path, so a misspelt path looks like something hidden.
  static bool IsShown(std::string_view path) {
    const Handle<Object> object = Scenes::FindObject(path);
    return object && object->IsActive();
  }
  // Keeps its own copy of the text but points to the fixture, so it must not be called after the
  // test.
  Callback<> Note(std::string what) {
    return [=, this] { _heard.push_back(what); };
  }

  // Closing events and notes together, in the order in which they came.
  std::vector<std::string> _heard;
};

// --- pages, the line and guides

TEST_F(GuidanceTest, APageIsSeenOnceAndOneAtATime) {
  Guidance().ShowGuidance("WINDOW_KITCHEN", Note("kitchen"));
  Play("until GuidanceUI", "seconds 0.5");
  // Asked for while the kitchen is open, so it is dropped, not queued: its note is missing from
  // the list below.
  Guidance().ShowGuidance("WINDOW_WORKSHOP", Note("workshop"));
  EXPECT_EQ(Play("text GuidanceUI/MainContent/PopupWindow/TitleText"), "The kitchen");
  Play("key Escape", "seconds 1");
  EXPECT_THAT(_heard, ElementsAre("kitchen"));
  EXPECT_THAT(Get<GameServerData>().GameplayData.GuidanceSeen, ElementsAre("WINDOW_KITCHEN"));
  EXPECT_FALSE(IsShown("PopupCanvas")) << "the key was used up";

  Guidance().ShowGuidanceIfUnseen("WINDOW_KITCHEN");
  EXPECT_FALSE(Guidance().IsGuidanceVisible());
  // A page can be looked up again though it was seen. The first tap comes as soon as the page is
  // there and is ignored; the one a second later closes it.
  Play("guidance page WINDOW_KITCHEN", "until GuidanceUI", "tap 540,100", "seconds 1");
  EXPECT_TRUE(Guidance().IsGuidanceVisible()) << "the tap was on its way to something else";
  Play("tap 540,100", "seconds 1");
  EXPECT_FALSE(Guidance().IsGuidanceVisible());
  // Looking a page up again adds no second entry.
  EXPECT_EQ(Get<GameServerData>().GameplayData.GuidanceSeen.size(), 1);
}

TEST_F(GuidanceTest, PicturesKeepTheOrderOfTheirRowWhicheverComesFirst) {
  Play("guidance guide AVATAR_SHOP", "seconds 1");  // Wren's pictures are there already, Tobin's aren't
  GuidanceData row;
  // An unknown picture stands between two real ones, to see that it is left out without losing the
  // order or leaving a gap. The row is on the stack and has to live until the pictures have come.
  for (const char* id : {"TOBIN_calm", "NO_PICTURE", "CHILD_calm"}) row.Items.emplace_back().ID = id;
  Guidance().ShowGuidanceItem(&row);
  Play("seconds 1");
  const std::string page = Play("tree GuidanceUI");
  ASSERT_THAT(page, HasSubstr("CHILD_calm"));
  EXPECT_LT(page.find("TOBIN_calm"), page.find("CHILD_calm"));
  EXPECT_THAT(page, Not(HasSubstr("NO_PICTURE")));
  EXPECT_FALSE(IsShown("GuidanceUI/MainContent/PopupWindow/Empty"));
}

TEST_F(GuidanceTest, DelayedHelpComesOnlyWhileItsStepIsUndone) {
  // Long frames, as a wait of about 12 seconds has to pass twice. Below, the page is not there
  // after 11.5 seconds and is there after 12.5.
  Play("step 250");
  Guidance().ShowGuidanceDelayed("TUTORIAL_PET_MACK", "Pet");
  Guidance().HandleOnTutorialStepCompleted("Pet");
  Play("seconds 13");
  EXPECT_FALSE(Guidance().IsGuidanceVisible());

  Guidance().ShowGuidanceDelayed("TUTORIAL_PET_MACK", "Pet");
  // Another step than the one the help was asked for, so the wait goes on.
  Guidance().HandleOnTutorialStepCompleted("Feed");
  Play("seconds 11.5");
  EXPECT_FALSE(Guidance().IsGuidanceVisible());
  Play("seconds 1");
  EXPECT_TRUE(Guidance().IsGuidanceVisible());
}

TEST_F(GuidanceTest, HelpThatThePlayerHasLookedUpDoesNotComeByItself) {
  Play("guidance line TUTORIAL_PET_MACK", "seconds 1");
  Guidance().ShowGuidanceDelayed("TUTORIAL_PET_MACK", "Pet");
  // 14 seconds is past the delay, so it is the visit to the page that keeps it from coming.
  Play("tap Backing/HelpButton", "until GuidanceUI", "key Escape", "seconds 14");
  EXPECT_FALSE(Guidance().IsGuidanceVisible());
}

TEST_F(GuidanceTest, DelayedHelpWaitsForOpenWindowsAndForTheFinger) {
  Guidance().ShowGuidanceDelayed("TUTORIAL_PET_MACK", "Pet");
  // The delay runs out behind the open window, and the help is held back, not lost. A finger on
  // the screen holds it back in the same way.
  Play("hud SETTINGS", "seconds 14");
  EXPECT_FALSE(Guidance().IsGuidanceVisible());
  Play("key Escape", "seconds 1", "press 300,900", "seconds 5");
  EXPECT_FALSE(Guidance().IsGuidanceVisible());
  // Letting go starts a shorter wait: not yet after 7.5 seconds, there after 8.5.
  Play("release 300,900", "seconds 7.5");
  EXPECT_FALSE(Guidance().IsGuidanceVisible()) << "it may come down again";
  Play("seconds 1");
  EXPECT_TRUE(Guidance().IsGuidanceVisible());
}

TEST_F(GuidanceTest, TheLineOpensItsPageAndLetsOtherTouchesThrough) {
  Play("hud", "guidance line TUTORIAL_PET_MACK", "seconds 1", "guidance line TUTORIAL_FEED_MACK", "seconds 1");
  EXPECT_EQ(Play("text Backing/Words"), "Drag a treat to Mack.");
  // The output of a tap names what it hit, so the words must not appear in it. The help button is
  // the part of the line that does take touches.
  EXPECT_THAT(Play("tap Backing/Words"), Not(HasSubstr("GuidanceTextUI")));
  Play("seconds 1", "tap Backing/HelpButton", "until GuidanceUI");
  EXPECT_EQ(Play("text GuidanceUI/MainContent/PopupWindow/TitleText"), "Something to eat");

  Play("key Escape", "seconds 1");
  // Measured while the line is open and used again after it is minimised: by then the button lies
  // inside this area and the words have left it.
  const Rect panel = Script::FindShown("SafeArea/Slot").GetRect()->WorldBounds();
  Scenes::FindObject("GameButtonPanelUI")->ForEachInChildren<ButtonViewLimited>([&](const Component& button) {
    EXPECT_FALSE(button.IsActive() && button.Owner().GetRect()->WorldBounds().Overlaps(panel)) << button.Owner().Path();
  });
  Play("tap MinimiseButton", "seconds 1");
  EXPECT_TRUE(panel.Contains(Script::FindShown("MinimiseButton").Position()));
  EXPECT_FALSE(panel.Contains(Script::FindShown("Backing/Words").Position()));
  // An unknown row takes the line away instead of keeping the old words.
  Play("guidance line NO_SUCH_ROW", "seconds 1");
  EXPECT_FALSE(IsShown("GuidanceTextUI/SafeArea/Slot/Panel"));
}

TEST_F(GuidanceTest, OnAWideScreenTheLineSaysHowToGetBackTheButtonsThatItNeeds) {
  const auto read = [this] { return Play("seconds 1.5", "text Backing/Words"); };
  // Wide at first and then tall, because the buttons of the HUD can't be seen on a wide screen.
  const auto open = [](Vector2Int size) {
    Display::Open(std::make_unique<Window>("", Window::Kind::Offscreen, size), Display::Draws::WhenAsked);
  };
  open({1600, 900});
  Play("hud", "guidance line TUTORIAL_PET_MACK");
  EXPECT_EQ(read(), "Rub Mack to stroke him.");
  Play("point HUD_MESSAGES_BUTTON");
  EXPECT_THAT(read(), HasSubstr("narrower"));
  // Here no hand points at anything, so the hint must come from the row of the line itself.
  Play("point", "guidance line TUTORIAL_FEED_MACK");
  EXPECT_THAT(read(), HasSubstr("narrower")) << "no hand shows where the treats are";
  open({900, 1600});
  EXPECT_EQ(read(), "Drag a treat to Mack.");
  // The display is shared by all tests and would otherwise keep this size.
  Display::Close();
}

TEST_F(GuidanceTest, TheLineStandsBesideTheDogThatLooksOverAWindow) {
  Play("guidance line TUTORIAL_PET_MACK", "seconds 1");
  const auto bounds = [](const char* path) { return Script::FindShown(path).GetRect()->WorldBounds(); };
  // The place of the line with no window open, to which it must return exactly after each one.
  const Rect screen = bounds("GuidanceTextUI"), middle = bounds("SafeArea/Slot");
  for (const char* window : {"KITCHEN", "WORKSHOP", "SHOP", "COMPUTER", "LIVESTREAM"}) {
    Play(std::string("hud ") + window, "seconds 2");
    const Rect line = bounds("SafeArea/Slot"), dog = bounds("Dog/Head");
    // Makes sure that the dog's head really is where the line would stand; without this the next
    // check could pass with the line unmoved.
    EXPECT_TRUE(dog.Overlaps(middle)) << window;
    EXPECT_FALSE(dog.Overlaps(line)) << window;
    EXPECT_LT(line.MaxX(), screen.MaxX()) << window;
    Play("key Escape", "seconds 2");
    EXPECT_EQ(bounds("SafeArea/Slot"), middle) << window;
  }
}

TEST_F(GuidanceTest, AGuideSpeaksLineByLineAndReportsTheEndOnce) {
  Guidance().ShowGuidanceAvatar("AVATAR_KITCHEN", Note("done"));
  Play("until GuidanceAvatarUI", "seconds 0.2", "key Escape", "seconds 1");  // too early
  EXPECT_THAT(Play("text Bubble/Text"), HasSubstr("Tobin Crumb"));
  // The x axis of the text must still point right in the world, whatever turns the bubble around
  // it.
  EXPECT_GT(Script::FindShown("TextHolder/Bubble/Text").World().Direction({1, 0}).x, 0) << "it reads forwards";
  // Other guidance is hidden for as long as the guide speaks, and comes back at the end.
  EXPECT_TRUE(Get<IGuidanceTargetManager>().HideGuidance);
  Play("tap 540,1200", "seconds 1");
  EXPECT_THAT(Play("text Bubble/Text"), HasSubstr("biscuit"));
  EXPECT_THAT(_heard, IsEmpty());
  // The key ends the last line and the tap comes after it, yet the end is reported once, with the
  // event ahead of the callback.
  Play("key Escape", "tap 540,1200", "seconds 1");
  EXPECT_THAT(_heard, ElementsAre("AVATAR_GUIDANCE_CLOSED", "done"));
  EXPECT_FALSE(Get<IGuidanceTargetManager>().HideGuidance);
  EXPECT_FALSE(IsShown("GuidanceAvatarUI"));
}

TEST_F(GuidanceTest, AGuideLetsThePlayerSeeWhatWasEarnedOrComesAtATap) {
  // The guide's object is there before he can be seen, so its alpha decides and not whether it
  // exists.
  const auto isSeen = [] { return Scenes::FindObject("GuidanceAvatarUI")->Get<AlphaGroup>()->Alpha > 0.5f; };
  // The reward comes first and the guide half a second later, so he has to wait for it. He is
  // unseen 1 second after his object appears and seen after 2.6, unless a tap calls him sooner.
  const auto call = [this] {
    Get<IRewardManager>().GiveReward(RewardTypes::HC, "", 3);
    Play("seconds 0.5");
    Guidance().ShowGuidanceAvatar("AVATAR_SHOP");
    Play("until GuidanceAvatarUI", "seconds 1");
  };
  call();
  EXPECT_FALSE(isSeen());
  Play("seconds 1.6");
  EXPECT_TRUE(isSeen());
  EXPECT_THAT(_heard, IsEmpty());

  // Lets him finish his entrance, as a key that comes too early is ignored.
  Play("seconds 4", "key Escape", "seconds 1");
  call();
  EXPECT_FALSE(isSeen());
  Play("tap 540,1200", "seconds 0.2");
  EXPECT_TRUE(isSeen());

  Play("seconds 4", "key Escape", "seconds 1", "press 300,900");
  Guidance().ShowGuidanceAvatar("AVATAR_SHOP");
  Play("until GuidanceAvatarUI", "seconds 1");
  EXPECT_FALSE(isSeen()) << "in the middle of a stroke";
  Play("release 300,900", "seconds 0.2");
  EXPECT_TRUE(isSeen());

  Play("seconds 4", "key Escape", "seconds 1");
  Get<IPopupController>().ShowDialog({.Title = "KITCHEN_TITLE"});
  Play("seconds 1");
  Guidance().ShowGuidanceAvatar("AVATAR_SHOP");
  Play("until GuidanceAvatarUI", "seconds 1");
  EXPECT_FALSE(isSeen()) << "a dialog lies over it";
  Play("key Escape", "seconds 1");
  EXPECT_TRUE(isSeen());

  Play("seconds 4", "key Escape", "seconds 1", "press 300,900");
  Guidance().ShowGuidanceAvatar("AVATAR_SHOP");
  Play("until GuidanceAvatarUI", "seconds 1");
  // Sent away while he still waits for the finger; letting go must not bring him in after all.
  Guidance().CloseAvatar();
  Play("release 300,900", "frames 3");
  EXPECT_LT(Scenes::FindObject("GuidanceAvatarUI")->Get<AlphaGroup>()->Alpha, 0.01f) << "sent away before he came";
}

TEST_F(GuidanceTest, AGuideWhoIsUnknownEndsAtOnceAndOneWhoIsSentAwayReportsNothing) {
  Play("command spamguidance", "seconds 2");
  EXPECT_THAT(Play("text Bubble/Text"), HasSubstr("A fine bun"));
  EXPECT_THAT(_heard, IsEmpty());
  Guidance().CloseAvatar();
  // No frame is played in between, so an unknown guide has to report within the call. The list
  // also shows that CloseAvatar above added nothing.
  Guidance().ShowGuidanceAvatar("NOBODY", Note("done"));
  EXPECT_THAT(_heard, ElementsAre("AVATAR_GUIDANCE_CLOSED", "done"));
}

// --- the hand and the blackout

class OverlayTest : public GuidanceTest {
 protected:
  // The order matters for the hand, which goes one above the canvas of its target: 241 for this
  // one.
  OverlayTest() {
    Canvas& canvas = _window.Add<Canvas>();
    canvas.Type = Canvas::Kind::Overlay;
    canvas.Order = 240;
  }

  // Places in the window are measured from its middle, those in the world are world positions. The
  // target is registered on return, so calling Register on it again throws.
  template <class Target = GuidanceTarget>
  Target& Make(const std::string& id, Vector2 place, bool isInWorld = false) {
    Object& object = isInWorld ? Object::Create(id, Scenes::Current()) : Object::Create(id, _window);
    if (!isInWorld) object.Add<RectTransform>();
    object.SetLocalPosition(place);
    Target& target = object.Add<Target>();
    target.OverrideID(id).Register();
    return target;
  }
  static Object& Pointers() { return *Scenes::FindObject("Guidance/PointerCanvas"); }
  // In the units of the window above: a target at {200, 0} puts the hand at x = 200.
  static Vector2 HandPlace() { return Existing(Hand())->LocalPosition(); }

  // Created after the base class has entered the game, so that there is a current scene to hold
  // it.
  Object& _window = Object::Create("window", Scenes::Current());
};

TEST_F(OverlayTest, TheHandTakesTheFirstTargetThatCanBeSeen) {
  auto& pointer = Get<IGuidanceTargetManager>();
  Make("B", {200, 0});
  // A comes first but doesn't exist yet, so the hand goes to B.
  pointer.AddGuidanceTarget("A", GuidanceType::DRAG);
  pointer.AddGuidanceTarget("B", GuidanceType::RUB);
  pointer.FinaliseGuidanceSet();
  // An empty target and no hint leave the finished set as it is.
  pointer.SetGuidanceTarget("", GuidanceType::TAP);
  pointer.SetHint(nullptr);
  Play("seconds 0.5");
  EXPECT_NEAR(HandPlace().x, 200, 0.1);
  EXPECT_EQ(Pointers().Get<Canvas>()->Order, 241);
  // The hand lies here, at 540 + 200, and must let the tap through.
  EXPECT_THAT(Play("tap 740,1000"), Not(HasSubstr("Pointer")));

  GuidanceTarget& late = Make("A", {-300, 0});
  // The change to A is not instant: after 0.15 seconds the hand is still at B.
  Play("seconds 0.15");
  EXPECT_NEAR(HandPlace().x, 200, 0.1);
  Play("seconds 0.5");
  EXPECT_NEAR(HandPlace().x, -300, 0.1);

  late.Owner().SetActive(false);
  Play("seconds 0.6");
  EXPECT_NEAR(HandPlace().x, 200, 0.1);
  late.Owner().SetActive(true);  // and is back by itself
  Play("seconds 0.3");
  pointer.ClearGuidanceTargets();  // in mid-flight
  EXPECT_EQ(Hand(), nullptr);
}

TEST_F(OverlayTest, NoHandPointsAtAButtonThatCannotBeSeen) {
  AlphaGroup& buttons = Make("A", {200, 0}).Owner().Add<AlphaGroup>();
  Play("point A tap", "seconds 0.5");
  EXPECT_NE(Hand(), nullptr);
  buttons.Alpha = 0;  // as those of the HUD on a screen that is wider than tall
  Play("frames 2");
  EXPECT_EQ(Hand(), nullptr);
  buttons.Alpha = 1;
  Play("frames 2");
  EXPECT_NE(Hand(), nullptr);
}

TEST_F(OverlayTest, TheHandComesBackWhenTheStrokingIsOverNotBetweenTwoStrokes) {
  Make("DOG", {0, 0});
  const auto isSeen = [] { return Existing(Hand())->Get<AlphaGroup>()->Alpha > 0; };
  Play("point DOG rub", "seconds 1");
  EXPECT_TRUE(isSeen());
  // 0.4 seconds after a stroke the hand is still away, since another may follow; 0.5 seconds later
  // it is back. The second round shows that a new stroke starts the wait again.
  for (int stroke = 0; stroke < 2; ++stroke) {
    Play("press 540,960", "seconds 0.2");
    EXPECT_FALSE(isSeen());
    Play("release 540,960", "seconds 0.4");
    EXPECT_FALSE(isSeen());
  }
  Play("seconds 0.5");
  EXPECT_TRUE(isSeen());
}

TEST_F(OverlayTest, WhatLiesBehindAWindowIsReachedByItsCross) {
  Make("DOOR", Camera::Main()->View().Position, true);
  // The target that the hand leads to now, which is a cross when the wanted target is covered.
  const auto pointedAt = [] {
    return Scenes::FindObject("Guidance")->GetInChildren<GuidanceView>()->PointedAt()->ID();
  };
  Play("hud", "point DOOR rub", "seconds 1");
  EXPECT_EQ(pointedAt(), "DOOR");
  // The shop covers the world, so its cross comes first, and the door is pointed at again once it
  // is closed.
  Play("hud SHOP", "seconds 1");
  EXPECT_EQ(pointedAt(), "HUD_CLOSE_BUTTON");
  Play("tap CloseUIButton", "seconds 1");
  EXPECT_EQ(pointedAt(), "DOOR");

  Play("point HUD_MESSAGES_BUTTON", "hud SHOP", "seconds 1");
  EXPECT_EQ(pointedAt(), "HUD_CLOSE_BUTTON") << "the shop would hide half of the hand";
  Play("tap CloseUIButton", "seconds 1");
  EXPECT_EQ(pointedAt(), "HUD_MESSAGES_BUTTON");

  for (const char* button : {"SettingsButton", "NewsButton"}) {  // their windows have a cross of their own
    Play(std::string("tap ") + button, "seconds 1");
    EXPECT_EQ(pointedAt(), "WINDOW_CLOSE") << button;
    Play("tap MainPanel/CloseButton", "seconds 1");
    EXPECT_EQ(pointedAt(), "HUD_MESSAGES_BUTTON");
  }

  Play("coupon", "seconds 1");
  EXPECT_EQ(pointedAt(), "UPPER_WINDOW_CLOSE") << "it lies on the shop";
  Play("tap CouponWindowView/Stage/Window/CloseButton", "seconds 1");

  // Two windows lie on each other. The crosses are pointed at from the top down, each once the one
  // above is closed.
  Play("tap NewsButton", "seconds 1", "tap SlowPost", "seconds 1");
  EXPECT_EQ(pointedAt(), "UPPER_WINDOW_CLOSE");
  Play("tap LinkPopup/MainPanel/CloseButton", "seconds 1");
  EXPECT_EQ(pointedAt(), "WINDOW_CLOSE") << "the window below is still open";
}

TEST_F(OverlayTest, AGuidedPlayerTellsAtOnceOfAHandThatLeadsNowhere) {
  Make("FLOOR", Camera::Main()->View().Position, true);
  Play("point FLOOR tap", "seconds 1");
  const double start = Clock::RealTime();
  // The condition can't come true, so the player must give up by an exception. The time limit
  // tells this from waiting until the game moves on.
  EXPECT_ANY_THROW(GuidedPlayer(*Player).PlayUntil([] { return false; }));
  EXPECT_LT(Clock::RealTime() - start, 30) << "by then the game passes over the step";
}

TEST_F(OverlayTest, TheHandIsSeenInEveryFrameOfAGlideAndAfterIt) {
  Make("A", {200, 0});
  Make("B", {-200, 0});
  // Goes to another target with another gesture, then back with a third. No time is played in
  // between, so the first frame after each command is checked too.
  for (const char* line : {"point A tap", "point B drag", "point A rub"}) {
    Play(line);
    for (int32_t frame = 0; frame < 40; ++frame) {
      Player->RunFrame();
      const Object& hand = *Existing(Hand())->FindDeep("Hand");
      ASSERT_TRUE(hand.Get<Image>()->IsShown()) << line << ", frame " << frame;
      if (const auto fade = hand.Parent()->Get<AlphaGroup>()) ASSERT_GT(fade->Alpha, 0.9f) << line;
    }
  }
}

TEST_F(OverlayTest, TheHandSurvivesARebuiltListAndFollowsWhatScrolls) {
  GuidanceTarget& old = Make("ROW", {100, 0});
  Play("point ROW drag", "seconds 0.5");
  // The target is found by its ID and not by its object, so a new row with the same ID takes over.
  old.Owner().Destroy();
  Object& row = Make("ROW", {-100, 0}).Owner();
  Play("seconds 0.6");
  row.SetLocalPosition(Vector2{-100, 333});
  // Following a move takes one frame, unlike changing to another target.
  Play("frames 1");
  EXPECT_NEAR(Distance(HandPlace(), {-100, 333}), 0, 0.1);
  row.Destroy();
  Play("seconds 0.3");
  EXPECT_EQ(Hand(), nullptr);
}

TEST_F(OverlayTest, WhatIsOutOfSightIsPointedAtFromTheEdgeAtEveryZoom) {
  Camera& camera = *Camera::Main();
  Make("FAR", camera.View().Position + Vector2{5000, 0}, true);
  Play("point FAR rub");
  for (const float size : {960.f, 480.f}) {
    camera.Size = size;
    Play("seconds 0.5");
    ASSERT_EQ(Existing(Hand())->Name, "EdgePointer");
    // The margin covers the swing of the hand: x may lie from about 486 to 540, the right edge of
    // the screen, at both zooms.
    EXPECT_NEAR(HandPlace().x, 540 - 27, 27.1);
    EXPECT_NEAR(Hand()->LocalRotation(), 90, 0.1);
  }
}

TEST_F(OverlayTest, WhatIsScrolledOutOfItsListIsPointedAtFromTheListsEdge) {
  Object& list = Object::Create("list", _window);
  list.Add<RectTransform>().SetSize({600, 800});
  list.Add<Clip>();
  Make("ROW", {100, 0}).Owner().SetParent(list);
  Play("point ROW", "seconds 0.5");
  const Vector2 place = HandPlace();
  // The list is 800 high, so its upper edge is at 400 and a row at 700 is clipped away.
  Scenes::FindObject("window/list/ROW")->SetLocalPosition(Vector2{100, 700});
  Play("seconds 0.5");
  EXPECT_EQ(Existing(Hand())->Name, "EdgePointer");
  EXPECT_NEAR(HandPlace().x, place.x, 0.1);
  // From about 286 to 340, inside the list's upper edge at 400, while x stays that of the row.
  EXPECT_NEAR(HandPlace().y, 400 - 60 - 27, 27.1);
}

TEST_F(OverlayTest, OnlyToWhatAButtonHidesIsThePlayerTakenAndOnceUnlessTheyTakeTheButtonForIt) {
  const auto place = [] { return Camera::Main()->View().Position; };
  const Rect button = Script::BoundsOf(Script::FindShown("SettingsButton"));
  // The point of the world that lies under the button now; once the camera moves, it no longer
  // does.
  const Vector2 start = place(), behind = Camera::Main()->View().ScreenToWorld(button.Center());
  const auto isBehind = [&] { return button.Contains(Camera::Main()->View().WorldToScreen(behind)); };
  // Merely out of sight and not hidden by a button, so the hand at the edge is enough and the
  // camera stays.
  Make("FAR", start + Vector2{1500, 0}, true);
  Play("point FAR", "seconds 3");
  EXPECT_EQ(place(), start);

  Object& dog = Make("DOG", behind, true).Owner();
  // The camera must not move under a resting finger, so it waits for the release.
  Play("press 540,1200", "point DOG rub", "seconds 3");
  EXPECT_TRUE(isBehind()) << "the finger rests on the screen";
  Play("release 540,1200", "seconds 3");
  EXPECT_FALSE(isBehind());
  const Vector2 there = place();
  // The player moves away by themselves and is not taken back.
  Play("drag 100,1200 1000,1200", "seconds 3");
  EXPECT_LT(place().x, there.x - 300);

  const auto dogPlace = [&] { return Camera::Main()->View().WorldToScreen(dog.Position()); };
  // Under the button again, but the camera has already gone there once for this target. Tapping
  // the button by mistake allows it a second time.
  dog.SetPosition(Camera::Main()->View().ScreenToWorld(button.Center()));
  Play("seconds 1");
  EXPECT_TRUE(button.Contains(dogPlace()));
  Play("tap SettingsButton", "seconds 1", "key Escape", "seconds 3");
  EXPECT_FALSE(button.Contains(dogPlace())) << "they took the button for it";

  Make("BOX", Camera::Main()->View().ScreenToWorld(button.Center()) + Vector2{1000, 0}, true);
  Play("point BOX", "seconds 3");
  EXPECT_EQ(Existing(Hand())->Name, "Pointer") << "at the edge it would lie on the button";

  // The target itself is just outside the button, but most of the hand would lie on it, so the
  // camera moves here as well.
  const Rect lowest = Script::BoundsOf(Script::FindShown("ShelfButton"));
  Make("BENCH", Camera::Main()->View().ScreenToWorld({lowest.Center().x, lowest.y - 20}), true);
  const Vector2 before = place();
  Play("point BENCH", "seconds 3");
  EXPECT_GT(Distance(place(), before), 100) << "only its fingertip would be past the button";

  const Rect purse = Script::BoundsOf(Script::FindShown("HCBlock/Pill"));
  Make("CHEST", Camera::Main()->View().ScreenToWorld(purse.Center()), true);
  const Vector2 below = place();
  Play("point CHEST", "seconds 3");
  EXPECT_GT(Distance(place(), below), 100) << "the purse even covers the hand";
}

TEST_F(OverlayTest, NoHandIsSeenBelowAPopupThatCoversItsTarget) {
  Play("hud", "point HUD_MESSAGES_BUTTON", "hud SETTINGS", "seconds 1");
  EXPECT_NE(Hand(), nullptr) << "at the cross";
  // This popup covers the cross that the hand pointed at and offers the hand no target, so there
  // is none until it is closed.
  Play("confirm SC 5 KITCHEN_TITLE KITCHEN_TITLE", "seconds 1");
  EXPECT_EQ(Hand(), nullptr);
  Play("key Escape", "seconds 1");
  EXPECT_NE(Hand(), nullptr);
  Play("missing INGREDIENT_CARROT", "seconds 1");
  EXPECT_NE(Hand(), nullptr) << "at the cross, as whoever taps twice at Bake comes here";
}

TEST_F(OverlayTest, ATargetCanChangeItsIdButNotRegisterTwice) {
  auto& registry = Get<IGuidanceTargetRegistry>();
  // Two targets may share an ID. When the first is switched off, the second answers for it.
  GuidanceTarget &first = Make("A", {}), &second = Make("A", {});
  EXPECT_THROW(second.Register(), InvalidOperationError);
  first.Owner().SetActive(false);
  EXPECT_EQ(registry.GetGuidanceByID("A").Get(), &second);
  // A new ID takes the target out of the registry, so here it can and must register again. A
  // blackout target refuses a new ID once it is registered.
  second.OverrideID("B").Register();
  EXPECT_FALSE(registry.GetGuidanceByID("A"));
  EXPECT_EQ(registry.GetGuidanceByID("B").Get(), &second);
  EXPECT_THROW(Make<GuidanceBlackoutTarget>("A", {}).OverrideID("B"), InvalidOperationError);
}

TEST_F(OverlayTest, TheBlackoutFitsATurnedTargetAndTakesATapOnlyWhenOneIsAwaited) {
  auto& blackout = Get<IGuidanceBlackoutManager>();
  // Asked for before the card exists, so the hole has to find it later.
  blackout.SetGuidanceTarget("CARD");
  Object& card = Make<GuidanceBlackoutTarget>("CARD", {200, 300}).Owner();
  card.GetRect()->SetSize({400, 160});
  card.SetLocalRotation(30);
  Play("seconds 0.7");
  const Object& hole = *Scenes::FindObject("Guidance/BlackoutCanvas")->Children().at(0);
  EXPECT_NEAR(Distance(hole.LocalPosition(), {200, 300}), 0, 0.1);
  EXPECT_NEAR(Distance(hole.GetRect()->Size(), {400, 160}), 0, 0.1);
  EXPECT_NEAR(hole.LocalRotation(), 30, 0.1);
  // Set through the manager, the blackout awaits no tap and lets it through; the command below
  // awaits one.
  EXPECT_THAT(Play("tap 300,900"), Not(HasSubstr("Blackout")));

  // Two taps, yet the closing is reported once.
  Play("seconds 0.5", "blackout CARD", "tap 300,900", "seconds 0.5", "tap 300,900");
  EXPECT_THAT(_heard, ElementsAre("BLACKOUT_GUIDANCE_CLOSED"));
  EXPECT_THAT(Scenes::FindObject("Guidance/BlackoutCanvas")->Children(), IsEmpty());
}

TEST_F(OverlayTest, FollowingTheirTargetsAllocatesNothing) {
  // Too long to fit inside a string object, so that copying the ID in any frame would allocate and
  // be counted.
  Make("A_TARGET_WITH_A_LONG_NAME", {});
  Make<GuidanceBlackoutTarget>("A_TARGET_WITH_A_LONG_NAME", {});
  Get<IGuidanceBlackoutManager>().SetGuidanceTarget("A_TARGET_WITH_A_LONG_NAME");
  // A second of play comes first, so that what is allocated once at the start isn't counted.
  Play("point A_TARGET_WITH_A_LONG_NAME", "seconds 1");
  ASSERT_NE(Hand(), nullptr);
  // Collected before the count is taken, as the list itself allocates. The updates are then called
  // directly, which keeps the rest of the frame out of the count.
  const auto overlays = Scenes::FindObject("Guidance")->GetAllInChildren<GuidanceOverlay>();
  const std::size_t before = AllocationCount;
  for (const Handle<GuidanceOverlay>& overlay : overlays) overlay->OnLateUpdate();
  EXPECT_EQ(AllocationCount, before);
}

}  // namespace
