#pragma once
#include <array>
#include <concepts>
#include <coroutine>
#include <cstdint>
#include <exception>
#include <functional>
#include <memory>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/core/run/lifetime.h"

#ifndef __clang__
#error "Build with clang: g++ 12 frees what a lambda inside a co_await expression has captured twice"
#endif

// Work that goes on over several frames, written as one function:
//
//   Task TitleView::FadeIn() {
//     for (float t = 0; t < 0.3f; t += Clock::Delta()) { SetAlpha(t / 0.3f); co_await NextFrame(); }
//     SetAlpha(1);
//     co_await Seconds(2);
//   }
//   _fade = tasks.Start(*this, FadeIn());
//
// Start runs the function to its first wait before it returns. Every task has a run of its own:
// one that waits for another (co_await FadeIn(), or co_await _fade) neither owns it nor ends it, and
// goes on whatever became of it. A run ends when its function returns or throws (which is logged),
// when it is stopped (also from inside itself, then at its next wait) or when its host's life ends.

class Tasks;

class [[nodiscard]] Task {  // does nothing until it is started or awaited
 public:
  struct promise_type;
  explicit Task(std::coroutine_handle<promise_type> function) : _function(function) {}
  Task(Task&& other) noexcept : _function(std::exchange(other._function, nullptr)) {}
  ~Task();

 private:
  friend class Tasks;
  std::coroutine_handle<promise_type> _function;
};

// A started task.
class TaskRun {
 public:
  void Stop();
  bool IsRunning() const;

 private:
  friend class Tasks;
  friend struct Task::promise_type;
  struct State;
  std::shared_ptr<State> _state;
};

// What a task waits for. Every wait lasts until the next frame's tasks at least, except that for the
// end of the frame.
struct Wait {
  enum class Clock : uint8_t { Frame, Scaled, Unscaled, Real, EndOfFrame };
  Clock clock = Clock::Frame;
  double due = 0;
  std::function<bool()> condition = nullptr;
};
inline Wait NextFrame() { return {}; }
inline Wait EndOfFrame() { return {Wait::Clock::EndOfFrame}; }  // after the drawing
Wait Seconds(double seconds);                                   // as the game runs: longer in slow motion
Wait UnscaledSeconds(double seconds);
Wait RealSeconds(double seconds);
struct Until : Wait {
  explicit Until(std::function<bool()> holds) : Wait{.condition = std::move(holds)} {}
};

class Tasks : public Tracked {
 public:
  Tasks() = default;
  ~Tasks();

  // The error that ends it is logged, or given to `failed`.
  TaskRun Start(const Tracked& host, Task task, std::function<void(const std::exception_ptr&)> failed = nullptr);
  TaskRun Start(Task task) { return Start(*this, std::move(task)); }  // app-wide: no scene change ends it

  // One call later, unless its run is stopped before: After(*this, Seconds(0.2), [this] { Check(); }).
  TaskRun After(const Tracked& host, Wait wait, std::function<void()> call);

  void StopAll(const Tracked& host);  // those of this host

  void BeginFrame() { ++_frame; }  // first of all: events and updates start tasks too
  void Update();                   // the frame's step of every run
  void EndFrame();

 private:
  friend class TaskRun;
  friend struct Task::promise_type;
  // What a run waits for, side by side, so that those that wait long cost a frame next to nothing.
  struct Waiting {
    std::shared_ptr<TaskRun::State> run;
    double due;
    uint32_t since;  // the frame
    Wait::Clock clock;
  };
  using Times = std::array<double, 5>;  // for each Wait::Clock

  void SetWait(TaskRun::State& run, Wait wait);
  void ResumeDue(const Times& now);
  void Resume(TaskRun::State& run);
  bool Holds(TaskRun::State& run);

  std::vector<Waiting> _runs;  // in the order in which they were started
  uint32_t _frame = 0;
  bool _isFrameEnding = false;
  bool _hasEnded = false;  // some of the runs
};

struct TaskRun::State final : Dependent, std::enable_shared_from_this<State> {
  Tasks* tasks = nullptr;
  Handle<const Tracked> host;
  std::coroutine_handle<Task::promise_type> function;
  std::function<bool()> condition;
  std::function<void(const std::exception_ptr&)> failed;
  std::vector<std::weak_ptr<State>> waiting;  // the runs that wait for this one
  size_t index = 0;                           // in Tasks::_runs
  bool isBusy = false;                        // its code is on the stack now: cleared up afterwards
  bool isOver = false;

  void End() override;
  void Report(const std::exception_ptr& error) const;
};

struct Task::promise_type {
  TaskRun::State* run = nullptr;
  std::exception_ptr error;

  Task get_return_object() { return Task(std::coroutine_handle<promise_type>::from_promise(*this)); }
  std::suspend_always initial_suspend() noexcept { return {}; }
  std::suspend_always final_suspend() noexcept { return {}; }
  void return_void() {}
  void unhandled_exception() { error = std::current_exception(); }

  struct ForWait {
    TaskRun::State* run;
    Wait wait;
    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<>);
    void await_resume() const {}
  };
  struct ForRun {
    TaskRun::State* run;
    std::shared_ptr<TaskRun::State> awaited;
    bool await_ready() const { return !run->isOver && (!awaited || awaited->isOver); }
    void await_suspend(std::coroutine_handle<>);
    void await_resume() const {}
  };
  ForWait await_transform(Wait wait) { return {run, std::move(wait)}; }
  ForRun await_transform(TaskRun other) { return {run, std::move(other._state)}; }
  ForRun await_transform(Task child);
};

// A task outlives the call that makes it: arguments by reference and the captures of a lambda
// would be gone after the first wait. Pass values, pointers and handles.
template <class Argument>
concept KeptArgument = !std::is_reference_v<Argument> && !std::is_same_v<std::remove_cv_t<Argument>, std::string_view>;
// The object of a method, or the first argument of a function that has none.
template <class First>
concept KeptObject = !requires { &std::remove_cvref_t<First>::operator(); } &&
                     (KeptArgument<First> || std::derived_from<std::remove_cvref_t<First>, Tracked> ||
                      (std::is_reference_v<First> && !std::is_const_v<std::remove_reference_t<First>>));
template <class... Arguments>
constexpr bool AreKept = true;
template <class First, class... Arguments>
constexpr bool AreKept<First, Arguments...> = KeptObject<First> && (KeptArgument<Arguments> && ...);

template <class... Arguments>
struct std::coroutine_traits<Task, Arguments...> {
  static_assert(AreKept<Arguments...>, "A task is a named function that takes its arguments by value");
  using promise_type = Task::promise_type;
};
