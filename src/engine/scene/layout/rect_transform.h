#pragma once
#include <array>
#include <optional>

#include "engine/scene/layout/layout.h"
#include "engine/scene/objects/object.h"

// The place of a UI element: its corners hang on points of the parent's rectangle (0 0 = lower left,
// 1 1 = upper right), so that it moves and stretches with the parent. It can be added to a plain
// object later.
class RectTransform : public Component {
 public:
  Vector2 AnchorMin() const { return _anchorMin; }
  Vector2 AnchorMax() const { return _anchorMax; }
  Vector2 Pivot() const { return _pivot; }
  Vector2 AnchoredPosition() const {
    return _anchoredPosition;
  }  // of the pivot, from the anchors' point of the same share
  Vector2 SizeDelta() const { return _sizeDelta; }  // the size, less what the anchors give
  Vector2 OffsetMin() const;                        // the lower left corner, from the lower left anchor
  Vector2 OffsetMax() const;

  void SetAnchors(Vector2 min, Vector2 max);  // keeps the anchored position and the size delta
  void SetPivot(Vector2 pivot);
  void SetAnchoredPosition(Vector2 position);
  void SetSizeDelta(Vector2 sizeDelta);
  void SetOffsets(Vector2 min, Vector2 max);
  void SetSize(Vector2 size);  // whatever the anchors
  void Stretch(float left = 0, float bottom = 0, float right = 0,
               float top = 0);  // fills the parent but for these margins

  Rect GetRect() const;  // in its own space: the pivot is at 0 0
  Vector2 Size() const;
  std::array<Vector2, 4> WorldCorners() const;  // lower left, upper left, upper right, lower right
  Rect WorldBounds() const;

  RectTransform* Parent() const;

  // Draws it a little beside its place or larger, for movements that nobody else has to know of: a
  // press, a pulse.
  void SetShift(Vector2 shift, float scale = 1);

  // For a canvas, whose size is its camera's.
  void SetOwnSize(std::optional<Vector2> size);

  Layout::Part LayoutPart;

 private:
  friend class Object;
  Vector2 LocalPosition() const;
  void SetLocalPosition(Vector2 position);
  Vector2 AnchorPoint() const;  // that of the pivot's share, in the parent's space
  Vector2 ParentSize() const;
  void UpdateSize();
  Affine Shifted() const;

  Vector2 _anchorMin{0.5f, 0.5f}, _anchorMax{0.5f, 0.5f}, _pivot{0.5f, 0.5f}, _anchoredPosition, _sizeDelta{100, 100};
  Vector2 _size;  // right while the object is placed
  std::optional<Vector2> _ownSize;
  Vector2 _shift;
  float _shiftScale = 1;
};
