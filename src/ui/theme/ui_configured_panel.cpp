/*
 * Dresses a surface by its type: a ground on the element's own image, then an outline or a tiled
 * pattern as a child layer where the theme names one. The ground has to come first, because
 * Outline reads its image.
 */
#include "ui/theme/ui_configured_panel.h"

#include "engine/scene/drawing/shape_mask.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/theme/ui_configuration_data.h"

void UIConfiguredPanel::OnSkinUI(const UIConfigurationData& theme) {
  RectTransform* const rect = Owner().GetRect();
  // Without a rect there is nothing to lay out, so the element stays as it is.
  if (!rect) return;
  switch (PanelType) {
    using enum UIPanelType;
    case QuestList:
      Show(theme.TodoBackground9Slice, ImageKind::Sliced).Tint = theme.TodoColorTint;
      break;
    case PopupWindow:
      Show(theme.PopupBackground9Slice, ImageKind::Sliced).Tint = theme.PopupColorTint;
      // Tested by name, so an outline that isn't configured adds no child.
      if (theme.PopupOutline) Outline(theme.PopupOutline).Tint = theme.PopupOutlineColor;
      break;
    case PopupWindowInset:
      Show(theme.PopupInsetBackground9Slice, ImageKind::Sliced).Tint = theme.PopupInsetColorTint;
      // Sets the element in from its parent's edges by the popup's padding.
      rect->Stretch(static_cast<float>(theme.PopupPaddingLeft), static_cast<float>(theme.PopupPaddingBottom),
                    static_cast<float>(theme.PopupPaddingRight), static_cast<float>(theme.PopupPaddingTop));
      break;
    case PopupSpeedupWindow:
      // Leaves the tint that the scene file gave.
      Show(theme.PopupSpeedupBackground9Slice, ImageKind::Sliced);
      break;
    case TiledDogs:
      SkinTiledDogs(theme);
      break;
    case BlockerPanel:
      Show(theme.BlockerPanel, ImageKind::Tiled);
      break;
    case SectionBacking:
      SkinBacking(theme.SectionBackingPanel, theme.SectionBackingTile);
      // Added for this backing alone; MenuBacking, otherwise dressed alike, gets no mask.
      Owner().GetOrAdd<ShapeMask>();
      break;
    case MenuBacking:
      SkinBacking(theme.MenuBackingPanel, theme.MenuBackingTile);
      break;
    // These kinds have no look in the theme and keep what the scene file says.
    case Basic:
    case ButtonPanel:
    case CurrencyPanel:
      break;
  }
}

void UIConfiguredPanel::SkinTiledDogs(const UIConfigurationData& theme) const {
  // No picture, so the ground is a plain colour under the pattern.
  Show({}, ImageKind::Tiled).Tint = theme.UIKeyToColor(theme.TileBackgroundColour);
  if (!theme.TileImage) return;
  Image& tiles = Layer(Owner(), "DogTiles", theme.TileImage, ImageKind::Tiled);
  tiles.Tint = theme.UIKeyToColor(theme.TileImageColour);
  // Has to follow the tint, which would overwrite the alpha.
  tiles.SetAlpha(theme.TileImageOpacity);
}

void UIConfiguredPanel::SkinBacking(const ThemePicture& panel, const ThemePicture& tile) const {
  Show(panel, ImageKind::Sliced);
  if (tile) Layer(Owner(), "Tile", tile, ImageKind::Tiled);
}
