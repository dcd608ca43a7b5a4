/*
 * Fades a group of texts and pictures together over FadeTime. The group is gathered once in
 * OnCreate, so what is added below the object later isn't faded.
 */
#include "ui/animated/ui_unlock_fader.h"

#include "engine/core/run/clock.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"

namespace {

constexpr float FadeTime = 0.75f;

}  // namespace

void UIUnlockFader::OnCreate() {
  Owner().ForEachInChildren<Label>([this](Label& text) { _elements.emplace_back(&text); });
  Owner().ForEachInChildren<Image>([this](Image& image) {
    // A picture that is hidden at this moment stays out of the group, even if it is shown later.
    if (image.Owner().IsActive()) _elements.emplace_back(&image);
  });
}

Task UIUnlockFader::FadeAnimation(bool fadeOut) {
  const Handle<UIUnlockFader> self = this;  // the task may be another's, who outlives the fader
  for (float done = 0; done < 1;) {
    SetAlpha(fadeOut ? 1 - done : done);
    done += Clock::Delta() / FadeTime;
    co_await NextFrame();
    if (!self) co_return;
  }
  // The loop can step past 1 without setting the last value, so the exact end is set here.
  SetAlpha(fadeOut ? 0 : 1);
}

void UIUnlockFader::SetAlpha(float alpha) {
  for (const Handle<Graphic>& element : _elements)
    if (element) element->SetAlpha(alpha);
}
