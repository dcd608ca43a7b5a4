#pragma once
#include "world/view/spots/collect/zone_action_spot_machine_view.h"

// The workbench: tidy, sawing, or with a parcel on it. It isn't there before the player has the workshop.
class ZoneActionSpotWorkshopCollectView : public ZoneActionSpotMachineView,
                                          public virtual IZoneActionSpotWorkshopCollectView {
 public:
  void CreateCollectAnimation(std::vector<InventoryItem> items) override;

  void Initialise(Container& container) override;
  void OnUpdate() override;

 private:
  void HandleButtonsChanged() override;
  bool WantsAttention() const override;
  void ShowState() override;
  void EndCollecting() override { ShowWithoutBox("inactive"); }
  void ShowDone();
  void ShowWithoutBox(std::string_view animation);

  Handle<SkeletonView> _boxSpine;
  float _timer = 0;  // since the icon was last looked after
  DESCRIBE_MORE(ZoneActionSpotMachineView, _boxSpine)
};
