/*
 * Uses the scene that holds a sample of the widgets to check what single elements can't show: that
 * texts fit, that a drop-down closes and keeps the back key to itself, that a selection stays
 * inside its field, that both font families can draw an emoji, and that a resting screen costs no
 * memory. Some cases look at the state of the widgets, others at the captured picture or at the
 * allocation counter.
 */
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/drawing/painter.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/widgets/drop_down.h"
#include "engine/scene/widgets/scroll_area.h"
#include "engine/scene/widgets/text_field.h"
#include "tests/allocations.h"
#include "tests/game/game_fixture.h"

namespace {

class WidgetsSceneTest : public GameTest {
 protected:
  WidgetsSceneTest() : GameTest("WidgetsScene") { Play("until Widgets", "frames 12"); }  // slots have their pictures

  void RunFrames(int count) {
    for (int i = 0; i < count; ++i) {
      Frame::Run(1 / 60.0);
      // Painting is part of each frame here, so that its allocations are counted too. The same
      // list is begun anew each time instead of being made afresh.
      _list.Begin();
      Painter(_list, Camera::Main()->View()).PaintAll();
    }
  }

  DrawList _list;
};

TEST_F(WidgetsSceneTest, EveryTextFitsItsElement) {
  int32_t labels = 0;
  Scenes::Current().Find("Widgets")->ForEachInChildren<Label>([&](Label& label) {
    if (!label.IsActive() || label.Text().empty()) return;
    ++labels;
    EXPECT_TRUE(label.Lines().Fits()) << label.Owner().Path() << ": " << label.Text();
  });
  // Guards against passing for the wrong reason: if the search found hardly any labels, no text
  // could fail to fit.
  EXPECT_GE(labels, 40);
  EXPECT_FALSE(Log->Contains(LogLevel::Warning, ""));
}

TEST_F(WidgetsSceneTest, ADropDownClosesWithTheChoiceAndWhenItIsHidden) {
  DropDown& choice = *Scenes::Current().Find("Widgets")->GetInChildren<DropDown>();
  std::vector<int32_t> chosen;
  choice.Chosen.Add(choice, [&](int32_t index) { chosen.push_back(index); });
  choice.SetOptions({"Basket", "Sofa", "Rug"});
  choice.Open();
  // Stops the test if rows are missing, since the next line reaches for the third.
  ASSERT_EQ(choice.Rows->Children().size(), 3);
  choice.Rows->Children()[2]->GetInChildren<Button>()->Click();
  EXPECT_EQ(chosen, std::vector{2});
  EXPECT_EQ(choice.Caption->Text(), "Rug");
  EXPECT_FALSE(choice.List->IsActiveSelf());

  choice.Open();
  RunFrames(1);
  // Hiding the widget has to close its open list, or the list would be back as soon as the widget
  // is. The button mustn't come back looking selected either.
  choice.Owner().SetActive(false);
  choice.Owner().SetActive(true);
  EXPECT_FALSE(choice.List->IsActiveSelf());
  EXPECT_FALSE(choice.Owner().Get<Button>()->GetState() == Button::State::Selected);
}

TEST_F(WidgetsSceneTest, TheBackKeyClosesADropDownAndNothingElse) {
  DropDown& choice = *Scenes::Current().Find("Widgets")->GetInChildren<DropDown>();
  const WindowEvent escape{.What = WindowEvent::Kind::KeyDown, .Text = "Escape"};
  choice.Open();
  Touches::Take({&escape, 1});
  EXPECT_FALSE(choice.List->IsActiveSelf());
  // The drop-down has used up the key, so other code that asks for it in this frame, such as a
  // window that closes on Escape, hears nothing.
  EXPECT_FALSE(Touches::WentDown("Escape"));
}

TEST_F(WidgetsSceneTest, TheMarkOfALongTextEndsWithItsField) {
  Object& window = *Scenes::Current().Find("Widgets");
  TextField& field = *window.GetInChildren<TextField>();
  // The field must be in view, because the check reads pixels of the captured picture.
  window.GetInChildren<ScrollArea>()->ScrollTo(field.Owner(), 0);
  field.SetText(std::string(60, 'm'));
  field.Focus();
  Play("key Home", "key Ctrl+A");
  const Rect area = field.Owner().GetRect()->WorldBounds();
  const Picture seen = Camera::Main()->Capture(Display::Size());
  const auto colorAt = [&](float x) {
    const Vector2 place = Camera::Main()->View().WorldToScreen({x, area.y + area.height / 2});
    // Screen places count upwards from the bottom but the picture's rows from the top, so a y of 0
    // is row Height - 1.
    return seen.At(ToInt(place.x), seen.Height - 1 - ToInt(place.y));
  };
  // Sixty letters are far wider than the field. A mark that ran on would colour the point 10 to
  // its right, while the point 10 to its left shows the plain background.
  EXPECT_EQ(colorAt(area.MaxX() + 10), colorAt(area.x - 10));
}

TEST_F(WidgetsSceneTest, AnEmojiIsMoreThanTheSignForWhatIsMissing) {
  Label& letters = *Scenes::Current().Find("Widgets")->GetInChildren<TextField>()->Letters;
  const auto widthOf = [&](const char* letter) {
    letters.SetText(letter);
    return letters.Lines().InkOf(0)->width;
  };
  for (const char* family : {"Main", "Plain"}) {
    letters.Family = family;
    // U+E000 is a private use character, which fonts normally lack, so it yields the sign for a
    // missing letter. An emoji that is clearly wider can't be that sign.
    EXPECT_GT(widthOf("🥰"), 1.2f * widthOf("\uE000")) << family;
  }
}

TEST_F(WidgetsSceneTest, AnIdleFrameAllocatesNothing) {
  ASSERT_EQ(Scenes::Current().Name(), "WidgetsScene");
  Scenes::Current().Find("Widgets/List/Viewport/Content/Dog")->Destroy();  // who begins new animations
  RunFrames(100);                                                          // buttons and bars have come to rest
  // Read only after the warm-up, in which whatever grows on first use has had time to do so. From
  // here a single allocation in ten frames fails the test.
  const std::size_t before = AllocationCount;
  RunFrames(10);
  EXPECT_EQ(AllocationCount, before);
}

}  // namespace
