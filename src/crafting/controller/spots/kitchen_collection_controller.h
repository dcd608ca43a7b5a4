#pragma once
#include <vector>

#include "app/controllers/controller_base.h"

class InventoryItem;
class KitchenRecipeManager;
struct IZoneActionSpotKitchenCollectView;

// The oven in the room: a tap hands out all that is baked, or else opens the kitchen. The scene has one more without
// a view, through which the kitchen's window pays what it has collected:
//
//   container.Get<KitchenCollectionController>().CollectItems(_oven.GetCompletedItems(true));
class KitchenCollectionController : public ControllerBase {
 public:
  explicit KitchenCollectionController(Container& container);

  void SetView(Handle<IZoneActionSpotKitchenCollectView> view);
  void CollectItems(const std::vector<InventoryItem>& completeItems);

 private:
  void HandleOnCollectItemsRequested();
  void ReportBaked(const InventoryItem& dish) const;
  void HandleOnOvenOn(bool ovenOn);

  Container& _container;
  KitchenRecipeManager& _kitchenManager;
  Handle<IZoneActionSpotKitchenCollectView> _view;
};
