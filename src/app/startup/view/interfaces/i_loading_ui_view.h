#pragma once
#include "app/startup/view/interfaces/i_loading_feedback_view.h"
#include "engine/core/run/callback.h"
#include "ui/i_view.h"

// Covers the screen while a scene comes or goes.
struct ILoadingUIView : virtual IView, virtual ILoadingFeedbackView {
  // At once, or with a fade; the delay comes between the fade's end and the answer.
  virtual void ShowUI(bool isVisible, bool immediate, Callback<> onFadeComplete = {}, float delay = 0) = 0;
  virtual bool IsCovering() const = 0;  // a part of the screen, too
};
