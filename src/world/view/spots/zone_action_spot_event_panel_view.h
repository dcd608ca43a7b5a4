#pragma once
#include "world/view/spots/zone_action_spot_view.h"

// The notice board, dull and under lock until the player has been given it.
class ZoneActionSpotEventPanelView : public ZoneActionSpotView, public virtual IZoneActionSpotEventPanelView {
 public:
  void SetUnlocked(bool unlocked) override;

 protected:
  void HandleButtonsChanged() override;

 private:
  Handle<SpriteView> _lockedSprite;
  Color _lockedColor;
  DESCRIBE_MORE(ZoneActionSpotView, _lockedSprite, _lockedColor)
};
