/*
 * Drives a story's dialogue box by calling its controller and by scripted taps, then reads the
 * labels, images and answers that result. In the DialogueBoxTest cases a stage is already up, its
 * own story left waiting, so a test can give the commands itself. Begin lets a command run on
 * while Play passes time or taps; Finish and Run wait for its end and give the seconds it took.
 * They count whole frames of 0.05 seconds, so a limit of 0.11 allows two frames at most.
 */
#include "crafting/view/done/in_panel_done_view.h"
#include "stories/controller/dialogue/dog_interaction_dialogue_controller.h"
#include "stories/view/dialogue/dog_interaction_dialogue_ui_view.h"
#include "stories/view/dialogue/story_text.h"
#include "tests/game/stories/stage_fixture.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

using namespace testing;

class DialogueBoxTest : public StageTest {
 protected:
  static DogInteractionDialogueController& Dialogue() { return Get<DogInteractionDialogueController>(); }
  static Object& Element(const std::string& name) {
    const auto view = Get<ISceneLoader>().GetIfLoaded<DogInteractionDialogueUIView>(
        UIScene::DogInteractionDialogueUI, "DogInteractionCanvas/DogInteractionUIView");
    return *view->Owner().FindDeep(name);
  }
  static Label& Line() { return *Element("DialogueBox").Get<Label>(); }

  Task Offer(std::vector<std::string> lines, Callback<int32_t> chooser) {
    // One blank StoryLine goes with each text, so both lists have the same length. The chooser
    // gets the picked text's place in the list, from 0.
    return Dialogue().RunOptions({std::vector<StoryLine>(lines.size())}, lines, chooser);
  }
};

TEST(StoryTextTest, OnlyTagsHaveTheirPlusesReplacedAndAllCharactersAreSteps) {
  // Tags and line breaks count as steps: 15 for the opening tag, 9 for the words and 8 for the
  // closing tag make 32. In UTF-16 units 犬 is one and 🐶 two, which with the bracket gives 4.
  const std::tuple<const char*, const char*, int32_t> lines[] = {
      {"<color=++FF0000>C++ is 9.</color>", "<color=#FF0000>C++ is 9.</color>", 32},
      {"1 < 2++\n> 0 <>++", "1 < 2++\n> 0 <>++", 16},
      {"犬🐶<", "犬🐶<", 4}};
  for (const auto& [line, display, steps] : lines) {
    EXPECT_EQ(StoryText::ForDisplay(line), display);
    EXPECT_EQ(StoryText::TypingSteps(display), steps) << line;
  }
}

TEST_F(DialogueBoxTest, OneTapFinishesALineAndOnlyALaterOneGoesOn) {
  const TaskRun typing = Begin(Dialogue().UpdateDialogueBoxText(std::string(100, 'a')));
  Play("seconds 1");
  // At fewer than 20 letters a second, 100 letters would need over 5 seconds, so the quick end
  // below is the tap's doing.
  EXPECT_THAT(Line().VisibleLetters, AllOf(Gt(5), Lt(20)));
  Play("tap 540,1200");
  EXPECT_LT(Finish(typing), 0.11);
  EXPECT_GE(Line().VisibleLetters, 100);

  const TaskRun pause = Begin(Dialogue().TapToContinue());
  // A tap at the very start of the pause has to be ignored: the pause still runs when the hint
  // shows up later.
  Play("tap 540,1200", "seconds 1");
  EXPECT_FALSE(Element("TapToContinueText").IsActive());
  Play("seconds 0.7");
  EXPECT_TRUE(pause.IsRunning() && Element("TapToContinueText").IsActive());
  Play("tap 540,300");
  EXPECT_LT(Finish(pause), 0.11);

  Run(Dialogue().UpdateDialogueBoxText("Untapped."));  // its button still covers the screen
  const TaskRun second = Begin(Dialogue().TapToContinue());
  Play("seconds 0.6", "press 540,1200");
  EXPECT_LT(Finish(second), 0.11);
}

TEST_F(DialogueBoxTest, WhoTapsTheTextOnChoosesOnlyAfterALook) {
  std::vector<int32_t> answers;
  const auto ask = [&] { Begin(Offer({"Left", "Skip", "Right"}, [&](int32_t index) { answers.push_back(index); })); };
  ask();
  Play("seconds 0.6");
  // Kept as coordinates, so that tapping can go on at this place whether or not the button is up.
  // Taps during the first 1.8 seconds of the second choice must not answer it.
  const Vector2 place = Script::PlaceOf("OptionTwoButton");
  const std::string tapOn = Format("tapon {0},{1} ", {place.x, place.y});
  Play("tap OptionTwoButton", "seconds 1", tapOn + "1");
  ask();
  Play(tapOn + "1.8");
  EXPECT_THAT(answers, ElementsAre(2));
  Play("seconds 1", "tap OptionTwoButton", "seconds 1");
  EXPECT_THAT(answers, ElementsAre(2, 2));
}

TEST_F(DialogueBoxTest, AChoiceThatFollowsAnotherWaitsForItsOwnAnswer) {
  std::vector<int32_t> answers;
  const auto second = [&](int32_t index) { answers.push_back(index); };
  // The second choice opens inside the first one's callback and uses the same buttons, so the
  // closing of the first must not hide or fade them. The second button answers 2, not 1, because
  // "Skip" lies between.
  Begin(Offer({"Left", "Skip", "Right", "Never shown"}, [&](int32_t index) {
    answers.push_back(index);
    Begin(Offer({"Stay", "Go"}, second));
  }));
  Play("seconds 0.6", "tap OptionTwoButton", "seconds 2");
  EXPECT_THAT(answers, ElementsAre(2));
  for (const char* name : {"OptionOneButton", "OptionTwoButton"}) {
    EXPECT_TRUE(Element(name).IsActive());
    EXPECT_EQ(Element(name).Find("Text")->Get<Label>()->Tint.a, 1);
  }
  Play("tap OptionOneButton", "seconds 1");
  EXPECT_THAT(answers, ElementsAre(2, 0));
  EXPECT_FALSE(Element("OptionOneButton").IsActive());
}

