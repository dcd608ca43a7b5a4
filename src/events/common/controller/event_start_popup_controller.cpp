/*
 * Waits for a turn through PopupVisit, and only then loads the popup's scene. TakeScene keeps the
 * scene, reports it as shown and passes on its view's close request. CleanupViews unloads the
 * scene before it ends the visit.
 */
#include "events/common/controller/event_start_popup_controller.h"

#include "engine/core/log/log.h"
#include "ui/scenes/i_scene_loader.h"

EventStartPopupController::EventStartPopupController(Container& container)
    : _container(container), _sceneLoader(container.Get<ISceneLoader>()) {}

void EventStartPopupController::ShowPopupScene(const std::string& sceneName) {
  _visit.Begin(_container.Get<Visitors>(), {*this, [=, this] { LoadPopup(sceneName); }});
}

void EventStartPopupController::LoadPopup(const std::string& sceneName) {
  // The load can outlast this controller, so the callback has its own reference to the loader and
  // can unload a scene that arrives too late.
  const auto take = [self = Handle(this), &loader = _sceneLoader](Handle<IEventStartPopupView> view,
                                                                  Handle<Scene> scene) {
    if (self)
      self->TakeScene(view, scene);
    else if (scene)
      loader.UnloadScene(*scene);  // nobody could close it any more
  };
  _sceneLoader.LoadSceneAdditiveAsync<IEventStartPopupView>({.SceneName = sceneName}, take);
}

void EventStartPopupController::TakeScene(const Handle<IEventStartPopupView>& view, const Handle<Scene>& scene) {
  _scene = scene;
  OnShown();
  if (view) return view->OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  // Without a view nobody could tap it away, so it asks for its own end.
  Log::Error("LTEVENT: The scene of a start popup holds no IEventStartPopupView");
  OnCloseRequested();
}

void EventStartPopupController::CleanupViews() {
  if (_scene) _sceneLoader.UnloadScene(*_scene);
  _visit.End();
}
