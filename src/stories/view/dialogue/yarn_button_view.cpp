/*
 * Moves a story button through its life: it pops in, shrinks under a finger, reports a tap and
 * fades away. PopIn and Fade advance frame by frame and may overlap, so they share _popIns and
 * _fading: a Fade that finds the count changed gives way to the newer PopIn.
 */
#include "stories/view/dialogue/yarn_button_view.h"

#include <algorithm>

#include "app/audio/i_audio_interface.h"
#include "engine/core/run/clock.h"

namespace {

constexpr float PressedScale = 0.95f, RescaleSpeed = 4;
constexpr float PopSpeed = 5, PopStart = 1 / 255.f, PopPeak = 1.05f;
constexpr float FadeSpeed = 3.3333333f;

}  // namespace

void YarnButtonView::Initialise(Container& container) {
  TextButtonView::Initialise(container);
  const auto part = [this](std::string_view name) { return Owner().Find(name)->Get<Graphic>(); };
  _parts = {part("Text"), part("Image"), part("Outline")};
}

void YarnButtonView::SetVisible(bool isVisible) {
  Owner().SetActive(isVisible);
  _tappable = isVisible;
}

Task YarnButtonView::PopIn() {
  ++_popIns;
  _fading = _pressed = false;
  Owner().SetActive(false);  // a new question, also where the last one is still fading
  Owner().SetActive(true);
  SetAlpha(1);
  Owner().SetLocalScale(0);
  float scale = PopStart;
  while (scale < PopPeak) {
    co_await NextFrame();
    // At 60 frames a second each step adds about 0.083, so this ends after 13 frames near 1.09.
    // The next loop then settles at exactly 1.
    Owner().SetLocalScale(scale += PopSpeed * Clock::Delta());
  }
  while (scale > 1) {
    co_await NextFrame();
    Owner().SetLocalScale(scale = std::max(1.f, scale - PopSpeed * Clock::Delta()));
  }
  _tappable = Owner().IsActiveSelf() && !_fading;
}

Task YarnButtonView::Fade(bool fadeIn) {
  const uint32_t popIns = _popIns;
  co_await NextFrame();
  // The count is compared first, so an outdated fade leaves _fading untouched. A second fade
  // during a running one ends here.
  if (popIns != _popIns || std::exchange(_fading, true)) co_return;
  if (fadeIn)
    Owner().SetActive(true);
  else
    _tappable = false;

  const float end = fadeIn ? 1 : 0;
  // The clamp makes alpha land exactly on the end value, which the != needs. A full fade takes
  // about 0.3 seconds.
  for (float alpha = _parts[0]->Tint.a; alpha != end;) {
    SetAlpha(alpha = std::clamp(alpha + (fadeIn ? FadeSpeed : -FadeSpeed) * Clock::Delta(), 0.f, 1.f));
    co_await NextFrame();
    if (popIns != _popIns) co_return;
  }
  _fading = false;
  if (!fadeIn) _hovering = false;
  SetVisible(fadeIn);
}

void YarnButtonView::SetAlpha(float alpha) {
  for (const Handle<Graphic>& part : _parts) part->SetAlpha(alpha);
  if (_portrait) _portrait->Alpha = alpha;
}

void YarnButtonView::OnUpdate() {
  // A finger that slides off while still pressing lets the parts grow back.
  const float step = (_hovering && _pressed ? -RescaleSpeed : RescaleSpeed) * Clock::Delta();
  const float scale = _parts[0]->Owner().LocalScale().x, next = std::clamp(scale + step, PressedScale, 1.f);
  if (next == scale) return;
  for (const Handle<Graphic>& part : _parts) part->Owner().SetLocalScale(next);
}

void YarnButtonView::OnPointerClick() {
  if (!_tappable || !LimitClick()) return;
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/GenericButton");
  OnYarnButtonTapDown(*this);
}
