/*
 * Lays a grid of covers over the picture and takes them off as cells are collected. SetJigsaw
 * checks the board and builds the covers; UpdateCells then compares them with the board's
 * collected cells, which it reads anew on each call.
 */
#include "events/jigsaw/view/board/jigsaw_display_view.h"

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

void JigsawDisplayView::SetJigsaw(JigsawBoard board) {
  _board = std::move(board);
  JigsawImageSpritePanel->SetPicture(_board.Picture);
  CheckCount("cell costs", _board.CellCosts.size());
  // A missing list fails the check too, and is reported as NULL.
  CheckCount("collected cells", _board.CollectedCells ? std::optional(_board.CollectedCells->size()) : std::nullopt);
  CheckCount("sprites", _board.Covers.size());

  for (const auto& cover : std::exchange(_jigsawHiddenSpriteObjects, {}))
    if (cover) cover->Owner().Destroy();
  // Collected cells get an empty handle, so that an index in the list stays the cell's number.
  for (int32_t cell = 0; cell < std::ssize(_board.Covers); ++cell)
    _jigsawHiddenSpriteObjects.push_back((*_board.CollectedCells)[cell] ? nullptr : CreateCover(cell));
}

void JigsawDisplayView::CheckCount(std::string_view what, std::optional<std::size_t> count) const {
  // A plain comparison would turn a negative product into a huge unsigned number.
  if (count && std::cmp_equal(*count, _board.Size.x * _board.Size.y)) return;
  throw ArgumentError(Format("JigsawDisplayView: Invalid number of {0} provided ({1}) provided for Grid ({2},{3})",
                             {what, count ? ToText(*count) : "NULL", _board.Size.x, _board.Size.y}),
                      "board");
}

Handle<JigsawDisplayHiddenCellView> JigsawDisplayView::CreateCover(int32_t cell) {
  const int32_t columns = _board.Size.x, rows = _board.Size.y, column = cell % columns, row = cell / columns;
  // Cells count from the top left, but anchors grow upwards, so y is flipped. In a grid of 4 by 3,
  // cell 6 is column 2, row 1, and spans (0.5, 1/3) to (0.75, 2/3).
  const auto corner = [&](int32_t x, int32_t y) {
    return Vector2{static_cast<float>(x) / static_cast<float>(columns),
                   1 - static_cast<float>(y) / static_cast<float>(rows)};
  };
  const auto cover = GetContainer().Get<JigsawDisplayHiddenCellView::Factory>()();
  cover->SetCellProperties(JigsawImageSpritePanel->Owner(), _board, cell, corner(column, row + 1),
                           corner(column + 1, row));
  cover->SetOutlineColor(_board.DividerColor);
  // Lines are drawn only towards neighbours, not along the picture's edge.
  cover->SetOutlineVisible(row > 0, row + 1 < rows, column > 0, column + 1 < columns);
  cover->OnCellTapped.Add(*this, [this](int32_t tapped, Vector3 position) { OnJigsawCellTapped(tapped, position); });
  return cover;
}

void JigsawDisplayView::UpdateCells(int32_t availableCurrency, bool animate) {
  _board.AvailableCurrency = availableCurrency;
  for (std::size_t cell = 0; cell < _jigsawHiddenSpriteObjects.size(); ++cell) {
    auto& cover = _jigsawHiddenSpriteObjects[cell];
    // Taken off earlier. The handle is emptied as a cover leaves, so a fading one isn't touched
    // again.
    if (!cover) continue;
    if (!(*_board.CollectedCells)[cell])
      cover->UpdateAvailableCurrency(availableCurrency);
    else if (animate)
      std::exchange(cover, nullptr)->AnimateCellOut();
    else
      std::exchange(cover, nullptr)->Owner().Destroy();
  }
}
