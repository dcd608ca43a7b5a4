/*
 * Exercises events whose handlers belong to Tracked owners and run in the order of adding. A raise
 * goes through the list as it stood at its start but passes over handlers whose owners have ended
 * meanwhile. Calling the event lets an exception out at once, while RaiseAll reports it and goes
 * on. The fixture's listeners write into one shared list, from which the order of calls is read.
 */
#include "engine/core/run/event.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

// Keeps a pointer to the caller's list, which must outlive it.
struct Listener : Tracked {
  std::vector<std::string>* calls;
  std::string name;
  Listener(std::vector<std::string>& all, std::string own) : calls(&all), name(std::move(own)) {}

  void Hear(int number) { calls->push_back(name + std::to_string(number)); }
  void Fail(int) { throw std::runtime_error("no " + name); }
};
// Inherits Hear without redeclaring it, so &YoungListener::Hear is the very same member pointer as
// &Listener::Hear.
struct YoungListener : Listener {
  using Listener::Listener;
};

struct EventTest : testing::Test {
  std::vector<std::string> calls;
  Listener a{calls, "a"}, b{calls, "b"};
  Event<int> event;

  // Clears the list first, so the result holds this raise alone.
  std::vector<std::string> Raise(int number) {
    calls.clear();
    event(number);
    return calls;
  }
};

TEST_F(EventTest, HandlersRunInTheOrderInWhichTheyWereAdded) {
  EXPECT_FALSE(event);
  event.Add<&Listener::Hear>(b);
  event.Add<&Listener::Hear>(a);
  event.Add(a, [this](int number) { calls.push_back("lambda " + std::to_string(number)); });
  // Adding the same handler again makes it run twice; one Remove takes away one of the two.
  event.Add<&Listener::Hear>(b);
  EXPECT_THAT(Raise(1), ElementsAre("b1", "a1", "lambda 1", "b1"));

  event.Remove<&Listener::Hear>(b);  // the one added last
  event.Remove<&Listener::Fail>(a);  // was never there
  EXPECT_THAT(Raise(2), ElementsAre("b2", "a2", "lambda 2"));

  event.Clear();
  EXPECT_THAT(Raise(3), ElementsAre());
  EXPECT_FALSE(event);
}

TEST_F(EventTest, AMethodIsTheSameThroughADerivedClass) {
  YoungListener young(calls, "y");
  event.Add<&Listener::Hear>(young);
  event.Remove<&YoungListener::Hear>(young);
  EXPECT_THAT(Raise(1), ElementsAre());
}

TEST_F(EventTest, ARaiseSeesTheListAsItStood) {
  // In the first raise a is removed but still heard, and b is added but not yet heard. The second
  // raise hears the b added by the first; the one it adds itself would wait for a third.
  event.Add(a, [this](int) {
    event.Remove<&Listener::Hear>(a);
    event.Add<&Listener::Hear>(b);
  });
  event.Add<&Listener::Hear>(a);
  EXPECT_THAT(Raise(1), ElementsAre("a1"));
  EXPECT_THAT(Raise(2), ElementsAre("b2"));
}

TEST_F(EventTest, HandlersEndWithTheirOwnersAlsoWithinARaise) {
  auto* gone = new Listener(calls, "gone");
  // The handle doesn't own the listener. It is null after the delete, so the second raise skips
  // EndLife instead of touching freed memory.
  event.Add(a, [gone = Handle(gone)](int) {
    if (gone) gone->EndLife();
  });
  event.Add<&Listener::Hear>(*gone);
  event.Add<&Listener::Hear>(b);
  EXPECT_THAT(Raise(1), ElementsAre("b1"));
  delete gone;
  EXPECT_THAT(Raise(2), ElementsAre("b2"));
}

