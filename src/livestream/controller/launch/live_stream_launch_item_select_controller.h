#pragma once
#include <vector>

#include "app/controllers/controller_base.h"
#include "content/rows/items/dog_item.h"
#include "economy/model/inventory_item.h"

class InputController;
class InventoryManager;
struct ILiveStreamLaunchItemSelectView;

// The picker for one slot of the launch screen: lists the stacks of its kind that are large enough.
//
//   picker->SetParams(DogItemTypes::Food, slot, 3, 2);
//   picker->RegisterView(_view->GetItemSelectView());
class LiveStreamLaunchItemSelectController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<LiveStreamLaunchItemSelectController>()>;

  explicit LiveStreamLaunchItemSelectController(Container& container);

  Event<const InventoryItem&, DogItemTypes, int32_t> OnItemSelectRequested;  // for its own slot
  Event<const InventoryItem&, DogItemTypes, Vector2> OnItemDragEnd;          // somewhere in the world

  void SetParams(DogItemTypes type, int32_t slot, int32_t required, int32_t kinds);  // each slot wants another kind
  void RegisterView(Handle<ILiveStreamLaunchItemSelectView> view);
  void DisplayItems();
  void SetItemsSelected(const std::vector<InventoryItem>& items);

 protected:
  void CleanupViews() override;

 private:
  const InventoryManager& _inventory;
  InputController& _inputController;

  DogItemTypes _displayType = DogItemTypes::Other;
  int32_t _index = -1, _requiredItemNumber = 0, _requiredKinds = 0;
  Handle<ILiveStreamLaunchItemSelectView> _view;
};
