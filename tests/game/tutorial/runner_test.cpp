/*
 * Builds small tutorials out of TutorialNode and runs them through TutorialManager, to pin down
 * the order of events, the queue in the save and the ways a step can end. The fixture writes what
 * the event bus reports into one list, and the tests' own actions add their notes to it, so a
 * single comparison shows how they interleave. Reading the list empties it, so each check covers
 * only what came since the last. The queue runs from its back: whatever is started later is put in
 * front and waits.
 */
#include "app/state/game_server_data.h"
#include "content/stories/tutorial_ids.h"
#include "quests/model/unlock_manager.h"
#include "tests/game/game_fixture.h"
#include "tutorial/model/tutorial_event_bus.h"
#include "tutorial/runner/tutorial_manager.h"
#include "tutorial/runner/tutorial_node.h"
#include "ui/hud/input_controller.h"

using namespace testing;

namespace {

// Tutorials of its own, run by the sanctuary's manager.
class TutorialRunner : public GameTest {
 protected:
  TutorialRunner() {
    // The sanctuary has to be entered first, as the bus and the owner of the listeners are taken
    // from the current scene.
    Play("enter");
    auto& bus = Get<TutorialEventBus>();
    Scene& owner = Scenes::Current();
    bus.OnTutorialStarted.Add(owner, [this](std::string_view id) { _heard.push_back(Format("{0} started", {id})); });
    bus.OnTutorialCompleted.Add(owner, [this](std::string_view id) { _heard.push_back(Format("{0} done", {id})); });
    // Steps are noted as ">name" when they start and "<name" when they complete. The tutorial's ID
    // is dropped, so the steps of one test need names that can be told apart.
    bus.OnTutorialStepStarted.Add(owner,
                                  [this](auto, std::string_view step) { _heard.push_back(Format(">{0}", {step})); });
    bus.OnTutorialStepCompleted.Add(owner,
                                    [this](auto, std::string_view step) { _heard.push_back(Format("<{0}", {step})); });
  }

  static TutorialManager& Manager() { return Get<TutorialManager>(); }
  static TutorialData& Saved() { return Get<GameServerData>().TutorialData; }
  // The manager shares the node, so the reference stays good after the local pointer is gone, and
  // steps may still be added to it.
  static TutorialNode& Add(const std::string& id) {
    const auto node = std::make_shared<TutorialNode>(id);
    Manager().AddTutorial(node);
    return *node;
  }
  // The one step is named after the tutorial in lower case: "A" shows up as "A: a" when asked for.
  static TutorialNode& AddWaitingFor(const std::string& id, std::string_view deed) {
    return Add(id).AddStep(ToLower(id)).AddSimpleObserveInteractionFunc(deed).BuildStep();
  }
  // Writes nothing yet; the text is noted when the returned action is run.
  TutorialStep::Action Note(std::string text) {
    return [=, this] { _heard.push_back(text); };
  }
  // Hands the list over and leaves an empty one, so a call whose result is ignored just forgets
  // what came before.
  std::vector<std::string> Heard() { return std::exchange(_heard, {}); }

