#pragma once
#include <vector>

#include "app/controllers/controller_base.h"

class InventoryItem;
class WorkshopRecipeManager;
struct IZoneActionSpotWorkshopCollectView;

// The bench in the room: a tap hands out all that is built, or else opens the workshop. The scene has one more
// without a view, through which the workshop's window pays what it has collected:
//
//   container.Get<WorkshopCollectionController>().CollectItems(_bench.GetCompletedItems(true));
class WorkshopCollectionController : public ControllerBase {
 public:
  explicit WorkshopCollectionController(Container& container);

  void SetView(Handle<IZoneActionSpotWorkshopCollectView> view);
  void CollectItems(const std::vector<InventoryItem>& completeItems);  // one piece each, whatever its quantity

 private:
  void HandleOnCollectItemsRequested();
  void HandleOnWorkshopOn(bool workShopOn);

  Container& _container;
  WorkshopRecipeManager& _workshopManager;
  Handle<IZoneActionSpotWorkshopCollectView> _view;
};
