#pragma once
#include <string>

#include "ui/buttons/button_view.h"

// A button made by code, with a text on its child "Text". Where that has a LocalisedText without a key, the
// text is taken for one.
class TextButtonView : public ButtonView {
 public:
  void UpdateText(const std::string& text);
  void SetTextExplicit(const std::string& text);       // never taken for a key
  void UpdateToCurrencyType(const std::string& cost);  // shows its children "Currency" and "Cost" instead

 private:
  DESCRIBE_MORE(ButtonView)
};
