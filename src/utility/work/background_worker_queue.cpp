/*
 * Keeps the job under way at the front of the queue until it has answered; that answer removes it
 * and starts the next.
 */
#include "utility/work/background_worker_queue.h"

#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"

void BackgroundWorkerQueue::Add(Item item) {
  _items.push_back(std::move(item));
  // A size of 1 means nothing was under way; otherwise the running job's answer gets to this one.
  if (_items.size() == 1) DoNextTask();
}

void BackgroundWorkerQueue::DoNextTask() {
  if (_items.empty()) return;
  _worker.Add(_items.front().doWork, [this](const std::exception_ptr& error) {
    if (error)
      Log::Exception(error);
    else if (_items.front().onComplete)
      Frame::Guard(_items.front().onComplete);
    // Goes only after onComplete, so that a job enqueued in there finds the queue busy and doesn't
    // start a second one beside it.
    _items.pop_front();
    DoNextTask();
  });
}
