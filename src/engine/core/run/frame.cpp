/*
 * Runs a frame as a fixed sequence of steps, each an event that Frame::Add fills with work. The
 * clock moves first, so all steps see the same frame times.
 */
#include "engine/core/run/frame.h"

#include <array>
#include <cmath>

#include "engine/core/run/clock.h"
#include "engine/core/run/main_thread.h"
#include "engine/core/run/tell.h"

namespace {

constexpr int MostFixedSteps = 16;

Event<>& WorkOf(Step step) {
  // Sized by Step::Between, which must therefore stay the last step.
  static std::array<Event<>, static_cast<size_t>(Step::Between) + 1> steps;
  return steps[static_cast<size_t>(step)];
}

void Do(Step step) { Tell(WorkOf(step)); }

void DoFixedSteps() {
  static double due = 0;
  if (Clock::FrameNumber() == 1) due = 0;
  due += Clock::Delta();
  for (int i = 0; i < MostFixedSteps && due >= Clock::FixedDelta; ++i) {
    due -= Clock::FixedDelta;
    Do(Step::Fixed);
  }
  // Drops whole steps beyond the 16 but keeps the fraction: with 0.667 s due, 16 steps take 0.32,
  // 17 more are dropped, and about 0.007 stays for the next frame.
  due = std::fmod(due, Clock::FixedDelta);
}

}  // namespace

void Frame::Add(Step step, const Tracked& owner, std::function<void()> work) {
  WorkOf(step).Add(owner, std::move(work));
}

Tasks& Frame::Tasks() {
  static ::Tasks tasks;
  return tasks;
}

void Frame::Run(double seconds) {
  Clock::Step(seconds);
  Tasks().BeginFrame();
  Do(Step::Input);
  MainThread::RunPosted();
  DoFixedSteps();
  Do(Step::Start);
  Do(Step::Tick);
  Do(Step::Update);
  Tasks().Update();
  Do(Step::Tasks);
  Do(Step::Motion);
  Do(Step::LateUpdate);
  Do(Step::End);
  FreeEnded();
  Do(Step::Draw);
  Tasks().EndFrame();
  Do(Step::EndOfFrame);
  Do(Step::Between);
}
