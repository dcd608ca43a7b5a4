/*
 * Carries work between threads. Closures posted from any thread gather under a lock until
 * RunPosted takes them, while a worker thread does its jobs one by one and sends each outcome back
 * through PendingWork. Add raises the count of pending work, and it falls only once the answer is
 * handed over.
 */
#include "engine/core/run/main_thread.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/core/run/pending_work.h"

namespace {

// Taken while statics are initialized: the thread that does this counts as the main one.
const std::thread::id mainThread = std::this_thread::get_id();

struct Posted {
  std::mutex lock;
  std::vector<std::function<void()>> work;
};
Posted& GetPosted() {
  static Posted& posted = *new Posted;  // other threads may still post while the program exits
  return posted;
}

}  // namespace

bool MainThread::IsCurrent() { return std::this_thread::get_id() == mainThread; }

void MainThread::Post(std::function<void()> work) {
  const std::lock_guard lock(GetPosted().lock);
  GetPosted().work.push_back(std::move(work));
}

bool MainThread::RunPosted() {
  std::vector<std::function<void()>> works;
  {
    const std::lock_guard lock(GetPosted().lock);
    // Swapped out so that the work runs without the lock: it may post more, which then waits for
    // the next call.
    works.swap(GetPosted().work);
  }
  for (const auto& work : works) Frame::Guard(work);
  return !works.empty();
}

struct BackgroundJobs::Worker {
  struct Job {
    std::function<void()> run;
    std::function<void(std::exception_ptr)> done;
    uint64_t turn = PendingWork::TakeTurn();
  };

  std::mutex lock;
  std::condition_variable changed;
  std::deque<Job> jobs;  // the first one is under way
  bool isEnding = false;
  std::weak_ptr<Worker> self;
  std::thread thread;

  void Run() {
    for (;;) {
      std::unique_lock held(lock);
      changed.wait(held, [this] { return isEnding || !jobs.empty(); });
      // Jobs decide and not isEnding, so what is queued still runs after the destructor's signal.
      if (jobs.empty()) return;
      Job job = std::move(jobs.front());
      held.unlock();
      Do(std::move(job));
      PendingWork::End();
      held.lock();
      // The emptied entry stays in front until here, so that Finish and IsIdle count the job under
      // way.
      jobs.pop_front();
      changed.notify_all();
    }
  }

  void Do(Job job) {
    std::exception_ptr error;
    try {
      job.run();
    } catch (...) {
      error = std::current_exception();
    }
    const uint64_t turn = job.turn;
    PendingWork::Answer(turn, [worker = self, job = std::move(job), error] {
      if (worker.expired()) return;
      if (job.done)
        job.done(error);
      else if (error)
        Log::Exception(error);
    });
  }
};

BackgroundJobs::BackgroundJobs() : _worker(std::make_shared<Worker>()) {
  // Set before the thread starts, since Do copies it without the lock.
  _worker->self = _worker;
  _worker->thread = std::thread([worker = _worker.get()] { worker->Run(); });
}

BackgroundJobs::~BackgroundJobs() {
  {
    const std::lock_guard lock(_worker->lock);
    _worker->isEnding = true;
  }
  _worker->changed.notify_all();
  _worker->thread.join();
}

void BackgroundJobs::Add(std::function<void()> job, std::function<void(std::exception_ptr)> done) {
  PendingWork::Begin();
  {
    const std::lock_guard lock(_worker->lock);
    _worker->jobs.push_back({std::move(job), std::move(done)});
  }
  _worker->changed.notify_all();
}

void BackgroundJobs::Finish() {
  std::unique_lock lock(_worker->lock);
  _worker->changed.wait(lock, [this] { return _worker->jobs.empty(); });
}

bool BackgroundJobs::IsIdle() const {
  const std::lock_guard lock(_worker->lock);
  return _worker->jobs.empty();
}
