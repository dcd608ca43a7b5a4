/*
 * Runs timed changes from one list that is advanced in each frame's motion step. A tween's state
 * is shared between the list and every TweenRun copied from it, so After, AndBack and Then alter
 * the tween that is already listed. Each step turns the time since begin into an eased share and
 * hands it to apply. The helpers at the end build such apply functions, which read their start
 * value at the first call and hold a plain reference to their target. A Sequence only shifts the
 * begin of its tweens; it has no clock of its own.
 */
#include "engine/motion/tween.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/core/values/random.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/object.h"

struct TweenRun::State {
  Handle<const Tracked> target;
  std::function<void(float)> apply;
  std::vector<Callback<>> then;
  double begin = Clock::Time();
  float seconds = 0;
  Ease ease = {};
  bool goesBack = false, isUnscaled = false, isOver = false;

  float Duration() const { return goesBack ? 2 * seconds : seconds; }

  void Advance() {
    // Has to come before apply, whose reference to the target dangles once that has gone. The
    // calls in then are dropped too.
    if (!target) return End();
    const double elapsed = (isUnscaled ? Clock::UnscaledTime() : Clock::Time()) - begin;
    if (elapsed < 0) return;
    if (elapsed < Duration()) {
      // Beyond 1 the way is mirrored: with AndBack, a tween of 2 seconds is at 1.5 after 3
      // seconds, which gives 0.5. A tween of 0 seconds doesn't get here, so nothing is divided by
      // zero.
      const auto way = static_cast<float>(elapsed / seconds);
      return apply(Eased(ease, way > 1 ? 2 - way : way));
    }
    // Frames rarely hit the end exactly, so the last value is set without easing. As apply may
    // itself stop the tween, isOver is looked at again before the calls.
    apply(goesBack ? 0.f : 1.f);
    if (isOver) return;
    End();
    // The target is checked before each call, as the one before may have destroyed it.
    for (const auto& call : then)
      if (target) call();
  }

  void End() { isOver = true; }
};

// All that runs, in the order of its making.
struct TweenList : Tracked {
  TweenList() {
    Frame::Add(Step::Motion, *this, [this] { Advance(); });
  }

  static TweenList& Get() {
    // Made at first use, which also enters it in the frame, and never deleted, so it outlasts
    // whatever may still use it at exit.
    static TweenList& list = *new TweenList;
    return list;
  }

  TweenRun Add(TweenRun::State tween) {
    TweenRun run;
    run._state = running.emplace_back(std::make_shared<TweenRun::State>(std::move(tween)));
    return run;
  }

  // What is made on the way joins in.
  void Advance() {
    // Goes by index and reads the size anew, because a tween may add others and so move the
    // vector's memory. The copied pointer keeps the state alive meanwhile.
    for (std::size_t i = 0; i < running.size(); ++i) {
      const auto tween = running[i];
      // A tween whose step fails is ended, so it doesn't fail again in every frame.
      if (!tween->isOver && !Frame::Guard([&] { tween->Advance(); })) tween->End();
    }
    std::erase_if(running, [](const auto& tween) { return tween->isOver; });
  }

  std::vector<std::shared_ptr<TweenRun::State>> running;
};

TweenRun TweenRun::After(float seconds) const {
  _state->begin += seconds;
  return *this;
}
TweenRun TweenRun::AndBack() const {
  _state->goesBack = true;
  return *this;
}
TweenRun TweenRun::Unscaled() const {
  _state->isUnscaled = true;
  // Moves begin from one clock to the other and keeps any delay: with game time 10, real time 50
  // and begin 13, it becomes 53.
  _state->begin += Clock::UnscaledTime() - Clock::Time();
  return *this;
}
TweenRun TweenRun::Then(Callback<> call) const {
  _state->then.push_back(std::move(call));
  return *this;
}

void TweenRun::Stop() const {
  if (_state) _state->End();
}
// A tween that still waits for its begin counts as running.
bool TweenRun::IsRunning() const { return _state && !_state->isOver && _state->target; }
TweenRun::operator Wait() const {
  return Until([run = *this] { return !run.IsRunning(); });
}

