/*
 * Drives coroutine tasks frame by frame and compares the letters they append to a string with the
 * expected order. A task starts running inside Tasks::Start, up to its first wait; later
 * BeginFrame, Update and EndFrame, called in that order, resume it. Each run is tied to a Tracked
 * host and ends with it, except for app-wide runs, which end with their Tasks object. The clock is
 * global and stepped by hand, so the fixture resets it before and after each test.
 */
#include "engine/core/run/task.h"

#include <gmock/gmock.h>

#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"

namespace {

// Its tasks leave a trace in the string, so one comparison checks both which tasks ran and in what
// order.
struct Host : Tracked {
  std::string order;

  Task Write(char letter) {
    order += letter;
    co_return;
  }
  Task WriteAfter(Wait wait, char letter) {
    co_await std::move(wait);
    order += letter;
  }
  Task WriteAfterRun(TaskRun run, char letter) {
    co_await run;
    order += letter;
  }
  Task WriteEachFrame(char letter) {
    for (;;) {
      order += letter;
      co_await NextFrame();
    }
  }
};

struct TaskTest : testing::Test {
  Tasks tasks;
  std::shared_ptr<Host> host = std::make_shared<Host>();
  // Refers into the host, so it has to be declared after it and is valid while the host lives.
  std::string& order = host->order;

  TaskTest() {
    Clock::Reset();
    // Time moves by Clock::Step alone, which makes the sums in the tests independent of the
    // machine's speed.
    Clock::SetStepped(true);
  }
  ~TaskTest() override { Clock::Reset(); }

  // One whole frame. The default of an eighth of a second is exact in binary, so two frames make
  // exactly 0.25.
  void Frame(double seconds = 0.125) {
    Clock::Step(seconds);
    tasks.BeginFrame();
    tasks.Update();
    tasks.EndFrame();
    FreeEnded();
  }
};

TEST_F(TaskTest, AWaitLastsUntilTheNextFrameWhereverItBegan) {
  Clock::Step(0.125);
  tasks.BeginFrame();
  tasks.Start(*host, host->WriteAfter(NextFrame(), 'a'));  // as from an event, before the frame's tasks
  tasks.Update();
  tasks.Start(*host, host->WriteAfter(NextFrame(), 'b'));  // as from a late update
  // A condition that is true from the start and a wait of zero seconds still last until the next
  // frame.
  tasks.Start(*host, host->WriteAfter(Until([] { return true; }), 'c'));
  tasks.Start(*host, host->WriteAfter(Seconds(0), 'd'));
  EXPECT_EQ(order, "");
  Frame();
  EXPECT_EQ(order, "abcd");
}

TEST_F(TaskTest, WaitsFollowTheirOwnClocks) {
  Clock::SetScale(0.5);
  tasks.Start(*host, host->WriteAfter(Seconds(0.5), 's'));
  tasks.Start(*host, host->WriteAfter(UnscaledSeconds(0.5), 'u'));
  tasks.Start(*host, host->WriteAfter(RealSeconds(0.5), 'r'));
  Frame(10);  // counts as a third of a second for all but real time
  EXPECT_EQ(order, "r");
  // The unscaled wait now has 0.333 + 0.25 and is over. At half speed this frame adds 0.125, so
  // the scaled wait has at most 0.458 of its 0.5 seconds.
  Frame(0.25);
  EXPECT_EQ(order, "ru");
  // Ten frames at scale 0 add nothing to the scaled wait; the 0.25 seconds at full speed
  // afterwards complete it.
  Clock::SetScale(0);
  for (int i = 0; i < 10; ++i) Frame();
  EXPECT_EQ(order, "ru");
  Clock::SetScale(1);
  Frame(0.25);
  EXPECT_EQ(order, "rus");
}

TEST_F(TaskTest, TheEndOfTheFrameIsThisFramesOwn) {
  struct Drawn : Tracked {
    std::string order;
    Task Capture() {
      // The second wait begins inside EndFrame and must last until the next frame's end, or both
      // letters would come at once.
      for (int i = 0; i < 2; ++i) {
        co_await EndOfFrame();
        order += 'e';
      }
      co_await NextFrame();
      order += 'n';
    }
  } drawn;
  tasks.BeginFrame();
  tasks.Start(drawn, drawn.Capture());
  tasks.Update();
  EXPECT_EQ(drawn.order, "");
  tasks.EndFrame();
  EXPECT_EQ(drawn.order, "e");
  Frame();
  EXPECT_EQ(drawn.order, "ee");
  tasks.BeginFrame();
  tasks.Update();
  EXPECT_EQ(drawn.order, "een");
}

TEST_F(TaskTest, AChildThatNeverWaitsCostsNoFrame) {
  struct Counter : Tracked {
    int count = 0;
    Task Nothing() { co_return; }
    Task CountUp() {
      // So many rounds would use up the stack if each finished child left a call behind when its
      // parent went on.
      for (int i = 0; i < 100000; ++i) {
        co_await Nothing();
        ++count;
      }
    }
    Task Nested(int depth) {
      if (depth > 0)
        co_await Nested(depth - 1);
      else
        co_await NextFrame();
      ++count;
    }
  } counter;
  tasks.Start(counter, counter.CountUp());
  EXPECT_EQ(counter.count, 100000);

  counter.count = 0;
  // Depths 1000 down to 0 make 1001 nested tasks. The innermost one waits, and a single frame then
  // finishes the whole chain.
  tasks.Start(counter, counter.Nested(1000));
  EXPECT_EQ(counter.count, 0);
  Frame();
  EXPECT_EQ(counter.count, 1001);
}

TEST_F(TaskTest, WhoWaitsForARunGoesOnWhateverBecameOfIt) {
  const LogRecorder log;
  struct Failing : Tracked {
    Task Fail() {
      co_await NextFrame();
      throw std::runtime_error("in a task");
    }
  } failing;
  auto ended = std::make_unique<Host>();
  const TaskRun finishes = tasks.Start(*host, host->WriteAfter(NextFrame(), 'f'));
  TaskRun stopped = tasks.Start(*host, host->WriteEachFrame('s'));
  const TaskRun ofEnded = tasks.Start(*ended, ended->WriteEachFrame('-'));
  const TaskRun fails = tasks.Start(failing, failing.Fail());
  tasks.Start(*host, host->WriteAfterRun(finishes, '1'));
  tasks.Start(*host, host->WriteAfterRun(finishes, '2'));
  tasks.Start(*host, host->WriteAfterRun(stopped, '3'));
  tasks.Start(*host, host->WriteAfterRun(ofEnded, '4'));
  tasks.Start(*host, host->WriteAfterRun(fails, '5'));
  stopped.Stop();
  // Destroying the host ends its run, and that too releases whoever waits for it.
  ended = nullptr;
  EXPECT_EQ(order, "s");
  Frame();
  // The run that finishes wakes its two waiters directly, "f12", and the failing one wakes 5. The
  // waiters of the two runs that were over before the frame come last.
  EXPECT_EQ(order, "sf12534");
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "in a task"));

  // Waiting for a run that is already over costs no frame: the letter is there when Start returns.
  tasks.Start(*host, host->WriteAfterRun(finishes, '!'));
  EXPECT_EQ(order, "sf12534!");
}

