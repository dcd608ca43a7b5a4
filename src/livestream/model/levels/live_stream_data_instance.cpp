/*
 * Answers questions about a stream's participants and items, and names the stream for logs.
 */
#include "livestream/model/levels/live_stream_data_instance.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

std::vector<InventoryItem> LiveStreamPlayerSelected::GetSelectedItems() const {
  std::vector<InventoryItem> items;
  for (const auto* slots : {&SelectedFood, &SelectedToys})
    for (const InventoryItem& item : *slots)
      if (std::ranges::find(items, item) == items.end()) items.push_back(item);
  return items;
}

const std::vector<std::string>& LiveStreamDataInstance::GetRelevantDogs() const {
  if (!Selected) throw InvalidOperationError("Tried to get dogs before player selection phase is complete");
  // Joined once and then kept, so later changes to either list don't show. The player's dogs come
  // first: if they chose two, index 2 is the first generated dog. Without a generated level,
  // value() throws.
  if (!RelevantDogsCache) {
    const std::vector<std::string>& drawn = GennedLevel.value().SelectedDogs;
    RelevantDogsCache = Selected->SelectedDogs;
    RelevantDogsCache->insert(RelevantDogsCache->end(), drawn.begin(), drawn.end());
  }
  return *RelevantDogsCache;
}

std::string LiveStreamDataInstance::ToString() const {
  return Format("{0}_Lvl:{1}_Thread:{2}_Conf:{3}", {IsBoss ? "Boss" : "Grind", Level, ThreadIndex, ConfigIndex});
}
