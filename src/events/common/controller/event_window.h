#pragma once
#include "ui/scenes/i_scene_loader.h"

// A window in a scene of its own below an event's container. It is open at most once, and can be closed while it is
// still on its way.
//
//   _window.Open({*this, [this](Handle<IPassPurchaseView> view) { ... }});
template <class View>
class EventWindow : public Tracked {
 public:
  EventWindow(ISceneLoader& sceneLoader, std::string sceneName, std::string eventContract)
      : _sceneLoader(sceneLoader),
        _file{.SceneName = std::move(sceneName), .ParentContract = std::move(eventContract)} {}

  void Open(Callback<Handle<View>> onArrival) {  // with none when it can't be had
    if (std::exchange(_isOpen, true)) return;
    const auto take = [self = Handle(this), &loader = _sceneLoader, onArrival](Handle<View> view, Handle<Scene> scene) {
      if (self && self->_isOpen && !self->_scene) {
        self->_scene = scene;
        onArrival(view);
      } else if (scene) {
        loader.UnloadScene(*scene);
      }
    };
    _sceneLoader.LoadSceneAdditiveAsync<View>(_file, take);
  }

  void Close() {
    _isOpen = false;
    if (_scene) _sceneLoader.UnloadScene(*std::exchange(_scene, nullptr));
  }

 private:
  ISceneLoader& _sceneLoader;
  ISceneLoader::AdditiveScene _file;
  bool _isOpen = false;
  Handle<Scene> _scene;
};
