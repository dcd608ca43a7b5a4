/*
 * Shows a jigsaw from values set on the component itself, with no save data or rewards behind it.
 * On creation it fits the cells and costs to the board's size, hands everything to the view and
 * starts to listen for taps. A tap may spend currency and uncover a cell, and ends by updating the
 * view.
 */
#pragma once
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "events/jigsaw/view/interfaces/i_jigsaw_display_view.h"

// Plays a board without an event, for whoever draws its pictures.
// Nothing in the game uses it yet.
class JigsawDisplayControllerMock : public Component {
 public:
  Handle<IJigsawDisplayView> JigsawDisplayView;
  Vector2Int JigsawSize{5, 4};
  std::deque<bool> CollectedCells;  // these two are made anew when they don't fit the size
  std::vector<int32_t> JigsawCellCosts;
  SpriteRef JigsawCurrencySprite, JigsawImageSprite;
  std::vector<SpriteRef> JigsawHiddenSprites;
  Color CurrencyColor{0, 0, 0, 1}, CurrencyUnavailableColor{1, 0, 0, 1}, CellDividerColor{1, 1, 1, 1};
  int32_t AvailableCurrency = 0;

  void OnCreate() override {
    const int32_t cells = JigsawSize.x * JigsawSize.y;
    // With 5 by 4 segments both lists need 20 entries. One that has them is kept, so a board can
    // start partly uncovered.
    if (std::ssize(CollectedCells) != cells) CollectedCells.assign(cells, false);
    if (std::ssize(JigsawCellCosts) != cells) JigsawCellCosts.assign(cells, 0);
    JigsawDisplayView->SetJigsaw({JigsawSize, JigsawCellCosts, &CollectedCells, AvailableCurrency, JigsawCurrencySprite,
                                  JigsawImageSprite, JigsawHiddenSprites, CurrencyColor, CurrencyUnavailableColor,
                                  CellDividerColor});
    JigsawDisplayView->OnJigsawCellTapped.Add(*this, [this](int32_t cell, Vector3) { HandleTap(cell); });
  }

 private:
  void HandleTap(int32_t cell) {
    if (JigsawCellCosts[cell] <= AvailableCurrency) {
      AvailableCurrency -= JigsawCellCosts[cell];
      Log::Plain(Format("Tapped on Position:{0}", {cell}));
      CollectedCells[cell] = true;
    }
    // Runs after a refused tap too, with the currency unchanged.
    JigsawDisplayView->UpdateCells(AvailableCurrency, false);
  }

  DESCRIBE(JigsawDisplayView, JigsawSize, CollectedCells, JigsawCellCosts, JigsawCurrencySprite, JigsawImageSprite,
           JigsawHiddenSprites, CurrencyColor, CurrencyUnavailableColor, CellDividerColor, AvailableCurrency)
};
