#pragma once
#include "engine/scene/drawing/label.h"

// A row with a title, for lists of settings that code puts together.
class SettingsItemBase : public Component {
 public:
  void SetTitle(const std::string& title) { TitleText->SetText(title); }

 private:
  Handle<Label> TitleText;
  DESCRIBE(TitleText)
};
