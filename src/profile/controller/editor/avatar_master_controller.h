/*
 * Holds the avatar editor's window together: its view, the child controller that edits, and the
 * display that shows the result.
 */
#pragma once
#include <functional>

#include "profile/controller/editor/avatar_selection_controller.h"
#include "profile/view/interfaces/i_avatar_master_view.h"
#include "ui/window_controller.h"

class GuidanceController;
struct IAvatarDisplayView;

// The avatar editor's window. Who has no avatar yet leaves it only with one.
class AvatarMasterController : public WindowController<IAvatarMasterView> {
 public:
  using Factory = std::function<std::shared_ptr<AvatarMasterController>()>;

  explicit AvatarMasterController(Container& container);

 private:
  void Fill(IAvatarMasterView& view) override;
  void Close() override;
  void SetupSelection();
  bool HasSavedAvatar() const;
  void Accept();

  AvatarSelectionController::Factory& _selectionControllerFactory;
  GameServerData& _gameServerData;
  GuidanceController& _guidanceController;

  // Taken from the view in Fill, before the selection starts, as its change handler draws into it.
  Handle<IAvatarDisplayView> _avatarDisplayView;
  // Made anew by SetupSelection and empty until then.
  std::shared_ptr<AvatarSelectionController> _selectionController;
};
