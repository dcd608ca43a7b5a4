#include "events/noticeboard/controller/noticeboard_ui_controller.h"

#include "ui/scenes/i_scene_loader.h"

NoticeboardUIController::NoticeboardUIController(Container& container) : _sceneLoader(container.Get<ISceneLoader>()) {}

void NoticeboardUIController::SetupViews() {
  _sceneLoader.LoadUIAsync<INoticeBoardView>(UIScene::NoticeBoardUI, "NoticeBoard",
                                             {*this, [this](auto view) { TakeView(view); }}, true);
}

void NoticeboardUIController::TakeView(Handle<INoticeBoardView> view) {
  if (!view) return;
  _noticeBoardView = std::move(view);
  _noticeBoardView->OnCloseRequested.Add<&NoticeboardUIController::Close>(*this);
  OnLoadingComplete();
}

void NoticeboardUIController::ShowWindow(NoticeBoardWindowController& windowController) {
  if (_currentNoticeBoardWindowController) _currentNoticeBoardWindowController->Destroy();
  _currentNoticeBoardWindowController = &windowController;
  InitialiseChildController(windowController);
  windowController.OnCloseRequested.Add<&NoticeboardUIController::Close>(*this);
  Object& holder = _noticeBoardView->GetWindowTransform();
  holder.DestroyChildren();
  windowController.SetViewParent(holder);
}

void NoticeboardUIController::CleanupViews() { _sceneLoader.UnloadUIAsync(UIScene::NoticeBoardUI, _noticeBoardView); }
