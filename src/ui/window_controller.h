#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "ui/scenes/i_scene_loader.h"

// A window that is open for as long as its controller lives. Its owner destroys it when it asks to be closed, which it
// also does when its view doesn't arrive.
//
//   explicit ShelfController(Container& container) : WindowController(container, UIScene::ShelfUI, "ShelfUI") {}
template <class View>
class WindowController : public ControllerBase {
 public:
  Event<> OnLoadingComplete;  // its view is there and filled

 protected:
  WindowController(Container& container, UIScene ui, std::string objectPath, bool lockCamera = true)
      : _sceneLoader(container.Get<ISceneLoader>()),
        _ui(ui),
        _objectPath(std::move(objectPath)),
        _lockCamera(lockCamera) {}

  virtual void Fill(View&) {}
  virtual void Close() { OnCloseRequested(); }  // what the view's own way out does
  void CleanupViews() override { _sceneLoader.UnloadUIAsync(_ui, std::exchange(_view, nullptr)); }

  ISceneLoader& _sceneLoader;
  Handle<View> _view;

 private:
  void SetupViews() override {
    const auto take = [this](Handle<View> view) {
      if (!view) return OnCloseRequested();
      _view = view;
      view->OnCloseRequested.Add(*this, [this] { Close(); });
      Fill(*view);
      OnLoadingComplete();
    };
    _sceneLoader.LoadUIAsync<View>(_ui, _objectPath, {*this, take}, _lockCamera);
  }

  const UIScene _ui;
  const std::string _objectPath;
  const bool _lockCamera;
};
