/*
 * Passes the given theme on to the drawing component of the same object: two of these set a tint,
 * the third hands its label to a font definition.
 */
#include "ui/theme/ui_configured_text.h"

#include "engine/scene/drawing/label.h"

void UIConfiguredGraphic::OnSkinUI(const UIConfigurationData& theme) {
  Owner().Get<Graphic>()->Tint = theme.UIKeyToColor(Colour);
}

void UIConfiguredText::OnSkinUI(const UIConfigurationData& theme) { Owner().Get<Label>()->Tint = theme.TextColor; }

void UIConfiguredRichText::OnSkinUI(const UIConfigurationData& theme) {
  theme.UIFontKeyToDefinition(Font).ApplyFont(*Owner().Get<Label>(), theme);
}
