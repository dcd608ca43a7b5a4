/*
 * Draws rewards from a pool by weight, one draw for each thread, and counts what a pool can give.
 * GetRewardsFromPool walks the threads, lets GetRewardFromThread choose an item in each, and
 * leaves out blanks and failed draws, so its list can be shorter than Payload. The counting
 * methods draw nothing and ignore the weights.
 */
#include "content/rows/rewards/random_pool_reward.h"

#include <algorithm>

#include "engine/core/log/log.h"
#include "engine/core/values/random.h"

using Item = RandomPoolReward::RandomPoolRewardItem;
using Thread = RandomPoolReward::RandomPoolRewardThread;

namespace {

// A buff's count is its seconds.
int32_t ThingsIn(const Item& item) { return item.ItemTypeString == "Buff" ? 1 : item.ItemCount; }

}  // namespace

int32_t Thread::ItemCount() const {
  return static_cast<int32_t>(std::ranges::count_if(Items, [](const Item& item) { return !item.IsBlankItem(); }));
}

bool Thread::HasEmptyReward() const { return std::ranges::any_of(Items, &Item::IsBlankItem); }

std::vector<RewardBundleItem> RandomPoolReward::GetRewardsFromPool() const {
  std::vector<RewardBundleItem> rewards;
  for (const Thread& thread : Payload)
    if (const auto item = GetRewardFromThread(thread); item && !item->IsBlankItem())
      rewards.push_back(item->GetRewardBundleItem());
  return rewards;
}

Maybe<const Item> RandomPoolReward::GetRewardFromThread(const Thread& thread) const {
  int32_t total = 0;
  for (const Item& item : thread.Items) total += item.Weight;
  // With weights 5, 3 and 2 the total is 10. A draw of 6 isn't below 5 and becomes 1, which is
  // below 3, so the second item wins.
  int32_t drawn = Random::Shared().Range(0, total);
  for (const Item& item : thread.Items) {
    if (drawn < item.Weight) return &item;
    drawn -= item.Weight;
  }
  Log::Error("RandomPoolRewardItem couldn't be generated from pool " + ID + "!");
  return nullptr;
}

Maybe<const Thread> RandomPoolReward::GetThread(int32_t threadIndex) const {
  const auto found = std::ranges::find(Payload, threadIndex, &Thread::ThreadIndex);
  return found == Payload.end() ? nullptr : &*found;
}

int32_t RandomPoolReward::TotalItemCount() const {
  int32_t count = 0;
  for (const Thread& thread : Payload) count += thread.ItemCount();
  return count;
}

// Adds up the smallest count of each thread. A thread with counts 2 and 5 and another with only a
// Buff of 300 give 2 + 1 = 3 here and 5 + 1 = 6 in GetMaxItemCount. Empty threads are skipped
// because std::ranges::min needs at least one element.
int32_t RandomPoolReward::GetMinItemCount() const {
  int32_t count = 0;
  for (const Thread& thread : Payload)
    if (!thread.Items.empty()) count += ThingsIn(std::ranges::min(thread.Items, {}, ThingsIn));
  return count;
}

int32_t RandomPoolReward::GetMaxItemCount() const {
  int32_t count = 0;
  for (const Thread& thread : Payload)
    if (!thread.Items.empty()) count += ThingsIn(std::ranges::max(thread.Items, {}, ThingsIn));
  return count;
}
