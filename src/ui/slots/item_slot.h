#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/core/run/event.h"
#include "engine/scene/touch/touch.h"
#include "ui/slots/item_slot_master_factory.h"

class InventoryItem;
class ItemInfoPressAndHold;
class ItemSlotFactoryDogItem;
struct DogItem;

// Shows anything that a player can own or win, and explains it when it is held.
//
//   <itemSlot name="Prize" size="170 176"/>
//   _prize->SetItemInformation(reward);
//
// The picture comes in a later frame. `onLoaded` runs once whatever happens: also when row, template or picture
// is missing, when the slot was given something else meanwhile, and when it has gone.
class ItemSlot : public Component, public IPressHandler {
 public:
  using Factory = std::function<Handle<ItemSlot>(Object& parent)>;

  Event<> OnItemClicked;  // at the end of every press on it, also of a hold or a drag

  void SetItemInformation(const RewardBundleItem& item, Callback<> onLoaded = {}, bool hideQuant = false);
  void SetItemInformation(const std::string& itemID, RewardTypes type, int32_t quant, Callback<> onLoaded = {},
                          bool hideQuant = false);
  void SetItemInformation(const std::string& itemID, RewardTypes type, Callback<> onLoaded = {},
                          bool hideQuant = false);  // one of it
  void SetItemInformation(const InventoryItem& inventoryItem, Callback<> onLoaded = {}, bool hideQuant = false);
  void SetItemInformation(const DogItem& dogItem, int32_t quant, Callback<> onLoaded = {}, bool hideQuant = false);
  void SetItemInformation(const DogItem& dogItem, Callback<> onLoaded = {});  // without a quantity

  void SetInputActive(bool active);  // whether holding it explains it
  Handle<ItemInfoPressAndHold> GetPressAndHold() const;

  void Initialise(Container& container) override;

 private:
  void OnPress(Touch& touch) override;
  void OnRelease(Touch& touch) override;
  bool PassesTouchesOn() const;

  Object& SpawnIn() const { return _spawnIn ? *_spawnIn : Owner(); }
  OnSlotCreated BeginRequest(Callback<> onLoaded, bool hideQuant);
  void HandleLoad(const Handle<IItemSlotRenderer>& renderer, int32_t request);

  Handle<Object> _spawnIn;
  bool _forceHideQuant = false;

  Maybe<ItemSlotMasterFactory> _itemSlotMasterFactory;
  Maybe<ItemSlotFactoryDogItem> _itemSlotFactoryDogItem;
  bool _hideQuant = false;
  std::shared_ptr<std::vector<Callback<>>> _loadAction = std::make_shared<std::vector<Callback<>>>();  // outlives it
  Handle<IItemSlotRenderer> _lastRenderer;
  int32_t _lastRequest = 0, _shownRequest = 0;
  DESCRIBE(_spawnIn, _forceHideQuant)
};