TEST_F(TaskTest, StoppingAParentLeavesTheChildItWaitsFor) {
  struct Parent : Tracked {
    std::string order;
    Task Child() {
      co_await NextFrame();
      order += 'c';
    }
    Task Run() {
      co_await Child();
      order += 'p';
    }
  } parent;
  // The parent is stopped while it waits for its child. The child still writes its letter, but the
  // parent does not go on to write 'p'.
  tasks.Start(parent, parent.Run()).Stop();
  Frame();
  Frame();
  EXPECT_EQ(parent.order, "c");
}

TEST_F(TaskTest, ARunEndsWithItsHostWhileTheHostIsStillWhole) {
  struct Oven : Tracked {
    bool* isBaking;
    std::string name = "an oven whose name lives on the heap";
    explicit Oven(bool& baking) : isBaking(&baking) {}
    Task Bake() {
      struct Baking {
        Oven& oven;
        explicit Baking(Oven& used) : oven(used) { *oven.isBaking = true; }
        // Reads a member of the host while the task is torn down. The flag becomes false if the
        // name is still there, which requires runs to end before the host's members do.
        ~Baking() { *oven.isBaking = oven.name.empty(); }
      } baking(*this);
      for (;;) co_await NextFrame();
    }
  };
  bool isBaking = false;
  auto oven = std::make_unique<Oven>(isBaking);
  // A second scheduler with a run of the same host: ending the host must reach both.
  Tasks others;
  tasks.Start(*oven, oven->Bake());
  others.Start(*oven, oven->Bake());
  EXPECT_TRUE(isBaking);
  oven->EndLife();
  EXPECT_FALSE(isBaking);
  // A host whose life has ended takes no new runs, although the object itself still exists.
  EXPECT_FALSE(tasks.Start(*oven, oven->Bake()).IsRunning());
  EXPECT_FALSE(isBaking);
  oven = nullptr;
  Frame();
}

