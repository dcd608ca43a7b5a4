#pragma once
#include "engine/scene/widgets/text_field.h"
#include "ui/buttons/button_view.h"

// Takes an address for the newsletter, and leaves it to the server to judge.
class EmailInputPopupView : public Component {
 public:
  Event<> OnSuccessCallback, OnFailureCallback, OnCloseTapped;

  void Initialise(Container& container) override;

 private:
  void HandleEmailSubmitted(IButtonView&);
  void HandleSuccess();
  void HandleFailure();

  Handle<TextField> _inputField;
  Handle<ButtonView> _sendButton, _closeButton;
  DESCRIBE(_inputField, _sendButton, _closeButton)
};