TEST_F(EventTest, AnEventMayEndInItsOwnRaise) {
  auto source = std::make_unique<Event<int>>();
  // Destroys the event, and with it the list that holds this lambda, while the lambda runs. The
  // raise must therefore keep what it needs apart from the event, or b would not be reached.
  source->Add(a, [&](int) { source = nullptr; });
  source->Add<&Listener::Hear>(b);
  (*source)(1);
  EXPECT_THAT(calls, ElementsAre("b1"));
}

// The saved game outlives thousands of scenes whose objects listened to it.
TEST_F(EventTest, HandlersOfTheDeadDoNotPileUp) {
  // Each handler holds a copy, so the use count shows how many dead handlers are still stored. A
  // few may linger, hence the bound of 10 and not 1, but they don't make the event count as having
  // handlers.
  const auto held = std::make_shared<int>();
  for (int scene = 0; scene < 1000; ++scene) {
    Listener listener(calls, "scene");
    event.Add(listener, [held](int) {});
  }
  EXPECT_LT(held.use_count(), 10);
  EXPECT_FALSE(event);
}

TEST_F(EventTest, AnExceptionEndsTheRaiseAndReachesTheRaiser) {
  event.Add<&Listener::Fail>(a);
  event.Add<&Listener::Hear>(b);
  EXPECT_THROW(event(1), std::runtime_error);
  EXPECT_THAT(calls, ElementsAre());
}

TEST_F(EventTest, RaiseAllGoesOnAndNamesTheHandlerThatFailed) {
  event.Add<&Listener::Hear>(a);
  event.Add<&Listener::Fail>(a);
  event.Add<&Listener::Hear>(b);
  event.Add(b, [](int) { throw std::runtime_error("no lambda"); });
  event.Add<&Listener::Hear>(a);
  std::vector<std::string> errors;
  event.RaiseAll(
      [&](const std::exception_ptr& error, std::string_view method) {
        try {
          std::rethrow_exception(error);
        } catch (const std::exception& thrown) {
          errors.push_back(std::string(method) + ": " + thrown.what());
        }
      },
      1);
  // Both failures leave the later handlers running. A method is reported by its name, a lambda by
  // the place where it was added; the pattern leaves line and column open so that edits above
  // don't matter.
  EXPECT_THAT(calls, ElementsAre("a1", "b1", "a1"));
  EXPECT_THAT(errors, ElementsAre("Fail: no a", testing::MatchesRegex("event_test.cpp:[0-9]+:[0-9]+: no lambda")));
}

// A behaviour of a dog ends inside the event that steps it, and nobody else holds it.
TEST(Events, TheirOwnersMayEndInTheirOwnHandlers) {
  struct Behaviour : Tracked {
    Event<> OnEnded;
    std::string name = "a treat eaten once, kept by nobody else";
    // OnEnded leads to Dog::Next, which lets go of the last reference to this object. Reading name
    // afterwards works only because the memory stays until FreeEnded.
    void Step() {
      OnEnded();
      EXPECT_EQ(name, "a treat eaten once, kept by nobody else");
    }
  };
  struct Dog : Tracked {
    Event<>& steps;
    std::shared_ptr<Behaviour> current;
    int changes = 0;
    explicit Dog(Event<>& frame) : steps(frame) { Next(); }
    void Next() {
      ++changes;
      // The deleter ends the behaviour at once, so its handlers stop, but puts off freeing it
      // because its Step is still running.
      current = {new Behaviour, [](Behaviour* ended) {
                   ended->EndLife();
                   FreeLater(ended);
                 }};
      current->OnEnded.Add<&Dog::Next>(*this);
      steps.Add<&Behaviour::Step>(*current);
    }
  };
  Event<> steps;
  Dog dog(steps);
  for (int frame = 0; frame < 10; ++frame) {
    steps();
    FreeEnded();
  }
  // One change comes from the constructor and one from each of the ten frames: a behaviour added
  // during a raise first steps in the next.
  EXPECT_EQ(dog.changes, 11);
}

}  // namespace
