#pragma once
#include "ui/buttons/button_view.h"

// Opens the page that says what chests can hold.
class MaterialGachaInfoButton : public Component {
 public:
  void OnCreate() override;

 private:
  Handle<ButtonView> _button;
  DESCRIBE(_button)
};
