/*
 * Runs popups, faders, bars, tabs, tooltips and hold areas through simulated time and compares
 * what they show, and when they call back, with hand-worked moments. One fixture builds single
 * elements itself, one plays the ready-made WidgetsScene, and one enters the game and gets its
 * widgets from factories or script commands. Callbacks leave their traces in a diary, a counter or
 * the log, so the order and number of calls can be checked as well as the final look.
 */
#include "engine/scene/drawing/image.h"
#include "tests/game/game_fixture.h"
#include "tests/game/ui_fixture.h"
#include "ui/animated/scale_in_out_view.h"
#include "ui/animated/ui_unlock_fader.h"
#include "ui/widgets/i_placed_views.h"
#include "ui/widgets/segmented_progress_bar.h"
#include "ui/widgets/star_progress_bar.h"
#include "ui/widgets/tab_view.h"
#include "ui/widgets/tap_and_hold_view.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {

class ElementTest : public UiTest {
 protected:
  ElementTest() { EnterScene(); }
  // Time passes in whole frames, 60 to a second: 2.4 s is 144 frames, while 0.375 s is 22.5 and
  // gets rounded. Values read in the middle of an animation therefore need a tolerance.
  static void RunSeconds(double seconds) { RunFrames(RoundToInt(seconds * 60)); }
  // The text is captured by value because the callback runs long after the argument is gone.
  static Callback<> Note(std::string what) {
    return [what] { Diary().push_back(what); };
  }
};

TEST_F(ElementTest, WhatPopsUpStaysForItsTimeOnceItIsOpen) {
  auto& view = MakeElement("hint").Add<ScaleInOutView>();
  view.OnClosed.Add(view, Note("closed"));
  view.ShowFor(2, Note("open"));
  // Opening takes half a second and the 2 s count only from then, so closing begins at 2.5 s and
  // ends at 3 s. The checks at 2.4 s and 3.1 s lie on either side. Reading the diary also empties
  // it, hence "closed" alone below.
  RunSeconds(2.4);
  EXPECT_EQ(view.CurrentState(), ScaleInOutView::State::Open);
  EXPECT_THAT(ReadDiary(), ElementsAre("open"));
  RunSeconds(0.7);
  EXPECT_THAT(ReadDiary(), ElementsAre("closed"));
  EXPECT_FALSE(view.Owner().IsActive());
}

TEST_F(ElementTest, WhatPopsUpTurnsRoundFromWhereItIs) {
  auto& view = MakeElement("hint").Add<ScaleInOutView>();
  view.ShowIndefinite(Note("first"));
  RunSeconds(0.25);
  // Turning round drops the callback of the movement it interrupts, so neither "first" nor "out"
  // reaches the diary. The new movement starts at the current scale and takes its full time: from
  // 0.5, a quarter of a second leads to 0.25.
  view.ScaleOut(Note("out"));
  EXPECT_NEAR(view.Owner().LocalScale().x, 0.5, 0.05);
  RunSeconds(0.25);
  view.ScaleIn(Note("second"));
  EXPECT_NEAR(view.Owner().LocalScale().x, 0.25, 0.05);
  RunSeconds(3);
  // The view is fully open already, so the callback runs inside this call without a frame passing.
  view.ScaleIn(Note("at once"));
  EXPECT_THAT(ReadDiary(), ElementsAre("second", "at once"));
  EXPECT_EQ(view.Owner().LocalScale().x, 1);
}

TEST_F(ElementTest, AFadeEndsAtItsEndValue) {
  Object& title = MakeElement("title");
  title.Add<RectTransform>();
  const Label& text = title.Add<Label>();
  auto& fader = title.Add<UIUnlockFader>();
  // Fading out has to come first: it leaves the alpha at 0, from where the fade in starts.
  for (const bool fadeOut : {true, false}) {
    fader.Start(fader.FadeAnimation(fadeOut));
    RunSeconds(0.375);
    EXPECT_NEAR(text.Tint.a, 0.5, 0.05);
    RunSeconds(0.5);
    EXPECT_EQ(text.Tint.a, fadeOut ? 0 : 1);
  }
}

TEST_F(ElementTest, EachSegmentOfABarHasItsOwnScale) {
  auto& bar = MakeElement("bar").Add<SegmentedProgressBar>();
  bar.SetSegments({{0, 0}, {0.5f, 100}, {1, 300}});
  // One point makes no segment. The refused call leaves the earlier segments in place, and the
  // loop below relies on them.
  EXPECT_THROW(bar.SetSegments({{0, 0}}), InvalidOperationError);
  // A volume of 200 is halfway from 100 to 300 and so halfway from 0.5 to 1, which is 0.75. Beyond
  // the end the last segment goes on: 400 is 100 too many, at 0.5 per 200, which gives 1.25.
  for (const auto& [volume, fraction] : {std::pair{50.f, 0.25f}, {100, 0.5f}, {200, 0.75f}, {400, 1.25f}}) {
    EXPECT_FLOAT_EQ(bar.GetVisualFractionForVolume(volume), fraction);
    EXPECT_FLOAT_EQ(bar.GetVolumeForVisualFraction(fraction), volume);
  }
  // The second segment spans no volume, so its price belongs to two fractions; the later one wins.
  bar.SetSegments({{0, 0}, {0.5f, 100}, {1, 100}});  // two rewards of one price
  EXPECT_EQ(bar.GetVisualFractionForVolume(100), 1);
}

