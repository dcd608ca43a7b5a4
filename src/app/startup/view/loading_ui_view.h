#pragma once
#include "app/startup/view/interfaces/i_loading_ui_view.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/drawing/iris.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/widgets/progress_bar.h"
#include "ui/elements/localised_text.h"

// Closes a circle over the screen, and opens it again when there is something to see. Fully closed it says
// what the game is busy with, and how much of the content under way has come.
class LoadingUIView : public Component, public virtual ILoadingUIView {
 public:
  static constexpr float FADETIME = 0.5f;

  void ShowUI(bool isVisible, bool immediate, Callback<> onFadeComplete = {}, float delay = 0) override;
  void SetFeedbackText(std::string_view key, std::vector<FormatValue> args = {}) override;
  void SetFeedbackTextExplicit(std::string_view message) override { _feedbackText->SetTextExplicit(message); }
  void SetOpacity(float opacity);

  void Initialise(Container& container) override;
  void OnCreate() override;

  bool IsCovering() const override { return _content->IsActive(); }

 private:
  Task Fade(float delay);
  void FinishFade();
  void SetOpenness(float openness);

  Handle<Object> _content;
  Handle<Iris> _iris;
  Handle<AlphaGroup> _words;  // seen in the closed circle only
  Handle<LocalisedText> _feedbackText;
  Handle<ProgressBar> _download;
  bool _shouldBeVisible = true;
  TaskRun _fade;
  std::optional<Display::Rush> _rush;  // behind the closed circle
  Callback<> _onFadeComplete;
  DESCRIBE(_content, _iris, _words, _feedbackText, _download)
};
