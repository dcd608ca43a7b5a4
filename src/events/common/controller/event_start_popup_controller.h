#pragma once
#include <string>

#include "app/controllers/controller_base.h"
#include "events/common/view/interfaces/i_event_start_popup_view.h"
#include "ui/popups/popup_visit.h"

class ISceneLoader;
class Scene;

// The popup with which an event begins, in its turn. Whoever opens it destroys it on its close request.
//
//   const auto popup = container.Make<EventStartPopupController>();
//   popup->OnCloseRequested.Add<&ControllerBase::Destroy>(*popup);
//   _master.InitialiseChildController(*popup);
//   popup->ShowPopupScene("JigsawStartPopup");
class EventStartPopupController : public ControllerBase {
 public:
  explicit EventStartPopupController(Container& container);

  void ShowPopupScene(const std::string& sceneName);  // asks to be closed if that holds no popup
  Event<> OnShown;                                    // its turn may come long after it was asked for

 private:
  void LoadPopup(const std::string& sceneName);
  void TakeScene(const Handle<IEventStartPopupView>& view, const Handle<Scene>& scene);
  void CleanupViews() override;

  Container& _container;
  ISceneLoader& _sceneLoader;
  Handle<Scene> _scene;
  PopupVisit _visit;
};
