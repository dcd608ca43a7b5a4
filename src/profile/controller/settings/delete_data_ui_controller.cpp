/*
 * Hands the confirmed wish to the eraser, along with a callback that closes this window once the
 * player has dismissed the message about a failure.
 */
#include "profile/controller/settings/delete_data_ui_controller.h"

#include "profile/controller/settings/account_eraser.h"

DeleteDataUIController::DeleteDataUIController(Container& container)
    : WindowController(container, UIScene::DeleteDataUI, "DeleteDataUI"), _eraser(container.Get<AccountEraser>()) {}

void DeleteDataUIController::Fill(IDeleteDataUIView& view) {
  view.OnConfirmDeleteTapped.Add(*this, [this] { _eraser.Erase({*this, [this] { OnCloseRequested(); }}); });
}
