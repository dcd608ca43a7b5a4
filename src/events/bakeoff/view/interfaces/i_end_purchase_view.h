#pragma once
#include <string>
#include <vector>

#include "content/rows/rewards/reward_bundle_item.h"
#include "ui/i_view.h"

// The offer of the pass, with what it would bring.
struct IEndPurchaseView : virtual IView, virtual ICloseRequester {
  Event<> OnPurchaseRequested;

  virtual void SetUpView(const std::vector<RewardBundleItem>& items, int32_t passCost, const std::string& message) = 0;
};
