#pragma once
#include <string_view>

#include "engine/scene/drawing/label.h"

// The dark sign in a slot's corner. It is there while it is wanted and has something to say.
class SlotQuantity : public Component {
 public:
  void SetText(std::string_view text);
  void SetCount(int32_t count);  // "x3"
  void SetDisplayed(bool isDisplayed);

 private:
  Handle<Label> _text;
  bool _isDisplayed = true;
  DESCRIBE(_text)
};
