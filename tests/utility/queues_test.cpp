/*
 * Covers containers and helpers that hand things on in a set order or form: a priority queue, a
 * list seen through another type, a queue of background jobs and tasks nobody waits for. The job
 * tests note results in a diary and run frames until enough entries have arrived. Failures of
 * jobs, answers and forgotten tasks are looked up in a LogRecorder.
 */
#include <gmock/gmock.h>

#include <chrono>
#include <thread>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "tests/utility/heard.h"
#include "utility/collections/casted_list.h"
#include "utility/collections/priority_queue.h"
#include "utility/work/background_worker_queue.h"
#include "utility/work/task_extensions.h"

namespace {

using testing::ElementsAre;

// PriorityQueue gets no comparison from outside: the order comes from Priority() and the printed
// form from ToString().
struct Prize {
  std::string name;
  int32_t priority = 0;
  int32_t Priority() const { return priority; }
  std::string ToString() const { return name; }
};

TEST(PriorityQueue, GivesOutTheLowestFirst) {
  PriorityQueue<Prize> queue;
  EXPECT_EQ(queue.ToString(), "count = 0");
  // a and b share priority 1, and a, which went in earlier, comes out first.
  for (const Prize& prize : {Prize{"e", 5}, {"a", 1}, {"c", 3}, {"b", 1}}) queue.Enqueue(prize);
  EXPECT_EQ(queue.Peek().name, "a");
  EXPECT_EQ(queue.ToString(), "a b c e count = 4");
  std::string order;
  while (!queue.IsEmpty()) order += queue.Dequeue().name;
  EXPECT_EQ(order, "abce");

  // Gives an empty text if nothing is thrown; an error of another type passes through and fails
  // the test.
  const auto errorOf = [](const auto& use) -> std::string {
    try {
      use();
    } catch (const InvalidOperationError& error) {
      return error.what();
    }
    return "";
  };
  EXPECT_EQ(errorOf([&] { queue.Dequeue(); }), "Attempted to dequeue from an empty queue.");
  EXPECT_EQ(errorOf([&] { queue.Peek(); }), "Attempted to peek at an empty queue.");
}

struct IBarker {
  virtual ~IBarker() = default;
};
struct Animal {
  virtual ~Animal() = default;
};
// One type is both, and the two below are one each, so a cast can fail in either direction.
struct Dog : Animal, IBarker {};
struct Cat : Animal {};
struct Toy : IBarker {};

TEST(CastedList, ShowsAnotherList) {
  ObservableList<std::shared_ptr<Animal>> animals;
  // The casted list holds no items of its own: what is added, inserted or removed on one side
  // shows on the other.
  CastedList barkers = ListExtensions::CastList<IBarker>(animals);
  const Heard added(animals.OnItemAdded);
  const auto rex = std::make_shared<Dog>();
  animals.Add(rex);
  EXPECT_EQ(barkers.Count(), 1);
  EXPECT_EQ(barkers[0], rex);
  EXPECT_TRUE(barkers.Contains(rex));

  // A Toy is no Animal, so what the list underneath stores is a null pointer. The Insert at 1 then
  // moves it to index 2.
  barkers.Add(std::make_shared<Toy>());
  EXPECT_EQ(animals[1], nullptr) << "no animal";
  barkers.Insert(1, std::make_shared<Dog>());
  EXPECT_THAT(added.calls, ElementsAre(rex, nullptr, animals[1]));
  EXPECT_THAT(barkers, ElementsAre(rex, barkers[1], nullptr));

  animals.Add(std::make_shared<Cat>());
  // A Cat is there but does not bark, so reading it throws, while the null at index 2 is read as
  // null.
  EXPECT_THROW(barkers[3], InvalidCastError);
  EXPECT_TRUE(barkers.Remove(rex));
  EXPECT_EQ(animals.IndexOf(rex), -1);
}

struct QueueTest : testing::Test {
  std::vector<std::string> diary;

  // Sleeping leaves time for the worker, and the frames let answers arrive. After 5000 rounds it
  // gives up, so a stuck queue ends in a wrong diary instead of a hanging test. The diary has no
  // lock, so answers must write to it on this thread.
  void RunUntil(std::size_t entries) {
    for (int32_t i = 0; i < 5000 && diary.size() < entries; ++i) {
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      Frame::Run(1 / 60.0);
    }
  }
};

TEST_F(QueueTest, JobsBeginOnceTheOneBeforeHasAnswered) {
  BackgroundWorkerQueue queue;
  const std::thread::id here = std::this_thread::get_id();
  int32_t answered = 0;
  // Job i expects exactly i answers before it: if job 1 began before answer 0, it would see
  // answered at 0 and return false. The index is captured by value because the loop is over before
  // the later jobs run.
  for (int32_t i = 0; i < 3; ++i)
    queue.Enqueue([&, i] { return std::this_thread::get_id() != here && answered == i; },
                  [&, i](bool isInTurn) {
                    ++answered;
                    diary.push_back(ToText(i) + (isInTurn ? " in turn" : " not in turn"));
                  });
  RunUntil(3);
  EXPECT_THAT(diary, ElementsAre("0 in turn", "1 in turn", "2 in turn"));
}

TEST_F(QueueTest, AFailureIsLoggedAndTheNextJobBegins) {
  const LogRecorder log;
  BackgroundWorkerQueue queue;
  // A job that throws gets no answer. The 7 at the end arrives only if the queue gets past the
  // broken job, the broken answer and the job without an answer.
  queue.Enqueue([]() -> int32_t { throw std::runtime_error("broken work"); },
                [&](int32_t) { diary.push_back("never"); });
  queue.Enqueue([] { return 1; }, [](int32_t) { throw std::runtime_error("broken answer"); });
  queue.Enqueue([] {});
  queue.Enqueue([] { return 7; }, [&](int32_t result) { diary.push_back(ToText(result)); });
  RunUntil(1);
  EXPECT_THAT(diary, ElementsAre("7"));
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "broken work"));
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "broken answer"));
}

// With false it throws before waiting at all, with true only after the next frame, so Forget meets
// both an early and a late failure.
Task FailLater(bool waits) {
  if (waits) co_await NextFrame();
  throw std::runtime_error("no connection");
}
Task Succeed() { co_return; }

TEST(TaskExtensions, ForgetsWithAWarning) {
  const LogRecorder log;
  TaskExtensions::Forget(Succeed());
  TaskExtensions::Forget(FailLater(false));
  // The success logs nothing, and the early failure is logged before a frame has run.
  EXPECT_EQ(log.Lines().size(), 1u);
  TaskExtensions::Forget(FailLater(true));
  Frame::Run(1 / 60.0);
  ASSERT_EQ(log.Lines().size(), 2u);
  for (const LogLine& line : log.Lines()) {
    EXPECT_EQ(line.level, LogLevel::Warning);
    EXPECT_TRUE(line.text.starts_with("Fire and forget Task threw an exception: no connection at "));
  }
}

}  // namespace
