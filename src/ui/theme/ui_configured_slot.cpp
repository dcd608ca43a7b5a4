/*
 * Dresses the ground of a slot, then its outline and shadow, in its own colours or the theme's
 * according to the type. Plain and outlined kinds share a case and test the type again for the
 * extra part. The ground is always laid first, as the other two copy the border scale of its
 * image.
 */
#include "ui/theme/ui_configured_slot.h"

#include "ui/theme/ui_configuration_data.h"

void UIConfiguredSlot::OnCreate() {
  const auto theme = UIData();
  const auto image = Owner().Get<Image>();
  // A bare Color is white, so this catches a slot that nobody has coloured, such as a CRect_Flat
  // whose _backColor was left out. It does nothing without a theme or an image.
  if (theme && image && image->Tint == Color{}) image->Tint = theme->SlotCommonBgColor;
}

void UIConfiguredSlot::OnSkinUI(const UIConfigurationData& theme) {
  const auto ground = [&](const ThemePicture& picture, Color color) { Show(picture, ImageKind::Sliced).Tint = color; };
  switch (SlotType) {
    using enum UISlotType;
    case CRect_WideBottom:
    case CRect_WideBottomWithShadow:
      ground(theme.SlotWideBottomSprite, _backColor);
      Outline(theme.OutlineWideBottomSprite).Tint = _outlineColor;
      // After the outline, because a new layer goes to the bottom: the shadow then lies beneath
      // the outline.
      if (SlotType == CRect_WideBottomWithShadow) SkinShadow(theme, _shadowColor);
      break;
    case CRect_Flat:
    case CRect_FlatWithOutline:
      ground(theme.SlotFlatSprite, _backColor);
      if (SlotType == CRect_FlatWithOutline) Outline(theme.OutlineFlatSprite).Tint = _outlineColor;
      break;
    case CRound:
    case CRound_WithOutline:
      ground(theme.SlotRoundSprite, _backColor);
      if (SlotType == CRound_WithOutline) Outline(theme.OutlineRoundSprite).Tint = _outlineColor;
      break;
    case SRect_CommonWideBottom:
      ground(theme.SlotWideBottomSprite, theme.SlotCommonBgColor);
      Outline(theme.OutlineWideBottomSprite).Tint = theme.SlotCommonOutlineColor;
      SkinShadow(theme, theme.SlotCommonShadowColor);
      break;
    case SRect_CommonFlat:
    case SRect_CommonFlatOutline:
      ground(theme.SlotFlatSprite, theme.SlotCommonFlatColor);
      // Leaves the outline's tint alone, unlike the other kinds.
      if (SlotType == SRect_CommonFlatOutline) Outline(theme.OutlineFlatSprite);
      break;
    case SRect_ItemSlot:
      ground(theme.SlotFlatSprite, theme.SlotItemSlotBgColor);
      Outline(theme.OutlineFlatSprite).Tint = theme.SlotItemSlotOutlineColor;
      break;
    case SRound_Common:
      ground(theme.SlotRoundSprite, theme.SlotRoundCommonColor);
      Outline(theme.OutlineRoundSprite).Tint = theme.SlotRoundOutlineCommonColor;
      break;
  }
}

// One that an author has made keeps its picture.
void UIConfiguredSlot::SkinShadow(const UIConfigurationData& theme, Color color) const {
  // Also finds a shadow that an earlier skinning built, so that one too gets only its tint, touch
  // and border renewed.
  const Handle<Object> own = Owner().Find("Shadow");
  Image& shadow =
      own ? own->GetOrAdd<Image>() : Layer(Owner(), "Shadow", theme.ShadowWideBottomSprite, ImageKind::Sliced);
  shadow.Tint = color;
  // Layer does this for a shadow it builds, but one from the scene file needs it here.
  shadow.IsTouchable = false;
  shadow.BorderScale = Owner().Get<Image>()->BorderScale;
}
