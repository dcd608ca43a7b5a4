/*
 * Draws one row from the reward table and pays the amount in its column for the task's difficulty.
 * Rows for items the player can't have yet are dropped before the draw, so they never use it up.
 */
#include "quests/model/generation/task_reward_generator.h"

#include "content/tables/database_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "economy/model/donations/donation_coin_manager.h"
#include "quests/model/tasks/task_instance.h"
#include "utility/collections/list_extensions.h"

namespace {

constexpr std::string_view DonationTime = "DONATION_TIME_S";  // its amounts are seconds of donations

// Difficulty 0 reads OneStarTaskValue and 2 reads ThreeStarTaskValue; anything outside 0 to 2
// gives 0.
int32_t Amount(const RoutineTaskReward& row, int32_t difficulty) {
  const int32_t amounts[] = {row.OneStarTaskValue, row.TwoStarTaskValue, row.ThreeStarTaskValue};
  return difficulty >= 0 && difficulty < std::ssize(amounts) ? amounts[difficulty] : 0;
}

}  // namespace

TaskRewardGenerator::TaskRewardGenerator(Container& container)
    : _databaseManager(container.Get<DatabaseManager>()),
      _dogItemManager(container.Get<DogItemManager>()),
      _donationCoinManager(container.Get<DonationCoinManager>()) {}

std::vector<RewardBundleItem> TaskRewardGenerator::GenerateRewardsForRoutineTask(const TaskInstance& task) const {
  auto rows = _databaseManager.RoutineTaskRewards.GetAllItemsSynchronous();
  std::erase_if(rows, [this](const RoutineTaskReward* row) {
    // Only rows of type Item are put to the availability test; the rest stay in the draw.
    return row->ItemTypeString == "Item" && !_dogItemManager.IsItemAvailable(row->ID);
  });
  const auto row = ListExtensions::RandomItem(rows);
  if (!row) return {};
  const int32_t amount = Amount(*row, task.Difficulty);
  if (row->ID != DonationTime) return {RewardBundleItem(row->ID, amount, row->ItemTypeString)};
  // Here the amount is a time: 60 stands for the coins of 60 seconds of donations, and the reward
  // is booked under SC instead of the row's ID.
  return {RewardBundleItem("SC", _donationCoinManager.GetCoinsForDonationTimeS(amount), row->ItemTypeString)};
}
