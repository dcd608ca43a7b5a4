#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "ui/scenes/i_scene_loader.h"

// A popup that is open for as long as its controller lives. Its owner destroys it when it asks to be closed, which
// it also does when its view doesn't arrive.
template <class View>
class InfoPopupController : public ControllerBase {
 protected:
  InfoPopupController(Container& container, UIScene ui, std::string objectPath)
      : _sceneLoader(container.Get<ISceneLoader>()), _ui(ui), _objectPath(std::move(objectPath)) {}

  virtual void Fill(View&) {}

 private:
  void SetupViews() override {
    _sceneLoader.LoadUIAsync<View>(_ui, _objectPath, {*this, [this](Handle<View> view) { OnViewLoaded(view); }}, true);
  }

  void OnViewLoaded(Handle<View> view) {
    if (!view) return OnCloseRequested();
    _view = view;
    view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
    Fill(*view);
  }

  void CleanupViews() override { _sceneLoader.UnloadUIAsync(_ui, std::exchange(_view, nullptr)); }

  ISceneLoader& _sceneLoader;
  const UIScene _ui;
  const std::string _objectPath;
  Handle<View> _view;
};
