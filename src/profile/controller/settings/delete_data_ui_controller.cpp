#include "profile/controller/settings/delete_data_ui_controller.h"

#include "profile/controller/settings/account_eraser.h"
#include "profile/view/interfaces/i_delete_data_ui_view.h"
#include "ui/scenes/i_scene_loader.h"

DeleteDataUIController::DeleteDataUIController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()), _eraser(container.Get<AccountEraser>()) {}

void DeleteDataUIController::SetupViews() {
  _sceneLoader.LoadUIAsync<IDeleteDataUIView>(UIScene::DeleteDataUI, "DeleteDataUI",
                                              {*this, [this](const auto& view) { OnViewLoaded(view); }}, true);
}

void DeleteDataUIController::OnViewLoaded(const Handle<IDeleteDataUIView>& view) {
  if (!view) return OnCloseRequested();
  _view = view;
  const Callback<> close{*this, [this] { OnCloseRequested(); }};
  view->OnCloseRequested.Add(*this, [close] { close(); });
  view->OnConfirmDeleteTapped.Add(*this, [this, close] { _eraser.Erase(close); });
}

void DeleteDataUIController::CleanupViews() {
  _sceneLoader.UnloadUIAsync(UIScene::DeleteDataUI, std::exchange(_view, nullptr));
}