 private:
  std::vector<std::string> _heard;
};

TEST_F(TutorialRunner, StartingAdvancingAndCompletingNestInOneCall) {
  bool isKnown = false;
  TutorialNode& node = Add("A").AddOnCompleteAction(Note("A's action"));
  // The set-up does the very deed the step waits for, so the step ends while it is still being set
  // up. The deed is written in small letters and matches all the same.
  node.AddStep("self").AddOnSetupAction([&] { Play("deed go"); }).AddSimpleObserveInteractionFunc("GO");
  node.AddStep("wait").AddMultiObserveInterationFunc({"X", "Y"}).AddOnCompleteAction([&] { isKnown = true; });
  // The condition is asked when the step's turn comes, after the one before has set isKnown; asked
  // any earlier, it would be false and "never" would be noted.
  node.AddStep("skipped").AddSkipIfFunc([&] { return isKnown; }).AddOnSetupAction(Note("never"));
  node.OnComplete.Add(Scenes::Current(), [note = Note("A's event")](TutorialNode&) { note(); });
  AddWaitingFor("B", "Y");

  // The first X comes before A runs and must not count for the step that waits for X or Y; Z
  // matches nothing.
  Play("deed X", "tutorial A", "tutorial B", "deed Z");
  // "A started" comes last because the first step, with all it sets off, runs inside the start.
  EXPECT_THAT(Heard(), ElementsAre(">self", "<self", ">wait", "A started"));
  EXPECT_THAT(Saved().ActiveTutorials, ElementsAre("B", "A"));
  Play("deed y");
  // B starts before A's own action and event are run, so code in those must expect the next
  // tutorial to be running already.
  EXPECT_THAT(Heard(), ElementsAre("<wait", "A done", ">b", "B started", "A's action", "A's event"));
  EXPECT_THAT(Saved().ActiveTutorials, ElementsAre("B"));
  EXPECT_THAT(Get<UnlockManager>().GetAllMilestones(), Contains("A"));

  Play("deed Y", "tutorial B", "deed Y");
  // B has been finished twice but is listed once.
  EXPECT_THAT(Saved().CompletedTutorials, ElementsAre("START", "A", "B"));
  EXPECT_THAT(Heard(), ElementsAre("<b", "B done", ">b", "B started", "<b", "B done"));
  Restart();
  Play("enter");
  EXPECT_THAT(Get<UnlockManager>().GetAllMilestones(), IsSupersetOf({"A", "B"}));
}

TEST_F(TutorialRunner, ALessonInTwoPartsLetsNoOtherInBetween) {
  AddWaitingFor("A", "X").LeadsTo("B").AddOnCompleteAction(Note("A's action"));
  AddWaitingFor("B", "X");
  AddWaitingFor("OTHER", "X");
  // Starting A again while it runs changes nothing: "A started" is heard once below.
  Play("tutorial A", "tutorial OTHER", "tutorial A", "deed X");  // A runs, and OTHER waits before it
  // B waits for X too, yet the X that ended A is not passed on to it, and B goes before OTHER
  // though that was queued earlier.
  EXPECT_EQ(Play("tutorial"), "B: b");
  EXPECT_THAT(Heard(), ElementsAre(">a", "A started", "<a", "A done", "A's action", ">b", "B started"));
  Play("deed X");
  EXPECT_EQ(Play("tutorial"), "OTHER: other");
}

TEST_F(TutorialRunner, AStepEndsByItsTimerOnlyOnceAndANodeByForce) {
  TutorialNode& node = Add("A").AddForceCompleteInteraction("END");
  node.AddDelayStep("delay", 2);
  node.AddStep("tap").AddTapToContinue().AddOnCompleteAction(Note("tapped"));
  node.AddStep("last").AddOnCompleteAction(Note("left"));

  EXPECT_EQ(Play("tutorial A", "seconds 1.9", "tutorial"), "A: delay");
  // The 2 seconds of the delay are over at 2.1. The forced end takes the deed exactly as written:
  // "end" leaves A running, "END" below completes it.
  EXPECT_EQ(Play("seconds 0.2", "deed end", "tutorial"), "A: tap");
  node.TriggerNextStep();
  node.TriggerNextStep();
  Heard();
  Play("deed END");
  // No "<last" is heard: a forced end runs the step's action but doesn't report the step as
  // completed.
  EXPECT_THAT(Heard(), ElementsAre("left", "A done"));

  // In the second run the delay is passed within a frame instead of lasting 2 seconds again; the
  // third run, below, begins at "last" straight away.
  EXPECT_EQ(Play("tutorial A", "frames 1", "tutorial"), "A: tap");
  Manager().ForceCompleteCurrentStep();
  Manager().ForceCompleteTutorial("A");
  EXPECT_EQ(Play("tutorial"), "none");
  EXPECT_EQ(Play("tutorial A"), "A: last");
}

TEST_F(TutorialRunner, WhoFollowsTheHandInVainIsHelpedOn) {
  // One count is one touch of the shop button; if that opened the shop, the cross closes it again
  // so that the next round starts alike.
  const auto touch = [this](int32_t times) {  // the shop, and its cross, which the hand shows then
    for (; times > 0; --times) {
      Play("seconds 0.6", "touch HUD_SHOP_BUTTON", "seconds 0.6");
      if (Get<InputController>().CurrentUI == ButtonIDs::SHOP) Play("touch HUD_CLOSE_BUTTON");
    }
    Play("seconds 2");
  };
  const auto addStep = [this](TutorialNode& node) {
    // The step waits for no deed, so following the hand can't end it and each touch is in vain.
    node.AddStep("vain").AddOnSetupAction([this] {
      Note("set-up")();
      Play("point HUD_SHOP_BUTTON");
    });
  };
  addStep(Add("A").AddOnCompleteAction(Note("A's action")));
  addStep(Add("B").MustBeFinished());
  Play("hud", "tutorial A", "seconds 1");
  Heard();
  // Eleven touches do nothing; the twelfth sets the step up again, and twelve more give it up,
  // which completes A.
  touch(11);
  EXPECT_THAT(Heard(), IsEmpty());
  touch(1);
  EXPECT_THAT(Heard(), ElementsAre("set-up"));
  EXPECT_EQ(Get<InputController>().CurrentUI, ButtonIDs::EXIT);
  touch(12);
  EXPECT_THAT(Heard(), ElementsAre("<vain", "A done", "A's action"));

  Play("tutorial B", "seconds 1");
  Heard();
  // MustBeFinished keeps B from being given up: the second dozen only sets it up once more.
  touch(12);
  touch(12);
  EXPECT_THAT(Heard(), ElementsAre("set-up", "set-up"));
}

TEST_F(TutorialRunner, WhatAStepNeedsIsThereWheneverTheHandIsFollowed) {
  int32_t treats = 0;
  Add("A").AddStep("feed").AddSupplies([&] { treats = 1; }).AddOnSetupAction([this] { Play("point HUD_SHOP_BUTTON"); });
  Play("hud", "tutorial A", "seconds 1");
  treats = 0;  // the player has eaten it up
  // A tap elsewhere brings no supplies; only the button the hand points at does.
  Play("tap 300,900", "frames 2");
  EXPECT_EQ(treats, 0);
  const Vector2 button = Script::PlaceOf("ShopButton");
  // Pressed but not released, so the supplies must be there before the button itself acts.
  Play(Format("press {0},{1}", {button.x, button.y}), "frames 1");
  EXPECT_EQ(treats, 1) << "before the button does what it does";
}

TEST_F(TutorialRunner, WhatIsDoneAlreadyIsNotWaitedFor) {
  bool isDone = false;
  AddWaitingFor("A", "X");
  Add("B").AddStep("b").AddSkipIfFunc([&] { return isDone; }).AddOnCompleteAction(Note("b's action"));
  Play("tutorial B", "frames 2", "tutorial A");
  EXPECT_EQ(Play("tutorial"), "B: b");
  // The condition is asked again while the step waits. One frame after it turns true, B ends with
  // its action run and A takes its turn.
  isDone = true;
  EXPECT_EQ(Play("frames 1", "tutorial"), "A: a");
  EXPECT_THAT(Heard(), Contains("b's action"));
}

TEST_F(TutorialRunner, WaitingForWindowsEndsAtOnceOrWithTheCloseButton) {
  Play("hud", "tutorial TUTORIAL_POST_TUTORIAL");
  // With no window open, the lesson is over before its start has been reported, hence "done" ahead
  // of "started".
  EXPECT_THAT(Heard(), ElementsAre(_, _, "TUTORIAL_POST_TUTORIAL done", "TUTORIAL_POST_TUTORIAL started"));
  // With the shop open the deed ANY must not end the wait; closing the window does.
  EXPECT_NE(Play("hud SHOP", "seconds 1", "tutorial TUTORIAL_POST_TUTORIAL", "deed ANY", "tutorial"), "none");
  EXPECT_EQ(Play("tap CloseUIButton", "tutorial"), "none");
}

TEST_F(TutorialRunner, AnUnknownIdHoldsUpNobodyAndAnUnfinishedOpeningComesFirst) {
  Play(R"(load {"TutorialData": {"ActiveTutorials": ["FROM_A_LATER_VERSION", "ACCESSORY"]}})");
  EXPECT_EQ(Play("tutorial"), "ACCESSORY: Dress Mack");
  // The unknown ID is passed over when it comes to running but stays in the save.
  EXPECT_THAT(Saved().ActiveTutorials, ElementsAre("FROM_A_LATER_VERSION", "ACCESSORY"));

  Play("tutorials on", R"(load {"TutorialData": {"CompletedTutorials": [], "ActiveTutorials": ["ACCESSORY"]}})");
  // With START not completed, the saved queue gives way to the opening alone.
  EXPECT_THAT(Saved().ActiveTutorials, ElementsAre("START"));
  EXPECT_TRUE(Scenes::Find("ProfileCreationUI"));
}

TEST_F(TutorialRunner, AFeatureBringsItsTutorialWhenItOpensButNotWhenAGameIsLoaded) {
  Play("tutorials on", R"(load {"UnlockedMilestones": ["Lvl2"]})");
  EXPECT_EQ(Play("tutorial"), "none");
  Play("tutorial ACCESSORY");
  for (const char* milestone : {"Flavor", "Color"}) Get<UnlockManager>().UnlockMilestone(milestone);
  // Each milestone puts its tutorial in front, so Color, unlocked last, comes first in the list,
  // and ACCESSORY at the back goes on running.
  EXPECT_THAT(Saved().ActiveTutorials, ElementsAre("COLORS", "FLAVOURS", "ACCESSORY"));
}

TEST_F(TutorialRunner, StoriesMayNameExactlyTheTutorialsThatAreBuilt) {
  std::vector<std::string_view> built;
  for (const auto& tutorial : Manager().Tutorials()) built.push_back(tutorial->ID);
  // Order doesn't matter, but a missing, extra or doubled ID fails, so the list and the tutorials
  // built must be changed together.
  EXPECT_THAT(built, UnorderedElementsAreArray(TutorialIDs));
}

}  // namespace
