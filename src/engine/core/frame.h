#pragma once
#include <cstdint>
#include <functional>

#include "task.h"

// The frame loop's steps, in order. Each part of the engine adds its work to a step; nobody needs
// to know the others. Every piece of work has an error boundary of its own.
enum class Step : int32_t {
  Input,        // also the answers from other threads
  Fixed,        // 50 a second, at most 16 in a frame
  Start,        // OnStart
  Tick,         // the containers' ticks
  Update,       // OnUpdate
  Tasks,
  Motion,       // tweens, clips, skeletons, particles
  LateUpdate,   // OnStart of what was made meanwhile, late ticks, OnLateUpdate
  End,          // OnDisable and OnDestroy of what was destroyed; then memory goes
  Draw,         // layout, drawing
  EndOfFrame,   // tasks that wait for the end of the frame
  Between,      // a scene change
};

class Frame {
 public:
  // Lives as long as its owner.
  static void Add(Step step, const Tracked& owner, std::function<void()> work);

  // One frame, this many seconds after the last.
  static void Run(double seconds);

  // The tasks of the frame loop: Frame::Tasks().Start(host, FadeIn(0.3f)).
  static class Tasks& Tasks();

  // Runs a piece of work; what escapes is logged as an exception, and the answer is false.
  static bool Guard(const std::function<void()>& work);
};
