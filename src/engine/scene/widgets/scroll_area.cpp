/*
 * Moves the content by an offset that isn't stored: Offset() reads it from the transforms and
 * SetOffset() shifts the anchored position by the difference. On a frame OnUpdate follows the
 * first of three that applies: a finger's drag, from which it takes the speed, a flight to a fixed
 * offset, or the free run with slowing and spring. SetShare, ScrollTo and ScrollToTopOf bring the
 * layout up to date and stop what was under way before they measure, or they would reckon with old
 * sizes and be moved off again by the next frame.
 */
#include "engine/scene/widgets/scroll_area.h"

#include <cmath>

#include "engine/core/run/clock.h"
#include "engine/core/values/easing.h"
#include "engine/scene/layout/layout.h"

namespace {

constexpr float Slowing = 2.f;  // of a push, in the exponent for each second
constexpr float Spring = 14.f;  // back from beyond an end
constexpr float LeastSpeed = 10;
constexpr float CatchSpeed = 200;  // from here on nobody has chosen what lies under the finger that stops it
constexpr float WheelStep = 160;

float BeyondOne(float offset, float range) { return offset - std::clamp(offset, 0.f, range); }
Vector2 Abs(Vector2 vector) { return {std::abs(vector.x), std::abs(vector.y)}; }

// The further beyond an end, the less it follows the finger.
float Resisted(float beyond, float size) {
  // The result stays below size however far the finger goes. With a size of 1000, 100 beyond the
  // end shows as about 52, and 1000 beyond as about 355.
  const float pull = std::abs(beyond) * 0.55f;
  return std::copysign(pull * size / (pull + size), beyond);
}

}  // namespace

// An axis that is switched off, or whose content fits into the view, has a range of 0, which
// OnWheel takes as nothing to scroll.
Vector2 ScrollArea::Range() const {
  const Vector2 content = Content->Size(), view = Content->Parent()->Size();
  return {Horizontal ? std::max(0.f, content.x - view.x) : 0, Vertical ? std::max(0.f, content.y - view.y) : 0};
}

Vector2 ScrollArea::Offset() const {
  const Rect view = Content->Parent()->GetRect(), content = Content->GetRect();
  const Vector2 place = Content->Owner().LocalPosition();
  const float room = IsCentered ? std::max(0.f, view.width - content.width) : 0;
  // Across, it is how far the content's left edge lies left of its beginning; upright, how far its
  // top stands above the view's top, as y grows upwards. Centred content 600 wide in a view of 800
  // begins 100 further in, so that its offset there is still 0.
  return {view.x + room / 2 - (place.x + content.x), place.y + content.MaxY() - view.MaxY()};
}

void ScrollArea::SetOffset(Vector2 offset) {
  const Vector2 change = offset - Offset();
  if (change == Vector2{}) return;
  Content->SetAnchoredPosition(Content->AnchoredPosition() +
                               Vector2{Horizontal ? -change.x : 0, Vertical ? change.y : 0});
  Moved();
}

Vector2 ScrollArea::Beyond(Vector2 offset) const {
  const Vector2 range = Range();
  return {Horizontal ? BeyondOne(offset.x, range.x) : 0, Vertical ? BeyondOne(offset.y, range.y) : 0};
}

Vector2 ScrollArea::Share() const {
  const Vector2 range = Range(), offset = Offset();
  return {range.x > 0 ? std::clamp(offset.x / range.x, 0.f, 1.f) : 0,
          range.y > 0 ? std::clamp(offset.y / range.y, 0.f, 1.f) : 0};
}

void ScrollArea::SetShare(Vector2 share) {
  Layout::Update();
  Stop();
  const Vector2 range = Range();
  SetOffset({range.x * share.x, range.y * share.y});
}

void ScrollArea::ScrollTo(Object& element, float seconds) {
  Layout::Update();
  Stop();
  const Rect view = Content->Parent()->GetRect();
  const auto corners = element.GetRect()->WorldCorners();
  const Vector2 low = Content->Parent()->Owner().ToLocal(corners[0]),
                high = Content->Parent()->Owner().ToLocal(corners[2]);
  // One that is larger than the view shows its beginning.
  const Vector2 offset = Offset();
  // First the offset grows until the right and lower edges are in sight, then the next two lines
  // hold it back to where the left and upper edges meet the view's. In a view from 0 to 600, an
  // element from -500 to 300 asks for 500 more and gets 300, so its top shows; one from 500 to 700
  // gets -100.
  Vector2 to = offset + Vector2{std::max(0.f, high.x - view.MaxX()), std::max(0.f, view.y - low.y)};
  to.x = std::min(to.x, offset.x + low.x - view.x);
  to.y = std::min(to.y, offset.y + view.MaxY() - high.y);
  FlyTo(to, seconds);
}

void ScrollArea::ScrollToTopOf(Object& element, float seconds) {
  Layout::Update();
  Stop();
  const RectTransform& view = *Content->Parent();
  const float top = view.Owner().ToLocal(element.GetRect()->WorldCorners()[2]).y;
  FlyTo(Offset() + Vector2{0, view.GetRect().MaxY() - top}, seconds);
}

void ScrollArea::FlyTo(Vector2 offset, float seconds) {
  const Vector2 to = offset - Beyond(offset);
  // A flight needs a time above 0, by which OnUpdate knows that one is under way and by which it
  // divides.
  if (seconds <= 0) return SetOffset(to);
  _flight = {Offset(), to, 0, seconds};
}

