/*
 * Moves and zooms the camera within the zone's bounds, and moves nothing until SetBoundingRect has
 * given them. In each frame either a journey sent by the game runs in Travel, or the player's
 * input is worked off by Pinch and then Glide. Drag events only collect movement in _dragged,
 * which Glide turns into velocity. Changes of position go through Apply, which keeps the view
 * inside the zone.
 */
#include "world/view/camera/camera_dragger.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/core/run/clock.h"
#include "engine/scene/objects/object.h"

namespace {

constexpr float MinCameraSize = 500, ZoomInScale = 4;
constexpr float MouseZoomMultiplier = 35, PinchZoomMultiplier = 0.5f;  // a notch is an eighth of a room's range
constexpr float SmoothingAlpha = 0.2f, DragSpeedMult = 2;
constexpr float Friction = 7, FingerDownMult = 5;
constexpr float ZoomTotalTime = 0.5f;     // seconds
constexpr float MoveSpeedPerUnit = 5000;  // units a second

}  // namespace

Vector2 CameraDragger::ScreenToWorldPosition(Vector2 screenPosition) const {
  return MainCamera->View().ScreenToWorld(screenPosition);
}
Vector2 CameraDragger::WorldToScreenPosition(Vector2 worldPosition) const {
  return MainCamera->View().WorldToScreen(worldPosition);
}

bool CameraDragger::ShowsWell(Vector2 position) const {
  constexpr float Room = 150;  // only beside it: the camera sees nearly all of a zone's height
  const float height = MainCamera->Size, width = height * MainCamera->View().Aspect();
  const Vector2 way = position - Vector2(MainCamera->Owner().Position());
  // Size is half the visible height, so a half width of 1000 lets positions through up to 850 to
  // either side.
  return std::abs(way.x) <= width - Room && std::abs(way.y) <= height;
}

// --- where it is

void CameraDragger::SetBoundingRect(const Rect& backgroundRect) {
  _bounds = backgroundRect;
  SetCameraPosition(MainCamera->Owner().Position(), std::numeric_limits<float>::max());
}

void CameraDragger::SetCameraPosition(Vector2 position, float zoomLevel) {
  if (!_bounds) return;
  Zoom(zoomLevel);
  Apply(position);
}

// The screen's shape may change at any time.
void CameraDragger::Zoom(float size) {
  const float largest = std::min(_bounds->height, _bounds->width / MainCamera->View().Aspect()) / 2;
  // The upper limit comes last and so wins in a zone too small for MinCameraSize. A zone of 4000
  // by 2000 at aspect 2.5 allows min(2000, 1600) / 2 = 800.
  MainCamera->Size = std::min(std::max(size, MinCameraSize), largest);
}

void CameraDragger::Apply(Vector2 position) {
  Zoom(MainCamera->Size);
  const float height = MainCamera->Size, width = height * MainCamera->View().Aspect();
  position = {std::max(_bounds->x + width, std::min(position.x, _bounds->MaxX() - width)),
              std::max(_bounds->y + height, std::min(position.y, _bounds->MaxY() - height))};
  MainCamera->Owner().SetPosition(position);
  OnViewScroll(position, MainCamera->Size, std::abs(position.x / _bounds->MaxX()));
}

// --- where the game sends it

void CameraDragger::ZoomToPoint(Vector2 zoomPos, Callback<> onZoomComplete) {
  // Replaces a journey under way without calling its onComplete.
  _journey = {MainCamera->Owner().Position(), zoomPos, MainCamera->Size, ZoomInScale, ZoomTotalTime,
              std::move(onZoomComplete)};
}

void CameraDragger::MoveToPoint(Vector2 position, float speed, Callback<> onMoveComplete) {
  const Vector2 from = MainCamera->Owner().Position();
  // Only the sideways distance counts: 2500 units at the default speed take 0.5 seconds. A purely
  // vertical move takes 0 and is finished in the next Travel.
  const float duration = std::abs(position.x - from.x) / (speed == 0 ? MoveSpeedPerUnit : speed);
  _journey = {from, position, MainCamera->Size, MainCamera->Size, duration, std::move(onMoveComplete)};
  if (speed == 0) OnCameraSentAway();
}

void CameraDragger::Travel() {
  _velocity = {};
  _dragged = std::nullopt;
  _journey->time += Clock::Delta();
  const float part = _journey->time < _journey->duration ? _journey->time / _journey->duration : 1;
  SetCameraPosition(Lerp(_journey->from, _journey->to, part), Lerp(_journey->fromSize, _journey->toSize, part));
  // The journey is cleared before its callback runs, so the callback can start another one.
  if (part == 1) std::exchange(_journey, std::nullopt)->onComplete();
}

// --- where the player moves it

bool CameraDragger::IsDraggable(const Touch& touch) const {
  const bool isZooming = _journey && _journey->toSize == ZoomInScale;
  return touch.Finger == 0 && _bounds && !isZooming && !_lockCamera;
}

void CameraDragger::OnBeginDrag(Touch& touch) {
  if (IsDraggable(touch)) _velocity = {};
}

void CameraDragger::OnDrag(Touch& touch) {
  if (!IsDraggable(touch)) return;
  _dragged = _dragged.value_or(Vector2{}) + touch.Moved;
  OnCameraDragged();
}

void CameraDragger::OnWheel(float notches, Vector2) {
  if (_bounds && !_journey && !_lockCamera) Zoom(MainCamera->Size - notches * MouseZoomMultiplier);
}

void CameraDragger::OnUpdate() {
  if (!_bounds) return;
  if (_journey) return Travel();
  Pinch();
  Glide();
}

// Two fingers pinch the room where one would drag it, not what lies over it.
void CameraDragger::Pinch() {
  const auto& fingers = Touches::All();
  // Resets the distance, so that a new pinch first only measures; it zooms from its second frame
  // on.
  const auto before = std::exchange(_fingersDistance, std::nullopt);
  const auto isInZone = [this](const Touch& finger) { return finger.DragObject && finger.DragObject->IsIn(Owner()); };
  if (_lockCamera || fingers.size() != 2 || !std::ranges::all_of(fingers, isInZone)) return;
  _fingersDistance = Distance(fingers[0].Screen, fingers[1].Screen);
  if (before) Zoom(MainCamera->Size + (*before - *_fingersDistance) * PinchZoomMultiplier);
  // Otherwise the first finger's movement would pan the camera during the pinch.
  _velocity = {};
  _dragged = std::nullopt;
}

// The camera doesn't stick to the finger: it gathers speed from it, and loses that by friction.
void CameraDragger::Glide() {
  const float seconds = Clock::Delta();
  // The minus moves the camera against the finger. From rest, 10 units in 0.02 seconds give -200
  // units a second; kept up, this nears -1000, twice the finger's speed.
  if (_dragged && seconds > 0)
    _velocity = _velocity * (1 - SmoothingAlpha) + *_dragged * (-SmoothingAlpha * DragSpeedMult / seconds);
  Apply(Vector2(MainCamera->Owner().Position()) + _velocity * seconds);
  if (!std::exchange(_dragged, std::nullopt)) {
    const bool isHeld = std::ranges::any_of(Touches::All(), [](const Touch& touch) { return touch.Finger == 0; });
    // At 0.02 seconds a free camera keeps 0.86 of its speed, one held by a resting finger 0.3. The
    // lower limit of 0 stops a long frame from reversing it.
    _velocity = _velocity * std::max(0.f, 1 - Friction * (isHeld ? FingerDownMult : 1) * seconds);
  }
}
