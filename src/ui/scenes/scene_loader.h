#pragma once
#include <deque>
#include <map>
#include <memory>
#include <utility>
#include <vector>

#include "engine/core/run/container.h"
#include "engine/core/run/task.h"
#include "ui/scenes/i_scene_loader.h"

// One for each full scene, which ends with it and all its windows. What is asked of a window while it is on
// its way in or out waits for its turn, so that a window is there once and can always be closed.
class SceneLoader : public Tracked, public ISceneLoader {
 public:
  explicit SceneLoader(Container& container) : _container(container) {}

  void UnloadUIAsync(UIScene ui, Handle<IView> view, Callback<> onUnload = {}) override;
  void ToggleUIAsync(UIScene ui, Callback<bool> onDone = {}) override;
  void LockCamera(bool isLocked) override;
  bool IsUILoaded(UIScene ui) const override;
  bool IsCameraLocked() const override;
  void LoadSceneAsync(std::string sceneName, Callback<> onLoad = {}) override;
  bool IsDestroyed() const override { return _laterScenes != nullptr; }
  std::string CurrentScene() const override { return Scenes::Current().Name(); }
  void UnloadScene(Scene& scene, Callback<> onComplete = {}) override { Scenes::Close(scene, std::move(onComplete)); }

 private:
  enum class State { Closed, Loading, Open, Closing };
  struct Window {
    State state = State::Closed;
    Handle<Scene> scene;
    bool locksCamera = false;
    std::deque<std::function<void()>> waiting;
  };
  struct LaterScene {
    std::string name;
    Callback<> onLoad;
  };

  void ChangeScene(const std::string& sceneName, const Callback<>& onLoad);
  void LoadUI(UIScene ui, std::string objectPath, bool lockCamera, TakeObject onLoad) override;
  void LoadAdditive(AdditiveScene scene, Callback<Handle<Scene>> onLoad) override;
  Handle<Object> FindInUI(UIScene ui, std::string_view objectPath) const override;

  void WhenOpen(UIScene ui, std::function<void()> onSettled);  // or when that has failed
  Task Open(UIScene ui, std::function<void()> onOpen);
  void OpenIfThere(const SceneLoad& load);  // or answers with none
  Task Close(UIScene ui, Handle<IView> view, Callback<> onUnload);
  void Settle(UIScene ui, State state, const std::function<void()>& answer);
  void LockCameraForUI(UIScene ui, bool isLocked);

  Container& _container;
  std::map<UIScene, Window> _windows;
  std::shared_ptr<std::vector<LaterScene>> _laterScenes;  // asked for since a change is under way
};
