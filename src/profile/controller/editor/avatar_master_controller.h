#pragma once
#include "profile/controller/editor/avatar_selection_controller.h"

class GuidanceController;
class ISceneLoader;
struct IAvatarDisplayView;
struct IAvatarMasterView;

// The avatar editor's window. Who has no avatar yet leaves it only with one.
class AvatarMasterController : public ControllerBase {
 public:
  struct Factory : std::function<std::shared_ptr<AvatarMasterController>()> {
    using function::function;
  };

  explicit AvatarMasterController(Container& container);

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void OnViewLoaded(const Handle<IAvatarMasterView>& view);
  void SetupSelection();
  bool HasSavedAvatar() const;
  void Accept();
  void CloseIfAllowed();

  ISceneLoader& _sceneLoader;
  AvatarSelectionController::Factory& _selectionControllerFactory;
  GameServerData& _gameServerData;
  GuidanceController& _guidanceController;

  Handle<IAvatarMasterView> _avatarMasterView;
  Handle<IAvatarDisplayView> _avatarDisplayView;
  std::shared_ptr<AvatarSelectionController> _selectionController;
};