TEST_F(DialogueBoxTest, ASecondTitleIsSeenLikeTheFirst) {
  EXPECT_NEAR(Run(Dialogue().ShowTitleScreen("Mack", "Part_One", "", "DOG001", "Mack_Snapshot")), 3.35, 0.15);
  // Leaves a half-transparent orange over the screen, 0x80 being 128 of 255. The next title has to
  // clear it, or its words would stand behind it.
  Run(Dialogue().Fade("ff8000", "0.5", "0.2"));
  EXPECT_EQ(Element("Fade").Get<Image>()->Tint, (Color{1, 128 / 255.f, 0, 0.5f}));
  Begin(Dialogue().ShowTitleScreen("Mack", "Part_Two", "", "", "Missing"));
  Play("seconds 1");
  const Label& part = *Element("Part").Get<Label>();
  EXPECT_TRUE(part.IsShown() && part.Tint.a == 1);
  EXPECT_EQ(part.Text(), "Part Two");
  EXPECT_EQ(Element("Fade").Get<Image>()->Tint.a, 0);
}

TEST_F(DialogueBoxTest, GiftsFlyInWithTheirPicturesAndOtherRewardsEndAtOnce) {
  const auto shown = [this](std::string type, std::string id) {
    const TaskRun gift = Begin(Dialogue().GiveReward(type, id, "3"));
    Play("seconds 0.5");
    const Handle<InPanelDoneView> panel = Element("SafeAreaFitter").GetInChildren<InPanelDoneView>();
    // Without a panel, "waits" means that the task still runs and "nothing" that it has ended, so
    // the last three rewards below are shown to end within half a second.
    if (!panel) return std::string(gift.IsRunning() ? "waits" : "nothing");
    EXPECT_TRUE(panel->Owner().Find("Flyer/Item/Icon")->Get<Image>()->Picture) << id;
    const std::string seen = Format("{0}: {1}", {panel->Owner().Get<ClipPlayer>()->Playing(),
                                                 panel->Owner().FindDeep("Title")->Get<Label>()->Text()});
    // Longer steps pass the 3 seconds in fewer frames. The step then returns to 50, which the
    // frame count in Finish relies on.
    Play("step 250", "seconds 3", "step 50");
    EXPECT_FALSE(gift.IsRunning() || panel);
    return seen;
  };
  EXPECT_THAT(shown("Item", "FOOD_CAN"), MatchesRegex("YarnRewardTreat: [A-Z][a-z].* x 3"));
  EXPECT_THAT(shown("Furniture", "Sofa_Used3x2"), MatchesRegex("YarnRewardFurniture: .+ x 3"));
  for (const std::string& skin : Dog().Description->Skins)
    if (skin != "01") EXPECT_EQ(shown("DogSkin", "DOG001|" + skin), "YarnRewardTreat: ");
  EXPECT_EQ(shown("SC", ""), "nothing");
  // The kind of reward is matched by exact case, and a DogSkin needs its dog before the bar, as in
  // "DOG001|Hat01".
  EXPECT_EQ(shown("item", "FOOD_CAN"), "nothing");
  EXPECT_EQ(shown("DogSkin", "Hat01"), "nothing");
}

TEST_F(DialogueBoxTest, TheLettersCanHaveAnotherFontAndPlace) {
  Run(Dialogue().UpdateDialogueBoxText("Mack 犬"));
  const float usualWidth = Line().Lines().Size().x;
  Dialogue().SetFontAsset("", "NoSuchFont");
  Play("frames 3");
  EXPECT_EQ(Line().Lines().Size().x, usualWidth);
  Dialogue().SetFontAsset("", "Lemonada-Bold");
  Play("frames 3");
  EXPECT_GT(Line().Lines().Size().x, usualWidth + 5);

  Dialogue().SetFontAlignment("Bottom", "Flush");
  // One unreadable word voids the whole call: the anchor stays at Bottom although "Top" could be
  // read.
  Dialogue().SetFontAlignment("Top", "Sideways");
  EXPECT_TRUE(Line().Anchor == TextAnchor::Bottom && Line().Align == TextAlign::Justified);
}

TEST_F(DialogueBoxTest, OnlyDevelopersCanSkipAndTheirSpeedEndsWithTheStory) {
  EXPECT_FALSE(Element("SkipButton").IsActive());
  Settings = R"({"EnableDeveloperFeatures": true})";
  Restart();
  Play("step 100", "load tests/data/games/mack.json");
  // Nobody answers the choice, so skipping has to get past it by itself for the story to be
  // completed and the clock to return to 1.
  BeginStory("One.\nTwo?\nchoose\n  Yes.\n    Good.\n  No.\n    Well.");
  Play("listen", "tap SkipButton");
  EXPECT_EQ(Clock::Scale(), 10);
  Play("seconds 10");
  EXPECT_EQ(Clock::Scale(), 1);
  EXPECT_TRUE(Dog().IsQuestYarnCompleted("MackC1P2"));
}

}  // namespace
