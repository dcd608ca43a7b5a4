#pragma once
#include "events/noticeboard/controller/notice_board_window_controller.h"
#include "events/noticeboard/view/interfaces/i_notice_board_view.h"
#include "ui/window_controller.h"

// One opening of the notice board: its scene, and one event's window at a time.
class NoticeboardUIController : public WindowController<INoticeBoardView> {
 public:
  explicit NoticeboardUIController(Container& container)
      : WindowController(container, UIScene::NoticeBoardUI, "NoticeBoard") {}

  bool IsLoaded() const { return static_cast<bool>(_view); }
  void AddStub(INoticeBoardStubView& stubView) { _view->AddStub(stubView); }
  void ShowWindow(NoticeBoardWindowController& windowController);

 private:
  Handle<NoticeBoardWindowController> _currentNoticeBoardWindowController;
};
