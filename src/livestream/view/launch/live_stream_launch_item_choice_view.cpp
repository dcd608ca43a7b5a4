/*
 * Shows a slot as empty, filled or selected, and turns its empty picture to and fro while it
 * waits. SetItemInformation swaps the item in, or falls back on SetItemQuantity when the item is
 * empty. The wiggle is shared out: a coroutine refills _tempShakeIntensity at intervals, and
 * OnUpdate wears it down and sets the angle from it.
 */
#include "livestream/view/launch/live_stream_launch_item_choice_view.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "app/audio/i_audio_interface.h"
#include "engine/core/run/clock.h"

namespace {

constexpr float TimeBetweenShakes = 2;

}  // namespace

void LiveStreamLaunchItemChoiceView::OnCreate() {
  // Taken once, before any wiggle: later angles are set from it and not added to the current one,
  // so the picture can't drift.
  originRotation = _noItemSelected->LocalRotation();
  _buttonView->OnButtonTap.Add(*this, [this](IButtonView&) { OnButtonTap(); });
}

void LiveStreamLaunchItemChoiceView::SetItemQuantity(int32_t quantity) {
  _requiredQuantity = quantity;
  _noItemSelected->SetActive(true);
  _itemView->Owner().SetActive(false);
  ShowCount(0);
  StopShake();
  if (!_selected) Shake();
}

void LiveStreamLaunchItemChoiceView::SetItemInformation(const InventoryItem& item) {
  // The same item again must not replay the sound and the animation.
  if (item == _item) return;
  _item = item;
  _guidanceTarget->Owner().SetActive(IsEmpty());
  // Back to a count of 0 with the old requirement, wiggling unless selected.
  if (IsEmpty()) return SetItemQuantity(_requiredQuantity);

  StopShake();
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/SmallSparkles");
  _animation->Play("SlotSelect");
  _noItemSelected->SetActive(false);
  _itemView->Owner().SetActive(true);
  _itemView->SetItemInformation(item, {}, true);
  // Capped at the requirement: 7 held where 5 are asked for shows 5/5, while 3 held shows 3/5 in
  // the _empty colour.
  ShowCount(std::min(item.Quantity, _requiredQuantity));
}

void LiveStreamLaunchItemChoiceView::ShowCount(int32_t count) {
  _itemNumberText->SetText(Format("{0}/{1}", {count, _requiredQuantity}));
  _itemNumberText->Tint = IsEmpty() || count < _requiredQuantity ? _empty : _filled;
}

void LiveStreamLaunchItemChoiceView::SetSelected(bool isSelected) {
  _selected = isSelected;
  _selectedImg->SetActive(isSelected);
  if (isSelected)
    StopShake();
  else if (IsEmpty())
    Shake();
}

void LiveStreamLaunchItemChoiceView::SetInactive() {
  _itemNumberText->SetAlpha(0.5f);
  for (const Handle<Image>& part : {_background, _border, _cross}) part->SetAlpha(0.5f);
}

// --- the wiggle

void LiveStreamLaunchItemChoiceView::Shake() {
  // Ends the run before it, so that two loops never refill the intensity at once.
  _shaking.Stop();
  _shaking = Start(ShakeNowAndThen());
}

Task LiveStreamLaunchItemChoiceView::ShakeNowAndThen() {
  for (;;) {
    _tempShakeIntensity = _shakeIntensity;
    co_await Seconds(TimeBetweenShakes);
  }
}

void LiveStreamLaunchItemChoiceView::StopShake() {
  _shaking.Stop();
  _tempShakeIntensity = 0;
  _noItemSelected->SetLocalRotation(originRotation);
}

void LiveStreamLaunchItemChoiceView::OnUpdate() {
  if (_tempShakeIntensity <= 0) return;
  // With the default values 0.7 fades to 0 in one second, which leaves about a second of rest
  // before the next refill. The last step sets the angle with an intensity of 0, so the picture
  // ends upright at its origin.
  _tempShakeIntensity = std::max(0.f, _tempShakeIntensity - _shakeIntensity / _shakeDecayTime * Clock::Delta());
  const float radians = _tempShakeIntensity * _shakeRange * static_cast<float>(std::sin(Clock::Time() * _shakeSpeed));
  _noItemSelected->SetLocalRotation(originRotation + radians * 180 / std::numbers::pi_v<float>);
}
