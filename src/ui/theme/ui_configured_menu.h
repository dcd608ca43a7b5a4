#pragma once
#include <string>

#include "ui/theme/ui_configured_item_base.h"

enum class UIMenuType : int32_t { ToDo, WoofStore, BarkMail, Basic };

// On a menu's canvas: gives its head the menu's colour. A basic one builds the whole menu between the HUD's bars:
// "BlockerPanel", and "MainPanel" with "TitlePanel/TitleText" and "ContentPanel".
// Nothing in the game uses it yet.
class UIConfiguredMenu : public UIConfiguredItemBase {
 public:
  UIMenuType MenuType{};
  std::string MenuTitle;

 private:
  void OnSkinUI(const UIConfigurationData& theme) override;
  void SkinHead(const UIConfigurationData& theme, Color color, const std::string& section) const;
  void BuildBasic(const UIConfigurationData& theme) const;
  void BuildTitle(const UIConfigurationData& theme, Object& mainPanel) const;
  DESCRIBE_MORE(UIConfiguredItemBase, MenuType, MenuTitle)
};
