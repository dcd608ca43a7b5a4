/*
 * Builds small panels of boxes and checks where the horizontal, vertical and grid groups put them.
 * MakeGroup and MakeBox build the tree, and PlacesIn runs Layout::Update before it reads the
 * places, so an expectation covers the changes made before it. A plain field changed after a
 * layout is followed by Layout::Mark, whereas changes of size, activity, order or children must be
 * noticed without it.
 */
#include "engine/scene/layout/layout.h"

#include <gmock/gmock.h>

#include "engine/core/data/text.h"
#include "engine/scene/layout/grid_group.h"
#include "engine/scene/layout/line_group.h"
#include "scene_fixture.h"

using testing::ElementsAre;

namespace {

// Wants more height the narrower it is, as a text does.
class Paragraph : public Component, public ILayoutElement {
 public:
  float Letters = 1000;
  // The height reads the width the rectangle has at that moment, so widths must be settled first:
  // 1000 letters at a width of 180 make ceil(5.56) = 6 rows, 60 high.
  Room Wanted(Axis axis) const override {
    return axis == Axis::X ? Room{0, Letters} : Room{0, 10 * std::ceil(Letters / Owner().GetRect()->Size().x)};
  }
};

class LayoutTest : public SceneTest {
 protected:
  static Object& MakeBox(Object& parent, Vector2 size) {
    Object& box = Object::Create("box", parent);
    box.Add<RectTransform>().SetSizeDelta(size);
    return box;
  }

  template <class Group>
  Group& MakeGroup(Vector2 size) {
    Object& panel = Object::Create("panel", _scene);
    panel.Add<RectTransform>().SetSizeDelta(size);
    return panel.Add<Group>();
  }

  // "x y width height" of each child, from the upper left corner.
  static std::vector<std::string> PlacesIn(const Object& group) {
    Layout::Update();
    const Rect area = group.GetRect()->GetRect();
    std::vector<std::string> places;
    for (const Object* child : group.Children()) {
      const Rect rect = child->GetRect()->GetRect();
      // A rectangle is relative to its own pivot, so adding the local position cancels the pivot
      // out. For a 50 x 20 box centred at (-155, 35) in a centred 400 x 100 panel, x is -155 - 25
      // + 200 = 20 and y is 35 + 10 - 50 = -5. As y grows upwards, it is negated in the text,
      // giving "20 5".
      const Vector2 corner =
          Vector2(child->LocalPosition()) + Vector2{rect.x, rect.MaxY()} - Vector2{area.x, area.MaxY()};
      places.push_back(Format("{0} {1} {2} {3}", {RoundToInt(corner.x), RoundToInt(-corner.y), RoundToInt(rect.width),
                                                  RoundToInt(rect.height)}));
    }
    return places;
  }

