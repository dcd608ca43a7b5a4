#pragma once
#include "ui/buttons/button_view.h"

// A button that shows whether it is chosen. It makes no sound of its own.
class ButtonViewSelectable : public ButtonView, public virtual IButtonViewSelectable {
 public:
  void SetSelected(bool isSelected) override { SetSprite(isSelected ? _selectedSprite : _deselectedSprite); }

 protected:
  void OnPointerClick() override {
    if (LimitClick()) OnButtonTap(*this);
  }

 private:
  SpriteRef _selectedSprite, _deselectedSprite;
  DESCRIBE_MORE(ButtonView, _selectedSprite, _deselectedSprite)
};
