/*
 * Lets code that changes scenes run through in a single call stack. A caller's callback has
 * already run when its request returns, so whatever the callback needs must be set up beforehand.
 */
#pragma once
#include "engine/core/log/errors.h"
#include "ui/scenes/i_scene_loader.h"

// Loads nothing, and answers inside the call: windows with no view, scenes with no scene.
class MockSceneLoader : public Tracked, public ISceneLoader {
 public:
  void UnloadUIAsync(UIScene, Handle<IView> view, Callback<> onUnload = {}) override {
    // The view may be null, since LoadUI hands out none. One that exists is destroyed before
    // onUnload runs.
    if (view) view->DestroySelf();
    onUnload();
  }
  void ToggleUIAsync(UIScene, Callback<bool> onDone = {}) override { onDone(true); }
  void LockCamera(bool) override {}
  bool IsUILoaded(UIScene) const override { return false; }
  bool IsCameraLocked() const override { return false; }

  void LoadSceneAsync(std::string, Callback<> onLoad = {}) override {
    // Raised before onLoad, so that listeners can let go of the old scene first.
    OnSceneUnloading();
    onLoad();
  }
  bool IsDestroyed() const override { return false; }
  std::string CurrentScene() const override { throw NotImplementedError(__func__); }
  void UnloadScene(Scene&, Callback<> onComplete = {}) override { onComplete(); }

 private:
  void LoadUI(UIScene ui, std::string, bool, TakeObject onLoad) override {
    // The requester gets its null view before OnViewLoaded is raised.
    onLoad(nullptr);
    OnViewLoaded(ui, nullptr);
  }
  void LoadAdditive(AdditiveScene, Callback<Handle<Scene>> onLoad) override { onLoad(nullptr); }
  Handle<Object> FindInUI(UIScene, std::string_view) const override { return nullptr; }
};
