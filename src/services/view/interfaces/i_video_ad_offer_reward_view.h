#pragma once
#include "engine/core/values/values.h"
#include "ui/i_view.h"

// The gift that the cat leaves. It opens by itself, and then asks to be closed.
struct IVideoAdOfferRewardView : virtual IView, virtual ICloseRequester {
  virtual void AnimateOut() = 0;  // from the beginning again
  virtual void SetPosition(Vector2 position) = 0;
  virtual Vector2 GetPosition() const = 0;
};

struct IVideoAdOfferRewardViewFactory {
  virtual ~IVideoAdOfferRewardViewFactory() = default;
  virtual Handle<IVideoAdOfferRewardView> CreateVideoAdOfferReward() = 0;
};
