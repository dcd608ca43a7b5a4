#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/run/callback.h"
#include "engine/core/run/event.h"
#include "engine/scene/objects/scene.h"
#include "ui/i_view.h"
#include "ui/scenes/ui_scene.h"

// Opens and closes windows, and changes the scene below them. A window's controller opens it in its
// SetupViews and hands it back in its CleanupViews, whether or not it has arrived by then:
//
//   _sceneLoader.LoadUIAsync<IKitchenView>(UIScene::KitchenUI, "KitchenUI", {*this, show}, true);
//   _sceneLoader.UnloadUIAsync(UIScene::KitchenUI, _view);
class ISceneLoader {
 public:
  virtual ~ISceneLoader() = default;

  Event<UIScene, Handle<IView>> OnViewLoaded;
  Event<UIScene> OnViewMissing;  // before whoever asked for it is answered with none
  Event<> OnSceneUnloading;      // the full scene; everything is still there

  // Answers with the view at a path of the window's scene, at once when the window is open already, and
  // with none when it can't be had. The world's camera stays still while a window that locks it is open.
  template <class T>
  void LoadUIAsync(UIScene ui, std::string objectPath, Callback<Handle<T>> onLoad, bool lockCamera) {
    LoadUI(ui, std::move(objectPath), lockCamera, [this, ui, onLoad = std::move(onLoad)](const Handle<Object>& object) {
      const Handle<T> view = object ? object->Get<T>() : nullptr;
      if (object && !view) WarnOfMissing(TypeName<T>(), *object);
      if (!view) OnViewMissing(ui);
      onLoad(view);
      if (object) OnViewLoaded(ui, dynamic_cast<IView*>(view.Get()));
    });
  }
  // The view, if there is one, plays its closing motion first.
  virtual void UnloadUIAsync(UIScene ui, Handle<IView> view, Callback<> onUnload = {}) = 0;
  virtual void ToggleUIAsync(UIScene ui, Callback<bool> onDone = {}) = 0;  // false when it couldn't be loaded
  virtual void LockCamera(bool isLocked) = 0;                              // whatever the windows want

  virtual bool IsUILoaded(UIScene ui) const = 0;  // not while it is on its way, in or out
  virtual bool IsCameraLocked() const = 0;        // by any window
  template <class T>
  Handle<T> GetIfLoaded(UIScene ui, std::string_view objectPath) const {
    const Handle<Object> object = FindInUI(ui, objectPath);
    return object ? object->Get<T>() : nullptr;
  }

  // Instead of the full scene and all its windows.
  virtual void LoadSceneAsync(std::string sceneName, Callback<> onLoad = {}) = 0;
  virtual bool IsDestroyed() const = 0;  // the scene is about to go: no more windows
  virtual std::string CurrentScene() const = 0;
  bool IsInSanctuary() const { return CurrentScene() == "GameScene"; }  // not in a stream or a story

  // A scene over the current one that isn't a window: an event's. Scenes loaded later find its container by
  // its contract. Answers with what is a T on one of its roots, if there is one.
  struct AdditiveScene {
    std::string SceneName;
    std::string BundleID = {};  // none when it comes with the program
    std::string ParentContract = {}, Contract = {};
  };
  template <class T>
  void LoadSceneAdditiveAsync(AdditiveScene scene, Callback<Handle<T>, Handle<Scene>> onLoad) {
    LoadAdditive(std::move(scene), [onLoad = std::move(onLoad)](Handle<Scene> loaded) {
      onLoad(loaded ? loaded->GetInRoots<T>() : nullptr, loaded);
    });
  }
  virtual void UnloadScene(Scene& scene, Callback<> onComplete = {}) = 0;

 protected:
  using TakeObject = std::function<void(const Handle<Object>&)>;

 private:
  virtual void LoadUI(UIScene ui, std::string objectPath, bool lockCamera, TakeObject onLoad) = 0;
  virtual void LoadAdditive(AdditiveScene scene, Callback<Handle<Scene>> onLoad) = 0;
  virtual Handle<Object> FindInUI(UIScene ui, std::string_view objectPath) const = 0;
  static void WarnOfMissing(std::string_view type, const Object& object);
};
