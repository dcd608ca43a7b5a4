#pragma once
#include <exception>
#include <functional>
#include <memory>

// Brings results of other threads to the main thread, in the order in which they were posted; they
// run in the first step of the next frame.
namespace MainThread {

void Post(std::function<void()> work);
bool IsCurrent();
bool RunPosted();  // by the frame loop; false when there was nothing

}  // namespace MainThread

// Jobs on one thread of their own, one at a time and in order. Each answers on the main thread in a
// later frame, with the error that ended it or with none; without `done` an error is logged. What a
// job and its answer hold is given up on the main thread, so both may keep handles; only the answer
// may use them.
class BackgroundJobs {
 public:
  BackgroundJobs();
  ~BackgroundJobs();  // finishes what is queued, without the answers

  void Add(std::function<void()> job, std::function<void(std::exception_ptr)> done = nullptr);
  void Finish();  // waits until all jobs are through; their answers still come by frame
  bool IsIdle() const;

 private:
  struct Worker;
  std::shared_ptr<Worker> _worker;
};
