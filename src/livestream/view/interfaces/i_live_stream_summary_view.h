#pragma once
#include <string>
#include <vector>

#include "livestream/model/play/live_stream_result.h"
#include "ui/i_view.h"

enum class UnlockDisplayTypes : int32_t;

// What follows a stream: its score, its prizes, and after a won boss stream the next level. It pays nothing itself.
struct ILiveStreamSummaryView : virtual IView {
  virtual void SetParams(const LiveStreamResult& result, const std::vector<RewardedThread>& rewards,
                         bool canDouble) = 0;
  virtual void SetRewardsDoubled(bool doubled) = 0;

  Event<const std::vector<InventoryItem>&> OnCloseRequested;  // a stack for each prize, as chosen
  Event<> OnTryAgainRequested, OnDoubleRequested;
  Event<UnlockDisplayTypes, const std::vector<std::string>&> OnPopupRequested;  // about what the next level unlocks
};
