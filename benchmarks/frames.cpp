#include "benchmarks/bench.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/event.h"
#include "engine/core/run/frame.h"
#include "engine/core/run/task.h"
#include "engine/scene/objects/scene.h"

// What every frame pays for the things that wait and listen in it.
namespace {

struct Sleeper : Tracked {
  Task Sleep() {
    for (;;) co_await Seconds(3600);
  }
};

struct Counter : Tracked {
  int sum = 0;
  void Count(int number) { sum += number; }
};

struct Walker : Component {
  void OnUpdate() override { Owner().SetPosition(Vector2(Owner().Position()) + Vector2{1, 0}); }
};

}  // namespace

// A frame of 1,000 tasks that all wait; the limit is a thousandth of a frame's time.
MEASURE(tasks) {
  Tasks tasks;
  Sleeper sleeper;
  for (int i = 0; i < 1000; ++i) tasks.Start(sleeper, sleeper.Sleep());
  return {.ours = MillisecondsOf([&] {
            Clock::Step(0);
            tasks.BeginFrame();
            tasks.Update();
            tasks.EndFrame();
          }),
          .limit = 0.016};
}

// 10,000 raises with one listener; the limit is a hundredth of a frame's time.
MEASURE(events) {
  Event<int> event;
  Counter counter;
  event.Add<&Counter::Count>(counter);
  return {.ours = MillisecondsOf([&] {
            for (int i = 0; i < 10000; ++i) event(i);
          }),
          .limit = 0.16};
}

// A frame of 2,000 objects that all move; the limit is 1 ms.
MEASURE(objects) {
  Scenes::Start(nullptr);
  for (int i = 0; i < 2000; ++i) Object::Create("walker", Scenes::Lasting()).Add<Walker>();
  const double milliseconds = MillisecondsOf([] { Frame::Run(0.016); });
  Scenes::End();
  return {.ours = milliseconds, .limit = 1};
}
