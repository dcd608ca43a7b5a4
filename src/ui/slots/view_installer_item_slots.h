#pragma once
#include "engine/scene/files/references.h"

// Lets a scene and its windows show items: the factories of all kinds of slot, and of the inventory's cells.
// The template `itemSlots` is one, for a root of the scene.
class ViewInstaller_ItemSlots : public Installer {
 public:
  void Install(Container& scene) override;

 private:
  void InstallCells(Container& scene) const;

  Template ItemViewPrefab, ItemViewHoldPrefab, ItemSelectViewPrefab;
  Template InventoryItemViewSmallPrefab, InventoryItemViewLargePrefab, InventoryItemViewLargeNoBackPrefab;
  DESCRIBE(ItemViewPrefab, ItemViewHoldPrefab, ItemSelectViewPrefab, InventoryItemViewSmallPrefab,
           InventoryItemViewLargePrefab, InventoryItemViewLargeNoBackPrefab)
};

void AddItemSlotComponents();  // for scene files
