#pragma once
#include <vector>

#include "economy/model/inventory_item.h"
#include "world/view/interfaces/i_zone_action_spot_view.h"

// The spots at which the player collects. They show the state of their queue or pile by themselves.

struct IZoneActionSpotMachineView : virtual IZoneActionSpotView {
  virtual void CreateCollectAnimation(std::vector<InventoryItem> items) = 0;  // they fly to the HUD one by one
  virtual void UpdateAttention() = 0;
};

struct IZoneActionSpotKitchenCollectView : virtual IZoneActionSpotMachineView {
  Event<bool> OnOvenOn;  // it begins to bake, or is done
};

struct IZoneActionSpotWorkshopCollectView : virtual IZoneActionSpotMachineView {
  Event<bool> OnWorkshopOn;
};

struct IZoneActionSpotDonationCollectView : virtual IZoneActionSpotView {
  virtual void PlayCollectAnimation() = 0;
  virtual bool CheckIfCanMultiply() const = 0;  // the pile is large
};
