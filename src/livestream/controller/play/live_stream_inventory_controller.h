#pragma once
#include <string_view>
#include <vector>

#include "app/controllers/controller_base.h"
#include "content/rows/items/dog_item.h"
#include "dogs/controller/drawer/drawer_item_carrier.h"

class ISceneLoader;

// The tray of a stream: the sanctuary's drawer, with nothing but what the player has brought. It never runs out.
class LiveStreamInventoryController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<LiveStreamInventoryController>(std::vector<InventoryItem> items)>;

  LiveStreamInventoryController(Container& container, std::vector<InventoryItem> items);

  static std::string GuidanceTargetOf(int32_t index);  // of the tray's items

  Event<> OnLoadingComplete;

  DogItemTypes CurrentType() const { return DogItemTypes::Food; }  // it has no tabs to change that
  std::string_view GuidanceID() const { return "WINDOW_FOOD_INVENTORY"; }
  void DelayDestroy();  // only slides out
  void RequestClose() { OnCloseRequested(); }

  void UpdateController() override { _carrier.Update(); }

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void HandleViewLoaded(Handle<IDogInventoryUIView> view);
  void CreateItems();

  ISceneLoader& _sceneLoader;
  const std::vector<InventoryItem> _items;
  DrawerItemCarrier _carrier;
  Handle<IDogInventoryUIView> _view;
};
