#pragma once
#include <string>
#include <vector>

#include "app/startup/view/interfaces/i_loading_feedback_view.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/widgets/progress_bar.h"
#include "ui/elements/localised_text.h"

// The start of the game as the title shows it: each step has its line, and moves the bar on.
class SplashFeedbackView : public Component, public ILoadingFeedbackView {
 public:
  void SetFeedbackText(std::string_view key, std::vector<FormatValue> args = {}) override;
  void SetFeedbackTextExplicit(std::string_view message) override { _text->SetTextExplicit(message); }
  void OnUpdate() override;

 private:
  Handle<LocalisedText> _text;
  Handle<ProgressBar> _bar;
  std::vector<std::string> _steps;  // their keys, in the order in which they come
  float _progress = 0;
  DESCRIBE(_text, _bar, _steps)
};
