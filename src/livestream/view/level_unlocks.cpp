/*
 * Answers two questions about a level: what its milestone unlocks, grouped by display type, and
 * whether the coin cap goes up after it. The first is answered directly from the managers, the
 * second through a callback, since it needs a table that may still be loading.
 */
#include "livestream/view/level_unlocks.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "engine/core/run/container.h"
#include "quests/model/level_up_manager.h"
#include "quests/model/unlock_manager.h"

namespace {

bool IsBakedTreatForSale(const UnlockData& unlock, const KitchenRecipeManager& recipes) {
  constexpr std::string_view Prefix = "SHOP_";
  if (unlock.DisplayType != UnlockDisplayTypes::Shop) return false;
  // Takes what follows the last prefix, so "SHOP_X" gives "X"; an ID without the prefix is looked
  // up whole.
  const std::size_t last = unlock.ID.rfind(Prefix);
  const std::string item = last == std::string::npos ? unlock.ID : unlock.ID.substr(last + Prefix.size());
  return static_cast<bool>(recipes.GetRecipeByItem(item));
}

}  // namespace

std::vector<LevelUnlocks::OfKind> LevelUnlocks::Of(Container& scene, int32_t level) {
  std::vector<OfKind> kinds;
  const std::string milestone = LevelUpManager::MilestoneIDForLevel(level);
  for (const UnlockData& unlock : scene.Get<UnlockManager>().GetUnlocksForMilestone(milestone)) {
    if (IsBakedTreatForSale(unlock, scene.Get<KitchenRecipeManager>())) continue;
    const auto found = std::ranges::find(kinds, unlock.DisplayType, &OfKind::Kind);
    if (found == kinds.end())
      kinds.push_back({unlock.DisplayType, {unlock.ID}});
    else
      found->IDs.push_back(unlock.ID);
  }
  return kinds;
}

void LevelUnlocks::DoesCoinCapRise(Container& scene, Callback<bool> answer) {
  DatabaseManager& database = scene.Get<DatabaseManager>();
  const int32_t level = scene.Get<GameServerData>().SanctuaryData.Level;
  // Level and answer are held by value because the lambda may run after this function has
  // returned.
  const auto compare = [&levels = database.SanctuaryLevels, level, answer = std::move(answer)] {
    const auto now = levels.GetItemSynchronous(ToText(level)), next = levels.GetItemSynchronous(ToText(level + 1));
    // With no row for the next level the answer is false.
    answer(now && next && next->BaseSCCap > now->BaseSCCap);
  };
  WhenLoaded({&database.SanctuaryLevels}, {scene, compare});
}
