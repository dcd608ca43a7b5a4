/*
 * Turns the panel's taps and other callers' requests into windows that open and close.
 * SetupController has to run before the panel arrives, since OnViewLoaded uses _dogs. From then on
 * TriggerButton takes the taps, apart from the debug button's, and either opens through Open or
 * closes through CloseAllMenus. _loadingWindow holds triggers back while a window loads. CurrentUI
 * is shared by all of this, and RaiseCloseEvent puts it back to EXIT.
 */
#include "ui/hud/input_controller.h"

#include "app/audio/audio_controller.h"
#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "platform/platform_server.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "ui/hud/button_manager.h"
#include "ui/hud/button_masks.h"
#include "ui/hud/hud_features.h"
#include "ui/hud/panel/i_game_button_panel_view.h"
#include "ui/scenes/i_scene_loader.h"

using enum ButtonIDs;

InputController::InputController(Container& container)
    : _container(container),
      _sceneLoader(container.Get<ISceneLoader>()),
      _gameServerData(container.Get<GameServerData>()),
      _audioController(container.Get<AudioController>()),
      _buttonManager(container.Get<ButtonManager>()),
      _interactionEventManager(container.Get<InteractionEventManager>()),
      _features(container.Get<HudFeatures>()) {}

// --- the panel

void InputController::SetupController() {
  _sceneLoader.OnViewMissing.Add<&InputController::HandleViewMissing>(*this);
  _dogs = &_features.GetDogs();
  _woofBook = &_features.GetDogBook();
  _woofBook->OnClosed.Add<&InputController::HandleWoofBookClosed>(*this);
  // The book outlasts its openings, so one subscription is enough. The comparison keeps a late
  // signal of the book from lifting the block that another loading window has set.
  _woofBook->OnLoadingComplete.Add(*this, [this] {
    if (_loadingWindow == _woofBook) _loadingWindow = nullptr;
  });
  InitialiseChildController(*_woofBook);
}

void InputController::SetupViews() {
  _sceneLoader.LoadUIAsync<IGameButtonPanelView>(
      UIScene::GameButtonPanelUI, "GameButtonPanelUI",
      {*this, [this](Handle<IGameButtonPanelView> panel) { OnViewLoaded(panel); }}, false);
}

void InputController::CleanupViews() {
  _container.Get<PlatformServer>().Unsubscribe(*this);
  // The member is emptied before the unloading starts, so whatever runs meanwhile finds no panel
  // and leaves it alone.
  _sceneLoader.UnloadUIAsync(UIScene::GameButtonPanelUI, std::exchange(_gameButtonPanelView, nullptr));
}

void InputController::OnViewLoaded(Handle<IGameButtonPanelView> panel) {
  _gameButtonPanelView = panel;
  if (!panel) return OnLoadingComplete();  // the sanctuary opens all the same
  _buttonManager.OnActiveButtonsChanged.Add(*this, [this](ButtonIDs) { ApplyButtons(); });
  _dogs->OnDogFocused.Add<&InputController::ToggleCloseButton>(*this);
  ApplyButtons();
  WirePanel();
  panel->ShowCloseButton(false);
  CheckHUDAlerts();

  auto& server = _container.Get<PlatformServer>();
  // The indicator begins with the present state; GoOnline and GoOffline change it later.
  panel->ShowOfflineIndicator(!server.IsOnline());
  server.Subscribe(*this);
  OnLoadingComplete();
  // HideView may have been called before there was a panel. _buttonsHidden has kept that wish, and
  // here it takes effect.
  SetViewHidden(_buttonsHidden);
}

void InputController::WirePanel() {
  IGameButtonPanelView& panel = *_gameButtonPanelView;
  const std::pair<Event<>&, ButtonIDs> taps[] = {
      {panel.OnShopButtonTapDown, SHOP},
      {panel.OnProfileButtonTapDown, PROFILE},
      {panel.OnWoofBookButtonTapDown, WOOF_BOOK},
      {panel.OnComputerButtonTapDown, COMPUTER},
      {panel.OnSettingsButtonTapDown, SETTINGS},
      {panel.OnShelfButtonTapDown, SHELF},
      {panel.OnNewsButtonTapDown, ABOUT},
      {panel.OnQuestButtonTapDown, QUESTS},
      {panel.OnCloseButtonTapDown, EXIT},
      {panel.OnToyButtonTapDown, TOYDESK},
      {panel.OnCameraButtonTapDown, CAMERA},
      {panel.OnFoodTapDown, FOOD_INVENTORY},
      {panel.OnDecorateButtonTapDown, FURN_INVENTORY},
      {panel.OnToyInvTapDown, TOY_INVENTORY},
      {panel.OnLiveStreamButtonTapDown, LIVESTREAM},
      {panel.OnMilestoneChecklistTapDown, MILESTONECHECKLIST},
      {panel.OnSnapshotModeButtonTapDown, SNAPSHOT},
  };
  // The array ends with this method, so each lambda carries its own copy of the button's id.
  for (const auto& [tap, button] : taps) tap.Add(*this, [this, id = button] { TriggerButton(id); });
  panel.OnGameResetRequested.Add(*this, [this] { OnGameDemoResetRequested(); });

  // Developers' taps are neither heard nor counted.
  panel.OnDebugButtonTapDown.Add(*this, [this] {
    // The setting may have changed since ApplyButtons last ran; then the tap takes the button away
    // instead of opening the menu.
    if (!_container.Get<ApplicationSettings>().DebugMenuEnabled())
      _gameButtonPanelView->ToggleDebugButton(false);
    else if (!IsWindowLoading())
      Open(DEBUG, {});
  });
}

