/*
 * Adds a button to the titled row and passes its taps on without the button as an argument, so
 * that listeners depend on the row alone.
 */
#pragma once
#include "profile/view/settings/rows/settings_item_base.h"
#include "ui/buttons/text_button_view.h"

// Nothing in the game uses it yet.
class SettingsItemButton : public SettingsItemBase {
 public:
  Event<> OnButtonClick;

  void SetButtonText(const std::string& text) { TextButton->SetTextExplicit(text); }
  void Initialise(Container&) override {
    TextButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnButtonClick(); });
  }

 private:
  Handle<TextButtonView> TextButton;
  DESCRIBE_MORE(SettingsItemBase, TextButton)
};
