#pragma once
#include "app/startup/view/splash_feedback_view.h"
#include "app/startup/view/splash_loading_version_view.h"
#include "debug/view/interfaces/i_yarn_test_scene_view.h"
#include "world/view/atmosphere/main_light_view.h"
#include "world/view/camera/camera_dragger.h"
#include "world/view/zone/zone_view.h"

// Binds the views that lie in a scene's file, so that controllers find them by their interfaces. Each scene's
// file has one such installer on a root.
class ViewInstaller_Global : public Installer {
 public:
  void Install(Container& scene) override;
  DESCRIBE()
};

class ViewInstaller_Splash : public ViewInstaller_Global {
 public:
  void Install(Container& scene) override;

 private:
  Handle<SplashFeedbackView> SplashFeedbackViewInstance;
  Handle<SplashLoadingVersionView> SplashLoadingVersionViewInstance;
  DESCRIBE(SplashFeedbackViewInstance, SplashLoadingVersionViewInstance)
};

// Of a scene with a zone: the sanctuary, and the studio of the live stream.
class ViewInstaller_Main : public ViewInstaller_Global {
 public:
  void Install(Container& scene) override;

 private:
  Handle<ZoneView> ZoneViewInstance;
  Handle<ICameraDragger> CameraDraggerInstance;
  Handle<MainLightView> MainLightViewInstance;
  DESCRIBE(ZoneViewInstance, CameraDraggerInstance, MainLightViewInstance)
};

class ViewInstaller_YarnTestScene : public ViewInstaller_Global {
 public:
  void Install(Container& scene) override;

 private:
  Handle<IYarnTestSceneView> YarnSpinnerTestSceneView;
  DESCRIBE(YarnSpinnerTestSceneView)
};
