/*
 * Gathers the distinct item IDs that a prize may turn out to be and shows them one at a time.
 * Populate fills the list and shows the first at once; each later DisplayNextItem shows the next.
 */
#include "livestream/view/level_select/live_stream_reward_thread_stub.h"

#include <algorithm>

#include "livestream/view/goal_images.h"

void LiveStreamRewardThreadStub::Populate(const std::vector<LiveStreamRewardWeighting>& items, int32_t goalIndex) {
  _displayIDs.clear();
  _currentIndex = 0;
  for (const LiveStreamRewardWeighting& item : items)
    if (!item.IsEmpty() && std::ranges::count(_displayIDs, item.ID) == 0) _displayIDs.push_back(item.ID);
  ShowGoalImage(_goalImages, goalIndex);
  DisplayNextItem();
}

void LiveStreamRewardThreadStub::DisplayNextItem() {
  if (_displayIDs.empty()) return;
  _itemView->SetItemInformation(_displayIDs[_currentIndex], RewardTypes::Item, {}, true);
  // With three IDs the index runs 0, 1, 2 and then 0 again.
  _currentIndex = (_currentIndex + 1) % _displayIDs.size();
}

void LiveStreamRewardThreadStub::StartAnimation(float delay) { Start(PlayAfter(delay)); }

Task LiveStreamRewardThreadStub::PlayAfter(float delay) {
  co_await Seconds(delay);
  _animation->PlayFirst();
}
