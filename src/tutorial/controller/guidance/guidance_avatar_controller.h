#pragma once
#include "app/controllers/controller_base.h"

class ISceneLoader;
struct GuidanceData;
struct IGuidanceAvatarUIView;

// Lets a guide speak the lines of one row.
class GuidanceAvatarController : public ControllerBase {
 public:
  struct Factory : std::function<std::shared_ptr<GuidanceAvatarController>(const GuidanceData&)> {
    using function::function;
  };

  GuidanceAvatarController(Container& container, const GuidanceData& guidance);

  bool ShowNextPanel();  // true when that was the end

 private:
  void SetupViews() override;
  void ShowView(Handle<IGuidanceAvatarUIView> view);
  void CleanupViews() override;

  ISceneLoader& _sceneLoader;
  const GuidanceData& _guidance;
  Handle<IGuidanceAvatarUIView> _view;
};
