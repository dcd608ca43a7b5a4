#pragma once
#include "ui/theme/ui_configured_item_base.h"

enum class UIButtonType : int32_t {
  Yellow,
  Green,
  Orange,
  Cream,
  Red,
  Next,
  Previous,
  Random,
  CustomDark,
  Cancel,
  Accept,
  Hurry,
  Guidance,
  Inactive
};

// The face of a button: a wide one in a colour, or a round one with a sign.
class UIConfiguredButton : public UIConfiguredItemBase {
 public:
  UIButtonType ButtonType{};

 private:
  void OnSkinUI(const UIConfigurationData& theme) override;
  DESCRIBE_MORE(UIConfiguredItemBase, ButtonType)
};
