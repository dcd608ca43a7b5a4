/*
 * Works out how many columns and rows the children fill, tells the layout pass the room that this
 * takes, and gives each child its cell. Without fixed numbers the columns follow from the present
 * width, so the height can be measured only after the width is set.
 */
#include "engine/scene/layout/grid_group.h"

namespace {

// Rounds up: 7 children with 3 in each line take (7 + 2) / 3 = 3 lines. inEach must be above 0.
int32_t Lines(int32_t children, int32_t inEach) { return (children + inEach - 1) / inEach; }

}  // namespace

Vector2Int GridGroup::Cells() const {
  const auto count = static_cast<int32_t>(Children().size());
  // If both numbers are set, Columns decides and Rows is ignored.
  if (Rows > 0 && Columns == 0) return {Lines(count, Rows), Rows};
  int32_t columns = Columns;
  if (columns <= 0) {
    // A row has one gap fewer than cells, hence the extra spacing: 320 wide with cells of 100 and
    // gaps of 10 gives 330 / 110 = 3 columns.
    const float room = SizeAlong(Axis::X) - Padding.Along(Axis::X) + Spacing.x;
    columns = std::max(1, ToInt((room + 0.001f) / std::max(1.f, CellSize.x + Spacing.x)));
  }
  return {columns, Lines(count, columns)};
}

Room GridGroup::Measure(Axis axis) const {
  const auto along = [axis](Vector2 vector) { return axis == Axis::X ? vector.x : vector.y; };
  const auto sizeOf = [&](int32_t cells) {
    return Padding.Along(axis) +
           std::max(0.f, (along(CellSize) + along(Spacing)) * static_cast<float>(cells) - along(Spacing));
  };
  // A free grid can shrink to one column and would like all children in one row.
  if (axis == Axis::X && Columns <= 0 && Rows <= 0) return {sizeOf(1), sizeOf(static_cast<int32_t>(Children().size()))};
  const float size = sizeOf(axis == Axis::X ? Cells().x : Cells().y);
  return {size, size};
}

float GridGroup::CellWidth(int32_t columns) const {
  if (!ExpandsWidth) return CellSize.x;
  const auto count = static_cast<float>(std::max(1, columns));
  // Two columns in 320 with gaps of 10 become (320 + 10) / 2 - 10 = 155 wide each, but never less
  // than CellSize.x.
  return std::max(CellSize.x, (SizeAlong(Axis::X) - Padding.Along(Axis::X) + Spacing.x) / count - Spacing.x);
}

void GridGroup::Place(Axis axis) {
  const Vector2Int cells = Cells();
  const auto count = static_cast<int32_t>(Children().size());
  const bool isByColumns = Rows > 0 && Columns == 0;
  const bool isFree = Columns <= 0 && Rows <= 0 && !ExpandsWidth;  // a single row is then aligned as a whole
  // With room for 3 columns and only 2 children, 2 are counted, so that the pair is centred and
  // not a row with a hole.
  const int32_t used = axis == Axis::Y ? cells.y : isFree ? std::min(cells.x, count) : cells.x;
  const float size = axis == Axis::X ? CellWidth(cells.x) : CellSize.y,
              step = size + (axis == Axis::X ? Spacing.x : Spacing.y);
  const float start = StartOf(axis, std::max(0.f, step * static_cast<float>(used) - (step - size)));
  for (int32_t i = 0; i < count; ++i) {
    const int32_t inLine = isByColumns ? cells.y : cells.x;
    // Child 4 in 3 columns lands in column 4 % 3 = 1, row 4 / 3 = 1. Filled by columns, remainder
    // and quotient change places.
    const int32_t cell = (axis == Axis::X) != isByColumns ? i % inLine : i / inLine;
    PlaceChild(*Children()[static_cast<std::size_t>(i)], axis, start + step * static_cast<float>(cell), size);
  }
}
