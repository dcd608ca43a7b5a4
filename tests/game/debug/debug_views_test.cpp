/*
 * Plays scripted input into the debug build and judges it by the log, the labels and the saved
 * game. DebugViewsTest turns grid cells into world points for the camera and screen places for the
 * pointer, so a script can aim at a tile. Two further fixtures start in scenes of their own: one
 * looks at single letters of a label, the other plays a story once for each value of its
 * parameter.
 */
#include "content/tables/database_manager.h"
#include "debug/view/readouts/hud_fps_view.h"
#include "debug/view/yarn_test/yarn_test_scene_view.h"
#include "tests/game/debug/debug_fixture.h"
#include "world/controller/coordinate_calculator.h"

using namespace testing;

namespace {

class DebugViewsTest : public DebugTest {
 protected:
  // The answer depends on where the camera stands, so ask for it after the last "look", as Send
  // does.
  static std::string PlaceOf(Vector2Int cell) {
    const Vector2 place = Get<CoordinateCalculator>().CoordToScreenPosition(cell, true);
    return Format("{0},{1}", {place.x, place.y});
  }
  // Looks at the cell first, so that the tap lands on the screen, then waits in steps of half a
  // second, at most 100 of them. Running out of time is no failure here; the caller has to check
  // where the dog ended up.
  void Send(Vector2Int cell) {
    const Vector2 world = Get<CoordinateCalculator>().CoordToWorldPosition(cell, true);
    Play(Format("look {0},{1}", {world.x, world.y}), "frames 2");
    // Without a fresh log the loop below would find the "complete" line of the previous Send and
    // stop at once.
    EXPECT_THAT(TakeExceptions(), IsEmpty());  // and the log begins anew
    Play("tap " + PlaceOf(cell));
    for (int32_t i = 0; i < 100 && !HasLogged("Debug-Moving complete"); ++i) Play("seconds 0.5");
  }
};

TEST_F(DebugViewsTest, ADogIsSentToATileAndOntoABed) {
  StartAs("developer");
  EnterWith({"furnished", "mack"});
  const DogModel& mack = *Saved().DogData.GetDog("DOG001");
  Play("key M");
  EXPECT_TRUE(HasLogged("Bed_Basket3x2 at (2, 6)"));
  Send({13, 3});
  EXPECT_EQ(mack.CurrentGridPosition(), (Vector2Int{13, 3}));
  // The log puts the bed at (2, 6), but the tap goes one cell further along x and must still lead
  // onto a piece of furniture, instance 14.
  Send({3, 6});
  EXPECT_EQ(mack.FurnitureInstanceID.Value(), 14);
  // No place is expected for these. Each Send begins by looking for exceptions, so it also answers
  // for the one before it.
  for (const Vector2Int cell : {Vector2Int{9, 13}, {15, 8}, {3, 18}}) Send(cell);  // a lamp, a rug and the wall

  Play("seconds 1", "visit DOG001");
  const std::string dog = Play("dogs");
  // The listing holds "body " followed by a place. Cut from there and split at spaces, "body
  // 540,700 ..." gives "540,700" as its second part.
  Play("tap " + Split(dog.substr(dog.find("body ")), " ")[1]);
  EXPECT_TRUE(HasLogged("Selecting Dog(DOG001)"));
}

TEST_F(DebugViewsTest, TheReadoutsTellOfTheBuildThePointerAndTheFrames) {
  StartAs("developer");
  Play("enter", "key C");
  for (const Vector2Int cell : {Vector2Int{6, 4}, {6, 4}, {7, 4}}) Play("move " + PlaceOf(cell));
  Play("key C", "move " + PlaceOf({8, 4}));
  std::vector<std::string> cells;
  for (const LogLine& line : Log->Lines())
    if (line.text.starts_with("CoordPosition:")) cells.push_back(line.text);
  // The pointer went to (6, 4) twice, but a line is written only when the cell changes, hence
  // exactly one. (8, 4) was visited after the second "key C", which had switched the readout off.
  EXPECT_THAT(cells, AllOf(Contains("CoordPosition:(6, 4)").Times(1), Contains("CoordPosition:(7, 4)"),
                           Not(Contains("CoordPosition:(8, 4)"))));

  EXPECT_THAT(Play("text Warnings"), StartsWith("Development Build"));
  // 20 FPS means that a scripted frame lasts 1/20 = 0.05 seconds.
  EXPECT_EQ(Play("seconds 1", "text FrameRate/Text"), "20.0 FPS");
  EXPECT_EQ(Script::FindShown("FrameRate/Text").Get<Label>()->Tint, (Color{1, 0, 0}));
  EXPECT_EQ(HUDFPSView::ColorOf(30), (Color{0, 1, 0}));
  EXPECT_GT(HUDFPSView::ColorOf(10).g, 0.9f);
  Play("drag FrameRate 600,900");
  EXPECT_NEAR(Script::PlaceOf("FrameRate").y, 900, 2);
}

struct ShakingTest : DebugTest {
  ShakingTest() : DebugTest("WidgetsScene") {}
};

TEST_F(ShakingTest, OnlyWhatStoodBetweenTheTagsShakes) {
  Play("until Shaking");
  Label& label = *Script::FindShown("Shaking").Get<Label>();
  label.SetText("<b>Naß</b> <Shake>so so</Shake> dry");
  Play("seconds 0.5");
  EXPECT_EQ(label.Text(), "<b>Naß</b> so so dry");
  const auto letter = [](int32_t index) { return Field(&MovedLetter::Letter, index); };
  // Indices count visible letters, without tags: N0 a1 ß2, a space at 3, s4 o5, a space at 6, s7
  // o8. The space inside the tags isn't moved. ß takes two bytes in UTF-8, so counting bytes would
  // give 5, 6, 8 and 9 instead.
  ASSERT_THAT(label.MovedLetters(), ElementsAre(letter(4), letter(5), letter(7), letter(8)));
  const Vector2 before = label.MovedLetters()[0].Corners[0];
  Play("frames 1");
  EXPECT_NE(label.MovedLetters()[0].Corners[0], before);
  // The first moved letter is number 4, so its corner is compared with that letter's own; the
  // shaking may carry it no further than 8.
  EXPECT_NEAR(before.x, label.LetterCorners(4)[0].x, 8);

  label.SetText("All dry again");
  Play("seconds 0.5");
  EXPECT_THAT(label.MovedLetters(), IsEmpty());
}

struct StoryTestSceneTest : DebugTest, WithParamInterface<bool> {
  StoryTestSceneTest() : DebugTest("YarnTestScene") {}
};

TEST_P(StoryTestSceneTest, PlaysItsStoryOnAnEmptyFolder) {
  Play("stories real", "step 50", "until Scene");
  // The flag chooses between the two stories named below, so it has to be set once the scene
  // stands but before the button lets the story begin.
  Scenes::Current().GetInRoots<YarnTestSceneView>()->IsDogYarn = GetParam();
  Play("until GDPRButton", "seconds 1");
  Tap("Terms/GDPRButton");
  EXPECT_THAT(Play("tell"), HasSubstr("Mack"));
  EXPECT_TRUE(HasLogged(GetParam() ? "PlayYarn(MackC1P2, )" : "PlayYarn(Mack, )"));
  EXPECT_FALSE(HasLogged("", LogLevel::Error));
  // The two dogs missing from the full table are exactly those of the next line.
  EXPECT_EQ(Saved().DogData.ActiveDogs.Count(), Get<DatabaseManager>().DogDescriptions.Count() - 2);
  EXPECT_FALSE(Saved().DogData.GetDog("DOG003") || Saved().DogData.GetDog("DOG004"));
}

INSTANTIATE_TEST_SUITE_P(RowOrFile, StoryTestSceneTest, Bool());

}  // namespace
