#pragma once
#include "app/startup/view/interfaces/i_loading_ui_view.h"
#include "engine/core/run/container.h"

// What covers the screen while a scene loads, for any controller. In the title the lines appear on the title
// itself, elsewhere in the closed circle.
class FullScreenLoadingUIController : public Tracked {
 public:
  explicit FullScreenLoadingUIController(Container& container)
      : _loadingView(&container.Get<ILoadingUIView>()), _feedbackView(&container.Get<ILoadingFeedbackView>()) {}

  void ShowUI(bool isVisible, bool immediate, Callback<> onFadeCompleteAction = {}) {
    _loadingView->ShowUI(isVisible, immediate, std::move(onFadeCompleteAction));
  }
  void SetFeedbackText(std::string_view key, std::vector<FormatValue> args = {}) {
    _feedbackView->SetFeedbackText(key, std::move(args));
  }

 private:
  Handle<ILoadingUIView> _loadingView;
  Handle<ILoadingFeedbackView> _feedbackView;
};
