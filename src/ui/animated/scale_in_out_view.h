#pragma once
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"
#include "engine/core/values/curve.h"
#include "engine/scene/layout/rect_transform.h"

class Camera;

// Something that pops up and goes again: a dog's thought, a hint at a button. Its object is hidden in between. Near
// the top of the screen it opens downwards.
//
//   <ScaleInOutView bounds="Bubble" toFlipOnUpsideDown="Bubble, Bubble/Icon"/>
//   _hint->ShowFor(2);
class ScaleInOutView : public Component {
 public:
  enum class State : int32_t { Hidden = 0, AnimatingIn = 1, AnimatingOut = 2, Open = 4 };

  Event<> OnOpening, OnClosed;

  Curve ScaleInCurve, ScaleOutCurve;
  float scaleTime = 0.5f;
  Vector3 defaultScale{1, 1, 1};

  // Either turns round from where it is; the callback of the way that was cut short never runs.
  void ScaleIn(Callback<> onComplete = {});  // stays for as long as ShowFor said last, unless it is held
  void ScaleOut(Callback<> onComplete = {});
  virtual void ShowFor(float time, Callback<> onOpened = {});  // counted from when it is fully open
  virtual void ShowIndefinite(Callback<> onOpened = {});
  void UnShowIndefinite() { _holdOpen = false; }

  State CurrentState() const { return _state; }
  bool Animating() const { return _state == State::AnimatingIn || _state == State::AnimatingOut; }
  bool Showing() const { return _state == State::AnimatingIn || _state == State::Open; }

  Handle<Camera> GetCamera() const;  // the scene's own, or the main one
  bool ShouldFlip() const;
  void Flip(bool flipped);

  void Initialise(Container& container) override;
  void OnUpdate() override;

 protected:
  State _state = State::Hidden;
  double _openTime = 0;  // when it was fully open
  float _openForTime = 0;
  bool _holdOpen = false;

 private:
  Task Scale(Vector3 from, Vector3 to, const Curve* curve, std::function<void()> onEnd);

  std::vector<Handle<Object>> toFlipOnUpsideDown;
  Handle<RectTransform> bounds;  // none: it never flips

  Handle<Camera> _injectedCamera;
  TaskRun _scaleRoutine;
  bool _lastFlip = false;
  DESCRIBE(ScaleInCurve, ScaleOutCurve, scaleTime, defaultScale, toFlipOnUpsideDown, bounds)
};
