/*
 * Eases the HUD ring towards the model's progress on each update, while the badge and the
 * remaining time wait for a countdown. Points that arrive take another path: a burst from their
 * place in the world, and a copied popup that runs as its own task.
 */
#include "events/bakeoff/view/cinnamon_left_button.h"

#include "content/texts/i_localisation_manager.h"
#include "content/texts/short_time.h"
#include "content/texts/shown_number.h"
#include "engine/core/run/clock.h"
#include "utility/curves/value_interpolator.h"

namespace {

constexpr float UpdateInterval = 0.5f, AmountDuration = 2;  // seconds

}  // namespace

void CinnamonLeftButton::OnUpdate() {
  const float goal = _modelData->HasUnclaimedRewards() ? 1 : _modelData->ProgressToNextNode();
  // Starts from the amount now shown, so the ring glides to a new goal instead of jumping.
  _fillImage->Amount = ValueInterpolator::Interpolate(goal, _fillImage->Amount, Clock::Delta());
  _limiter -= Clock::Delta();
  if (_limiter > 0) return;
  _limiter = UpdateInterval;
  ShowAlertAndTime();
}

void CinnamonLeftButton::ShowAlertAndTime() {
  _badge->SetActive(_modelData->ShowAlert());
  if (_timerLabel)
    _timerLabel->SetText(ShortTime(_modelData->GetRemainingTime(), GetContainer().Get<ILocalisationManager>()));
}

void CinnamonLeftButton::PlayPointsParticles(float intensity, int32_t amount, Vector3 position) {
  if (_itemFlyView) {
    _itemFlyView->Owner().SetActive(true);
    _itemFlyView->SetPositions(position);
    _itemFlyView->DefineProperties(ToInt(intensity));
    _itemFlyView->Play();
  }
  Start(ShowAmount(amount, position));
}

Task CinnamonLeftButton::ShowAmount(int32_t amount, Vector3 position) {
  Object& popup = _amountPopup.Copy(Owner());
  popup.SetPosition(Vector2(position));
  popup.GetInChildren<Label>()->SetText("+" + ShownNumber(amount));
  for (float passed = 0; passed < AmountDuration; passed += Clock::Delta()) {
    // The curve is read by share of the lifetime: half a second in, 0.5 / 2 gives 0.25.
    popup.SetLocalScale(AmountScaleCurve.At(passed / AmountDuration));
    co_await NextFrame();
  }
  popup.Destroy();
}
