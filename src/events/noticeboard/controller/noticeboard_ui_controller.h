#pragma once
#include "events/noticeboard/controller/notice_board_window_controller.h"
#include "events/noticeboard/view/interfaces/i_notice_board_view.h"

class ISceneLoader;

// One opening of the notice board: its scene, and one event's window at a time.
class NoticeboardUIController : public ControllerBase {
 public:
  explicit NoticeboardUIController(Container& container);

  Event<> OnLoadingComplete;

  bool IsLoaded() const { return static_cast<bool>(_noticeBoardView); }
  void AddStub(INoticeBoardStubView& stubView) { _noticeBoardView->AddStub(stubView); }
  void ShowWindow(NoticeBoardWindowController& windowController);
  void Close() { OnCloseRequested(); }

 private:
  void SetupViews() override;
  void TakeView(Handle<INoticeBoardView> view);
  void CleanupViews() override;

  ISceneLoader& _sceneLoader;
  Handle<INoticeBoardView> _noticeBoardView;
  Handle<NoticeBoardWindowController> _currentNoticeBoardWindowController;
};
