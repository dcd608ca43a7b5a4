/*
 * Sets the state at the start and again at each change of the active buttons, both through Apply.
 */
#include "ui/hud/button_deactivator.h"

#include "quests/model/unlock_manager.h"
#include "ui/hud/button_manager.h"

void ButtonDeactivator::OnStart() {
  GetContainer().Get<ButtonManager>().OnActiveButtonsChanged.Add(*this, [this](ButtonIDs) { Apply(); });
  Apply();
}

void ButtonDeactivator::Apply() {
  // The mask that comes with the event isn't used: Apply asks afresh.
  const bool isActive = _checkUnlockID ? GetContainer().Get<UnlockManager>().IsUnlocked(_unlockID, false)
                                       : GetContainer().Get<ButtonManager>().IsButtonActive(_buttonID);
  if (_toDisable) _toDisable->SetActive(isActive);
  if (_buttonToDeactivate) _buttonToDeactivate->SetUsable(isActive);
}
