/*
 * Adapts the machine slot to the workshop's bench.
 */
#pragma once
#include "crafting/view/parts/machine_slot.h"
#include "ui/widgets/stub_factory.h"

class ItemSlot;

// The piece of furniture on the bench.
class WorkshopCraftingView : public MachineSlot {
 public:
  using Factory = StubFactory<WorkshopCraftingView>;

  // These refer to the protected events of MachineSlot and open them to outside listeners. They
  // are no separate events: what the base raises is heard here.
  Event<>& OnCraftingItemFinishedRequested = OnFinished;
  Event<>& OnCraftingItemHurryRequested = OnHurry;
  Event<bool>& OnWorkshopOn = OnWorking;

  void SetItemData(const Recipe& recipe);

  void Initialise(Container& container) override;

 private:
  Handle<ItemSlot> _itemSlot;
  DESCRIBE_MORE(MachineSlot, _itemSlot)
};