TEST_F(TaskTest, ATaskMayEndItselfItsHostAndAllRunsOfTheHost) {
  struct Worker : Host {
    Tasks& tasks;
    TaskRun own;
    explicit Worker(Tasks& all) : tasks(all) {}
    Task StopOwn() {
      co_await NextFrame();
      // Stopping the run that is executing does not cut it off. It goes on to its next co_await,
      // and the child awaited there writes nothing.
      own.Stop();
      order += 'a';  // goes on to its next wait
      co_await Write('-');
      order += '-';
    }
    Task StopAll() {
      co_await NextFrame();
      // Ends the 'w' run as well, but not the host, which is given another task further down.
      tasks.StopAll(*this);
      order += 'b';
      co_await NextFrame();
      order += '-';
    }
    Task EndHost() {
      co_await NextFrame();
      EndLife();
      order += 'c';
      co_await Write('-');
      order += '-';
    }
    Task EndHostInCondition() {
      // EndLife ends the run whose condition is being evaluated. The captured text, 38 characters
      // long, must survive until the condition returns, or reading its size would touch freed
      // memory.
      co_await Until([this, text = std::string("a captured text that lives on the heap")] {
        EndLife();
        order += text.size() == 38 ? 'd' : '-';
        return true;
      });
      order += '-';
    }
  };
  Worker worker(tasks);
  worker.own = tasks.Start(worker, worker.StopOwn());
  Frame();
  EXPECT_EQ(worker.order, "a");
  EXPECT_FALSE(worker.own.IsRunning());

  tasks.Start(worker, worker.StopAll());
  tasks.Start(worker, worker.WriteEachFrame('w'));
  Frame();
  Frame();
  EXPECT_EQ(worker.order, "awb");

  Worker second(tasks);
  tasks.Start(worker, worker.EndHost());
  tasks.Start(second, second.EndHostInCondition());
  Frame();
  Frame();
  EXPECT_EQ(worker.order, "awbc");
  EXPECT_EQ(second.order, "d");
}

TEST_F(TaskTest, ErrorsAreLoggedAndTheFrameGoesOn) {
  const LogRecorder log;
  struct Failing : Tracked {
    Task AtOnce() {
      throw std::runtime_error("at once");
      // Not reached, but it makes the function a coroutine. Without it the exception would leave
      // AtOnce() before Start had a task to run.
      co_return;
    }
    Task InCondition() {
      co_await Until([]() -> bool { throw std::runtime_error("in a condition"); });
      ADD_FAILURE();
    }
  } failing;
  EXPECT_FALSE(tasks.Start(failing, failing.AtOnce()).IsRunning());
  const TaskRun run = tasks.Start(failing, failing.InCondition());
  tasks.Start(*host, host->WriteEachFrame('w'));
  Frame();
  Frame();
  EXPECT_EQ(order, "www");
  EXPECT_FALSE(run.IsRunning());
  // One line for each failure: the condition that threw in the first frame is not asked again in
  // the second.
  EXPECT_EQ(log.Lines().size(), 2);
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "at once"));
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "in a condition"));
}

TEST_F(TaskTest, DelayedCallsCanBeCalledOff) {
  tasks.After(*host, Seconds(0.25), [this] { order += 'a'; });
  TaskRun calledOff = tasks.After(*host, Seconds(0.25), [this] { order += '-'; });
  Frame();
  // Half of the 0.25 seconds have passed, so the second call is stopped before it is due.
  calledOff.Stop();
  Frame();
  Frame();
  EXPECT_EQ(order, "a");
}

TEST_F(TaskTest, AnAppWideRunNeedsNoHost) {
  struct Service {
    // Takes the pointer by value, so the coroutine owns a share of the counter for as long as it
    // exists.
    static Task Count(std::shared_ptr<int> frames) {
      for (;; ++*frames) co_await NextFrame();
    }
  };
  const auto frames = std::make_shared<int>(0);
  {
    Tasks app;
    app.Start(Service::Count(frames));
    app.BeginFrame();
    app.Update();
    EXPECT_EQ(*frames, 1);
  }
  // Back to one owner: destroying the Tasks object destroyed the endless coroutine along with its
  // share.
  EXPECT_EQ(frames.use_count(), 1);
}

TEST_F(TaskTest, WhatAWaitHeldGoesWhenItIsOver) {
  const auto isReady = std::make_shared<bool>(false);
  struct Waiting : Tracked {
    Task WaitFor(std::function<bool()> condition) {
      // Moved into the wait, since a copy left in the coroutine would hold its captures until the
      // run ends.
      co_await Until(std::move(condition));
      for (;;) co_await NextFrame();
    }
  } waiting;
  tasks.Start(waiting, waiting.WaitFor([isReady] { return *isReady; }));
  Frame();
  EXPECT_GT(isReady.use_count(), 1);
  *isReady = true;
  Frame();
  // The run is still going, yet the finished wait has let go of its condition.
  EXPECT_EQ(isReady.use_count(), 1);
}

// The compiler refuses a task whose arguments may end before it does.
constexpr auto Nothing = [] {};
// The host may come as a reference because a run ends with it. Other arguments must be values, or
// handles that can tell whether their target still exists.
static_assert(AreKept<Host&, int, std::string, Handle<Host>>);
static_assert(AreKept<const Host&>);
static_assert(!AreKept<Host&, const std::string&>);
static_assert(!AreKept<Host&, std::string_view>);
static_assert(!AreKept<const std::string&>);
static_assert(!AreKept<std::string_view>);
// A coroutine lambda refers to its lambda object, whose captures may be gone by the time the task
// resumes.
static_assert(!AreKept<decltype(Nothing)&>);

}  // namespace
