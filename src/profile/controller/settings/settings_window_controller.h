#pragma once
#include "engine/outside/system_language.h"
#include "profile/controller/settings/delete_data_ui_controller.h"
#include "profile/controller/settings/manage_privacy_ui_controller.h"
#include "profile/view/interfaces/i_settings_window_view.h"
#include "ui/window_controller.h"

class GameLocalData;
class IPopupController;
struct ApplicationSettings;
struct EmptyData;

// The settings window, which the HUD opens and closes: the account, the language and all that leads elsewhere. Its
// view writes the device's settings itself; they are saved when the window closes.
class SettingsWindowController : public WindowController<ISettingsWindowView> {
 public:
  explicit SettingsWindowController(Container& container);

 protected:
  void SetupController() override;
  void CleanupController() override;

 private:
  void Fill(ISettingsWindowView& view) override;
  void UpdateViewDetails();
  void ChangeLanguage(SystemLanguage language);
  void EnableNotifications(bool isEnabled);
  void LinkFacebook();
  void LinkApple();
  void HandleLinkCancelled();
  void HandleOnErrorDuringAddAccount(const EmptyData& reply);
  template <class Controller>
  void OpenChild(std::shared_ptr<Controller>& child);

  Container& _container;
  GameLocalData& _gameLocalData;
  PlayerAccountManager& _playerAccountManager;
  IPopupController& _popupController;
  const ApplicationSettings& _applicationSettings;

  std::shared_ptr<DeleteDataUIController> _deleteDataUIController;
  std::shared_ptr<ManagePrivacyUIController> _managePrivacyUIController;
};
