#pragma once
#include <cstdint>

#include "ui/i_view.h"

// What the pass is, and its price.
struct IPassPurchaseView : virtual ICloseRequester {
  Event<> OnPurchasePassRequested;

  virtual void SetInformation(int32_t cost, bool passPurchased) = 0;
};
