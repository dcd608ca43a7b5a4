/*
 * Keeps the features' factories by name for Create to look up.
 */
#pragma once
#include <map>

#include "economy/view/interfaces/i_reward_item_side_view_dynamic_factory.h"

class RewardItemSideViewDynamicFactory : public IRewardItemSideViewDynamicFactory {
 public:
  Handle<IRewardItemSideView> Create(std::shared_ptr<RewardItemBaseParams> baseParams,
                                     const RewardDisplayParams& displayParams, Object& parent) override;
  void RegisterFactory(const std::string& id, IFactory& factory) override;
  void DeregisterFactory(const std::string& id) override { _mappedFactories.erase(id); }

 private:
  /* Holds plain pointers and owns nothing, so a factory must be deregistered before it is
     destroyed. */
  std::map<std::string, IFactory*> _mappedFactories;
};
