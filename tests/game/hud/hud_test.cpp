/*
 * Plays the HUD with taps, keys and script commands and checks what a player would see: windows,
 * badges, notices, bundle buttons, the arrow at the edge and the column on the left. HudTest
 * brings the entered game and the reports. CurrentUI is EXIT while no window is open, and Shows
 * reads a button's pictures from its skeleton. The pauses between taps matter, since buttons move
 * and windows slide in that time. HudColumnTest decides for itself when an element's creation is
 * answered.
 */
#include "app/state/game_server_data.h"
#include "engine/motion/skeleton_view.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/files/scene_files.h"
#include "engine/scene/layout/rect_transform.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/hud/hud_fixture.h"
#include "ui/buttons/text_button_view.h"
#include "ui/elements/notify_text_view.h"
#include "ui/hud/button_manager.h"
#include "ui/hud/hud_features.h"
#include "ui/hud/hud_panel_close_view.h"
#include "ui/hud/offscreen_indicator_ui.h"
#include "ui/hud/panel/i_game_button_panel_view.h"
#include "ui/hud/section/i_extensible_hud_section_data.h"

using enum ButtonIDs;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Whether a button's figure shows this picture now.
bool Shows(const Object& button, const std::string& picture) {
  // The skeleton's data names its pictures with their folder, so "rim" is sought as "hud/rim". The
  // button needs a SkeletonView at or below it.
  Skeleton& skeleton = *button.GetInChildren<SkeletonView>()->GetSkeleton();
  return std::ranges::any_of(skeleton.Pictures(), [&](const auto& drawn) {
    return skeleton.Data().pictures[drawn.picture] == "hud/" + picture;
  });
}

TEST_F(HudTest, ButtonsOpenSwapAndCloseWindows) {
  Play("hud");
  EXPECT_THAT(Play("tap ShopButton", "sounds"), testing::HasSubstr("MainButt_Shop"));
  // The pause lets the close button arrive where the shop's button was; the second tap must not
  // close the window again.
  Play("seconds 0.4", "tap ShopButton", "seconds 0.6");
  EXPECT_EQ(Router().CurrentUI, SHOP) << "a second tap, out of habit, is on the close button by then";
  const Object& closeName = *Part("CloseUIButton").Find("Caption");
  EXPECT_FALSE(closeName.IsActive()) << "it lies over the shop's own name";
  // An unlock while a window is open must not bring the food button out at once.
  Get<ButtonManager>().UnlockButton(KITCHEN, true);
  EXPECT_FALSE(Part("FoodButton").IsActive());
  EXPECT_FALSE(Shows(Part("ProfileButton"), "rim"));

  Tap("ProfileButton");
  EXPECT_EQ(Router().CurrentUI, PROFILE);
  // The first tap goes to the place of the profile's button and closes the window; only then can
  // the food button be hit.
  EXPECT_THAT(Play("tap ProfileButton", "seconds 0.6", "tap FoodButton"), testing::HasSubstr("FoodButton"))
      << "the close button lay on the profile's";
  // Other deeds may be reported as well, so only these three are asked for.
  EXPECT_THAT(TakeReports(), testing::IsSupersetOf({"BUTTON_TAP_SHOP", "BUTTON_TAP_PROFILE", "BUTTON_TAP_EXIT"}));
  EXPECT_TRUE(Shows(Part("ProfileButton"), "rim"));

  Play("seconds 0.6", "hud KITCHEN");
  EXPECT_TRUE(closeName.IsActive());
  PressBack();
  EXPECT_EQ(Router().CurrentUI, EXIT);
  // One press is used up by the window and doesn't also bring up a dialog.
  EXPECT_FALSE(IsShown("PopupCanvas"));
}

TEST_F(HudTest, AWindowWithoutAButtonIsClosedWhereOneIsAndNotBetweenTwo) {
  // The ids are bits and can be joined with |. Only three buttons are left, so that the close
  // button has few places to choose from.
  Get<ButtonManager>().UnlockButton(AllButtons, false);
  Get<ButtonManager>().UnlockButton(WOOF_BOOK | PROFILE | KITCHEN, true);
  Router().TriggerButton(KITCHEN);
  Play("seconds 1");
  // The same x exactly: it takes over a button's place and doesn't stop halfway between
  // neighbours.
  EXPECT_EQ(Part("CloseUIButton").Position().x, Part("ProfileButton").Position().x);
}

