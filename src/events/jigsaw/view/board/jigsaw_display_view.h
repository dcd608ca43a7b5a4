#pragma once
#include "events/jigsaw/view/board/jigsaw_display_hidden_cell_view.h"

// The picture, under a cover for each cell that hasn't been bought.
class JigsawDisplayView : public Component, public virtual IJigsawDisplayView {
 public:
  void SetJigsaw(JigsawBoard board) override;
  void UpdateCells(int32_t availableCurrency, bool animate) override;
  void DestroySelf() override { Owner().Destroy(); }

 private:
  void CheckCount(std::string_view what, std::optional<std::size_t> count) const;
  Handle<JigsawDisplayHiddenCellView> CreateCover(int32_t cell);

  Handle<Image> JigsawImageSpritePanel;

  JigsawBoard _board;
  std::vector<Handle<JigsawDisplayHiddenCellView>> _jigsawHiddenSpriteObjects;  // by cell
  DESCRIBE(JigsawImageSpritePanel)
};
