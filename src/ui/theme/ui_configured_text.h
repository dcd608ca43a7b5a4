#pragma once
#include "ui/theme/ui_configuration_data.h"
#include "ui/theme/ui_configured_item_base.h"

// A picture or text in a colour of the palette, also when it is first shown.
class UIConfiguredGraphic : public UIConfiguredItemBase {
 public:
  UIColourKey Colour{};
  void OnCreate() override { Skin(); }

 private:
  void OnSkinUI(const UIConfigurationData& theme) override;
  DESCRIBE_MORE(UIConfiguredItemBase, Colour)
};

// A text in the colour of all plain texts, also when it is first shown.
// Nothing in the game uses it yet.
class UIConfiguredText : public UIConfiguredItemBase {
 public:
  void OnCreate() override { Skin(); }

 private:
  void OnSkinUI(const UIConfigurationData& theme) override;
  DESCRIBE_MORE(UIConfiguredItemBase)
};

// A text in one of the five styles.
class UIConfiguredRichText : public UIConfiguredItemBase {
 public:
  UIFontKey Font = UIFontKey::Paragraph;

 private:
  void OnSkinUI(const UIConfigurationData& theme) override;
  DESCRIBE_MORE(UIConfiguredItemBase, Font)
};
