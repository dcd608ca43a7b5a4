#pragma once
#include "engine/scene/layout/layout_group.h"

enum class GridCorner : int32_t { UpperLeft, UpperRight, LowerLeft, LowerRight };
enum class GridConstraint : int32_t { Flexible, FixedColumnCount, FixedRowCount };

// A grid whose cells always fill the row's width. With ScaleChildren they keep their shape.
//
//   <StretchyGridLayout CellSize="300 420" Spacing="16 16" Constraint="FixedColumnCount" ConstraintCount="3"
//   ScaleChildren="true"/>
// Nothing in the game uses it yet.
class StretchyGridLayout : public LayoutGroup {
 public:
  GridCorner StartCorner = GridCorner::UpperLeft;
  Axis StartAxis = Axis::X;  // rows are filled first, or columns
  Vector2 CellSize{100, 100}, Spacing;
  GridConstraint Constraint = GridConstraint::Flexible;
  int32_t ConstraintCount = 2;  // at least 1 counts
  bool ScaleChildren = false;
  bool UseActualCellCountToScale = false;  // a row with fewer children than it has room for is filled, too

 protected:
  Room Measure(Axis axis) const override;
  void Place(Axis axis) override;

 private:
  struct Cells {
    int32_t inLine, columns, rows;
  };
  Cells CountCells() const;
  float StretchedWidth(const Cells& cells) const;
  float RelativeScale() const;

  DESCRIBE_MORE(LayoutGroup, StartCorner, StartAxis, CellSize, Spacing, Constraint, ConstraintCount, ScaleChildren,
                UseActualCellCountToScale)
};
