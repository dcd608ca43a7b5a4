/*
 * Drives a state machine through a door with three states and checks which handlers run, in which
 * order, and what is refused. The fixture registers a handler for each exit, entry and change, all
 * writing into one diary, and then begins in Open. A command runs the exit handlers, then the
 * general and the specific change handlers, then the entry handlers. Later tests stretch the
 * change over time, issue commands from inside handlers, or let handlers throw.
 */
#include <gmock/gmock.h>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "utility/states/finite_state_machine.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

enum class Door : int32_t { Open, Closed, Locked };
using enum Door;

struct StateMachineTest : testing::Test {
  FiniteStateMachine<Door> door = FiniteStateMachine<Door>::FromEnum();
  std::vector<std::string> diary;

  StateMachineTest() {
    // The condition is asked when "lock" is issued, not here, so a test can set hasKey later.
    door.AddTransition(Open, Closed, "close").AddTransition(Closed, Locked, "lock", [this] { return hasKey; });
    for (const Door state : {Open, Closed, Locked}) {
      door.OnExit(state, [=, this] { diary.push_back("exit " + NameOf(state)); });
      door.OnEnter(state, [=, this] { diary.push_back("enter " + NameOf(state)); });
    }
    door.OnChange([this](Door from, Door to) { diary.push_back("change " + NameOf(from) + " " + NameOf(to)); });
    door.OnChange(Open, Closed, [this] { diary.push_back("slam"); });
    // Begin calls no entry handler: the diary of the first test starts with "exit Open".
    door.Begin(Open);
  }
  bool hasKey = false;
};

TEST_F(StateMachineTest, TellsOfAChangeInOrder) {
  door.IssueCommand("close");
  EXPECT_THAT(diary, ElementsAre("exit Open", "change Open Closed", "slam", "enter Closed"));
  diary.clear();
  // No transition named "close" leaves Closed, and "lock" is held back by its condition. Both are
  // ignored without an error and without a call to any handler.
  door.IssueCommand("close");
  door.IssueCommand("lock");
  EXPECT_EQ(door.CurrentState(), Closed);
  EXPECT_THAT(diary, IsEmpty());
  hasKey = true;
  door.IssueCommand("lock");
  EXPECT_THAT(diary, ElementsAre("exit Closed", "change Closed Locked", "enter Locked"));
}

// Begin does nothing, so the change stays pending until a test calls Complete, which is made
// public here for that purpose. Its own ends are Open and Locked.
struct Creaking : Transition<Door> {
  Creaking() : Transition(Open, Locked) {}
  void Begin() override {}
  using Transition::Complete;
};

TEST_F(StateMachineTest, WaitsForALongTransition) {
  const auto creaking = std::make_shared<Creaking>();
  // Replaces the fixture's "close" from Open. The Closed given here loses to the Locked that the
  // transition carries itself.
  door.AddTransition(Open, Closed, "close", creaking);
  door.IssueCommand("close");
  EXPECT_TRUE(door.IsTransitioning());
  // A command during a transition is dropped, so the exit isn't told twice.
  door.IssueCommand("close");
  EXPECT_THAT(diary, ElementsAre("exit Open"));
  creaking->Complete();
  EXPECT_EQ(door.CurrentState(), Locked) << "where the transition itself leads";
  // Completing once more does nothing. "slam" is missing from the diary because it belongs to Open
  // and Closed only.
  creaking->Complete();
  EXPECT_THAT(diary, ElementsAre("exit Open", "change Open Locked", "enter Locked"));
}

TEST_F(StateMachineTest, TakesNoCommandsFromItsHandlers) {
  door.AddTransition(Closed, Open, "open");
  // This command meets a transition already under way and is dropped silently. Only the one from
  // the entry handler below leaves the single warning.
  door.OnExit(Open, [this] { door.IssueCommand("close"); });
  door.OnEnter(Closed, [this] { door.IssueCommand("open"); });
  const LogRecorder log;
  door.IssueCommand("close");
  EXPECT_EQ(door.CurrentState(), Closed);
  EXPECT_EQ(log.Lines().size(), 1u);
  EXPECT_TRUE(log.Contains(LogLevel::Warning, "Do not call IssueCommand from OnStateChange and OnStateEnter handlers"));
  door.IssueCommand("open");
  EXPECT_EQ(door.CurrentState(), Open);
}

TEST_F(StateMachineTest, GoesOnAfterAHandlerThatThrows) {
  bool isBroken = true;
  door.OnExit(Open, [&] {
    if (isBroken) throw std::runtime_error("stuck");
  });
  // An exit handler that throws stops the change before the state moves, so the door is still Open
  // and can be closed later.
  EXPECT_THROW(door.IssueCommand("close"), std::runtime_error);
  EXPECT_FALSE(door.IsTransitioning());
  EXPECT_EQ(door.CurrentState(), Open);
  isBroken = false;
  // Entry handlers run after the state has moved. Although this one throws, the door is Closed,
  // and "lock" works from there.
  door.OnEnter(Closed, [] { throw std::runtime_error("jammed"); });
  EXPECT_THROW(door.IssueCommand("close"), std::runtime_error);
  hasKey = true;
  door.IssueCommand("lock");
  EXPECT_EQ(door.CurrentState(), Locked);
}

TEST_F(StateMachineTest, RefusesWhatItCannotUse) {
  // Gives the message of an ArgumentError, or an empty string if nothing was thrown. Errors of
  // other types pass through and fail the test.
  const auto errorOf = [](const auto& use) -> std::string {
    try {
      use();
    } catch (const ArgumentError& error) {
      return error.what();
    }
    return "";
  };
  FiniteStateMachine<Door> half({Open, Closed});
  EXPECT_EQ(errorOf([] { FiniteStateMachine<Door>({}); }),
            "A FiniteStateMachine needs at least 1 state (Parameter 'states')");
  EXPECT_THROW(FiniteStateMachine<Door>({Open, Open}), DuplicateKeyError);
  // With both ends unknown, the error names "from", which is checked first.
  EXPECT_EQ(errorOf([&] { half.AddTransition(Locked, Locked, "x"); }), "unknown state (Parameter 'from')");
  EXPECT_EQ(errorOf([&] { half.AddTransition(Open, Locked, "x"); }), "unknown state (Parameter 'to')");
  EXPECT_EQ(errorOf([&] { half.Begin(Locked); }), "unknown state (Parameter 'firstState')");
  EXPECT_EQ(errorOf([&] { half.OnEnter(Open, nullptr); }), "Value cannot be null. (Parameter 'handler')");
  EXPECT_EQ(errorOf([&] { half.AddTransition(Open, Closed, "", [] { return true; }); }),
            "command cannot be null or empty (Parameter 'command')");
  // An empty command is refused together with a condition but accepted without one, and it can
  // then be issued like any other.
  half.AddTransition(Open, Closed, "");
  half.IssueCommand("");
  EXPECT_EQ(half.CurrentState(), Closed);
  EXPECT_THROW(FiniteStateMachine<Door>({Locked}).IssueCommand("x"), MissingKeyError) << "not begun";
}

}  // namespace
