#pragma once
#include <string>

#include "ui/i_view.h"

struct ICouponWindowView : virtual IView, virtual ICloseRequester {
  Event<const std::string&> OnCouponSubmitted;  // as it was typed; never blank

  virtual void EnableClaimButton(bool isEnabled) = 0;  // the close button: more codes can always be sent
};
