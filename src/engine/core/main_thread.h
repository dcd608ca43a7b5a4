#pragma once
#include <exception>
#include <functional>

#include "lifetime.h"

// Brings results of other threads to the main thread, in the order in which they were posted; they
// run in the first step of the next frame.
class MainThread {
 public:
  static void Post(std::function<void()> work);
  static bool IsCurrent();
  static void RunPosted();                                 // by the frame loop
};

// Jobs on one thread of their own, one at a time and in order. Each answers on the main thread in a
// later frame: with its result, or with the error that ended it.
class BackgroundJobs {
 public:
  BackgroundJobs();
  ~BackgroundJobs();                                       // finishes what is queued, without the answers

  void Add(std::function<void()> job, std::function<void(std::exception_ptr)> done = nullptr);
  void Finish();                                           // waits until all jobs are through; their answers still come by frame
  bool IsIdle() const;

 private:
  struct Worker;
  std::shared_ptr<Worker> _worker;
};
