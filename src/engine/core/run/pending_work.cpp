/*
 * Passes answers on to the main thread at once or, while they are held, keeps them in a map sorted
 * by turn, so that they are posted in the order of asking.
 */
#include "engine/core/run/pending_work.h"

#include <map>
#include <mutex>
#include <utility>

#include "engine/core/run/main_thread.h"

namespace {

struct Held {
  std::mutex lock;
  bool isHolding = false;
  std::map<uint64_t, std::function<void()>> answers;
};
Held& GetHeld() {
  static Held& held = *new Held;  // other threads may still answer while the program exits
  return held;
}

}  // namespace

uint64_t PendingWork::TakeTurn() {
  static std::atomic<uint64_t> last = 0;
  return ++last;
}

void PendingWork::Answer(uint64_t turn, std::function<void()> answer) {
  const std::lock_guard lock(GetHeld().lock);
  if (GetHeld().isHolding)
    GetHeld().answers.emplace(turn, std::move(answer));
  else
    MainThread::Post(std::move(answer));
}

void PendingWork::HoldAnswers(bool areHeld) {
  {
    const std::lock_guard lock(GetHeld().lock);
    GetHeld().isHolding = areHeld;
  }
  // Called after the lock is given back, because it locks the same mutex, which one thread can't
  // do twice.
  PostHeldAnswers();
}

void PendingWork::PostHeldAnswers() {
  const std::lock_guard lock(GetHeld().lock);
  for (auto& [turn, answer] : GetHeld().answers) MainThread::Post(std::move(answer));
  GetHeld().answers.clear();
}
