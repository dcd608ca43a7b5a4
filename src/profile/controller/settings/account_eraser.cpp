#include "profile/controller/settings/account_eraser.h"

#include "app/startup/game_load_manager.h"
#include "engine/core/log/log.h"
#include "platform/accounts/login_manager.h"
#include "ui/i_popup_controller.h"

AccountEraser::AccountEraser(Container& container)
    : _persistenceManager(container.Get<PersistenceManager>()),
      _loginManager(container.Get<LoginManager>()),
      _gameLoadManager(container.Get<GameLoadManager>()),
      _popupController(container.Get<IPopupController>()) {}

void AccountEraser::Erase(Callback<> onFailureRead) {
  Log::Warning("Call delete account");
  _persistenceManager.DisableSave(*this);
  _persistenceManager.EraseData({*this, [this] { HandleErased(); }},
                                {*this, [this, onFailureRead] { HandleFailed(onFailureRead); }});
}

void AccountEraser::HandleErased() {
  Log::Warning("Account delete success");
  _persistenceManager.StopSaveLoop();
  _popupController.ShowDialog({.Title = "COUPON_SUCCESS_TITLE",
                               .Message = "SETTINGS_ERASE_DATA_DONE",
                               .OnCloseTap = {*this, [this] { BeginAnew(); }}});
}

void AccountEraser::HandleFailed(Callback<> onFailureRead) {
  Log::Warning("Account delete failed");
  _persistenceManager.EnableSave(*this);
  _popupController.ShowDialog(
      {.Title = "ERROR_TITLE", .Message = "SETTINGS_ERASE_DATA_ERROR", .OnCloseTap = std::move(onFailureRead)});
}

void AccountEraser::BeginAnew() {
  _loginManager.Logout();
  _gameLoadManager.Restart();
}