Sequence& Sequence::Insert(float at, const TweenRun& tween) {
  // The duration is read here, so AndBack must have been called before. A tween of 1 second
  // inserted at 0.4 moves the end to 1.4 unless it is already later.
  _end = std::max(_end, at + tween._state->Duration());
  _tweens.push_back(tween.After(at));
  return *this;
}
Sequence& Sequence::Append(const TweenRun& tween) { return Insert(_end, tween); }
Sequence& Sequence::Pause(float seconds) {
  _end += seconds;
  return *this;
}
Sequence& Sequence::Call(Callback<> call) {
  // An empty tween of no length carries the call. The list runs in the order of making, so tweens
  // made earlier that end in the same step are through before it.
  return Append(Tween::Run(*_owner, 0, [](float) {}).Then(std::move(call)));
}

void Sequence::Stop() const { std::ranges::for_each(_tweens, &TweenRun::Stop); }
bool Sequence::IsRunning() const { return std::ranges::any_of(_tweens, &TweenRun::IsRunning); }
Sequence::operator Wait() const {
  return Until([sequence = *this] { return !sequence.IsRunning(); });
}

TweenRun Tween::Run(const Tracked& target, float seconds, std::function<void(float)> apply, Ease ease) {
  return TweenList::Get().Add({.target = &target, .apply = std::move(apply), .seconds = seconds, .ease = ease});
}

namespace {

// A smooth line through points, walked at an even speed.
class Trail {
 public:
  // Splits each stretch into 16 straight pieces and notes the distance walked up to each. Needs at
  // least one point.
  explicit Trail(const std::vector<Vector2>& points) : _steps{{points.front(), 0}} {
    constexpr int pieces = 16;
    // Past the end the last point is repeated, as the first is before the beginning, so the outer
    // stretches have all four points too.
    const auto at = [&](std::size_t i) { return points[std::min(i, points.size() - 1)]; };
    for (std::size_t i = 0; i + 1 < points.size(); ++i)
      for (int piece = 1; piece <= pieces; ++piece)
        Add(Between(at(i == 0 ? 0 : i - 1), at(i), at(i + 1), at(i + 2), static_cast<float>(piece) / pieces));
  }

  Vector2 At(float share) const {
    const float way = share * _steps.back().way;
    // With steps at 0, 10 and 30, a share of 0.5 means way 15: a quarter of the piece from 10 to
    // 30. Shares below 0 or above 1, which some eases give, stay at the ends. The step found is
    // the first not below way, so the divisor below is above zero even where points coincide.
    const auto next = std::ranges::lower_bound(_steps, way, {}, &Step::way);
    if (next == _steps.begin()) return next->at;
    if (next == _steps.end()) return _steps.back().at;
    const Step& last = *std::prev(next);
    return Lerp(last.at, next->at, (way - last.way) / (next->way - last.way));
  }

 private:
  struct Step {
    Vector2 at;
    float way;
  };
  void Add(Vector2 at) { _steps.push_back({at, _steps.back().way + Distance(_steps.back().at, at)}); }

  // From b to c; a and d say in which direction it passes them.
  static Vector2 Between(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) {
    // A Catmull-Rom curve: at t = 0 only b remains, at t = 1 the weights of a, b and d cancel out
    // and leave c.
    return (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) * 0.5f;
  }

  std::vector<Step> _steps;
};

// Wanders between -1 and 1, to the other side with each swing; 0 at both ends.
class Tremble {
 public:
  // Rounds to whole swings, at least one, so that the last ends exactly at share 1: 0.5 seconds at
  // 10 a second make 5.
  Tremble(float seconds, float swings, bool fades)
      : _swings(std::max(1.f, std::round(seconds * swings))), _fades(fades) {}

