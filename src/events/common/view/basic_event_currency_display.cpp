/*
 * Writes the provider's amount to a label, at once or as a count over several frames, with
 * _lastCurrency as the number last shown.
 */
#include "events/common/view/basic_event_currency_display.h"

#include "content/texts/shown_number.h"
#include "engine/core/run/clock.h"
#include "utility/curves/value_interpolator.h"

void BasicEventCurrencyDisplay::OnCreate() {
  UpdateCurrency();
  _currencyProvider->OnCurrencyQuantUpdated.Add(*this, [this](float, float) {
    // Without _autoUpdate the label keeps the old number, from which AnimateCurrency can then
    // count.
    if (_autoUpdate) UpdateCurrency();
  });
}

void BasicEventCurrencyDisplay::SetDisplayedCurrency(float value) {
  _lastCurrency = value;
  _text->SetText(ShownNumber(value, floatFormat));
}

void BasicEventCurrencyDisplay::AnimateCurrency(float gain, Vector3 origin) {
  if (_itemFlyView) {
    _itemFlyView->SetPositions(origin);
    _itemFlyView->DefineProperties(ToInt(gain));
    _itemFlyView->Play();
  }
  Start(CountTowardsCurrency());
}

Task BasicEventCurrencyDisplay::CountTowardsCurrency() {
  for (float passed = 0; passed < _animateTime; passed += Clock::Delta()) {
    // The provider is asked again in each frame, so a change during the count moves its goal.
    SetDisplayedCurrency(
        ValueInterpolator::Interpolate(_currencyProvider->EventCurrency(), _lastCurrency, Clock::Delta()));
    co_await NextFrame();
  }
}
