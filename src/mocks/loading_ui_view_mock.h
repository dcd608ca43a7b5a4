/*
 * Stands in for the loading screen without drawing: it never reports covering, and a fade is over
 * before ShowUI returns.
 */
#pragma once
#include "app/startup/view/interfaces/i_loading_ui_view.h"

class LoadingUIViewMock : public Tracked, public virtual ILoadingUIView {
 public:
  void ShowUI(bool, bool, Callback<> onFadeComplete, float) override { onFadeComplete(); }
  bool IsCovering() const override { return false; }
  void SetFeedbackText(std::string_view, std::vector<FormatValue>) override {}
  void SetFeedbackTextExplicit(std::string_view) override {}
};