void ScrollArea::Stop() {
  _speed = {};
  _flight = {};
}

void ScrollArea::OnUpdate() {
  const float delta = Clock::UnscaledDelta();
  if (!Content || delta <= 0) return;
  if (IsDragged()) {  // the finger's speed, smoothed over a few frames
    // The speed comes from the offset without resistance. At 60 frames a second each frame takes
    // over a quarter of the new speed, so a finger that rests before it lifts leaves hardly any
    // push.
    _speed = Lerp(_speed, (_dragged - std::exchange(_before, _dragged)) * (1 / delta), std::min(1.f, 15 * delta));
    return;
  }
  if (_flight.seconds > 0) {
    _flight.time = std::min(_flight.time + delta, _flight.seconds);
    const Vector2 next = Lerp(_flight.from, _flight.to, Eased(Ease::OutQuad, _flight.time / _flight.seconds));
    // This has to come before SetOffset, as Offset() must still give the last frame's place.
    _speed = (next - Offset()) * (1 / delta);  // for who catches it
    SetOffset(next);
    if (_flight.time == _flight.seconds) Stop();
    return;
  }
  const Vector2 offset = Offset(), beyond = Beyond(offset);
  if (_speed == Vector2{} && beyond == Vector2{}) return;
  const auto move = [&](float from, float outside, float& speed) {
    // The exponent makes the slowing independent of the frame rate: within the range about 14 % of
    // the speed is left after a second.
    speed *= std::exp(-(outside == 0 ? Slowing : Spring) * delta);
    if (std::abs(speed) < LeastSpeed) speed = 0;
    // At 60 frames a second about a fifth of the way back is covered in each frame. The last half
    // unit goes at once, or the content would creep towards its end without reaching it.
    const float back = std::abs(outside) < 0.5f ? outside : outside * (1 - std::exp(-Spring * delta));
    return from + speed * delta - back;
  };
  Vector2 next{move(offset.x, beyond.x, _speed.x), move(offset.y, beyond.y, _speed.y)};
  if (!IsElastic) next = next - Beyond(next);
  SetOffset(next);
}

void ScrollArea::OnCatch(Touch& touch) {
  // The spring counts as motion too: content that stands 15 beyond its end without speed makes
  // 210, enough to take the click away.
  if (Length(_speed) + Spring * Length(Beyond(Offset())) > CatchSpeed) touch.GivesClick = false;
  _speed = {};
}

void ScrollArea::OnBeginDrag(Touch& touch) {
  const Vector2 way = Abs(touch.Screen - touch.Pressed);
  const bool isAcross = way.x > way.y ? !Horizontal : !Vertical;
  const Handle<Object> above = isAcross ? Touches::FindHandler<IDragHandler>(Owner().Parent()) : nullptr;
  if (above) {
    // If the touch is this area's own, it changes hands here. If a cell holds it and passes its
    // events on, it stays the cell's, and _drag.above remembers where OnDrag and OnEndDrag have to
    // send them.
    if (touch.DragObject.Get() == &Owner())
      touch.DragObject = above;
    else
      _drag = {.above = above};
    Touches::Pass(above.Get(), &IDragHandler::OnBeginDrag, touch);
    return;
  }
  Stop();
  _drag = {.finger = touch.Finger, .holder = touch.DragObject};
  _dragged = _before = Offset();
}

void ScrollArea::OnDrag(Touch& touch) {
  if (_drag.above && touch.DragObject.Get() != &Owner()) {
    Touches::Pass(_drag.above.Get(), &IDragHandler::OnDrag, touch);
    return;
  }
  const Vector2 moved = Content->Parent()->Owner().World().Inverse().Direction(touch.Moved);
  const Vector2 step{Horizontal ? -moved.x : 0, Vertical ? moved.y : 0};
  // The resistance isn't added up here but worked out anew from the whole way, so a finger that
  // turns back finds the content where it was before.
  _dragged = _dragged + step;
  const Vector2 beyond = Beyond(_dragged), size = Content->Parent()->Size();
  SetOffset(_dragged - beyond +
            (IsElastic ? Vector2{Resisted(beyond.x, size.x), Resisted(beyond.y, size.y)} : Vector2{}));
}

void ScrollArea::OnEndDrag(Touch& touch) {
  if (const Handle<Object> above = std::exchange(_drag, {}).above)
    Touches::Pass(above.Get(), &IDragHandler::OnEndDrag, touch);
}

bool ScrollArea::IsDragged() const {
  return std::ranges::any_of(Touches::All(), [this](const Touch& touch) {
    const bool isPassed = _drag.holder && touch.Finger == _drag.finger && touch.DragObject == _drag.holder;
    return touch.IsDragging && (isPassed || touch.DragObject.Get() == &Owner());
  });
}

void ScrollArea::OnWheel(float notches, Vector2 world) {
  const Vector2 range = Range();
  if (range == Vector2{}) {
    Touches::Pass(Owner().Parent(), &IWheelHandler::OnWheel, notches, world);
    return;
  }
  Stop();
  // The wheel moves the content across only when there is nothing to scroll upright. From an
  // offset of 100, one notch up asks for -60, which ends at 0.
  const Vector2 offset = Offset(),
                to = offset - (range.y > 0 ? Vector2{0, notches * WheelStep} : Vector2{notches * WheelStep, 0});
  _flight = {offset, to - Beyond(to), 0, 0.15f};
}
