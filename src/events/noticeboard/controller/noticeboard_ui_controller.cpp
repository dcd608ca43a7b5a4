/*
 * Swaps the event window on the board. The old controller goes first, and the new one is
 * initialised before its view gets a parent in the emptied holder.
 */
#include "events/noticeboard/controller/noticeboard_ui_controller.h"

void NoticeboardUIController::ShowWindow(NoticeBoardWindowController& windowController) {
  if (_currentNoticeBoardWindowController) _currentNoticeBoardWindowController->Destroy();
  _currentNoticeBoardWindowController = &windowController;
  InitialiseChildController(windowController);
  windowController.OnCloseRequested.Add(*this, [this] { OnCloseRequested(); });
  Object& holder = _view->GetWindowTransform();
  holder.DestroyChildren();
  windowController.SetViewParent(holder);
}
