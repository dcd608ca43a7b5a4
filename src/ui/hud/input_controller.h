#pragma once
#include <map>
#include <string_view>
#include <utility>
#include <vector>

#include "app/controllers/controller_base.h"
#include "platform/offline/i_offline_subscribable.h"
#include "ui/hud/button_ids.h"
#include "ui/hud/hud_dogs.h"
#include "ui/hud/i_input_triggerable.h"
#include "ui/scenes/ui_scene.h"

class AudioController;
class ButtonManager;
class GameServerData;
class HudFeatures;
class InteractionEventManager;
class ISceneLoader;
struct IGameButtonPanelView;

// The HUD's router. It opens the window of a button, for the button itself and for whoever wants to lead the player
// there, knows which one is open, and keeps the panel's close button, alerts and badges in step. Features bring their
// windows through HudFeatures.
//
//   _inputController.TriggerButton(ButtonIDs::SHOP, {.SubMenu = "HC"});
class InputController : public ControllerBase, public IOfflineSubscribable {
 public:
  explicit InputController(Container& container);

  static constexpr ButtonIDs AlwaysAllowedButtons =
      ButtonIDs::DEBUG | ButtonIDs::SETTINGS | ButtonIDs::ABOUT | ButtonIDs::SHELF;

  ButtonIDs CurrentUI = ButtonIDs::EXIT;  // the window that was asked for last; EXIT once it is closed, by whomever

  Event<> OnLoadingComplete;
  Event<ButtonIDs> OnMenuOpened;
  Event<> OnGameDemoResetRequested;

  // Nothing happens while the button is locked or a window is loading.
  void TriggerButton(ButtonIDs buttonID, const ContextualOpenParams& openParams = {});
  void TriggerButtonIfClosed(ButtonIDs buttonID);
  void OpenOldWoofBook();
  void CloseAllMenus();                                            // but for the shelf, the about window and photo mode
  void ToggleCloseButton(bool isActive);                           // the panel's; without it no window is open
  void RegisterMenu(ButtonIDs buttonID, IInputTriggerable& menu);  // a window that outlasts its openings
  void SetDogInfoUIController(IHudDogInfo& dogInfo) { _dogInfoUIController = &dogInfo; }

  void CheckHUDAlerts();
  void CheckComputerAlert();
  void CheckKitchenAlert();
  void CheckWorkshopAlert();
  void FurnitureAdded();
  void SetNewsAlert(bool isOn);

  void HideView() { SetViewHidden(true); }
  void ShowView() { SetViewHidden(false); }

  bool IsInDecorateMode() const { return static_cast<bool>(GetControllerIfOpen(ButtonIDs::FURN_INVENTORY)); }
  void SetDecorateMode(bool isEnabled);  // the dogs can't be touched meanwhile

  Handle<ControllerBase> GetControllerIfOpen(ButtonIDs buttonID) const;
  // One of those that are made for each opening, or one that no button opens, such as a wardrobe or the donations:
  // neither dog book nor shop.
  bool IsWindowOpen() const;
  template <class KitchenController>
  Maybe<KitchenController> GetKitchenControllerIfOpen() const {
    return dynamic_cast<KitchenController*>(GetControllerIfOpen(ButtonIDs::KITCHEN).Get());
  }
  Maybe<WoofBookSelectController> GetDogSelectController() const;
  static ButtonIDs GetButtonIDFromDogItemType(DogItemTypes type);

  void GoOnline() override;
  void GoOffline() override;

  void UpdateController() override;

 protected:
  void SetupController() override;
  void SetupViews() override;
  void CleanupViews() override;

 private:
  // --- input_controller.cpp: the panel, triggers, closing and alerts
  void OnViewLoaded(Handle<IGameButtonPanelView> panel);
  void WirePanel();
  void ApplyButtons();
  void SetViewHidden(bool isHidden);
  bool IsButtonAllowed(ButtonIDs buttonID) const;
  ButtonIDs ButtonsWithWindows() const;
  void PlaceCloseButton(ButtonIDs buttonID);
  void RaiseCloseEvent();
  bool IsOpen(ButtonIDs buttonID) const;
  Handle<IInputTriggerable> FindMenu(ButtonIDs buttonID) const;
  void Report(std::string_view interaction);
  void HideDogInfo();
  void ShowAlert(ButtonIDs buttonID, bool isDueBySavedGame);

  // --- input_controller_windows.cpp: what happens around each window
  ButtonIDs Open(ButtonIDs buttonID, const ContextualOpenParams& openParams);  // what is open then
  void OpenWoofBook(const ContextualOpenParams& openParams);
  void OpenProfile(const ContextualOpenParams& openParams);
  void OpenComputer(const ContextualOpenParams& openParams);
  void OpenKitchen(const ContextualOpenParams& openParams);
  void OpenToyDesk(const ContextualOpenParams& openParams);
  void OpenDecorate(const ContextualOpenParams& openParams);
  void OpenWorkshop(const ContextualOpenParams& openParams);
  void OpenSettings(const ContextualOpenParams& openParams);
  void OpenLiveStream(const ContextualOpenParams& openParams);
  void OpenMilestoneChecklist(const ContextualOpenParams& openParams);
  void OpenAbout(const ContextualOpenParams& openParams);
  void OpenSnapshotMode(const ContextualOpenParams& openParams);
  void OpenWindow(ButtonIDs buttonID, const ContextualOpenParams& openParams);
  void OpenRegisteredMenu(ButtonIDs buttonID, const ContextualOpenParams& openParams);
  ButtonIDs HandleInventoryRequested(DogItemTypes type);
  void HandleInvClose();
  void HandleWoofBookClosed();
  void SelectButton(ButtonIDs buttonID, bool isSelected);
  void DeselectInventoryButtons();

  struct WindowSteps {
    std::function<void()> OnLoaded = {};
    std::function<void()> OnClose;  // dismisses the window at some point
    bool ClosesWhileLoading = false;
    bool LiesBelowOthers = false;  // so another may be loading when it goes
  };
  void StartWindow(ButtonIDs buttonID, const ContextualOpenParams& openParams, WindowSteps steps);
  void RequestClose(ButtonIDs buttonID);
  void Dismiss(ButtonIDs buttonID);
  void CloseBelowOthers(ButtonIDs buttonID);
  void AwaitLoading(ControllerBase& controller, const std::function<void()>& start);
  void HandleViewMissing(UIScene ui);
  bool IsWindowLoading() const { return static_cast<bool>(_loadingWindow); }

  Container& _container;
  ISceneLoader& _sceneLoader;
  GameServerData& _gameServerData;
  AudioController& _audioController;
  ButtonManager& _buttonManager;
  InteractionEventManager& _interactionEventManager;
  HudFeatures& _features;

  Handle<IGameButtonPanelView> _gameButtonPanelView;
  bool _buttonsHidden = false;

  std::map<ButtonIDs, Handle<ControllerBase>> _windows;                    // those that are open
  std::vector<std::pair<ButtonIDs, Handle<IInputTriggerable>>> _inputMap;  // in the order of registration
  Handle<ControllerBase> _loadingWindow;  // until it has loaded, triggers and close requests are ignored

  Handle<IHudDogs> _dogs;
  Handle<IHudDogInfo> _dogInfoUIController;
  Handle<HudDogBook> _woofBook;
  bool _isWoofBookOpen = false;
  Handle<ControllerBase> _oldWoofBook;
  Handle<HudDrawer> _drawer;
  std::string_view _drawerReport;  // told once, when its items are there
};
