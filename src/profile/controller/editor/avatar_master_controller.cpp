#include "profile/controller/editor/avatar_master_controller.h"

#include "app/state/game_server_data.h"
#include "profile/view/interfaces/i_avatar_master_view.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/scenes/i_scene_loader.h"

AvatarMasterController::AvatarMasterController(Container& container)
    : _sceneLoader(container.Get<ISceneLoader>()),
      _selectionControllerFactory(container.Get<AvatarSelectionController::Factory>()),
      _gameServerData(container.Get<GameServerData>()),
      _guidanceController(container.Get<GuidanceController>()) {}

void AvatarMasterController::SetupViews() {
  _sceneLoader.LoadUIAsync<IAvatarMasterView>(UIScene::AvatarUI, "AvatarUI",
                                              {*this, [this](const auto& view) { OnViewLoaded(view); }}, true);
}

void AvatarMasterController::OnViewLoaded(const Handle<IAvatarMasterView>& view) {
  if (!view) return OnCloseRequested();
  _avatarMasterView = view;
  view->OnCloseRequested.Add<&AvatarMasterController::CloseIfAllowed>(*this);
  view->SetCloseButtonVisible(HasSavedAvatar());
  view->OnAcceptRequested.Add<&AvatarMasterController::Accept>(*this);
  view->OnGuidanceRequested.Add(*this, [this] { _guidanceController.ShowGuidance("WINDOW_AVATAR"); });
  _avatarDisplayView = view->GetDisplayView();
  SetupSelection();
}

void AvatarMasterController::SetupSelection() {
  _selectionController = _selectionControllerFactory();
  InitialiseChildController(*_selectionController);
  _selectionController->OnAvatarChanged.Add(
      *this, [this](const auto& avatar, const auto& colors) { _avatarDisplayView->CreateAvatar(avatar, colors); });
  _selectionController->RegisterView(_avatarMasterView->GetSelectionView());
}

bool AvatarMasterController::HasSavedAvatar() const { return _gameServerData.ProfileData.Avatar.ContainsKey("Head"); }

// Before the editing has begun there is only an empty avatar, which would replace the saved one.
void AvatarMasterController::Accept() {
  if (!_selectionController->IsEditing()) return;
  _selectionController->SaveAvatar();
  OnCloseRequested();
}

void AvatarMasterController::CloseIfAllowed() {
  if (HasSavedAvatar()) OnCloseRequested();
}

void AvatarMasterController::CleanupViews() {
  _sceneLoader.UnloadUIAsync(UIScene::AvatarUI, std::exchange(_avatarMasterView, nullptr));
}
