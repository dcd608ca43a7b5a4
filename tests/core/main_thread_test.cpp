/*
 * Checks how work crosses between threads: MainThread::Post queues a call from whichever thread,
 * and RunPosted runs the queue on the main thread. BackgroundJobs runs jobs elsewhere and posts
 * their answers to that same queue, so a test first calls Finish to wait for the jobs and then
 * RunPosted to receive the answers.
 */
#include "engine/core/run/main_thread.h"

#include <gmock/gmock.h>

#include <atomic>
#include <thread>

#include "engine/core/log/log.h"
#include "engine/core/run/lifetime.h"

namespace {

using testing::ElementsAre;

TEST(MainThread, RunsWhatWasPostedInOrderAndWhatComesMeanwhileInTheNextFrame) {
  const LogRecorder log;
  std::vector<int> order;
  std::thread([&] {
    EXPECT_FALSE(MainThread::IsCurrent());
    MainThread::Post([&] {
      EXPECT_TRUE(MainThread::IsCurrent());
      order.push_back(1);
      MainThread::Post([&] { order.push_back(4); });
    });
    MainThread::Post([] { throw std::runtime_error("in an answer"); });
    MainThread::Post([&] { order.push_back(2); });
  }).join();
  // Posting from the main thread itself queues the call too, as the empty order below shows.
  MainThread::Post([&] { order.push_back(3); });
  EXPECT_THAT(order, ElementsAre());
  MainThread::RunPosted();
  // The call that threw between 1 and 2 did not stop the rest, and 4, posted while 1 ran, is left
  // for the next round.
  EXPECT_THAT(order, ElementsAre(1, 2, 3));
  MainThread::RunPosted();
  EXPECT_THAT(order, ElementsAre(1, 2, 3, 4));
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "in an answer"));
}

TEST(BackgroundJobs, RunOneAtATimeAndAnswerInOrder) {
  const LogRecorder log;
  BackgroundJobs jobs;
  std::atomic<int> atOnce = 0;
  std::vector<std::string> answers;
  for (int i = 0; i < 20; ++i)
    jobs.Add(
        [&atOnce, i] {
          // Two jobs running together would bring the counter to 2; the yield below gives such an
          // overlap a chance to happen.
          EXPECT_EQ(++atOnce, 1);
          std::this_thread::yield();
          --atOnce;
          if (i == 1) throw std::runtime_error("job 1");
        },
        [&answers, i](const std::exception_ptr& error) { answers.push_back(std::to_string(i) + (error ? "!" : "")); });
  // Without an answer to hand the exception to, it goes to the log.
  jobs.Add([] { throw std::runtime_error("nobody asked"); });
  jobs.Finish();
  EXPECT_TRUE(jobs.IsIdle());
  EXPECT_THAT(answers, ElementsAre());
  MainThread::RunPosted();
  ASSERT_EQ(answers.size(), 20);
  EXPECT_EQ(answers[0], "0");
  EXPECT_EQ(answers[1], "1!");
  EXPECT_EQ(answers[19], "19");
  EXPECT_TRUE(log.Contains(LogLevel::Exception, "nobody asked"));
}

TEST(BackgroundJobs, AreFinishedAtTheEndWithoutTheirAnswers) {
  std::atomic<int> done = 0;
  {
    BackgroundJobs jobs;
    for (int i = 0; i < 20; ++i)
      jobs.Add(
          [&] {
            std::this_thread::yield();
            ++done;
          },
          [](const std::exception_ptr&) { ADD_FAILURE(); });
  }
  EXPECT_EQ(done, 20);
  // Would run an answer that had outlived the jobs object, and so fail the test.
  MainThread::RunPosted();
}

// Handles belong to the main thread, yet a job may carry them to its answer.
TEST(BackgroundJobs, GiveUpWhatTheyHeldOnTheMainThread) {
  struct Held {
    // Both the job and its answer own such an object, so neither may be destroyed on the worker
    // thread.
    ~Held() { EXPECT_TRUE(MainThread::IsCurrent()); }
  };
  BackgroundJobs jobs;
  jobs.Add([held = std::make_shared<Held>()] {}, [held = std::make_shared<Held>()](const std::exception_ptr&) {});
  jobs.Finish();
  MainThread::RunPosted();
}

}  // namespace
