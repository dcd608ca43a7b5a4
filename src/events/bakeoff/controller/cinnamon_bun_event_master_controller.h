#pragma once
#include <string_view>

#include "app/controllers/controller_base.h"
#include "events/noticeboard/controller/i_notice_board_controller.h"

class CinnamonBunEvent;

// The bake-off while it runs in a scene: its tab on the board, its commands, and the analytics of baking.
class CinnamonBunEventMasterController : public ControllerBase {
 public:
  CinnamonBunEventMasterController(Container& container, CinnamonBunEvent& event);

 private:
  void SetupController() override;
  void JoinNoticeBoard();
  void AddCommands();
  void HandleInteractionEvent(std::string_view interactionID, int32_t count);
  void HandleGiveCinnamon();
  void CleanupController() override;

  Container& _container;
  CinnamonBunEvent& _event;
  INoticeBoardController& _noticeBoard;
  Handle<INoticeBoardStubView> _stubView;
};
