/*
 * Gives the general window controller what one page of help needs: its scene, and a row that Fill
 * puts into the view.
 */
#pragma once
#include <functional>

#include "content/rows/guidance_data.h"
#include "tutorial/view/interfaces/i_guidance_ui_view.h"
#include "ui/window_controller.h"

// Shows one page of help.
class GuidanceWindowController : public WindowController<IGuidanceUIView> {
 public:
  using Factory = std::function<std::shared_ptr<GuidanceWindowController>(const GuidanceData&)>;
  GuidanceWindowController(Container& container, const GuidanceData& guidance)
      : WindowController(container, UIScene::GuidanceUI, "GuidanceUI"), _guidance(guidance) {
    // Logged when the controller is made, before there is a view.
    Log::Plain("Showing Guidance for " + guidance.ID);
  }

 private:
  void Fill(IGuidanceUIView& view) override { view.ShowGuidance(_guidance); }

  // Refers to the caller's row and doesn't copy it, so the row has to outlive the window.
  const GuidanceData& _guidance;
};
