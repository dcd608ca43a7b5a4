#pragma once
#include "ui/theme/ui_configured_item_base.h"

enum class UIPanelType : int32_t {
  Basic,
  QuestList,
  PopupWindow,
  PopupWindowInset,
  PopupSpeedupWindow,
  TiledDogs,
  ButtonPanel,
  CurrencyPanel,
  BlockerPanel,
  SectionBacking,
  MenuBacking
};

// A surface. An outline or a pattern is only laid on it where the theme has one.
class UIConfiguredPanel : public UIConfiguredItemBase {
 public:
  UIPanelType PanelType{};

 private:
  void OnSkinUI(const UIConfigurationData& theme) override;
  void SkinTiledDogs(const UIConfigurationData& theme) const;
  void SkinBacking(const ThemePicture& panel, const ThemePicture& tile) const;
  DESCRIBE_MORE(UIConfiguredItemBase, PanelType)
};
