#pragma once
#include <string>
#include <vector>

#include "engine/motion/clip_player.h"
#include "livestream/model/levels/live_stream_reward_pool.h"
#include "ui/slots/item_slot.h"
#include "ui/widgets/stub_factory.h"

// One prize of a stream on its card: shows in turn all that the prize may turn out to be.
class LiveStreamRewardThreadStub : public Component {
 public:
  using Factory = StubFactory<LiveStreamRewardThreadStub>;

  void Populate(const std::vector<LiveStreamRewardWeighting>& items, int32_t goalIndex);
  void DisplayNextItem();
  void StartAnimation(float delay);  // its clip calls DisplayNextItem once a round

  const std::vector<std::string>& DisplayIDs() const { return _displayIDs; }

 private:
  Task PlayAfter(float delay);

  Handle<ItemSlot> _itemView;
  Handle<ClipPlayer> _animation;
  std::vector<Handle<Object>> _goalImages;

  std::vector<std::string> _displayIDs;
  std::size_t _currentIndex = 0;
  DESCRIBE(_itemView, _animation, _goalImages)
  CALLABLE(&LiveStreamRewardThreadStub::DisplayNextItem)
};
