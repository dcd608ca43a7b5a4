#pragma once
#include <gmock/gmock.h>

#include "engine/scene/camera.h"
#include "engine/scene/canvas.h"
#include "tests/scene/scene_fixture.h"
#include "ui/scenes/scene_loader.h"
#include "world/view/interfaces/i_camera_dragger.h"

// A scene with the services of the interface, and a camera that only notes whether it is locked.
class UiTest : public SceneTest {
 protected:
  struct StillCamera : Tracked, ICameraDragger {
    bool IsLocked = false;
    std::vector<Vector2> Visited;
    Vector2 ScreenToWorldPosition(Vector2 screen) const override { return screen; }
    Vector2 WorldToScreenPosition(Vector2 world) const override { return world; }
    void SetCameraPosition(Vector2, float) override {}
    void ZoomToPoint(Vector2, Callback<>) override {}
    void LockCamera(bool isLocked) override { IsLocked = isLocked; }
    void UnFocus(Callback<>) override {}
    void MoveToPoint(Vector2 position, float, Callback<>) override { Visited.push_back(position); }
    void SetBoundingRect(const Rect&) override {}
  };

  struct Services : Installer {
    explicit Services(std::function<void(Container&)> bind) : Bind(std::move(bind)) {}
    void Install(Container& container) override { Bind(container); }
    std::function<void(Container&)> Bind;
  };

  void EnterScene(const std::string& name = "GameScene") {
    Enter(name, [this](Scene& scene) { BuildScene(scene); });
  }
  void BuildScene(Scene& scene) {
    Object& camera = Object::Create("camera", scene);
    camera.Add<Camera>();
    camera.Add<Services>([this](Container& container) {
      container.Bind<SceneLoader, ISceneLoader>();
      container.BindInstance<StillCamera, ICameraDragger>(Dragger);
      Install(container);
    });
  }
  virtual void Install(Container&) {}

  static Container& Services_() { return Scenes::Current().GetContainer(); }
  static ISceneLoader& Loader() { return Services_().Get<ISceneLoader>(); }

  StillCamera Dragger;
};
