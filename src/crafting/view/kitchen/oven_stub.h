/*
 * A MachineSlot with a dish to show, whose events also go by the oven's names.
 */
#pragma once
#include "crafting/view/parts/machine_slot.h"
#include "ui/widgets/stub_factory.h"

class InventoryItem;
class ItemSlot;

// The dish in the oven.
class OvenStub : public MachineSlot {
 public:
  using Factory = StubFactory<OvenStub>;

  // These are the base's own events, not copies: listeners added here hear what MachineSlot
  // raises.
  Event<>& OnOvenItemFinishedRequested = OnFinished;
  Event<>& OnOvenItemHurryRequested = OnHurry;
  Event<bool>& OnOvenOn = OnWorking;

  void SetItemData(const InventoryItem& recipeItem, const Recipe& data);
  SpriteRef GetCookingItemIcon() const;

  void Initialise(Container& container) override;

 private:
  Handle<ItemSlot> _itemView;
  DESCRIBE_MORE(MachineSlot, _itemView)
};
