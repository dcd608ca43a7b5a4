#include "profile/controller/settings/account_eraser.h"

#include "app/startup/game_load_manager.h"
#include "engine/core/log/log.h"
#include "platform/accounts/login_manager.h"
#include "platform/platform_server.h"
#include "profile/model/share_files.h"
#include "services/model/notifications/push_notification_manager.h"
#include "ui/i_popup_controller.h"

AccountEraser::AccountEraser(Container& container)
    : _platformServer(container.Get<PlatformServer>()),
      _persistenceManager(container.Get<PersistenceManager>()),
      _loginManager(container.Get<LoginManager>()),
      _gameLoadManager(container.Get<GameLoadManager>()),
      _popupController(container.Get<IPopupController>()),
      _pushNotificationManager(container.Get<PushNotificationManager>()) {}

void AccountEraser::Erase(Callback<> onFailureRead) {
  Log::Warning("Call delete account");
  _persistenceManager.DisableSave(*this);
  _pushNotificationManager.Withdraw();  // now, as whoever leaves before the answer never hears it
  for (const std::string& picture : {ShareFiles::Picture(), ShareFiles::Screenshot()}) Files::Delete(picture);
  _persistenceManager.EraseData({*this, [this] { HandleErased(); }},
                                {*this, [this, onFailureRead](const JsonData& reply) {
                                   _isAnswerLost |= !reply.IsSuccessStatusCode && reply.StatusCode == 0;
                                   _isAnswerLost ? CheckWhetherErased(onFailureRead) : HandleFailed(onFailureRead);
                                 }});
}

// Whoever quits before they have read it doesn't miss the game at the next start.
void AccountEraser::HandleErased() {
  Log::Warning("Account delete success");
  _persistenceManager.StopSaveLoop();
  _platformServer.ForgetGame();
  _loginManager.Logout();
  _popupController.ShowDialog({.Title = "SETTINGS_ERASE_DATA_DONE_TITLE",
                               .Message = "SETTINGS_ERASE_DATA_DONE",
                               .OnCloseTap = {*this, [this] { _gameLoadManager.Restart(); }}});
}

// The server may have done it, and only its answer was lost: then it no longer knows the player, who would go on with a
// game that the next start doesn't find.
void AccountEraser::CheckWhetherErased(Callback<> onFailureRead) {
  constexpr int32_t Unauthorized = 401;
  _platformServer.GetSession({*this, [this, onFailureRead](const SessionData& session) {
                                session.StatusCode == Unauthorized ? HandleErased() : HandleFailed(onFailureRead);
                              }});
}

void AccountEraser::HandleFailed(Callback<> onFailureRead) {
  Log::Warning("Account delete failed");
  _persistenceManager.EnableSave(*this);
  _pushNotificationManager.Setup();
  _popupController.ShowDialog(
      {.Title = "ERROR_TITLE", .Message = "SETTINGS_ERASE_DATA_ERROR", .OnCloseTap = std::move(onFailureRead)});
}
