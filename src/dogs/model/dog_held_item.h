#pragma once
#include "economy/model/inventory_item.h"
#include "utility/serializable/serializable_date_time.h"

// Something that a dog has been given: food in its stomach, or its toy.
struct DogHeldItem {
  ::InventoryItem InventoryItem;
  SerializableDateTime StartTime = DateTime::FromFileTimeUtc(0);

  friend bool operator==(const DogHeldItem& a, const DogHeldItem& b) {
    return a.InventoryItem == b.InventoryItem && DateTime(a.StartTime) == DateTime(b.StartTime);
  }
  DESCRIBE(InventoryItem, StartTime)
};
