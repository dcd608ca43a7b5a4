#pragma once
#include "app/controllers/controller_base.h"

class ISceneLoader;
struct GuidanceData;
struct IGuidanceUIView;

// Shows one page of help.
class GuidanceWindowController : public ControllerBase {
 public:
  struct Factory : std::function<std::shared_ptr<GuidanceWindowController>(const GuidanceData&)> {
    using function::function;
  };

  GuidanceWindowController(Container& container, const GuidanceData& guidance);

 private:
  void SetupViews() override;
  void ShowView(Handle<IGuidanceUIView> view);
  void CleanupViews() override;

  ISceneLoader& _sceneLoader;
  const GuidanceData& _guidance;
  Handle<IGuidanceUIView> _view;
};
