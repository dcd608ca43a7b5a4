/*
 * Finds a feature's own factory by the name in the display parameters and lets it make the notice.
 */
#include "economy/view/notices/reward_item_side_view_dynamic_factory.h"

#include "economy/model/rewards/reward_display_params.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"

Handle<IRewardItemSideView> RewardItemSideViewDynamicFactory::Create(std::shared_ptr<RewardItemBaseParams> baseParams,
                                                                     const RewardDisplayParams& displayParams,
                                                                     Object& parent) {
  const std::string& id = displayParams.FactoryIdentifyer;
  // A blank name is the ordinary case and logs nothing. Trim serves this test alone: the lookup
  // uses the name as given, so spaces around it count.
  if (Trim(id).empty()) return nullptr;
  if (const auto found = _mappedFactories.find(id); found != _mappedFactories.end())
    return found->second->Create(std::move(baseParams), displayParams, parent);
  Log::Error("Missing factory with id '" + id + "'");
  return nullptr;
}

void RewardItemSideViewDynamicFactory::RegisterFactory(const std::string& id, IFactory& factory) {
  // emplace leaves an existing entry untouched, so a duplicate is logged and dropped.
  if (!_mappedFactories.emplace(id, &factory).second) Log::Error("Tried to add duplicate factory with id '" + id + "'");
}
