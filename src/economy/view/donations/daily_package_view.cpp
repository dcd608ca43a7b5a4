/*
 * Shows a parcel as waiting, ready or collected. Initialise finds the child objects by name and
 * starts with the waiting look; from then on OnLateUpdate compares the parcel with the game's time
 * and switches the look through ShowState.
 */
#include "economy/view/donations/daily_package_view.h"

#include "app/time/time_manager.h"
#include "engine/scene/drawing/label.h"
#include "ui/buttons/button_view.h"
#include "utility/values/time_span_extension.h"

void DailyPackageView::Initialise(Container& container) {
  _timeManager = &container.Get<TimeManager>();
  _background = Owner().Get<Image>();
  _image = Owner().Find("Image")->Get<Image>();
  _timer = Owner().Find("Timer");
  _timerText = Owner().Find("Timer/Text")->Get<Label>();
  _collectButton = Owner().Find("CollectButton")->Get<ButtonView>();
  // Reads _parcel at the tap, so a parcel set after Initialise is the one that goes out.
  _collectButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnCollectRequested(*_parcel); });
  ShowState(_backgroundWaiting, true, false);
}

void DailyPackageView::OnLateUpdate() {
  if (!_parcel || _parcel->RewardID.empty()) return Collected();
  const DateTime now = _timeManager->GetTime();
  // The time left until arrival. With a Duration of 600 and a DonationTime of 12:00, 11:55 gives
  // 900, more than 600, so it isn't sent yet and the text is hidden; 12:04 gives 360 and the
  // countdown shows.
  const TimeSpan remaining = _parcel->DonationTime.DateTime().AddSeconds(_parcel->Duration) - now;
  const bool isSent = remaining.TotalSeconds() <= _parcel->Duration;
  _timerText->Owner().SetActive(isSent);
  if (_parcel->IsReady(now)) return CollectReady();
  if (isSent) _timerText->SetText(TimeSpanExtension::ToPrettyString(remaining));
}

void DailyPackageView::CollectReady() { ShowState(_backgroundReady, false, true); }

void DailyPackageView::Collected() {
  ShowState(_backgroundCollected, false, false);
  _image->SetPicture(_collected);
}

void DailyPackageView::ShowState(const SpriteRef& background, bool hasTimer, bool hasButton) {
  _background->SetPicture(background);
  _timer->SetActive(hasTimer);
  _collectButton->SetVisible(hasButton);
}
