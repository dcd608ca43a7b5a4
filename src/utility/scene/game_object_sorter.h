#pragma once
#include <map>
#include <ranges>

#include "utility/scene/i_sortable_game_object.h"

namespace GameObjectSorter {

// Makes the things the first children of their parent, the lowest order first.
void Sort(const std::ranges::input_range auto& items) {
  std::multimap<int32_t, ISortableGameObject*> inOrder;
  for (const auto& item : items) inOrder.emplace(item->SortOrder(), &*item);
  int32_t index = 0;
  for (const auto& [order, item] : inOrder) item->Transform().SetSiblingIndex(index++);
}

}  // namespace GameObjectSorter
