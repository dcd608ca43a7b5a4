/*
 * Runs coroutines as tasks over many frames. Start gives each one a State and an entry in `_runs`
 * and resumes it at once; what it then awaits is written to the entry by SetWait, and Update and
 * EndFrame resume the entries that are due. State::End marks a run as over, wakes those waiting
 * for it and destroys the coroutine. Ended entries stay until ResumeDue sweeps them, unless Start
 * can take its own back.
 */
#include "engine/core/run/task.h"

#include <limits>

#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"

namespace {

constexpr double Never = std::numeric_limits<double>::infinity();

Task CallAfter(Wait wait, std::function<void()> call) {
  co_await std::move(wait);
  call();
}

}  // namespace

Wait Seconds(double seconds) { return {Wait::Clock::Scaled, Clock::Time() + seconds}; }
Wait UnscaledSeconds(double seconds) { return {Wait::Clock::Unscaled, Clock::UnscaledTime() + seconds}; }
Wait RealSeconds(double seconds) { return {Wait::Clock::Real, Clock::RealTime() + seconds}; }

Task::~Task() {
  if (_function) _function.destroy();
}

bool TaskRun::IsRunning() const { return _state && !_state->isOver; }
void TaskRun::Stop() {
  if (const auto run = _state) run->End();
}

void TaskRun::State::End() {
  if (!std::exchange(isOver, true)) {
    LetGo();
    tasks->_runs[index].due = Never;
    tasks->_hasEnded = true;
    for (const auto& one : std::exchange(waiting, {}))
      if (const auto next = one.lock(); next && !next->isOver) tasks->SetWait(*next, NextFrame());
  }
  // A coroutine can't be destroyed while it runs. Resume and Holds call End again afterwards, and
  // the exchange of isOver keeps that call from waking anyone twice.
  if (isBusy) return;
  std::exchange(condition, nullptr);
  if (function) std::exchange(function, nullptr).destroy();
}

void TaskRun::State::Report(const std::exception_ptr& error) const { failed ? failed(error) : Log::Exception(error); }

void Task::promise_type::ForWait::await_suspend(std::coroutine_handle<>) { run->tasks->SetWait(*run, std::move(wait)); }

void Task::promise_type::ForRun::await_suspend(std::coroutine_handle<>) {
  // Never due by itself: the end of the awaited run wakes it.
  run->tasks->SetWait(*run, {.due = Never});
  if (awaited) awaited->waiting.push_back(run->weak_from_this());
}

Task::promise_type::ForRun Task::promise_type::await_transform(Task child) {
  // A run stopped from inside is suspended here, and Resume then clears it up.
  if (run->isOver) return {run, nullptr};
  return {run, run->tasks->Start(*run->host, std::move(child))._state};
}

Tasks::~Tasks() {
  EndLife();
  for (size_t i = 0; i < _runs.size(); ++i) std::shared_ptr(_runs[i].run)->End();
}

TaskRun Tasks::Start(const Tracked& host, Task task, std::function<void(const std::exception_ptr&)> failed) {
  TaskRun started;
  if (!host.IsAlive()) return started;
  started._state = std::make_shared<TaskRun::State>();
  TaskRun::State& run = *started._state;
  run.tasks = this;
  run.host = &host;
  run.failed = std::move(failed);
  run.function = std::exchange(task._function, nullptr);
  run.function.promise().run = &run;
  run.index = _runs.size();
  run.DependOn(host.GetLife());
  _runs.push_back({started._state, Never, _frame, Wait::Clock::Frame});
  Resume(run);
  // Only while it is still the last entry: taking it from the middle would shift the indices of
  // runs it started.
  if (run.isOver && _runs.back().run == started._state) _runs.pop_back();  // a loop may await thousands that never wait
  return started;
}

TaskRun Tasks::After(const Tracked& host, Wait wait, std::function<void()> call) {
  return Start(host, CallAfter(std::move(wait), std::move(call)));
}

void Tasks::StopAll(const Tracked& host) {
  const size_t count = _runs.size();  // what a run undoes at its end may start others
  for (size_t i = 0; i < std::min(count, _runs.size()); ++i)
    if (const auto run = _runs[i].run; run->host.Get() == &host) run->End();
}

void Tasks::SetWait(TaskRun::State& run, Wait wait) {
  if (run.isOver) return;
  const bool mayEndInThisFrame = wait.clock == Wait::Clock::EndOfFrame && !_isFrameEnding;
  Waiting& waiting = _runs[run.index];
  waiting.due = wait.due;
  // ResumeDue skips what was set in the current frame, so counting one frame back lets an
  // end-of-frame wait finish in this one.
  waiting.since = mayEndInThisFrame ? _frame - 1 : _frame;
  waiting.clock = wait.clock;
  run.condition = std::move(wait.condition);
}

// One time for each Wait::Clock, in its order. A frame wait is due at 0 and passes; an
// end-of-frame wait is also due at 0 but meets -Never and sleeps on.
void Tasks::Update() { ResumeDue({0, Clock::Time(), Clock::UnscaledTime(), Clock::RealTime(), -Never}); }

void Tasks::EndFrame() {
  _isFrameEnding = true;
  ResumeDue({-Never, -Never, -Never, -Never, 0});
  _isFrameEnding = false;
}

void Tasks::ResumeDue(const Times& now) {
  for (size_t i = 0; i < _runs.size(); ++i) {  // runs started meanwhile join at the end
    const Waiting& waiting = _runs[i];
    if (waiting.due > now[static_cast<size_t>(waiting.clock)] || waiting.since == _frame) continue;
    // A copy, since resuming may start runs, and a growing vector would leave the reference
    // dangling.
    const auto run = waiting.run;
    if (Holds(*run)) Resume(*run);
  }
  if (!std::exchange(_hasEnded, false)) return;
  std::erase_if(_runs, [](const Waiting& waiting) { return waiting.run->isOver; });
  for (size_t i = 0; i < _runs.size(); ++i) _runs[i].run->index = i;
}

bool Tasks::Holds(TaskRun::State& run) {
  if (!run.condition) return true;
  run.isBusy = true;
  bool holds = false;
  try {
    holds = run.condition();
  } catch (...) {
    run.End();
    run.Report(std::current_exception());
  }
  run.isBusy = false;
  if (holds || run.isOver) std::exchange(run.condition, nullptr);
  if (run.isOver) run.End();
  return holds && !run.isOver;
}

void Tasks::Resume(TaskRun::State& run) {
  run.isBusy = true;
  run.function.resume();
  run.isBusy = false;
  const bool isDone = run.function.done();
  if (!isDone && !run.isOver) return;
  const std::exception_ptr error = run.function.promise().error;
  // Taken before End, which would put them off to the next frame. After a return or an exception
  // they go on at once.
  const auto waiting = isDone ? std::exchange(run.waiting, {}) : decltype(run.waiting){};
  run.End();
  if (error) run.Report(error);
  for (const auto& one : waiting)
    if (const auto next = one.lock(); next && !next->isOver) Resume(*next);
}
