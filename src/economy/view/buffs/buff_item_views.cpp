/*
 * Shows a running buff and keeps its time current. Setup stores the buff, fills in picture and
 * texts and draws the first time; OnUpdate then repeats just the timer. Subclasses decide in
 * ShowTime whether that becomes a ring or a text.
 */
#include "economy/view/buffs/buff_item_views.h"

#include "app/time/time_manager.h"
#include "economy/model/buffs/buff_config.h"
#include "economy/model/buffs/buff_instance.h"
#include "engine/core/log/log.h"
#include "engine/core/run/every.h"
#include "utility/values/time_span_extension.h"

void BuffItemView::Initialise(Container& container) { _timeManager = &container.Get<TimeManager>(); }

void BuffItemView::Setup(Buff buff) {
  _buff = std::move(buff);
  // The icon and Describe read this config, so the test comes before them; the buff itself must
  // not be null.
  if (!_buff->Buff) return Log::Warning(_buff->BuffID + ": buff scriptable object has not been loaded");
  _buffImage->SetPicture(_buff->Buff->Icon.Get());
  Describe(*_buff);
  UpdateTimer();
}

void BuffItemView::OnUpdate() {
  if (Every(1, _timer) && _buff) UpdateTimer();
}

void BuffItemView::UpdateTimer() { ShowTime(_timeManager->GetRemainingTimeUntil(_buff->ExpireTime), _buff->Duration); }

// --- the icon

void BuffDisplayView::OnCreate() {
  _button->OnButtonTap.Add(*this, [this](IButtonView&) { OnBuffInfoRequested(); });
}

void BuffDisplayView::ShowTime(TimeSpan left, int32_t duration) {
  // With a duration of 60 and 15 seconds left, 1 - 15 / 60 fills 0.75 of the ring. A duration
  // below 1 gives 0 and avoids dividing by zero.
  _timerImage->Amount = duration < 1 ? 0 : static_cast<float>(1 - left.TotalSeconds() / duration);
}

// --- the row

void BuffDescriptionView::Describe(const BuffInstance& buff) {
  _nameText->SetKeyAndUpdate(buff.BuffID);
  _descriptionText->SetKeyAndUpdate(buff.Buff->Description());
}

void BuffDescriptionView::ShowTime(TimeSpan left, int32_t) {
  _timerText->SetText(TimeSpanExtension::ToPrettyString(left));
}
