/*
 * Joins the avatar's editor with its display inside one window. The selection controller does the
 * editing and reports each change, which is drawn here in the display view. Accept saves and
 * closes, while Close works only for a player who already has an avatar.
 */
#include "profile/controller/editor/avatar_master_controller.h"

#include "app/state/game_server_data.h"
#include "tutorial/controller/guidance/guidance_controller.h"

AvatarMasterController::AvatarMasterController(Container& container)
    : WindowController(container, UIScene::AvatarUI, "AvatarUI"),
      _selectionControllerFactory(container.Get<AvatarSelectionController::Factory>()),
      _gameServerData(container.Get<GameServerData>()),
      _guidanceController(container.Get<GuidanceController>()) {}

void AvatarMasterController::Fill(IAvatarMasterView& view) {
  view.SetCloseButtonVisible(HasSavedAvatar());
  view.OnAcceptRequested.Add<&AvatarMasterController::Accept>(*this);
  view.OnGuidanceRequested.Add(*this, [this] { _guidanceController.ShowGuidance("WINDOW_AVATAR"); });
  _avatarDisplayView = view.GetDisplayView();
  SetupSelection();
}

void AvatarMasterController::SetupSelection() {
  _selectionController = _selectionControllerFactory();
  InitialiseChildController(*_selectionController);
  // Connected before RegisterView, because tables that are at hand at once would raise the first
  // avatar during that call, and the display would miss it.
  _selectionController->OnAvatarChanged.Add(
      *this, [this](const auto& avatar, const auto& colors) { _avatarDisplayView->CreateAvatar(avatar, colors); });
  _selectionController->RegisterView(_view->GetSelectionView());
}

// A stored "Head" entry stands for a whole avatar, the same test by which the selection controller
// chooses between loading and rolling.
bool AvatarMasterController::HasSavedAvatar() const { return _gameServerData.ProfileData.Avatar.ContainsKey("Head"); }

// Before the editing has begun there is only an empty avatar, which would replace the saved one.
void AvatarMasterController::Accept() {
  if (!_selectionController->IsEditing()) return;
  _selectionController->SaveAvatar();
  OnCloseRequested();
}

void AvatarMasterController::Close() {
  if (HasSavedAvatar()) OnCloseRequested();
}
