/*
 * Takes a pop-up through its states with a single scaling task, which either direction stops
 * before it starts its own. ShowFor and ShowIndefinite settle how long it stays and then call
 * ScaleIn; OnUpdate closes it when the time is up.
 */
#include "ui/animated/scale_in_out_view.h"

#include <cmath>

#include "engine/core/run/clock.h"
#include "engine/scene/drawing/camera.h"

namespace {

constexpr float FlipHeight = 0.9f;  // of the screen

}  // namespace

void ScaleInOutView::Initialise(Container& container) { _injectedCamera = container.Find<Camera>().Get(); }

void ScaleInOutView::ShowFor(float time, Callback<> onOpened) {
  _openForTime = time;
  // Counts when it is already open: ScaleIn then returns early, and the time starts anew from
  // here.
  _openTime = Clock::Time();
  ScaleIn(std::move(onOpened));
}

void ScaleInOutView::ShowIndefinite(Callback<> onOpened) {
  _holdOpen = true;
  ScaleIn(std::move(onOpened));
}

void ScaleInOutView::ScaleIn(Callback<> onComplete) {
  if (Showing()) return onComplete();
  // When it turns back in the middle of closing it grows from its present size, otherwise from
  // nothing.
  const Vector3 from = _state == State::AnimatingOut ? Owner().LocalScale() : Vector3{};
  _scaleRoutine.Stop();
  _lastFlip = false;
  _state = State::AnimatingIn;
  Owner().SetActive(true);
  Owner().SetLocalScale(Vector3{});
  OnOpening();
  _scaleRoutine = Start(Scale(from, defaultScale, &ScaleInCurve, [=, this] {
    _state = State::Open;
    _openTime = Clock::Time();
    onComplete();
  }));
}

void ScaleInOutView::OnUpdate() {
  // After UnShowIndefinite the time last given to ShowFor applies, counted from _openTime. If none
  // was given it is 0, and the pop-up closes as soon as the clock has moved on.
  if (!_holdOpen && _state == State::Open && Clock::Time() - _openTime > _openForTime) ScaleOut();
}

void ScaleInOutView::ScaleOut(Callback<> onComplete) {
  if (!Showing()) return onComplete();
  const Vector3 from = Owner().LocalScale();
  _scaleRoutine.Stop();
  _state = State::AnimatingOut;
  Owner().SetActive(true);
  _scaleRoutine = Start(Scale(from, {}, &ScaleOutCurve, [=, this] {
    Owner().SetActive(false);
    Owner().SetLocalScale(from);
    _state = State::Hidden;
    OnClosed();
    onComplete();
  }));
}

// Once flipped it stays so until it opens anew.
Task ScaleInOutView::Scale(Vector3 from, Vector3 to, const Curve* curve, std::function<void()> onEnd) {
  const double start = Clock::Time();
  while (true) {
    // Asked anew each frame, as the corner can move while the object scales. Without the latch, a
    // flip that moves the corner could undo itself in the next frame.
    _lastFlip = _lastFlip || ShouldFlip();
    Flip(_lastFlip);
    const auto elapsed = static_cast<float>(Clock::Time() - start);
    // Leaves before the division, so a scaleTime of 0 jumps straight to the end. With 0.5 seconds,
    // the curve is read at 0.25 after 0.125 seconds.
    if (elapsed >= scaleTime) break;
    Owner().SetLocalScale(from + (to - from) * curve->At(elapsed / scaleTime));
    co_await NextFrame();
  }
  Owner().SetLocalScale(to);
  onEnd();
}

Handle<Camera> ScaleInOutView::GetCamera() const { return _injectedCamera ? _injectedCamera : Camera::Main(); }

bool ScaleInOutView::ShouldFlip() const {
  const Handle<Camera> camera = GetCamera();
  return bounds && camera && camera->View().WorldToViewport(bounds->WorldCorners()[1]).y >= FlipHeight;
}

void ScaleInOutView::Flip(bool flipped) {
  for (const Handle<Object>& part : toFlipOnUpsideDown) {
    Vector3 scale = part->LocalScale();
    // Sets the sign instead of multiplying by it, so repeated calls agree: 0.8 becomes -0.8 and
    // stays there.
    scale.y = std::copysign(scale.y, flipped ? -1.f : 1.f);
    part->SetLocalScale(scale);
  }
}