TEST_F(HudTest, AButtonNeedsItsUnlock) {
  Get<ButtonManager>().UnlockButton(AllButtons, true);
  Play("hud");
  // UnlockButton redraws the panel at once, unlike the unlocks that come through UnlockManager
  // below.
  Get<ButtonManager>().UnlockButton(SHOP, false);
  EXPECT_FALSE(Part("ShopButton").IsActive());

  Get<UnlockManager>().OnUnlock("shop");
  Get<UnlockManager>().OnUnlock("SHOP_FOOD_CAN");
  EXPECT_EQ(Get<ButtonManager>().ActiveButtons(), AllButtons);
  EXPECT_FALSE(Part("ShopButton").IsActive()) << "until the next change";
  // Locking another button is merely the change that makes the panel catch up with the shop's
  // unlock.
  Get<ButtonManager>().UnlockButton(KITCHEN, false);
  EXPECT_TRUE(Part("ShopButton").IsActive());
}

TEST_F(HudTest, AWideWindowHidesItOnlyForAsLongAsItIsWide) {
  Play("hud");
  // Wider than high, so the tap on the shop does nothing; at 1080 by 1920 the same tap opens it.
  Play("resize 1920 1080", "seconds 0.5");
  Tap("ShopButton");
  EXPECT_EQ(Router().CurrentUI, EXIT);
  Play("resize 1080 1920", "seconds 0.5");
  Tap("ShopButton");
  EXPECT_EQ(Router().CurrentUI, SHOP);
  // Turned wide with the shop still open, which must not lock the player in.
  Play("resize 1920 1080", "seconds 0.5");
  Tap("CloseUIButton");
  EXPECT_EQ(Router().CurrentUI, EXIT) << "the way out of a window is there on any screen";
  Tap("ShopButton");
  EXPECT_EQ(Router().CurrentUI, EXIT);
}

TEST_F(HudTest, AlertsAndBadgesComeAndGo) {
  Play("hud");
  auto& game = Get<GameServerData>();
  bool hasMail = true;
  // The alert is a question that is asked again and again, not a value. It holds hasMail by
  // reference, so changing the variable is enough to change the answer.
  Get<HudFeatures>().AddAlert(COMPUTER, [&] { return hasMail; });
  game.Inventory.NewFurnitureAdded = true;
  // Time for the alerts to be asked without any window being opened.
  Play("seconds 3");
  EXPECT_TRUE(Shows(Part("ComputerButton"), "badge"));
  EXPECT_TRUE(Part("DecorateButton").Find("Badge")->IsActive());
  EXPECT_FALSE(Shows(Part("ProfileButton"), "badge"));

  game.ProfileData.UnlockedStories.push_back({.ID = "story"});
  // Opening a window brings the profile's badge up to date too, so no further wait is needed.
  Tap("ComputerButton");
  EXPECT_TRUE(Shows(Part("ProfileButton"), "badge"));
  EXPECT_FALSE(Shows(Part("ComputerButton"), "badge")) << "it would peep out behind the close button";
  Tap("CloseUIButton");
  EXPECT_TRUE(Shows(Part("ComputerButton"), "badge"));

  Tap("ComputerButton");
  // Changed while the window hides the badge, so the close has to ask again and not restore what
  // was there before.
  hasMail = false;
  Tap("CloseUIButton");
  EXPECT_FALSE(Shows(Part("ComputerButton"), "badge"));

  Tap("DecorateButton");
  // Looking at the furniture clears the mark in the game's data, and the badge goes with it.
  EXPECT_FALSE(game.Inventory.NewFurnitureAdded);
  EXPECT_FALSE(Part("DecorateButton").Find("Badge")->IsActive());
}

TEST_F(HudTest, ASignShowsWhileTheServerIsAway) {
  EXPECT_FALSE(Part("OfflineSign").IsActive());
  Play("step 250", "server off", "until OfflineSign 120");
  Play("server on");
  // Up to 60 times 5 seconds, so the sign has 300 seconds to go once the server is back.
  for (int i = 0; i < 60 && Part("OfflineSign").IsActive(); ++i) Play("seconds 5");
  EXPECT_FALSE(Part("OfflineSign").IsActive());
}

TEST_F(HudTest, SettingsLaidOverTheGamesOwnBringTheDevelopersButtons) {
  Play("hud");
  EXPECT_FALSE(Part("DebugButton").IsActive());
  EXPECT_FALSE(Part("ResetButton").IsActive());

  // Set before the restart, so that the new game starts with them; Enter then listens to the new
  // game's manager.
  Settings = R"({"EnableDeveloperFeatures": true, "_debugMenuEnabled": true, "EnableDemoReset": true})";
  Restart();
  Enter();
  Play("hud");
  EXPECT_TRUE(Part("ResetButton").IsActive());
  // Drops what entering has reported, so the last check sees the debug button's tap alone.
  TakeReports();
  Tap("DebugButton");
  // The debug window is open, yet CurrentUI stays EXIT and no deed is noted: it doesn't count as
  // one of the player's windows.
  EXPECT_TRUE(Router().GetControllerIfOpen(DEBUG));
  EXPECT_EQ(Router().CurrentUI, EXIT);
  EXPECT_THAT(TakeReports(), IsEmpty());
}

