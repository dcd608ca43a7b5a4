#pragma once
#include "engine/scene/layout/layout_group.h"

// Children of one size in rows and columns, filled row by row; with a number of rows column by column.
class GridGroup : public LayoutGroup {
 public:
  Vector2 CellSize{100, 100}, Spacing;
  int32_t Columns = 0, Rows = 0;  // neither: as many columns as the width has room for
  bool ExpandsWidth = false;      // cells grow until the columns fill the width

 protected:
  Room Measure(Axis axis) const override;
  void Place(Axis axis) override;

 private:
  Vector2Int Cells() const;
  float CellWidth(int32_t columns) const;
  DESCRIBE_MORE(LayoutGroup, CellSize, Spacing, Columns, Rows, ExpandsWidth)
};
