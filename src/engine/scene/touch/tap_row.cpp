#include "engine/scene/touch/tap_row.h"

#include <algorithm>
#include <ranges>

#include "engine/core/run/clock.h"
#include "engine/scene/drawing/display.h"

namespace {

constexpr double Pause = 0.8;      // ends the row: whoever taps after that has looked where
constexpr double Haste = 0.57;     // from tap to tap
constexpr double Relief = 0.25;    // ends the haste: what they took beyond that, added up from tap to tap
constexpr double Return = 1.4;     // of a finger to its place, where two tap in turn
constexpr double Again = 1;        // later, the same button of a new window is meant, as with the next dish's "Finish"
constexpr double Leap = 0.4;       // the least that it takes to choose another place
constexpr double FirstLeap = 0.6;  // the same for the row's second tap, which may be a second finger's
constexpr double Closing = 0.7;    // of a window, until what lies below can be seen and aimed at
constexpr double Rush = 0.7;       // for three taps: nobody means all of them
constexpr float Stray = 1 / 6.f;   // of the screen's width, from one tap of a thumb to the next
constexpr float Aim = 1 / 9.f;     // the same for who tries the same place again

Handle<Object> ClickedBy(const Handle<Object>& hit) {
  const Handle<Object> clicked = Touches::FindHandler<IClickHandler>(hit.Get());
  return clicked ? clicked : hit;
}

bool IsNear(Vector2 one, Vector2 other, float reach = Stray) {
  return Distance(one, other) < reach * static_cast<float>(Display::Size().x);
}

// Once a button has done its work, its own card or row shows there, or a sign on it such as "Sold out".
bool IsAround(const Handle<Object>& button, const Handle<Object>& object) {
  return button && button->Parent() && object && object->IsIn(*button->Parent()) &&
         !Touches::FindHandler<IClickHandler>(object.Get());
}

}  // namespace

void TapRow::Add(Touch& touch) {
  GoOnTo(touch.PressedAt);
  touch.IsHasty = !_taps.empty() && _relief < Relief;
  const Handle<Object> on = ClickedBy(touch.Hit);
  Tap tap{touch.Pressed, touch.PressedAt, on, on ? on->Path() : "", touch.PressedAt, touch.PressedAt};
  tap.IsInVain = !Touches::FindHandler<IClickHandler>(touch.Hit.Get());
  if (_taps.size() > 1 && _taps.back().On != on) {
    const Tap& earlier = _taps[_taps.size() - 2];
    tap.IsReturn = earlier.On == on || IsNear(earlier.Place, tap.Place);
  }
  const bool isTappingOn = IsTappingOn(tap);
  if (isTappingOn) tap.Since = std::ranges::min(_taps, {}, &Tap::Since).Since;
  const double leap = _taps.size() == 1 ? FirstLeap : Leap;
  bool hasStayed = true;  // here, from the tap in question until now
  for (const Tap& before : std::views::reverse(_taps)) {
    const double age = tap.Time - before.Time;
    // Of two fingers, by the one that taps now. Whoever stays on the same thing uses only one.
    const bool isInTurn = _taps.back().On != on && (&_taps.back() - &before) % 2 == 1;
    // Of an older window, the button that this one has again:
    const bool isSame = before.On != on && before.Path == tap.Path;
    const Handle<Object> there = ClickedBy(Touches::Find(Touch{.Screen = before.Place}.World()));
    const bool isHere = there == on || IsNear(before.Place, tap.Place);
    hasStayed &= isHere;
    if (age >= Pause && !hasStayed && (!isInTurn || (isSame && age >= Again))) continue;

    // Whoever closes a window by a single tap, and sees it go, means what they tap next.
    const bool isDone =
        &before == &_taps.back() && age >= Closing && before.StayedSince == before.Time && !before.IsInVain;
    if (before.On != on && before.On != there && !IsAround(before.On, there) && !isDone)
      _clearedAt = std::max(_clearedAt, before.Time);

    const double since = hasStayed ? before.StayedSince : before.Since;
    if (hasStayed || (isHere && !isTappingOn && age < Pause && !isSame))
      tap.StayedSince = std::min(tap.StayedSince, since);
    if (isHere || age < leap || (tap.IsReturn && before.IsReturn)) tap.Since = std::min(tap.Since, since);
  }
  touch.TappedSince = tap.Since;
  touch.ClearedAt = _clearedAt;
  _taps.push_back(std::move(tap));
}

void TapRow::GoOnTo(double now) {
  if (!_taps.empty() && now - _taps.back().Time >= Pause) _taps.clear();
  _relief = _taps.empty() ? 0 : std::clamp(_relief + now - _taps.back().Time - Haste, 0.0, Relief);
  std::erase_if(_taps, [&](const Tap& tap) { return now - tap.Time >= Return; });
}

// Whoever has tapped in vain tries the same place again. Two fingers go on at another, be it of the same wide answer,
// and a thumb that has only wandered there taps too fast.
bool TapRow::IsTappingOn(const Tap& next) const {
  if (_taps.empty() || !_taps.back().IsInVain) return false;
  if (!IsNear(_taps.back().Place, next.Place, Aim)) return true;
  if (_taps.size() == 1) return false;
  const Tap& earlier = _taps[_taps.size() - 2];
  if (next.Time - earlier.Time < Rush) return true;
  return std::ranges::count(_taps, true, &Tap::IsInVain) > 1 && !IsNear(earlier.Place, next.Place, Aim);
}

void TapRow::SetInVain(const Touch& touch) {
  for (Tap& tap : _taps) tap.IsInVain |= tap.Time == touch.PressedAt;
}

void TapRow::TakeBack(const Touch& touch) {
  std::erase_if(_taps, [&](const Tap& tap) { return tap.Time == touch.PressedAt; });
}

std::vector<Vector2> TapRow::Places(std::span<const std::string> otherThan) const {
  std::vector<Vector2> places;
  for (const Tap& tap : _taps) {
    const bool isOther =
        std::ranges::none_of(otherThan, [&](const std::string& path) { return tap.Path.starts_with(path); });
    if (isOther && Clock::UnscaledTime() - tap.Time < Return) places.push_back(tap.Place);
  }
  return places;
}
