/*
 * Colours the head of a menu that the scene file made, or builds a basic menu from nothing but its
 * canvas object. The building steps find or add each part, so skinning again renews the same
 * objects instead of adding more.
 */
#include "ui/theme/ui_configured_menu.h"

#include "engine/scene/drawing/label.h"
#include "ui/layout/canvas_particle_setup_view.h"
#include "ui/theme/ui_configuration_data.h"
#include "ui/theme/ui_configured_panel.h"
#include "utility/scene/rect_transform_extensions.h"

using RectTransformExtensions::FindOrBuildPanel;

void UIConfiguredMenu::OnSkinUI(const UIConfigurationData& theme) {
  switch (MenuType) {
    case UIMenuType::ToDo:
      return SkinHead(theme, theme.ToDoMainColor, "StoreDeliveriesSection");
    case UIMenuType::WoofStore:
      return SkinHead(theme, theme.WoofStoreMainColor, "StoreDeliveriesSection");
    case UIMenuType::BarkMail:
      return SkinHead(theme, theme.BarkMailMainColor, "MessagesSection");
    case UIMenuType::Basic:
      return BuildBasic(theme);
  }
}

// The title, the section and its BG must already exist with their Label and Image, as none of the
// lookups is checked.
void UIConfiguredMenu::SkinHead(const UIConfigurationData& theme, Color color, const std::string& section) const {
  Label& title = *Owner().Find("TopSection/TitleSection/TitleText")->Get<Label>();
  title.Family = theme.TitleFont;
  title.Tint = color;
  Owner().Find("TopSection/" + section + "/BG")->Get<Image>()->Tint = color;
}

void UIConfiguredMenu::BuildBasic(const UIConfigurationData& theme) const {
  Owner().GetOrAdd<Canvas>();
  Owner().GetOrAdd<CanvasParticleSetupView>();
  // No picture is given, so the tint alone makes the shade. Being a new layer, it goes below the
  // other children.
  Image& blocker = Layer(Owner(), "BlockerPanel", {}, ImageKind::Simple);
  blocker.Tint = {0, 0, 0, 0.35f};
  // Layer turns touches off; the blocker has to catch them, so this must come after it.
  blocker.IsTouchable = true;

  RectTransform& main = FindOrBuildPanel(Owner(), "MainPanel");
  // The order is left, bottom, right, top: bars of 200 below and 100 above leave the panel 200 and
  // 100 short at those edges.
  main.Stretch(0, static_cast<float>(theme.HUDBottomButtonHeight), 0, static_cast<float>(theme.HUDTopCurrencyHeight));
  BuildTitle(theme, main.Owner());

  RectTransform& content = FindOrBuildPanel(main.Owner(), "ContentPanel");
  content.Stretch(0, 0, 0, static_cast<float>(theme.MenuHeaderHeight));
  content.Owner().GetOrAdd<Image>().Picture = theme.FullScreenContentTileable.Get();
  auto& panel = content.Owner().GetOrAdd<UIConfiguredPanel>();
  // Set before Skin, which picks the look by it.
  panel.PanelType = UIPanelType::TiledDogs;
  panel.Skin();
}

void UIConfiguredMenu::BuildTitle(const UIConfigurationData& theme, Object& mainPanel) const {
  RectTransform& strip = FindOrBuildPanel(mainPanel, "TitlePanel");
  strip.SetAnchors({0, 1}, {1, 1});
  // Both anchors lie on the top edge, so the strip hangs down from it: a height of 120 gives
  // offsets from -120 to 0. ContentPanel leaves the same height free.
  strip.SetOffsets({0, -static_cast<float>(theme.MenuHeaderHeight)}, {});
  strip.Owner().GetOrAdd<Image>().Picture = theme.FullScreenHeader9Slice.Get();

  RectTransform& words = FindOrBuildPanel(strip.Owner(), "TitleText");
  words.Stretch();
  Label& title = words.Owner().GetOrAdd<Label>();
  title.SetText(MenuTitle);
  // Half the strip's height, so 120 gives letters of 60.
  title.Size = static_cast<float>(theme.MenuHeaderHeight) / 2;
  title.ShrinksFirst = true;
  theme.TitleFontDetail.ApplyFont(title, theme);
}
