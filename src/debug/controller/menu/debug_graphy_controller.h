#pragma once
#include "app/controllers/controller_base.h"
#include "debug/view/interfaces/i_graphy_manager.h"

// Shows and hides the frame-rate overlay. That stays through stories and streams, and is found again afterwards.
class DebugGraphyController : public ControllerBase {
 public:
  explicit DebugGraphyController(Container& container) : _graphyFactory(container.Get<GraphyManagerFactory>()) {}

  void ToggleGraphy();
  void LateUpdateController() override;

 protected:
  void SetupViews() override;

 private:
  const GraphyManagerFactory& _graphyFactory;
  Handle<IGraphyManager> _graphyObject;
  bool _shouldReposition = false;
};