TEST_F(HudTest, ButtonsAndNoticesMadeByCodeTakeKeysOrTextsAsTheyStand) {
  Object& screen = Part("SafeAreaFitter");
  const auto& buttons = Get<ButtonView::Factory>();
  // Without a wording the text is taken as a key, so HUD_SHOP is shown as "Shop"; AsGiven leaves
  // the key as it is.
  const Object& localised = buttons.CreateTextButton("HUD_SHOP", screen).Owner();
  const Object& asGiven = buttons.CreateTextButton("HUD_SHOP", screen, ButtonView::Factory::Wording::AsGiven).Owner();
  // Lives for 1 second: at 0.9 it can still be read, at 0.9 + 0.2 = 1.1 it is destroyed and the
  // handle has turned false.
  const Handle<Object> notice = &Get<NotifyTextView::Factory>().Create("HUD_SHOP", {1500, 700}, 1, screen).Owner();
  EXPECT_LT(Distance(notice->ToWorld({}), {1500, 700}), 1);
  Play("seconds 0.9");
  EXPECT_EQ(localised.GetInChildren<Label>()->Text(), "Shop");
  EXPECT_EQ(asGiven.GetInChildren<Label>()->Text(), "HUD_SHOP");
  EXPECT_EQ(notice->GetInChildren<Label>()->Text(), "Shop");
  Play("seconds 0.2");
  EXPECT_FALSE(notice);
}

TEST_F(HudTest, OneBundleAtATimeHasAButtonWithItsTimer) {
  IGameButtonPanelView& panel = *Scenes::FindObject("GameButtonPanelUI")->Get<IGameButtonPanelView>();
  std::string tapped;
  // pack is copied into the handler because the loop's variable is gone by the time of the tap.
  for (const std::string pack : {"Spring", "Summer"})
    panel.AddPopBundleButton(pack, [&tapped, pack] { tapped = pack; });
  panel.UpdateBundleButtonTimer("Spring", "2 h");
  // Neither the timer nor the removal of the second bundle may touch the button of the first:
  // Spring keeps "2 h" and its own tap.
  panel.UpdateBundleButtonTimer("Summer", "9 h");
  panel.RemoveExpiredBundleButton("Summer");
  Play("seconds 0.5", "tap Spring");
  EXPECT_EQ(tapped, "Spring");
  EXPECT_EQ(Part("Spring").GetInChildren<Label>()->Text(), "2 h");
  panel.RemoveExpiredBundleButton("Spring");
  EXPECT_FALSE(Part("LeftButtons").Find("Spring"));
}

struct SidePanel : HUDPanelCloseView {
  // Hands the animation straight to the base class's member, in place of whatever a real window
  // would do.
  explicit SidePanel(Handle<ClipPlayer> animation) { _animation = animation; }
};

TEST_F(HudTest, AWindowBesideTheBarLeavesItFreeAndSlidesOutBeforeItGoes) {
  Play("hud");
  // Builds the window from templates in the current scene, so nothing but the HUD and this stage
  // is involved.
  Object& canvas = Template(Get<SceneFiles>(), "windowCanvas").Copy(Object::Create("Window", Scenes::Current()));
  Object& stage = Template(Get<SceneFiles>(), "hudPanelStage").Copy(canvas);
  Play("seconds 0.5");
  // The stage lies over the food button and takes its tap, while the livestream button beside it
  // stays free.
  EXPECT_THAT(Play("tap FoodButton"), testing::Not(testing::HasSubstr("FoodButton")));
  EXPECT_THAT(Play("tap LiveStreamButton"), testing::HasSubstr("LiveStreamButton"));

  bool isOut = false;
  // The action waits for the slide: not yet called after 0.4 seconds, called by 0.6.
  canvas.Add<SidePanel>(stage.Get<ClipPlayer>()).CloseAction([&] { isOut = true; });
  Play("seconds 0.4");
  EXPECT_FALSE(isOut);
  Play("seconds 0.2");
  EXPECT_TRUE(isOut);
}