void InputController::ApplyButtons() {
  if (!_gameButtonPanelView) return;
  // A button must be both allowed and able to open something: with QUESTS and SHOP active (0x18)
  // but no window for QUESTS, only 0x10 remains of the two.
  const ButtonIDs shown = (_buttonManager.ActiveButtons() | AlwaysAllowedButtons) & ButtonsWithWindows();
  _gameButtonPanelView->EnableDebugMenu(_container.Get<ApplicationSettings>().DebugMenuEnabled() &&
                                        HasAll(shown, DEBUG));
  _gameButtonPanelView->ActivateButtons(shown);
}

void InputController::SetViewHidden(bool isHidden) {
  _buttonsHidden = isHidden;
  if (_gameButtonPanelView) _gameButtonPanelView->ToggleButtonsVisible(!isHidden);
}

void InputController::GoOnline() {
  if (_gameButtonPanelView) _gameButtonPanelView->ShowOfflineIndicator(false);
}

void InputController::GoOffline() {
  if (_gameButtonPanelView) _gameButtonPanelView->ShowOfflineIndicator(true);
}

// --- triggers

void InputController::RegisterMenu(ButtonIDs buttonID, IInputTriggerable& menu) {
  // Each button has one entry. A later menu takes over the entry of the earlier one and with it
  // the place in the order in which CloseAllMenus closes.
  const auto known = std::ranges::find(_inputMap, buttonID, [](const auto& entry) { return entry.first; });
  if (known == _inputMap.end())
    _inputMap.emplace_back(buttonID, &menu);
  else
    known->second = &menu;
  // The new menu may be what its button lacked in order to be shown.
  ApplyButtons();
}

Handle<IInputTriggerable> InputController::FindMenu(ButtonIDs buttonID) const {
  const auto menu = std::ranges::find(_inputMap, buttonID, [](const auto& entry) { return entry.first; });
  return menu == _inputMap.end() ? nullptr : menu->second;
}

bool InputController::IsButtonAllowed(ButtonIDs buttonID) const {
  // Each mask is asked separately, so a combination that is covered only by both together is
  // refused.
  return HasAll(AlwaysAllowedButtons, buttonID) || HasAll(_buttonManager.ActiveButtons(), buttonID);
}

ButtonIDs InputController::ButtonsWithWindows() const {
  ButtonIDs buttons = _features.Buttons();
  for (const auto& [button, menu] : _inputMap)
    if (menu) buttons |= button;
  return buttons;
}

void InputController::TriggerButton(ButtonIDs buttonID, const ContextualOpenParams& openParams) {
  if (IsWindowLoading()) return;
  CheckHUDAlerts();
  if (buttonID == EXIT) {
    Report(InteractionIDs::BUTTON_TAP_ID(EXIT));
    CloseAllMenus();
    RequestClose(SHELF);  // other windows may come over it, but the close button is its too
  } else {
    if (!IsButtonAllowed(buttonID)) return;
    Report(InteractionIDs::BUTTON_TAP_ID(buttonID));
    // Open tells what is open afterwards, which need not be the button that was asked for.
    // CurrentUI takes it over only if IsOpen confirms it, so an opening that failed doesn't count
    // as the current window.
    if (const ButtonIDs opened = Open(buttonID, openParams); IsOpen(opened)) CurrentUI = opened;
    // This is raised even if nothing opened, so listeners may be handed EXIT.
    OnMenuOpened(CurrentUI);
  }
  _audioController.PlayAudioForButton(buttonID);
}

void InputController::TriggerButtonIfClosed(ButtonIDs buttonID) {
  if (CurrentUI != buttonID) TriggerButton(buttonID);
}

void InputController::Report(std::string_view interaction) {
  _interactionEventManager.ObserveInteraction(interaction, 1);
}

// --- closing

// Windows end in many ways, and whoever waits until none is open must hear of each.
void InputController::UpdateController() {
  // ToggleCloseButton sets CurrentUI to EXIT, so the condition holds once for each closing and not
  // in every frame.
  if (CurrentUI != EXIT && !IsOpen(CurrentUI)) ToggleCloseButton(false);
}

bool InputController::IsOpen(ButtonIDs buttonID) const {
  if (buttonID == WOOF_BOOK) return _isWoofBookOpen;
  // One drawer serves both treats and toys, so it counts only for the type that it shows now.
  if (_drawer && GetButtonIDFromDogItemType(_drawer->CurrentType()) == buttonID) return true;
  if (const auto menu = FindMenu(buttonID)) return menu->IsOpen();
  return static_cast<bool>(GetControllerIfOpen(buttonID));
}

