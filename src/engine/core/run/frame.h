#pragma once
#include <cstdint>
#include <functional>

#include "engine/core/log/log.h"
#include "engine/core/run/task.h"

// The frame loop's steps, in order. Each part of the engine adds its work to a step; nobody needs
// to know the others. Every piece of work has an error boundary of its own.
enum class Step : int32_t {
  Input,       // then the answers from other threads
  Fixed,       // 50 a second of scaled time, at most 16 in a frame; each is Clock::FixedDelta long
  Start,       // OnStart
  Tick,        // the containers' ticks
  Update,      // OnUpdate
  Tasks,       // after the tasks themselves
  Motion,      // tweens, clips, skeletons, particles
  LateUpdate,  // OnStart of what was made meanwhile, late ticks, OnLateUpdate
  End,         // OnDisable and OnDestroy of what was destroyed; then memory goes
  Draw,        // layout, drawing
  EndOfFrame,  // after the tasks that wait for the end of the frame
  Between,     // a scene change
};

namespace Frame {

// Lives as long as its owner.
void Add(Step step, const Tracked& owner, std::function<void()> work);

// One frame, this many seconds after the last.
void Run(double seconds);

// The tasks of the frame loop: Frame::Tasks().Start(host, FadeIn(0.3f)).
::Tasks& Tasks();

// Runs a piece of work; what escapes is logged as an exception, and the answer is false.
template <class Work>
bool Guard(const Work& work) {
  try {
    work();
    return true;
  } catch (...) {
    Log::Exception(std::current_exception());
    return false;
  }
}

}  // namespace Frame
