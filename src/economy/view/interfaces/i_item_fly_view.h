#pragma once
#include <cstdint>

#include "content/rows/rewards/reward_types.h"
#include "ui/i_view.h"

struct IItemFlyView : virtual IView {
  virtual void DefineProperties(RewardTypes itemType,
                                int32_t count) = 0;  // another kind than HC or SC keeps the picture
};
