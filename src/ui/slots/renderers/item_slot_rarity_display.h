#pragma once
#include "content/rows/i_displayable_data.h"
#include "engine/scene/drawing/image.h"
#include "ui/theme/color_palette.h"

// Colours a slot's frame by the rarity of what lies in it. The template `slotFrame` has one.
class ItemSlotRarityDisplay : public Component {
 public:
  void UpdateDisplay(Rarities rarity);  // a colour that the palette lacks stays as it is
  void UpdateDisplay(const IDisplayableData& data) { UpdateDisplay(data.GetRarity()); }
  void HideBackground();

  void Initialise(Container&) override { UpdateDisplay(_firstRarity); }

 private:
  Handle<Image> _background, _outline, _rarityBack;
  ColorPalette slotColors;
  Rarities _firstRarity = Rarities::None;
  DESCRIBE(_background, _outline, _rarityBack, slotColors, _firstRarity)
};