  float At(float share) {
    const float swing = std::floor(share * _swings);
    if (share >= 1) return 0;
    // Keeps state between calls, so the share must rise from call to call. A new swing starts from
    // where the last was heading and turns to the other side; the last one heads for 0. Starting
    // _swing at -1 makes the first call choose a target.
    if (swing != _swing) {
      _swing = swing;
      _from = _to;
      _to = swing + 1 < _swings ? (_to > 0 ? -1.f : 1.f) * Random::Looks().Range(0.5f, 1.f) : 0;
    }
    return Lerp(_from, _to, Eased(Ease::Soft, share * _swings - swing)) * (_fades ? 1 - share : 1);
  }

 private:
  float _swings, _swing = -1, _from = 0, _to = 0;
  bool _fades;
};

}  // namespace

namespace Tween {

// The 0 for z doesn't reach the object, as the setter takes only x and y.
TweenRun Move(Object& object, Vector2 to, float seconds, Ease ease) {
  return To(
      object, &Object::Position, [](Object& moved, Vector2 at) { moved.SetPosition(at); }, Vector3{to.x, to.y, 0},
      seconds, ease);
}
TweenRun MoveLocal(Object& object, Vector2 to, float seconds, Ease ease) {
  return To(
      object, &Object::LocalPosition, [](Object& moved, Vector2 at) { moved.SetLocalPosition(at); },
      Vector3{to.x, to.y, 0}, seconds, ease);
}
TweenRun Scale(Object& object, Vector2 to, float seconds, Ease ease) {
  return To(
      object, &Object::LocalScale, [](Object& scaled, Vector3 scale) { scaled.SetLocalScale(scale); },
      Vector3{to.x, to.y, 1}, seconds, ease);
}
TweenRun Rotate(Object& object, float degrees, float seconds, Ease ease) {
  return To(object, &Object::LocalRotation, &Object::SetLocalRotation, degrees, seconds, ease);
}
TweenRun Slide(RectTransform& rect, Vector2 to, float seconds, Ease ease) {
  return To(rect, &RectTransform::AnchoredPosition, &RectTransform::SetAnchoredPosition, to, seconds, ease);
}

TweenRun MoveAlong(Object& object, std::vector<Vector2> points, float seconds, Ease ease) {
  return Run(
      object, seconds,
      [&object, points = std::move(points), trail = std::optional<Trail>()](float share) mutable {
        if (!trail) {
          // The place at the first call becomes the first point, which also gives the trail a
          // point when none were passed.
          points.insert(points.begin(), object.LocalPosition());
          trail.emplace(points);
        }
        object.SetLocalPosition(trail->At(share));
      },
      ease);
}

TweenRun PunchScale(Object& object, float by, float seconds, int32_t swings, float elasticity) {
  return Run(
      object, seconds,
      [=, &object, from = std::optional<Vector3>()](float share) mutable {
        if (!from) from = object.LocalScale();
        // Each swing is half a sine wave, shrinking to 0 at the end. With by 0.2 and 2 swings,
        // share 0.25 gives 0.15 and share 0.75 gives -0.05; the latter is against by, so an
        // elasticity of 0.5 halves it to -0.025.
        const float swing = std::sin(std::numbers::pi_v<float> * static_cast<float>(swings) * share) * (1 - share) * by;
        const float now = swing * by < 0 ? swing * elasticity : swing;
        object.SetLocalScale(*from + Vector3{now, now, 0});
      },
      Ease::Linear);
}
TweenRun ShakePosition(Object& object, Vector2 by, float seconds, float swings) {
  return Run(
      object, seconds,
      [=, &object, x = Tremble(seconds, swings, true), y = Tremble(seconds, swings, true),
       from = std::optional<Vector2>()](float share) mutable {
        if (!from) from = object.LocalPosition();
        object.SetLocalPosition(*from + Vector2{by.x * x.At(share), by.y * y.At(share)});
      },
      Ease::Linear);
}
TweenRun ShakeRotation(Object& object, float degrees, float seconds, float swings, bool fades) {
  return Run(
      object, seconds,
      [=, &object, tremble = Tremble(seconds, swings, fades), from = std::optional<float>()](float share) mutable {
        if (!from) from = object.LocalRotation();
        object.SetLocalRotation(*from + degrees * tremble.At(share));
      },
      Ease::Linear);
}

}  // namespace Tween
