#pragma once
#include <deque>
#include <vector>

#include "engine/scene/files/references.h"
#include "ui/i_view.h"

// What a board is made of. Its three lists have an entry for each cell, row by row from the top left.
struct JigsawBoard {
  Vector2Int Size;
  std::vector<int32_t> CellCosts;
  Maybe<const std::deque<bool>> CollectedCells;  // its giver's own: the board looks again at each update
  int32_t AvailableCurrency = 0;
  SpriteRef CurrencySprite, Picture;
  std::vector<SpriteRef> Covers;
  Color AvailableColor, UnavailableColor, DividerColor;
};

struct IJigsawDisplayView : virtual IView {
  Event<int32_t, Vector3> OnJigsawCellTapped;  // which, and where in the world

  virtual void SetJigsaw(JigsawBoard board) = 0;  // throws an ArgumentError when a list doesn't fit the size
  virtual void UpdateCells(int32_t availableCurrency, bool animate) = 0;
};
