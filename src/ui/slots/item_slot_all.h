/*
 * Declares a slot that draws through its own ItemRenderer instead of the master factory, and asks
 * for a popup from what it was last given. The rarity display is coloured separately, when the
 * renderer reports its data.
 */
#pragma once
#include <string>

#include "economy/model/inventory_item.h"
#include "ui/items/item_renderer.h"
#include "ui/slots/hold_source.h"
#include "ui/slots/renderers/item_slot_rarity_display.h"

class InfoPopupRequestBus;

// A slot that draws by itself, for an id whose kind of reward isn't known.
//
//   <itemSlotAll name="Prize"/>
//   _prize->SetItemInformation(task.TargetID);
class ItemSlotAll : public HoldSource {
 public:
  void SetItemInformation(const InventoryItem& inventoryItem, Callback<> onLoadedAction = {});
  void SetItemInformation(const std::string& itemID, Callback<> onLoadedAction = {});
  void SetItemInformation(const DogItem& dogItem, Callback<> onLoadedAction = {});

  void UpdateDisplay(const IDisplayableData& data) { _rarityDisplay->UpdateDisplay(data); }
  void HideBackground() { _rarityDisplay->HideBackground(); }
  RendererAdapter& GetItemIcon() const { return *_itemViewBase->MainRenderer(); }

  void ShowInfo() override;

  void Initialise(Container& container) override;

 private:
  Handle<ItemRenderer> _itemViewBase;
  Handle<ItemSlotRarityDisplay> _rarityDisplay;

  Maybe<InfoPopupRequestBus> _popupHook;
  // Empty while the slot shows a bare id or a row; _itemID is set in all three cases, so ShowInfo
  // can pass both.
  InventoryItem _inventoryItem;
  std::string _itemID;
  DESCRIBE_MORE(HoldSource, _itemViewBase, _rarityDisplay)
};
