#pragma once
#include <string>

#include "economy/view/currencies/item_fly_view.h"
#include "engine/scene/drawing/label.h"
#include "events/common/model/i_provide_event_currency.h"

// How much of its event's currency the player has. Without _autoUpdate the number waits until it is told to move.
class BasicEventCurrencyDisplay : public Component {
 public:
  void UpdateCurrency() { SetDisplayedCurrency(_currencyProvider->EventCurrency()); }
  void SetDisplayedCurrency(float value);
  void AnimateCurrency(float gain, Vector3 origin);  // flies in from there, and counts towards what the player has

  void Initialise(Container& container) override { _currencyProvider = &container.Get<IProvideEventCurrency>(); }
  void OnCreate() override;

 private:
  Task CountTowardsCurrency();

  Handle<Label> _text;
  std::string floatFormat = "N0";
  bool _autoUpdate = true;
  Handle<ItemFlyView> _itemFlyView;  // optional
  float _animateTime = 1;

  Maybe<IProvideEventCurrency> _currencyProvider;
  float _lastCurrency = 0;
  DESCRIBE(_text, floatFormat, _autoUpdate, _itemFlyView, _animateTime)
};
