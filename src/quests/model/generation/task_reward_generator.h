#pragma once
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/core/run/container.h"

class DatabaseManager;
class DogItemManager;
class DonationCoinManager;
struct TaskInstance;

// What a generated request pays: coins, gems or something that the player can have by now, more for a harder task.
class TaskRewardGenerator : public Tracked {
 public:
  explicit TaskRewardGenerator(Container& container);

  // One reward, drawn from the shared generator as it stands; none where no loaded row will do.
  std::vector<RewardBundleItem> GenerateRewardsForRoutineTask(const TaskInstance& task) const;

 private:
  DatabaseManager& _databaseManager;
  DogItemManager& _dogItemManager;
  DonationCoinManager& _donationCoinManager;
};