void InputController::CloseAllMenus() {
  // Read before anything closes, because CurrentUI is EXIT by the time the sound is due.
  const bool isAnyOpen = CurrentUI != EXIT;
  if (_dogs) _dogs->CloseAnyDogUI();
  if (_oldWoofBook) _oldWoofBook->OnCloseRequested();
  for (const ButtonIDs button : {COMPUTER, PROFILE, DEBUG, KITCHEN, TOYDESK, FURN_INVENTORY}) RequestClose(button);
  if (_woofBook) _woofBook->HideWindows();
  if (_drawer) _drawer->RequestClose();
  for (const ButtonIDs button : {WORKSHOP, SETTINGS, LIVESTREAM}) RequestClose(button);
  // The loop runs over a copy, so that whatever a Close sets off may change _inputMap. The same
  // goes for _windows below.
  for (const auto& [button, menu] : std::vector(_inputMap))
    if (menu) menu->Close();
  ToggleCloseButton(false);
  // This reaches the windows that aren't named above, such as MILESTONECHECKLIST.
  for (const auto& [button, window] : std::map(_windows))
    if (!HasAll(SHELF | ABOUT | SNAPSHOT, button)) RequestClose(button);
  if (isAnyOpen) _audioController.PlayOneShot("event:/SFX/UI/CloseMenu");
  RaiseCloseEvent();
}

void InputController::ToggleCloseButton(bool isActive) {
  if (_gameButtonPanelView) _gameButtonPanelView->ShowCloseButton(isActive);
  // Hiding the button also ends the current window's turn, even without a panel. The end of a
  // dog's focus comes through here too.
  if (!isActive) RaiseCloseEvent();
}

void InputController::PlaceCloseButton(ButtonIDs buttonID) {
  if (_gameButtonPanelView) _gameButtonPanelView->SetCloseButtonPosition(buttonID);
}

void InputController::RaiseCloseEvent() {
  // Several paths may end the same window. The exchange lets only the first of them report, as the
  // next one already finds EXIT.
  if (std::exchange(CurrentUI, EXIT) != EXIT) Report(InteractionIDs::BUTTON_TAP_CLOSE);
}

// --- the dogs

void InputController::HideDogInfo() {
  if (_dogInfoUIController) _dogInfoUIController->HideInfo();
}

void InputController::SetDecorateMode(bool isEnabled) {
  if (_dogs) _dogs->EnableInteractions(!isEnabled);
}

Maybe<WoofBookSelectController> InputController::GetDogSelectController() const {
  return _woofBook ? _woofBook->GetDogSelectController() : nullptr;
}

// --- alerts and badges

void InputController::CheckHUDAlerts() {
  const auto hasNews = [](const auto& dog) { return dog->RewardsPending() || dog->NewSkinUnlocked; };
  // One unlocked story that isn't posted is enough. With no stories all_of is true, and the saved
  // game asks for no alert.
  ShowAlert(PROFILE, !std::ranges::all_of(_gameServerData.ProfileData.UnlockedStories, &StoryElement::IsPosted));
  ShowAlert(WOOF_BOOK, std::ranges::any_of(_gameServerData.DogData.ActiveDogs, hasNews));
  CheckComputerAlert();
  // With false the saved game has no say, and only the alerts added through HudFeatures decide.
  ShowAlert(SHOP, false);
}

void InputController::CheckComputerAlert() { ShowAlert(COMPUTER, false); }
void InputController::CheckKitchenAlert() {
  ShowAlert(KITCHEN, !_gameServerData.RecipeData.CompletedKitchenInvItems.empty());
}
void InputController::CheckWorkshopAlert() {
  ShowAlert(WORKSHOP, !_gameServerData.RecipeData.CompletedWorkshopItems.empty());
}

void InputController::ShowAlert(ButtonIDs buttonID, bool isDueBySavedGame) {
  if (!_gameButtonPanelView) return;
  // Either source is enough. If neither is due the animation is stopped, so a repeated check also
  // clears an alert that is over.
  if (isDueBySavedGame || _features.IsAlertDue(buttonID))
    _gameButtonPanelView->PerformSpineAnimation(buttonID);
  else
    _gameButtonPanelView->StopSpineAnimation(buttonID);
}

void InputController::FurnitureAdded() {
  // The badge follows the flag both ways: a call after the flag was cleared takes it off.
  if (_gameButtonPanelView)
    _gameButtonPanelView->ToggleBadge(FURN_INVENTORY, _gameServerData.Inventory.NewFurnitureAdded);
}

void InputController::SetNewsAlert(bool isOn) {
  // The badge sits on the shelf's button, not on ABOUT, which a tap on the news opens.
  if (_gameButtonPanelView) _gameButtonPanelView->ToggleBadge(SHELF, isOn);
}
