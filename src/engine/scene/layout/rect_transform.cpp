/*
 * Works out a UI rectangle's size and corners from its parent's. The public setters store values
 * and call Moved on the owner, which drops the cached placement of the object and of what lies
 * below it. Nothing is recomputed until someone reads: Size passes through Object::InSpace, which
 * places the parents first and then calls UpdateSize here.
 */
#include "engine/scene/layout/rect_transform.h"

namespace {

Vector2 operator*(Vector2 a, Vector2 b) { return {a.x * b.x, a.y * b.y}; }

}  // namespace

// The anchors cancel out, so neither offset needs the parent. Position 10, size delta 100 and
// pivot 0.5 give -40 and 60.
Vector2 RectTransform::OffsetMin() const { return _anchoredPosition - _sizeDelta * _pivot; }
Vector2 RectTransform::OffsetMax() const { return _anchoredPosition + _sizeDelta * (Vector2{1, 1} - _pivot); }

void RectTransform::SetAnchors(Vector2 min, Vector2 max) {
  _anchorMin = min;
  _anchorMax = max;
  Owner().Moved();
}

void RectTransform::SetPivot(Vector2 pivot) {
  _pivot = pivot;
  Owner().Moved();
}

void RectTransform::SetAnchoredPosition(Vector2 position) {
  if (_anchoredPosition == position) return;
  _anchoredPosition = position;
  Owner().Moved();
}

void RectTransform::SetSizeDelta(Vector2 sizeDelta) {
  if (_sizeDelta == sizeDelta) return;
  _sizeDelta = sizeDelta;
  Owner().Moved();
  Layout::Mark(Owner());
}

void RectTransform::SetOffsets(Vector2 min, Vector2 max) {
  // The delta comes first, as the position is derived from it: offsets 10 and -20 with pivot 0.5
  // give a delta of -30 and a position of -5.
  _sizeDelta = max - min;
  _anchoredPosition = min + _sizeDelta * _pivot;
  Owner().Moved();
  Layout::Mark(Owner());
}

// In a parent 800 wide with anchors 0 and 1, a size of 300 is stored as a delta of -500, so it
// still follows the parent afterwards.
void RectTransform::SetSize(Vector2 size) { SetSizeDelta(size - ParentSize() * (_anchorMax - _anchorMin)); }

void RectTransform::Stretch(float left, float bottom, float right, float top) {
  _anchorMin = {0, 0};
  _anchorMax = {1, 1};
  SetOffsets({left, bottom}, {-right, -top});
}

Vector2 RectTransform::Size() const {
  // Called for its effect: it brings _size up to date.
  Owner().InSpace();
  return _size;
}

Rect RectTransform::GetRect() const {
  const Vector2 size = Size(), corner = size * _pivot;
  return {-corner.x, -corner.y, size.x, size.y};
}

std::array<Vector2, 4> RectTransform::WorldCorners() const {
  const Rect rect = GetRect();
  const Affine world = Owner().World();
  return {world * Vector2{rect.x, rect.y}, world * Vector2{rect.x, rect.MaxY()},
          world * Vector2{rect.MaxX(), rect.MaxY()}, world * Vector2{rect.MaxX(), rect.y}};
}

Rect RectTransform::WorldBounds() const {
  const auto corners = WorldCorners();
  Vector2 min = corners[0], max = corners[0];
  for (const Vector2 corner : corners) {
    min = {std::min(min.x, corner.x), std::min(min.y, corner.y)};
    max = {std::max(max.x, corner.x), std::max(max.y, corner.y)};
  }
  return {min.x, min.y, max.x - min.x, max.y - min.y};
}

RectTransform* RectTransform::Parent() const { return Owner().Parent() ? Owner().Parent()->GetRect() : nullptr; }

void RectTransform::SetOwnSize(std::optional<Vector2> size) {
  if (_ownSize == size) return;
  _ownSize = size;
  Owner().Moved();
}

void RectTransform::SetShift(Vector2 shift, float scale) {
  if (_shift == shift && _shiftScale == scale) return;
  _shift = shift;
  _shiftScale = scale;
  Owner().Moved();
}

// It grows from its middle, wherever its pivot is.
Affine RectTransform::Shifted() const {
  // Reads _size and not Size(), which would enter InSpace again from within InSpace, without end.
  // Width 100, pivot 0 and scale 1.2 shift the origin by -10, so that 0 to 100 becomes -10 to 110.
  const Vector2 middle = _size * (Vector2{0.5f, 0.5f} - _pivot);
  return {
      _shiftScale, 0, 0, _shiftScale, _shift.x + middle.x * (1 - _shiftScale), _shift.y + middle.y * (1 - _shiftScale)};
}

Vector2 RectTransform::ParentSize() const { return Parent() ? Parent()->Size() : Vector2{}; }

void RectTransform::UpdateSize() {
  _size = _ownSize ? *_ownSize : ParentSize() * (_anchorMax - _anchorMin) + _sizeDelta;
}

Vector2 RectTransform::AnchorPoint() const {
  if (!Parent()) return {};
  const Rect rect = Parent()->GetRect();
  // Anchors 0 and 0.5 with pivot 0.5 give a share of 0.25.
  const Vector2 share = _anchorMin + (_anchorMax - _anchorMin) * _pivot;
  return Vector2{rect.x, rect.y} + Vector2{rect.width, rect.height} * share;
}

Vector2 RectTransform::LocalPosition() const { return AnchorPoint() + _anchoredPosition; }
// Doesn't call Moved itself; both callers in Object do so afterwards.
void RectTransform::SetLocalPosition(Vector2 position) { _anchoredPosition = position - AnchorPoint(); }
