#pragma once
#include <string>

#include "ui/buttons/button_view.h"

// A button made by code, with a text on its child "Text". Where that has a LocalisedText without a key, the
// text is taken for one.
class TextButtonView : public ButtonView {
 public:
  void UpdateText(const std::string& text);

 private:
  DESCRIBE_MORE(ButtonView)
};
