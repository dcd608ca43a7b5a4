#pragma once
#include <string>
#include <vector>

#include "content/rows/quests/milestone_to_unlocks.h"
#include "engine/core/run/callback.h"

class Container;

// What a level of the sanctuary brings, as the boss card promises it and the summary shows it.
namespace LevelUnlocks {

struct OfKind {
  UnlockDisplayTypes Kind;
  std::vector<std::string> IDs;
};

// In the order in which the kinds first appear. A treat that the shop begins to sell is told by its recipe alone.
std::vector<OfKind> Of(Container& scene, int32_t level);

// Whether the level after the sanctuary's has room for more coins; at once when the table is loaded.
void DoesCoinCapRise(Container& scene, Callback<bool> answer);

}  // namespace LevelUnlocks
