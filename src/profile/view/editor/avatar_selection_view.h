/*
 * Declares the editor's controls, which hold their buttons and swatches so that marking one
 * unmarks the rest. Category buttons are only ever added, while swatches are replaced whenever the
 * colours are refreshed.
 */
#pragma once
#include <vector>

#include "profile/view/editor/avatar_catagory_view.h"
#include "profile/view/editor/avatar_color_view.h"
#include "profile/view/interfaces/i_avatar_selection_view.h"

// The editor's controls. They stay until the window has gone, so that its closing motion shows them.
class AvatarSelectionView : public Component, public virtual IAvatarSelectionView {
 public:
  using Factory = StubFactory<AvatarSelectionView>;

  void CreateButtonView(AvatarPartTypes buttonType) override;
  void CreateColorView(const AvatarPart& part, const AvatarColor& color) override;
  // Does what a tap on a swatch does, so a call from outside fires OnColorRequested too.
  void BubbleUpOnColorRequested(const AvatarPart& part, const AvatarColor& color) override;
  // Only moves the mark; unlike a tap, it fires no event.
  void SetSelectedButton(AvatarPartTypes catagory) override;
  // Call it before adding another part's colours, or the old swatches stay among them.
  void RefreshColors() override;
  void UpdatePartNumber(std::string_view partNumberText) override { _partNumber->SetText(partNumberText); }

  void Initialise(Container& container) override;

 private:
  void HandleSortTypeRequested(AvatarPartTypes type);
  void HandleRandomiseTap(IButtonView&);

  std::vector<Handle<AvatarCatagoryView>> catagoryButtons;
  std::vector<Handle<AvatarColorView>> _colorButtons;

  Handle<Object> _catagories, _colors, _noColors;
  Handle<ButtonView> _next, _previous, _randomise;
  Handle<Label> _partNumber;
  DESCRIBE(_catagories, _colors, _noColors, _next, _previous, _randomise, _partNumber)
};
