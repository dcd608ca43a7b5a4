/*
 * Declares the component that shows the version on the splash screen.
 */
#pragma once
#include "app/startup/view/interfaces/i_loading_version_view.h"
#include "engine/scene/objects/component.h"

class SplashLoadingVersionView : public Component, public ILoadingVersionView {
 public:
  void SetVersionText(std::string_view version) override;
};
