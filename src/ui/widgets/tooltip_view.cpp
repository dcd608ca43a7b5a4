/*
 * Fades a tooltip's text and picture together. With a delay above 0 it fades in, waits, fades out
 * and destroys itself; otherwise it appears at once and stays. Both faders get the same alpha, so
 * the sprite's serves as the start of a fade.
 */
#include "ui/widgets/tooltip_view.h"

#include "engine/scene/drawing/label.h"
#include "ui/widgets/faders.h"

void TooltipView::Initialise(Container&) {
  _textFader = Owner().Get<TextFader>();
  _spriteFader = Owner().Get<SpriteFader>();
  _tooltipText = Owner().FindDeep("TooltipText")->Get<Label>();
}

void TooltipView::ShowTooltip(std::string_view text, float fadeOutDelay) {
  _tooltipText->SetText(text);
  // A timed show still running would go on to destroy the tooltip under its new text.
  _animation.Stop();
  _fade.Stop();
  if (fadeOutDelay > 0)
    _animation = Start(Animate(fadeOutDelay));
  else
    SetAlpha(1);
}

void TooltipView::HideTooltip() {
  _fade.Stop();
  SetAlpha(0);
}

Task TooltipView::Animate(float fadeOutDelay) {
  co_await FadeTo(1);
  co_await Seconds(fadeOutDelay);
  co_await FadeTo(0);
  DestroySelf();
}

Wait TooltipView::FadeTo(float alpha) {
  const float from = _spriteFader->Alpha();
  _fade =
      Tween::Run(*this, _fadeDuration, [=, this](float share) { SetAlpha(Lerp(from, alpha, share)); }, Ease::OutCubic);
  return Seconds(_fadeDuration);
}

void TooltipView::SetAlpha(float alpha) {
  _textFader->SetAlpha(alpha);
  _spriteFader->SetAlpha(alpha);
}