TEST_F(HudTest, AnArrowWaitsAtTheEdgeForWhatIsOutOfSight) {
  Object& screen = Part("SafeAreaFitter");
  Object& arrow = Template(Get<SceneFiles>(), "offscreenArrow").Copy(screen);
  Object& dog = Object::Create("dog", Scenes::Current());
  const auto indicator = arrow.Get<OffscreenIndicatorUI>();
  indicator->BoundingRect = &screen;
  indicator->TargetTransform = &dog;
  const Rect box = screen.GetRect()->WorldBounds();

  // 5000 to the left of the box and 300 above its lower edge. The arrow keeps the height, stops at
  // box.x and turns to -90 degrees.
  dog.SetPosition(Vector2{box.x - 5000, box.y + 300});
  Play("frames 2");
  EXPECT_LT(Distance(arrow.ToWorld({}), {box.x, box.y + 300}), 1);
  EXPECT_NEAR(arrow.Rotation(), -90, 1);
  EXPECT_TRUE(indicator->ToDisable->IsEnabled());

  // In sight again: the arrow stands upright and what it draws is switched off, though the object
  // itself remains.
  dog.SetPosition(box.Center());
  Play("frames 1");
  EXPECT_NEAR(arrow.Rotation(), 0, 1);
  EXPECT_FALSE(indicator->ToDisable->IsEnabled());
}

// --- the column

struct Element : Component, IExtensibleHUDElement {
  // The least the column asks of an element: its transform is the object it sits on.
  Object& GetTransform() const override { return Owner(); }
};

class HudColumnTest : public HudTest {
 protected:
  using Answer = Callback<Handle<IExtensibleHUDElement>>;

  static IExtensibleHUDSectionData& Section() { return Get<IExtensibleHUDSectionData>(); }
  // Puts a named object into the column's parent, so that Column can tell the order by the names
  // of the children.
  static Handle<IExtensibleHUDElement> Make(const std::string& name) {
    return &Object::Create(name, Part("LeftButtons")).Add<Element>();
  }
  static void Add(const std::string& id, int32_t priority) {
    // Answers within the call itself, as a creation that needs no loading would.
    Section().AddElement(id, [id](Handle<Object>, Answer answer) { answer(Make(id)); }, priority);
  }
  void AddSlow(const std::string& id, int32_t priority, Tracked& owner) {
    // Keeps the answer for the test to give later, or never. The creation is tied to owner, whose
    // end makes it void.
    Section().AddElement(id, {owner, [this](Handle<Object>, Answer answer) { Answers.push_back(answer); }}, priority);
  }
  static std::vector<std::string> Column() {
    std::vector<std::string> names;
    for (const Object* child : Part("LeftButtons").Children()) names.push_back(child->Name);
    return names;
  }

  std::vector<Answer> Answers;
};

TEST_F(HudColumnTest, ElementsStandByPriorityHoweverTheyArrive) {
  // The second "offer" and the empty id are ignored. Had the second counted, offer would stand at
  // 5, ahead of board; it ends up last with its first priority of 0.
  Add("offer", 0);
  Add("offer", 5);
  Add("", 5);
  AddSlow("list", 10, *this);
  Add("board", 1);
  Add("event", 1);
  // The column builds one element at a time, so board and event wait behind the list that hasn't
  // answered.
  EXPECT_THAT(Column(), ElementsAre("offer"));

  // Called through a copy, because the rebuild it starts adds to Answers and may move the vector's
  // contents under a running callback.
  Answer(Answers.at(0))(Make("list"));
  ASSERT_EQ(Answers.size(), 2u) << "one rebuild for all that came meanwhile";
  Answer(Answers.at(1))(Make("list"));
  // Highest priority first: 10, 1, 1, 0. Equal ones stand in the order in which they were added.
  EXPECT_THAT(Column(), ElementsAre("list", "board", "event", "offer"));
}

TEST_F(HudColumnTest, NoCreationFreezesIt) {
  // The exception is caught and kept, and the column goes on to the next element.
  Section().AddElement("broken", [](Handle<Object>, Answer) { throw std::runtime_error("no picture"); }, 0);
  EXPECT_THAT(TakeExceptions(), testing::SizeIs(1));
  Add("first", 3);
  EXPECT_THAT(Column(), ElementsAre("first"));
  Section().RemoveElement("broken");
  // Discards whatever the broken creation has thrown since, as later rebuilds may have tried it
  // again.
  TakeExceptions();

  Object& owner = Object::Create("owner", Scenes::Current());
  AddSlow("orphan", 0, owner);
  Add("second", 2);
  // The creation dies unanswered with its owner. The column must notice and move on to what waits
  // behind it.
  owner.Destroy();
  Play("frames 1");
  EXPECT_THAT(Column(), ElementsAre("first", "second"));

  AddSlow("silent", 0, *this);
  Add("third", 1);
  // Removed while its answer is still due; the answer that comes afterwards must add nothing.
  Section().RemoveElement("silent");
  Answer(Answers.back())(Make("too late"));
  EXPECT_THAT(Column(), ElementsAre("first", "second", "third"));
}

}  // namespace
