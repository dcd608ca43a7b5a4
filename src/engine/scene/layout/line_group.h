#pragma once
#include "engine/scene/layout/layout_group.h"

// Children side by side or one below the other.
class LineGroup : public LayoutGroup {
 public:
  float Spacing = 0;
  // Whether children get the size that they want, or keep theirs.
  bool ControlsWidth = true, ControlsHeight = true;
  // Whether they share all the room that there is: across the line each gets the whole of it.
  bool ExpandsWidth = false, ExpandsHeight = false;

 protected:
  explicit LineGroup(Axis along) : _along(along) {}
  Room Measure(Axis axis) const override;
  void Place(Axis axis) override;

 private:
  void PlaceAlong();
  void PlaceAcross(Axis axis);
  bool Controls(Axis axis) const { return axis == Axis::X ? ControlsWidth : ControlsHeight; }
  bool Expands(Axis axis) const { return axis == Axis::X ? ExpandsWidth : ExpandsHeight; }
  Room RoomOf(const RectTransform& child, Axis axis) const;

  Axis _along;
  DESCRIBE_MORE(LayoutGroup, Spacing, ControlsWidth, ControlsHeight, ExpandsWidth, ExpandsHeight)
};

class HorizontalGroup : public LineGroup {
 public:
  HorizontalGroup() : LineGroup(Axis::X) {}
  DESCRIBE_MORE(LineGroup)
};
class VerticalGroup : public LineGroup {
 public:
  VerticalGroup() : LineGroup(Axis::Y) {}
  DESCRIBE_MORE(LineGroup)
};
