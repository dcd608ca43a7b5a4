/*
 * Offers its own object to the HUD for placing, and turns a tap on its ButtonView into OnClick,
 * without saying which view was tapped.
 */
#pragma once
#include "ui/buttons/button_view.h"
#include "ui/hud/section/i_extensible_hud_button_element.h"

// An event's button in the HUD's column.
class CommonLeftPanelButton : public Component, public virtual IExtensibleHUDButtonElement {
 public:
  Object& GetTransform() const override { return Owner(); }
  void OnCreate() override {
    _button->OnButtonTap.Add(*this, [this](IButtonView&) { OnClick(); });
  }

 private:
  Handle<ButtonView> _button;
  DESCRIBE(_button)
};
