/*
 * Measures and places the children of a grid whose columns stretch to the width. CountCells
 * settles how many cells there are, StretchedWidth derives the real column width from that, and
 * RelativeScale carries the stretch over to the heights. Measure and Place share these, so a
 * change to one of them affects both the size asked for and the positions.
 */
#include "ui/layout/stretchy_grid_layout.h"

namespace {

// Division rounded up: 7 children with 3 in each line need 3 lines.
int32_t Lines(int32_t count, int32_t inEach) { return (count + inEach - 1) / inEach; }

int32_t Fitting(float room, float padding, float cell, float spacing) {
  if (cell + spacing <= 0) return INT32_MAX;
  // The spacing is added because n cells have only n - 1 gaps. Room 500, padding 20, cells of 100
  // and spacing 10 give 490 / 110, so 4 cells. The tiny extra keeps rounding from costing a cell
  // that just fits.
  return std::max(1, ToInt((room - padding + spacing + 0.001f) / (cell + spacing)));
}

}  // namespace

StretchyGridLayout::Cells StretchyGridLayout::CountCells() const {
  const auto count = static_cast<int32_t>(Children().size());
  const int32_t fixed = std::max(1, ConstraintCount);
  int32_t columns = 0, rows = 0;
  switch (Constraint) {
    case GridConstraint::FixedColumnCount:
      columns = fixed, rows = Lines(count, fixed);
      break;
    case GridConstraint::FixedRowCount:
      columns = Lines(count, fixed), rows = fixed;
      break;
    case GridConstraint::Flexible:
      columns = Fitting(SizeAlong(Axis::X), Padding.Along(Axis::X), CellSize.x, Spacing.x);
      rows = Fitting(SizeAlong(Axis::Y), Padding.Along(Axis::Y), CellSize.y, Spacing.y);
      break;
  }
  columns = std::max(1, columns), rows = std::max(1, rows);
  // Limits a count to the cells that children really take, but never below 1, even with no
  // children. Two children in 3 fixed columns, rows first, give inLine 3, columns 2 and rows 1.
  const auto used = [count](int32_t cells, int32_t most) {
    return std::clamp(cells, 1, std::max(1, std::min(most, count)));
  };
  if (StartAxis == Axis::X) return {columns, used(columns, count), used(rows, Lines(count, columns))};
  return {rows, used(columns, Lines(count, rows)), used(rows, count)};
}

float StretchyGridLayout::StretchedWidth(const Cells& cells) const {
  // With width 640, no padding, spacing 20 and 3 full columns, each gets (640 - 40) / 3 = 200.
  const float room = SizeAlong(Axis::X) - Spacing.x * static_cast<float>(cells.columns - 1) - Padding.Along(Axis::X);
  return room / static_cast<float>(UseActualCellCountToScale ? cells.columns : cells.inLine);
}

float StretchyGridLayout::RelativeScale() const {
  return ScaleChildren ? StretchedWidth(CountCells()) / CellSize.x : 1;
}

Room StretchyGridLayout::Measure(Axis axis) const {
  const auto count = static_cast<int32_t>(Children().size());
  const int32_t fixed = std::max(1, ConstraintCount);
  const auto sizeOf = [](int32_t cells, float padding, float cell, float spacing) {
    return padding + (cell + spacing) * static_cast<float>(cells) - spacing;
  };
  if (axis == Axis::X) {
    const auto width = [&](int32_t columns) { return sizeOf(columns, Padding.Along(axis), CellSize.x, Spacing.x); };
    // One column, and a roughly square grid: 10 children give 4 columns.
    if (Constraint == GridConstraint::Flexible) return {width(1), width(ToInt(std::ceil(std::sqrt(count))))};
    const int32_t columns = Constraint == GridConstraint::FixedColumnCount ? fixed : Lines(count, fixed);
    return {width(columns), width(columns)};
  }
  // The height depends on the element's current width, here and in RelativeScale, so the width has
  // to be settled first.
  const int32_t inRow = Fitting(SizeAlong(Axis::X), Padding.Along(Axis::X), CellSize.x, Spacing.x);
  const int32_t rows = Constraint == GridConstraint::FixedRowCount
                           ? fixed
                           : Lines(count, Constraint == GridConstraint::Flexible ? inRow : fixed);
  const float height = RelativeScale() * sizeOf(rows, Padding.Along(axis), CellSize.y, Spacing.y);
  return {height, height};
}

void StretchyGridLayout::Place(Axis axis) {
  const Cells cells = CountCells();
  const bool isX = axis == Axis::X;
  const int32_t used = isX ? cells.columns : cells.rows;
  const float cell = isX ? CellSize.x : CellSize.y, spacing = isX ? Spacing.x : Spacing.y;
  const float start = StartOf(axis, cell * static_cast<float>(used) + spacing * static_cast<float>(used - 1));
  const float scale = RelativeScale();
  // Across, the gap stays as given; down, it grows with the cell. At scale 2, a cell of 100 and
  // spacing 10 give a step of 220.
  const float size = isX ? StretchedWidth(cells) : cell * scale, step = isX ? size + spacing : scale * (cell + spacing);
  const bool isFromEnd = isX ? StartCorner == GridCorner::UpperRight || StartCorner == GridCorner::LowerRight
                             : StartCorner == GridCorner::LowerLeft || StartCorner == GridCorner::LowerRight;
  for (std::size_t i = 0; i < Children().size(); ++i) {
    const auto index = static_cast<int32_t>(i);
    // With 3 in a line and rows first, child 4 stands in column 1 and row 1, counted from 0.
    const int32_t place = axis == StartAxis ? index % cells.inLine : index / cells.inLine;
    PlaceChild(*Children()[i], axis, start + step * static_cast<float>(isFromEnd ? used - 1 - place : place), size);
  }
}
