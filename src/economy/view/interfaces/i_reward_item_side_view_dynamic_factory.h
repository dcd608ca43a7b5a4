#pragma once
#include <memory>
#include <string>

#include "economy/view/interfaces/i_reward_item_side_view.h"

// Where features announce side notices of their own, by the name that a reward's display parameters give.
struct IRewardItemSideViewDynamicFactory {
  struct IFactory {
    virtual ~IFactory() = default;
    virtual Handle<IRewardItemSideView> Create(std::shared_ptr<RewardItemBaseParams> baseParams,
                                               const RewardDisplayParams& displayParams, Object& parent) = 0;
  };

  virtual ~IRewardItemSideViewDynamicFactory() = default;
  // None when the display names no factory, or one that isn't registered.
  virtual Handle<IRewardItemSideView> Create(std::shared_ptr<RewardItemBaseParams> baseParams,
                                             const RewardDisplayParams& displayParams, Object& parent) = 0;
  virtual void RegisterFactory(const std::string& id, IFactory& factory) = 0;  // the first of a name stays
  virtual void DeregisterFactory(const std::string& id) = 0;
};
