#pragma once
#include <functional>

#include "tutorial/view/interfaces/i_guidance_avatar_ui_view.h"
#include "ui/window_controller.h"

// Lets a guide speak the lines of one row. A tutorial waits for the guide to finish: one who doesn't turn up has
// finished.
class GuidanceAvatarController : public WindowController<IGuidanceAvatarUIView> {
 public:
  using Factory = std::function<std::shared_ptr<GuidanceAvatarController>(const GuidanceData&)>;
  GuidanceAvatarController(Container& container, const GuidanceData& guidance)
      : WindowController(container, UIScene::GuidanceAvatarUI, "GuidanceAvatarUI", false), _guidance(guidance) {}

  bool ShowNextPanel() { return _view && _view->ShowNextPanel(); }  // true when that was the end

 private:
  void Fill(IGuidanceAvatarUIView& view) override { view.SetGuidance(_guidance); }

  const GuidanceData& _guidance;
};
