/*
 * Registers, scene by scene, the services and views that controllers then get from the container.
 * The base's Install holds what the scenes share; each derived installer calls it first and then
 * adds the views of its own scene from its handles. Views without a handle are looked up: the
 * loading canvas by its name, the touch observer on the zone view's object.
 */
#include "app/roof/view_installer_global.h"

#include "app/startup/view/loading_ui_view.h"
#include "dogs/view/dog/spine_bundle_loader.h"
#include "economy/counters_installer.h"
#include "engine/core/log/log.h"
#include "engine/scene/objects/scene.h"
#include "shop/shop_installer.h"
#include "ui/hud/section/extensible_hud_section_data.h"
#include "ui/layout/rotation_detector.h"
#include "ui/scenes/scene_loader.h"
#include "world/view/interfaces/i_touch_observer.h"
#include "world/world_installer.h"

void ViewInstaller_Global::Install(Container& scene) {
  scene.Bind<SpineBundleLoader>();
  scene.Bind<SceneLoader, ISceneLoader>();
  scene.BindInstance<RotationDetector, IRotationDetector>(
      Object::Create("RotationDetector", Owner()).Add<RotationDetector>());
  scene.Bind<ExtensibleHUDSectionData, IExtensibleHUDSectionData>();
  InstallSmallRewardViews(scene);
  InstallShopViews(scene);
  const Handle<Object> canvas = Owner().GetScene().Find("LoadingUICanvas");
  const Handle<LoadingUIView> view = canvas ? canvas->Get<LoadingUIView>() : nullptr;
  // One view serves both interfaces, and FullScreenLoadingUIController asks for both. A scene
  // without the canvas, or with a canvas that lacks the view, goes on with a log line and neither
  // binding.
  if (view)
    scene.BindInstance<LoadingUIView, ILoadingUIView, ILoadingFeedbackView>(*view);
  else
    Log::Plain("Unable to find LoadingUICanvas");
}

void ViewInstaller_Splash::Install(Container& scene) {
  ViewInstaller_Global::Install(scene);
  // The base's Install binds this interface to the loading canvas when it finds one; here, after
  // it, the interface is bound to the splash view.
  scene.BindInstance<ILoadingFeedbackView>(*SplashFeedbackViewInstance);
  scene.BindInstance<ILoadingVersionView>(*SplashLoadingVersionViewInstance);
}

void ViewInstaller_Main::Install(Container& scene) {
  ViewInstaller_Global::Install(scene);
  scene.BindInstance<IZoneView>(*ZoneViewInstance);
  scene.BindInstance<ICameraDragger>(*CameraDraggerInstance);
  // The touch observer has no handle of its own. It is taken from the object that carries the zone
  // view, so that object needs one as well.
  scene.BindInstance<ITouchObserver>(*dynamic_cast<Component&>(*ZoneViewInstance).Owner().Get<ITouchObserver>());
  scene.BindInstance<IMainLightView>(*MainLightViewInstance);
  InstallWorldViews(scene);
}

void ViewInstaller_YarnTestScene::Install(Container& scene) {
  ViewInstaller_Global::Install(scene);
  scene.BindInstance<IYarnTestSceneView>(*YarnSpinnerTestSceneView);
}
