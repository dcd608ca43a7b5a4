#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <type_traits>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/run/task.h"
#include "engine/core/values/easing.h"
#include "engine/core/values/values.h"

class Object;
class RectTransform;

// Changes that run for a while by themselves:
//
//   Tween::Scale(Owner(), 1.25f, 0.5f, Ease::OutBack);
//   Tween::To(*_camera, &Camera::Size, 5.f, 2.f).Then([this] { ShowTitle(); });
//   co_await Tween::Move(Owner(), target, 1).After(0.3f);
//
// A tween reads where it starts from when it begins: in the frame's motion step, or later (After).
// One that takes no time is through in the same step. It ends with its target, whose other tweens
// aren't stopped by a new one.
class TweenRun {
 public:
  // For the statement that makes the tween.
  TweenRun After(float seconds) const;   // begins later
  TweenRun AndBack() const;              // returns to its start in the same time
  TweenRun Unscaled() const;             // in real time, whatever the game's speed
  TweenRun Then(Callback<> call) const;  // once it is through, if the target is still there

  void Stop() const;  // leaves everything as it is
  bool IsRunning() const;
  operator Wait() const;

 private:
  friend class Sequence;
  friend struct TweenList;
  struct State;
  std::shared_ptr<State> _state;
};

// Tweens, pauses and calls on one line of time, which starts now.
//
//   Sequence(*this).Append(Tween::Scale(Owner(), 1, 0.3f)).Pause(0.2f).Call([this] { _dust->Play(); })
//       .Insert(0.4f, Tween::Rotate(Owner(), 90, 1));
class Sequence {
 public:
  explicit Sequence(const Tracked& owner) : _owner(&owner) {}

  Sequence& Insert(float at, const TweenRun& tween);
  Sequence& Append(const TweenRun& tween);  // when all so far is through
  Sequence& Pause(float seconds);
  Sequence& Call(Callback<> call);

  void Stop() const;
  bool IsRunning() const;
  operator Wait() const;

 private:
  Handle<const Tracked> _owner;
  std::vector<TweenRun> _tweens;
  float _end = 0;
};

namespace Tween {

// Calls with the share of the way that is done: 0 at the start, 1 at the end; some eases go beyond.
TweenRun Run(const Tracked& target, float seconds, std::function<void(float share)> apply, Ease ease = {});

template <class Value>
Value Between(const Value& from, const Value& to, float share) {
  if constexpr (std::is_same_v<Value, Color>)
    return {Between(from.r, to.r, share), Between(from.g, to.g, share), Between(from.b, to.b, share),
            Between(from.a, to.a, share)};
  else
    return from + (to - from) * share;
}

// Any property: Tween::To(rect, &RectTransform::SizeDelta, &RectTransform::SetSizeDelta, size, 0.5f).
template <class Target, class Get, class Set, class Value>
  requires std::is_invocable_v<Get, Target&>
TweenRun To(Target& target, Get get, Set set, const Value& to, float seconds, Ease ease = {}) {
  using Property = std::remove_cvref_t<std::invoke_result_t<Get, Target&>>;
  return Run(
      target, seconds,
      [&target, get, set, to = Property(to), from = std::optional<Property>()](float share) mutable {
        if (!from) from = std::invoke(get, target);
        std::invoke(set, target, Between(*from, to, share));
      },
      ease);
}
// A public field.
template <class Target, class Class, class Value>
TweenRun To(Target& target, Value Class::* field, const std::type_identity_t<Value>& to, float seconds,
            Ease ease = {}) {
  return To(target, field, [field](Target& changed, const Value& value) { changed.*field = value; }, to, seconds, ease);
}

// A picture, text or figure, or all of an AlphaGroup.
template <class Shown>
TweenRun Fade(Shown& shown, float alpha, float seconds, Ease ease = {}) {
  if constexpr (requires { shown.Alpha; })
    return To(shown, &Shown::Alpha, alpha, seconds, ease);
  else
    return To(
        shown, [](Shown& now) { return now.Tint.a; }, [](Shown& now, float value) { now.Tint.a = value; }, alpha,
        seconds, ease);
}

TweenRun Move(Object& object, Vector2 to, float seconds, Ease ease = {});  // in the world
TweenRun MoveLocal(Object& object, Vector2 to, float seconds, Ease ease = {});
// Smoothly through all points, in its parent, at an even speed.
TweenRun MoveAlong(Object& object, std::vector<Vector2> points, float seconds, Ease ease = {});
TweenRun Scale(Object& object, Vector2 to, float seconds, Ease ease = {});
inline TweenRun Scale(Object& object, float to, float seconds, Ease ease = {}) {
  return Scale(object, Vector2{to, to}, seconds, ease);
}
TweenRun Rotate(Object& object, float degrees, float seconds, Ease ease = {});
TweenRun Slide(RectTransform& rect, Vector2 to, float seconds, Ease ease = {});  // its anchored position

// Swings out by this much and back, ever less. Elasticity is how far it also swings the other way.
TweenRun PunchScale(Object& object, float by, float seconds, int32_t swings = 10, float elasticity = 1);
// Trembles at random around where it is, `swings` times a second.
TweenRun ShakePosition(Object& object, Vector2 by, float seconds, float swings = 10);
TweenRun ShakeRotation(Object& object, float degrees, float seconds, float swings = 10, bool fades = true);

}  // namespace Tween
