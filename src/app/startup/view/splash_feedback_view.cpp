#include "app/startup/view/splash_feedback_view.h"

#include <algorithm>

#include "engine/core/run/clock.h"

void SplashFeedbackView::SetFeedbackText(std::string_view key, std::vector<FormatValue> args) {
  _text->SetKeyAndUpdate(key, std::move(args));
  const auto step = std::ranges::find(_steps, key);
  if (step == _steps.end()) return;  // the steps between two of them, and questions to the player
  _progress = static_cast<float>(step - _steps.begin() + 1) / static_cast<float>(_steps.size());
}

void SplashFeedbackView::OnUpdate() {
  constexpr float Speed = 8;  // of the way that is left, in a second
  _bar->SetValue(Lerp(_bar->Value(), _progress, Speed * Clock::UnscaledDelta()));
}
