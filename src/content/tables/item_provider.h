/*
 * Keeps a list that can be replaced whole or edited in place; GetRandomItem throws on an empty
 * list, and references it returns last until the list changes.
 */
#pragma once
#include <utility>
#include <vector>

#include "engine/core/log/errors.h"
#include "engine/core/values/random.h"

// Holds a list of items and draws from it.
template <class T>
class ItemProvider {
 public:
  std::vector<T> Items;

  const std::vector<T>& GetAllItems() const { return Items; }
  void SetItems(std::vector<T> items) { Items = std::move(items); }
  const T& GetRandomItem() const {
    if (Items.empty()) throw OutOfRangeError("index");
    return Items[Random::Shared().Range(0, static_cast<int32_t>(Items.size()))];
  }
};
