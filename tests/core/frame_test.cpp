/*
 * Exercises the frame loop: the order of its steps, the tasks and posted work between them,
 * errors, owners, clocks and allocations. Clock and Frame are static and shared by all tests here,
 * so the fixture resets the clock before and after. Work is added with the fixture as its Tracked
 * owner and ends with it.
 */
#include "engine/core/run/frame.h"

#include <gmock/gmock.h>

#include "engine/core/run/clock.h"
#include "engine/core/run/main_thread.h"
#include "tests/allocations.h"

namespace {

struct FrameTest : testing::Test, Tracked {
  std::string order;

  // A stepped clock moves by what Run is given, which makes times predictable. The empty run here
  // already counts as a frame, so a test's first own frame is number 2.
  FrameTest() {
    Clock::Reset();
    Clock::SetStepped(true);
    Frame::Run(0);
  }
  ~FrameTest() override { Clock::Reset(); }

  void Note(Step step, char letter) {
    Frame::Add(step, *this, [this, letter] { order += letter; });
  }
  // Never returns by itself; it lasts until its owner ends.
  Task NoteFrames() {
    for (;;) {
      co_await NextFrame();
      order += 't';
      co_await EndOfFrame();
      order += 'e';
    }
  }
  Task Sleep(Wait wait) { co_await std::move(wait); }
};

TEST_F(FrameTest, GoesThroughItsSteps) {
  struct Ended {
    std::string& order;
    ~Ended() { order += 'f'; }
  };
  constexpr std::string_view Letters = "ixsputmldweb";  // one for each step
  // Added from last to first, so the expected order can come only from the step numbers. In the
  // result, posted work (a) follows the first step, and freeing (f) falls between d and w. The
  // doubled t and e are a step and the task.
  for (size_t step = Letters.size(); step-- > 0;) Note(static_cast<Step>(step), Letters[step]);
  Frame::Add(Step::End, *this, [this] { FreeLater(new Ended{order}); });
  Frame::Tasks().Start(*this, NoteFrames());
  MainThread::Post([this] { order += 'a'; });
  Frame::Run(Clock::FixedDelta);
  EXPECT_EQ(order, "iaxsputtmldfweeb");
}

TEST_F(FrameTest, AnErrorStopsNothingButItsOwnWork) {
  const LogRecorder log;
  Frame::Add(Step::Update, *this, [] { throw std::runtime_error("in an update"); });
  Note(Step::Update, 'u');
  Note(Step::Draw, 'd');
  Frame::Run(0.01);
  EXPECT_EQ(order, "ud");
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "in an update"));
  EXPECT_FALSE(Frame::Guard([] { throw 5; }));
  EXPECT_TRUE(Frame::Guard([] {}));
}

TEST_F(FrameTest, WorkEndsWithItsOwner) {
  Note(Step::Update, 'u');
  Frame::Run(0.01);
  EndLife();
  Frame::Run(0.01);
  EXPECT_EQ(order, "u");
}

TEST_F(FrameTest, OnlyRealTimeSeesALongGap) {
  Clock::SetScale(0.5f);
  // A gap of ten seconds counts as a third of a second, which the scale halves to a sixth;
  // RealTime alone gets all ten.
  Frame::Run(10);
  EXPECT_FLOAT_EQ(Clock::UnscaledDelta(), 1 / 3.f);
  EXPECT_FLOAT_EQ(Clock::Delta(), 1 / 6.f);
  EXPECT_DOUBLE_EQ(Clock::UnscaledTime(), 1 / 3.);
  EXPECT_DOUBLE_EQ(Clock::Time(), 1 / 6.);
  EXPECT_DOUBLE_EQ(Clock::RealTime(), 10);
  EXPECT_EQ(Clock::FrameNumber(), 2);
}

TEST_F(FrameTest, RealTimeGoesOnWithinAFrame) {
  Clock::SetStepped(false);
  const double before = Clock::RealTime(), frameTime = Clock::UnscaledTime();
  while (Clock::RealTime() == before);
  EXPECT_GT(Clock::RealTime(), before);
  EXPECT_EQ(Clock::UnscaledTime(), frameTime);
}

TEST_F(FrameTest, FixedStepsKeepTheirPace) {
  int steps = 0;
  Frame::Add(Step::Fixed, *this, [&] { ++steps; });
  for (int i = 0; i < 600; ++i) Frame::Run(1 / 60.);
  // 600 frames of 1/60 make ten seconds, or 500 fixed steps of 0.02; rounding may shift one across
  // the end.
  EXPECT_NEAR(steps, 500, 1);

  steps = 0;
  Clock::SetScale(2);
  Frame::Run(10);
  // A third of a second at scale 2 would hold 33 steps, but a single frame stops at 16.
  EXPECT_EQ(steps, 16);
  Frame::Run(0.01);
  EXPECT_LE(steps, 18);  // what was left out isn't made up for
}

TEST_F(FrameTest, NothingIsAllocatedWhenNothingHappens) {
  for (int i = 0; i < 100; ++i) {
    Frame::Tasks().Start(*this, Sleep(Seconds(1000)));
    Frame::Tasks().Start(*this, Sleep(Until([this] { return order == "never"; })));
  }
  Frame::Tasks().Start(*this, NoteFrames());
  // Room is made beforehand, since the frames add three letters each and would otherwise make the
  // string grow. The first Run also comes before the count, to let one-time allocations happen.
  order.reserve(1000);
  Note(Step::Update, 'u');
  Frame::Run(0.01);
  const size_t before = AllocationCount;
  for (int i = 0; i < 100; ++i) Frame::Run(0.01);
  EXPECT_EQ(AllocationCount, before);
  // Shows that the counter counts at all.
  EXPECT_GT(before, 0);
}

}  // namespace
