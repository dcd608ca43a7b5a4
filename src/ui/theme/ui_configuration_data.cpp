/*
 * Loads the theme's configuration and resolves the keys by which elements name colours and text
 * styles. Both lookups use tables of member addresses in enum order, and fall back to a default
 * for a key past the end.
 */
#include "ui/theme/ui_configuration_data.h"

#include <array>

#include "engine/scene/drawing/label.h"

void FontDetailDefinition::ApplyFont(Label& text, const UIConfigurationData& theme) const {
  text.Family = TitleFont;
  text.Tint = theme.UIKeyToColor(ColourKey);
}

UIConfigurationData::UIConfigurationData(Container& container) {
  ReadThemedSettings(container, "ui_configuration", *this);
}

Color UIConfigurationData::UIKeyToColor(UIColourKey key) const {
  const std::array colors{&HLColour_1, &HLColour_2, &HLColour_3, &HLColour_4, &HLColour_5, &HLColour_6,
                          &HLColour_7, &HLColour_8, &BGColour_1, &BGColour_2, &BGColour_3, &BGColour_4,
                          &BGColour_5, &BGColour_6, &BGColour_7, &BGColour_8};
  // BGColour_1 is 8 and so finds the ninth entry; 16 or more gives HLColour_1.
  const auto index = static_cast<std::size_t>(key);
  return index < colors.size() ? *colors[index] : HLColour_1;
}

const FontDetailDefinition& UIConfigurationData::UIFontKeyToDefinition(UIFontKey key) const {
  const std::array details{&TitleFontDetail, &Header1FontDetail, &Header2FontDetail, &Header3FontDetail};
  const auto index = static_cast<std::size_t>(key);
  // Paragraph is 4, just past the table's four entries, so it arrives here as the fallback.
  return index < details.size() ? *details[index] : ParagraphFontDetail;
}
