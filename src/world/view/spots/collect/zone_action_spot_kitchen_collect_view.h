#pragma once
#include "world/view/atmosphere/day_night_light.h"
#include "world/view/spots/collect/zone_action_spot_machine_view.h"

// The oven: cold, baking, or open with its tray out. An idle one asks to be used.
class ZoneActionSpotKitchenCollectView : public ZoneActionSpotMachineView,
                                         public virtual IZoneActionSpotKitchenCollectView {
 public:
  void CreateCollectAnimation(std::vector<InventoryItem> items) override;

  void Initialise(Container& container) override;

 private:
  bool WantsAttention() const override;
  void ShowState() override;
  void EndCollecting() override { ShowCold(); }
  void ShowDone();
  void ShowBaking();
  void ShowCold();

  Handle<Object> _ready;  // shown while food waits
  Handle<DayNightLight> _glow;
  DESCRIBE_MORE(ZoneActionSpotMachineView, _ready, _glow)
};
