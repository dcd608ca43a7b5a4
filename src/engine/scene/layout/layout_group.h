#pragma once
#include <array>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/scene/layout/layout_element.h"
#include "engine/scene/layout/rect_transform.h"

struct Margins {  // "24" for all, or "24 16 24 16"
  float Top = 0, Right = 0, Bottom = 0, Left = 0;
  float Along(Axis axis) const { return axis == Axis::X ? Left + Right : Top + Bottom; }
  friend bool operator==(const Margins&, const Margins&) = default;
  DESCRIBE(Top, Right, Bottom, Left)
};
template <>
struct TextForm<Margins> {
  static bool Read(std::string_view text, Margins& margins, TextSource* source);
};

enum class Alignment : int32_t {
  UpperLeft,
  UpperCenter,
  UpperRight,
  MiddleLeft,
  MiddleCenter,
  MiddleRight,
  LowerLeft,
  LowerCenter,
  LowerRight,
};

// Arranges its element's children. A group of another kind says what its children need and places
// them, first along x, then along y:
//
//   class Fan : public LayoutGroup {
//     Room Measure(Axis axis) const override;   // what all children need, with the padding
//     void Place(Axis axis) override;           // for each of Children(): PlaceChild(*child, axis, ...)
//   };
class LayoutGroup : public Component, public ILayoutElement {
 public:
  // After changing fields of a group by code: Layout::Mark(Owner()).
  Margins Padding;
  Alignment ChildAlignment = Alignment::UpperLeft;
  bool KeepsSize = false;  // as a button does, whatever its text needs

  Room Wanted(Axis axis) const override;
  void OnEnable() override;
  void OnDisable() override;

 protected:
  virtual Room Measure(Axis axis) const = 0;
  virtual void Place(Axis axis) = 0;

  const std::vector<RectTransform*>& Children() const { return _children; }  // shown, and not ignored
  float SizeAlong(Axis axis) const;                                          // its own, with the padding
  float StartOf(Axis axis, float needed) const;  // of children that take up so much, as they are aligned

  // Who says nothing wants to stay as large as it is, or if it is to be stretched, no more than that.
  static Room WantedBy(const RectTransform& child, Axis axis, bool isStretched = false);
  // The start is counted from the group's left or upper edge. Without a size the child keeps its own.
  static void PlaceChild(RectTransform& child, Axis axis, float start);
  static void PlaceChild(RectTransform& child, Axis axis, float start, float size);

 private:
  friend struct LayoutPass;
  static void Resize(RectTransform& rect, Axis axis, float size);
  void FindChildren();

  std::vector<RectTransform*> _children;
  std::array<Room, 2> _wanted;
  DESCRIBE(Padding, ChildAlignment, KeepsSize)
};
