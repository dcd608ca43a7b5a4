#pragma once
#include <vector>

#include "app/controllers/controller_base.h"
#include "content/rows/items/dog_item.h"
#include "livestream/model/levels/live_stream_data_instance.h"

class ISceneLoader;
class LiveStreamLaunchItemSelectController;
struct ILiveStreamLaunchUIView;

// The screen on which a stream's slots are filled. A stack is in one slot at most, and stays in the inventory.
//
//   launch->SetParams(stream);
//   launch->OnStartStreamRequested.Add(*this, [=] { Enter(launch->SelectedTreats(), launch->SelectedToys()); });
class LiveStreamLaunchController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<LiveStreamLaunchController>()>;

  explicit LiveStreamLaunchController(Container& container);

  Event<> OnLoadingComplete;
  Event<> OnStartStreamRequested;  // with all slots filled

  void SetParams(LiveStreamRef stream);                  // without one the screen stays bare
  void SetSlotAndType(DogItemTypes type, int32_t slot);  // opens that slot's picker; (Other, -1) none

  const std::vector<InventoryItem>& SelectedTreats() const { return _treats; }  // an empty stack is an empty slot
  const std::vector<InventoryItem>& SelectedToys() const { return _toys; }
  std::vector<InventoryItem> SelectedItems() const;
  int32_t GetRequiredQuantityForType(DogItemTypes type) const;
  bool CheckItemsValid() const;

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void HandleViewLoaded(Handle<ILiveStreamLaunchUIView> view);
  void OpenPicker(DogItemTypes type, int32_t slot);
  void HandleItemDragEnd(const InventoryItem& item, DogItemTypes type, Vector2 point);
  void HandleItemSelectRequested(const InventoryItem& item, DogItemTypes type, int32_t slot);
  std::vector<InventoryItem>& SlotsOf(DogItemTypes type) { return type == DogItemTypes::Toy ? _toys : _treats; }

  Container& _container;
  ISceneLoader& _sceneLoader;

  LiveStreamRef _instance;
  std::vector<InventoryItem> _toys, _treats;
  DogItemTypes _selectedType = DogItemTypes::Other;
  int32_t _selectedSlot = -1;
  Handle<ILiveStreamLaunchUIView> _view;
  Handle<LiveStreamLaunchItemSelectController> _picker;
};