  Scene& _scene = Enter("Garden", [](Scene&) {});
};

TEST_F(LayoutTest, ALineStandsWhereItIsAlignedWithPaddingAndGaps) {
  auto& row = MakeGroup<HorizontalGroup>({400, 100});
  row.Padding = {.Top = 5, .Right = 10, .Bottom = 15, .Left = 20};
  row.Spacing = 8;
  MakeBox(row.Owner(), {50, 20});
  MakeBox(row.Owner(), {30, 40}).GetRect()->SetPivot({0, 0});
  // The second box starts at 20 + 50 + 8 = 78, and its pivot in the corner makes no difference.
  EXPECT_THAT(PlacesIn(row.Owner()), ElementsAre("20 5 50 20", "78 5 30 40"));
  row.ChildAlignment = Alignment::LowerRight;
  Layout::Mark(row.Owner());
  // Both boxes and the gap take 88, so the row starts at 400 - 10 - 88 = 302. The lower edges lie
  // at 100 - 15 = 85, hence the tops at 65 and 45.
  EXPECT_THAT(PlacesIn(row.Owner()), ElementsAre("302 65 50 20", "360 45 30 40"));
}

TEST_F(LayoutTest, ChildrenShareWhatIsLeftAndGiveUpWhatIsMissing) {
  auto& row = MakeGroup<HorizontalGroup>({400, 100});
  row.ExpandsHeight = true;
  MakeBox(row.Owner(), {100, 20});
  MakeBox(row.Owner(), {100, 20}).Add<LayoutElement>().Share = {1, -1};
  MakeBox(row.Owner(), {100, 20}).Add<LayoutElement>().Share = {2, -1};
  // The first keeps its 100 and the other 300 go 1 to 2, as 100 and 200; the sizes of the two with
  // a Share don't count.
  EXPECT_THAT(PlacesIn(row.Owner()), ElementsAre("0 0 100 100", "100 0 100 100", "200 0 200 100"));

  auto& narrow = MakeGroup<HorizontalGroup>({200, 100});
  for (const float least : {0.f, 100.f}) {
    auto& element = MakeBox(narrow.Owner(), {}).Add<LayoutElement>();
    element.Least = {least, -1};
    element.Preferred = {150, 10};
  }
  // 300 are preferred and 200 are there, so 100 must go. The first can give up 150 and the second
  // 50, together 200, so they lose 75 and 25.
  EXPECT_THAT(PlacesIn(narrow.Owner()), ElementsAre("0 0 75 10", "75 0 125 10"));  // half of what each can do without
}

TEST_F(LayoutTest, AGroupThatShrinksAgainShrinksWhatItStretched) {
  auto& column = MakeGroup<VerticalGroup>({400, 100});
  column.ExpandsWidth = true;
  MakeBox(column.Owner(), {50, 20});
  EXPECT_THAT(PlacesIn(column.Owner()), ElementsAre("0 0 400 20"));
  column.Owner().GetRect()->SetSize({120, 100});
  // The 400 it was stretched to must not pass for the child's own wish, or it would stay that
  // wide.
  EXPECT_THAT(PlacesIn(column.Owner()), ElementsAre("0 0 120 20"));
}

TEST_F(LayoutTest, HeightsFollowFromWidthsThroughNestedGroupsUpToTheirPanel) {
  auto& panel = MakeGroup<VerticalGroup>({200, 10});
  panel.Padding = {10, 10, 10, 10};
  panel.ExpandsWidth = true;
  panel.Owner().Add<ContentSize>();
  MakeBox(panel.Owner(), {}).Add<VerticalGroup>();
  Object& inner = *panel.Owner().Children()[0];
  Object& text = MakeBox(inner, {});
  auto& paragraph = text.Add<Paragraph>();
  MakeBox(panel.Owner(), {40, 30});
  // The padding leaves a width of 180, at which the paragraph needs 60; with the 30 of the box and
  // 20 of padding the panel becomes 110 high.
  EXPECT_THAT(PlacesIn(panel.Owner()), ElementsAre("10 10 180 60", "10 70 180 30"));
  EXPECT_FLOAT_EQ(panel.Owner().GetRect()->Size().y, 110);
  paragraph.Letters = 180;
  // Only the innermost part is marked, yet the panel two levels up must shrink: 10 + 30 + 20 = 60.
  Layout::Mark(text);
  Layout::Update();
  EXPECT_FLOAT_EQ(panel.Owner().GetRect()->Size().y, 60);
}

TEST_F(LayoutTest, EveryChangeIsSeenAndTheIgnoredKeepTheirPlace) {
  auto& row = MakeGroup<HorizontalGroup>({400, 100});
  Object& first = MakeBox(row.Owner(), {50, 20});
  Object& second = MakeBox(row.Owner(), {60, 20});
  Object& badge = MakeBox(row.Owner(), {10, 10});
  badge.Add<LayoutElement>().IsIgnored = true;
  // The ignored badge stays in the middle of the panel: (400 - 10) / 2 = 195 and (100 - 10) / 2 =
  // 45.
  EXPECT_THAT(PlacesIn(row.Owner()), ElementsAre("0 0 50 20", "50 0 60 20", "195 45 10 10"));
  first.SetActive(false);
  // The places follow the order of the children and include inactive ones, so index 1 is still the
  // second box.
  EXPECT_EQ(PlacesIn(row.Owner())[1], "0 0 60 20");
  first.SetActive(true);
  second.SetSiblingIndex(0);
  EXPECT_EQ(PlacesIn(row.Owner())[1], "60 0 50 20");
  second.GetRect()->SetSizeDelta({100, 20});
  EXPECT_EQ(PlacesIn(row.Owner())[1], "100 0 50 20");
  second.Destroy();
  // No frame has run since Destroy, but the box must already be gone from the children.
  EXPECT_EQ(PlacesIn(row.Owner())[0], "0 0 50 20");
  MakeBox(row.Owner(), {30, 20}).SetSiblingIndex(0);
  EXPECT_EQ(PlacesIn(row.Owner())[1], "30 0 50 20");
}

TEST_F(LayoutTest, AGroupInAPlainElementFollowsThatOnesSizeInTheSameFrame) {
  auto& outer = MakeGroup<VerticalGroup>({400, 100});
  outer.ExpandsWidth = true;
  // The plain box between the groups has no group itself, so the inner one learns of the new width
  // only through its stretched rectangle: 400 - 10 = 390, later 300 - 10 = 290.
  Object& inner = MakeBox(MakeBox(outer.Owner(), {100, 50}), {});
  inner.GetRect()->Stretch();
  inner.Add<HorizontalGroup>().ChildAlignment = Alignment::UpperRight;
  MakeBox(inner, {10, 10});
  EXPECT_THAT(PlacesIn(inner), ElementsAre("390 0 10 10"));
  outer.Owner().GetRect()->SetSize({300, 100});
  EXPECT_THAT(PlacesIn(inner), ElementsAre("290 0 10 10"));
}

TEST_F(LayoutTest, AGridTakesTheColumnsItHasRoomFor) {
  auto& grid = MakeGroup<GridGroup>({250, 300});
  grid.Spacing = {10, 20};
  for (int i = 0; i < 3; ++i) MakeBox(grid.Owner(), {});
  // Two cells and a gap take 210 of the 250, and a third column would need 320.
  EXPECT_THAT(PlacesIn(grid.Owner()), ElementsAre("0 0 100 100", "110 0 100 100", "0 120 100 100"));
  grid.ExpandsWidth = true;
  Layout::Mark(grid.Owner());
  // The two columns share what the gap leaves: (250 - 10) / 2 = 120.
  EXPECT_THAT(PlacesIn(grid.Owner()), ElementsAre("0 0 120 100", "130 0 120 100", "0 120 120 100"));
  grid.ExpandsWidth = false;
  grid.Columns = 1;
  grid.ChildAlignment = Alignment::UpperRight;
  Layout::Mark(grid.Owner());
  EXPECT_THAT(PlacesIn(grid.Owner()), ElementsAre("150 0 100 100", "150 120 100 100", "150 240 100 100"));
  grid.Columns = 0;
  grid.Rows = 2;
  grid.ChildAlignment = Alignment::UpperLeft;
  Layout::Mark(grid.Owner());
  // With a fixed number of rows the cells fill downwards first, so the second child lies under the
  // first.
  EXPECT_THAT(PlacesIn(grid.Owner()), ElementsAre("0 0 100 100", "0 120 100 100", "110 0 100 100"));
}

}  // namespace
