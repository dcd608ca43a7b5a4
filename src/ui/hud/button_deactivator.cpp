#include "ui/hud/button_deactivator.h"

#include "ui/hud/button_manager.h"

void ButtonDeactivator::OnStart() {
  auto& buttonManager = GetContainer().Get<ButtonManager>();
  buttonManager.OnActiveButtonsChanged.Add<&ButtonDeactivator::Apply>(*this);
  Apply(buttonManager.ActiveButtons());
}

void ButtonDeactivator::Apply(ButtonIDs activeButtons) {
  const bool isActive = (activeButtons & _buttonID) == _buttonID;
  if (_toDisable) _toDisable->SetActive(isActive);
  if (_buttonToDeactivate) _buttonToDeactivate->SetUsable(isActive);
}
