#pragma once
#include "engine/core/run/callback.h"
#include "engine/core/values/values.h"
#include "ui/i_view.h"

// The cat that crosses the zone. It stops when it is tapped, and asks to be closed when it has left on the far side.
struct IVideoAdOfferCatView : virtual IView, virtual ICloseRequester {
  virtual void AnimateOut(bool giveGift) = 0;  // without a gift it just walks on
  virtual void SetPosition(Vector2 position) = 0;
  virtual void SetClimbsDesk(bool climbs) = 0;
  virtual Vector2 GetPosition() const = 0;
  virtual Vector2 GetRewardPosition() const = 0;  // where it would put the gift down
};

struct IVideoAdOfferCatViewFactory {
  virtual ~IVideoAdOfferCatViewFactory() = default;
  virtual Handle<IVideoAdOfferCatView> CreateVideoAdOfferCat(Callback<> tapHandler, Callback<> onRewardDropped) = 0;
};
