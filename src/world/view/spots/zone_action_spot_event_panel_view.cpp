/*
 * Follows the notice board's HUD button: while that is inactive, the panel's picture is tinted and
 * the lock is drawn one step above it.
 */
#include "world/view/spots/zone_action_spot_event_panel_view.h"

#include "ui/hud/button_manager.h"

void ZoneActionSpotEventPanelView::HandleButtonsChanged() {
  SetUnlocked(_buttonManager->IsButtonActive(ButtonIDs::NOTICEBOARD));
}

void ZoneActionSpotEventPanelView::SetUnlocked(bool unlocked) {
  _lockedSprite->Owner().SetActive(!unlocked);
  _lockedSprite->Order = _image->Order + 1;
  _image->SetEnabled(true);
  _image->Tint = unlocked ? Color{1, 1, 1, 1} : _lockedColor;
}
