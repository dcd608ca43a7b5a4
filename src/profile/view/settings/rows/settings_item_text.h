#pragma once
#include "profile/view/settings/rows/settings_item_base.h"

// Nothing in the game uses it yet.
class SettingsItemText : public SettingsItemBase {
 public:
  void SetText(const std::string& text) { TextField->SetText(text); }

 private:
  Handle<Label> TextField;
  DESCRIBE_MORE(SettingsItemBase, TextField)
};