class ShownWidgetsTest : public GameTest {
 protected:
  ShownWidgetsTest() : GameTest("WidgetsScene") { Play("until Widgets", "seconds 0.2"); }
};

TEST_F(ShownWidgetsTest, ATabIsSelectedAfterItsActionHasRun) {
  TabView& strip = *Script::FindShown("IconTabs").Get<TabView>();
  const auto selected = [&] {
    std::vector<int32_t> all;
    for (int32_t i = 0; strip.GetTab(i); ++i)
      if (strip.GetTab(i)->Find("TabOn")->IsActive()) all.push_back(i);
    return all;
  };
  strip.GenerateTabs();
  strip.SetFixedReady();
  std::vector<int32_t> before;
  // The strip has tabs 0 to 6, so index 7 is refused with an error in the log. Each handler notes
  // which tab is selected while it runs.
  for (const int32_t index : {2, 6, 7}) strip.RegisterTabClickEvent(index, [&] { before.push_back(selected().at(0)); });
  EXPECT_TRUE(Log->Contains(LogLevel::Error, "Tried to register with non-existent tab with index 7"));
  Play("frames 1");
  // The handler of tab 2 still sees tab 0, and that of tab 6 still sees tab 2, because the
  // selection moves after the action.
  for (const int32_t index : {2, 6}) strip.GetTab(index)->Get<ButtonViewLimited>()->TriggerPointerClick();
  EXPECT_THAT(before, ElementsAre(0, 2));
  EXPECT_THAT(selected(), ElementsAre(6));
  strip.SelectedViewOf(7);
  EXPECT_THAT(selected(), IsEmpty());
}

TEST_F(ShownWidgetsTest, StarsGrowAgainEachTimeTheyAppear) {
  Object& bar = Script::FindShown("Filled").GetInChildren<StarProgressBar>()->Owner();
  bar.SetActive(false);
  // The level is set while the bar is hidden, since appearing is what starts the growth.
  bar.Get<StarProgressBar>()->starLevel = 5;
  bar.SetActive(true);
  Play("seconds 0.25");
  EXPECT_NEAR(bar.Find("Stars/Star0")->LocalScale().x, 0.5, 0.05);
  Play("seconds 1");
  EXPECT_NEAR(bar.Find("Stars/Star2")->LocalScale().x, 1, 0.05);
}

class MadeWidgetsTest : public GameTest {
 protected:
  MadeWidgetsTest() { Play("enter", "seconds 1"); }
  static Object& Screen() { return *Scenes::FindObject("GameButtonPanelUI"); }
};

TEST_F(MadeWidgetsTest, ATooltipGoesAfterItsDelayOrStays) {
  auto& factory = Get<ITooltipViewFactory>();
  const Handle<ITooltipView> brief = factory.CreateTooltipView(), lasting = factory.CreateTooltipView();
  brief->SetParent(Screen());
  brief->ShowTooltip("Woof", 2);
  // A time of 0 means that the tooltip stays until somebody removes it.
  lasting->ShowTooltip("Woof", 0);
  const Handle<Label> text = dynamic_cast<Component&>(*brief).Owner().GetInChildren<Label>();
  Play("seconds 2.4");
  EXPECT_EQ(text->Tint.a, 1);
  Play("seconds 0.4");
  EXPECT_LT(text->Tint.a, 0.5);
  Play("seconds 0.3");
  // The handle turns false because the tooltip has destroyed itself after fading.
  EXPECT_FALSE(brief);
  EXPECT_TRUE(lasting);
}

TEST_F(MadeWidgetsTest, AHoldCountsOnceAndOnlyAfterASecond) {
  TapAndHoldView& area = *Get<TapAndHoldView::Factory>()();
  area.SetParent(Screen());
  area.SetRectSize(100, 600);
  int32_t holds = 0;
  area.TapAndHeld.Add(area, [&] { ++holds; });
  Play("frames 1", "press 800,960", "seconds 0.9", "release 800,960", "seconds 0.5");
  EXPECT_EQ(holds, 0);
  // Three seconds in one press still count as one hold, so the counter doesn't repeat while the
  // finger rests.
  Play("press 800,960", "seconds 3", "release 800,960");
  EXPECT_EQ(holds, 1);
}

TEST_F(MadeWidgetsTest, ASecondListOfOptionsReplacesTheFirstAndRowsTellTheirKeys) {
  Play("options First Leo,Bagel,Dumpling", "until OptionScrollView", "options Second Mack,Mack", "seconds 0.5");
  EXPECT_THAT(Play("tree SelectOptionListView"), testing::AllOf(HasSubstr("Second"), Not(HasSubstr("Leo"))));
  // Both rows are called Mack, so the second gets a name that a tap can't confuse. Its key is its
  // index from 0, hence "Picked 1" in the log.
  Script::FindShown("OptionScrollView/Viewport/Content").Children().at(1)->Name = "Last";
  Play("tap Last", "seconds 0.5", "key Escape", "seconds 0.5");
  EXPECT_TRUE(Log->Contains(LogLevel::Plain, "Picked 1"));
  EXPECT_FALSE(Scenes::Find("SelectOptionListView"));
}

}  // namespace
