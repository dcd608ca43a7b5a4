// What the router does around each window. The steps differ from window to window on purpose: tutorials and quests
// count what is reported here.
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "content/rows/items/dog_item.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "quests/model/interaction_ids.h"
#include "quests/model/unlock_manager.h"
#include "ui/hud/button_masks.h"
#include "ui/hud/hud_features.h"
#include "ui/hud/input_controller.h"
#include "ui/hud/panel/i_game_button_panel_view.h"
#include "ui/scenes/i_scene_loader.h"

using enum ButtonIDs;

// The two drawers answer for themselves, because a tap may close them and then EXIT comes back.
// The other cases give back buttonID even when nothing has opened, such as a LIVESTREAM that is
// still locked or a FURN_INVENTORY tap that ends the mode.
ButtonIDs InputController::Open(ButtonIDs buttonID, const ContextualOpenParams& openParams) {
  // clang-format off
  switch (buttonID) {
    case FOOD_INVENTORY:     return HandleInventoryRequested(DogItemTypes::Food);
    case TOY_INVENTORY:      return HandleInventoryRequested(DogItemTypes::Toy);
    case WOOF_BOOK:          OpenWoofBook(openParams); break;
    case PROFILE:            OpenProfile(openParams); break;
    case COMPUTER:           OpenComputer(openParams); break;
    case KITCHEN:            OpenKitchen(openParams); break;
    case TOYDESK:            OpenToyDesk(openParams); break;
    case FURN_INVENTORY:     OpenDecorate(openParams); break;
    case WORKSHOP:           OpenWorkshop(openParams); break;
    case SETTINGS:           OpenSettings(openParams); break;
    case LIVESTREAM:         OpenLiveStream(openParams); break;
    case MILESTONECHECKLIST: OpenMilestoneChecklist(openParams); break;
    case ABOUT:              OpenAbout(openParams); break;
    case SNAPSHOT:           OpenSnapshotMode(openParams); break;
    case CAMERA:             Log::Plain("Camera not yet implemented"); break;
    default:
      // A button in the features' mask gets a window made for this opening. Anything else has to
      // be a registered menu, or OpenRegisteredMenu throws.
      if (HasAll(_features.Buttons(), buttonID)) OpenWindow(buttonID, openParams);
      else OpenRegisteredMenu(buttonID, openParams);
  }
  // clang-format on
  return buttonID;
}

// --- windows that are made for each opening

void InputController::OpenProfile(const ContextualOpenParams& openParams) {
  HideDogInfo();
  CloseAllMenus();
  PlaceCloseButton(PROFILE);
  ToggleCloseButton(true);
  CheckHUDAlerts();
  // This runs later, when the window asks to be closed and StartWindow's listener lets the request
  // through.
  const auto close = [this] {
    ToggleCloseButton(false);
    CheckHUDAlerts();
    Dismiss(PROFILE);
  };
  StartWindow(PROFILE, openParams, {.OnClose = close});
}

void InputController::OpenComputer(const ContextualOpenParams& openParams) {
  HideDogInfo();
  CloseAllMenus();
  PlaceCloseButton(COMPUTER);
  ToggleCloseButton(true);
  CheckHUDAlerts();
  const auto close = [this] {
    ToggleCloseButton(false);
    CheckHUDAlerts();
    Dismiss(COMPUTER);
    // The profile's close has no such line: here CurrentUI is reset as well, once the window is
    // gone.
    CurrentUI = EXIT;
  };
  StartWindow(COMPUTER, openParams, {.OnClose = close});
}

void InputController::OpenKitchen(const ContextualOpenParams& openParams) {
  CloseAllMenus();
  HideDogInfo();
  // There is no PlaceCloseButton here, so the button is shown without being given a place for this
  // window.
  ToggleCloseButton(true);
  const auto close = [this] {
    ToggleCloseButton(false);
    Report(InteractionIDs::BUTTON_TAP_CLOSE);
    Dismiss(KITCHEN);
  };
  StartWindow(KITCHEN, openParams, {.OnClose = close});
}

void InputController::OpenToyDesk(const ContextualOpenParams& openParams) {
  HideDogInfo();
  const auto close = [this] {
    ToggleCloseButton(false);
    Dismiss(TOYDESK);
  };
  StartWindow(TOYDESK, openParams, {.OnClose = close});
}

// Its button also ends the mode.
void InputController::OpenDecorate(const ContextualOpenParams& openParams) {
  // This is asked before CloseAllMenus, because closing the decorate window runs
  // SetDecorateMode(false) and the answer would then be lost.
  const bool wasOpen = IsInDecorateMode();
  CloseAllMenus();
  DeselectInventoryButtons();
  HideDogInfo();
  // The second tap ends here, with the menus closed and the buttons deselected, and doesn't open
  // the window again.
  if (wasOpen) return;
  // The report and the clearing of the flag wait for the loaded window. If the loading is given
  // up, neither happens, and the furniture still counts as new.
  const auto loaded = [this] {
    Report(InteractionIDs::FURNITURE_INV_OPENED);
    _gameServerData.Inventory.NewFurnitureAdded = false;
    FurnitureAdded();
  };
  const auto close = [this] {
    Dismiss(FURN_INVENTORY);
    SetDecorateMode(false);
    SelectButton(FURN_INVENTORY, false);
    ToggleCloseButton(false);
  };
  // The mode and the selected button are set before the window starts, so they already hold while
  // it loads. The selection must also follow DeselectInventoryButtons, which would take it away.
  SetDecorateMode(true);
  SelectButton(FURN_INVENTORY, true);
  StartWindow(FURN_INVENTORY, openParams, {.OnLoaded = loaded, .OnClose = close});
}

void InputController::OpenWorkshop(const ContextualOpenParams& openParams) {
  CloseAllMenus();
  HideDogInfo();
  const auto close = [this] {
    ToggleCloseButton(false);
    Report(InteractionIDs::WORKSHOP_CLOSE);
    CheckWorkshopAlert();
    Dismiss(WORKSHOP);
  };
  StartWindow(WORKSHOP, openParams, {.OnClose = close});
}

void InputController::OpenSettings(const ContextualOpenParams& openParams) {
  Log::Plain("Received request to Open Settings");
  HideDogInfo();
  const auto close = [this] {
    Log::Plain("Received request to close Settings Display");
    // Opening the settings closes no other menu, so they may lie over a drawer or a window that
    // still needs the close button.
    CloseBelowOthers(SETTINGS);
    CheckHUDAlerts();
  };
  StartWindow(SETTINGS, openParams, {.OnClose = close});
}

void InputController::OpenLiveStream(const ContextualOpenParams& openParams) {
  // A locked livestream returns before a menu is closed or a button moved, so whatever is open
  // stays.
  if (!_container.Get<UnlockManager>().IsUnlocked("LIVESTREAM_FUNC", false)) return;
  Log::Plain("Livestream is allowed");
  CloseAllMenus();
  HideDogInfo();
  ToggleCloseButton(true);
  CheckHUDAlerts();
  PlaceCloseButton(LIVESTREAM);
  const auto close = [this] {
    ToggleCloseButton(false);
    Dismiss(LIVESTREAM);
  };
  // ClosesWhileLoading lets the player leave before the stream's window is ready; otherwise
  // StartWindow would drop the request.
  StartWindow(LIVESTREAM, openParams, {.OnClose = close, .ClosesWhileLoading = true});
}

void InputController::OpenMilestoneChecklist(const ContextualOpenParams& openParams) {
  CloseAllMenus();
  const auto close = [this] {
    ToggleCloseButton(false);
    CheckHUDAlerts();
    Dismiss(MILESTONECHECKLIST);
  };
  StartWindow(MILESTONECHECKLIST, openParams, {.OnClose = close});
}

void InputController::OpenAbout(const ContextualOpenParams& openParams) {
  // With LiesBelowOthers a close request is held back by this window's own loading, not by that of
  // a window that opens over it.
  StartWindow(ABOUT, openParams, {.OnClose = [this] { CloseBelowOthers(ABOUT); }, .LiesBelowOthers = true});
}

void InputController::OpenSnapshotMode(const ContextualOpenParams& openParams) {
  CloseAllMenus();
  HideDogInfo();
  StartWindow(SNAPSHOT, openParams, {.OnClose = [this] { Dismiss(SNAPSHOT); }, .ClosesWhileLoading = true});
}

// A window that needs no steps of its own.
void InputController::OpenWindow(ButtonIDs buttonID, const ContextualOpenParams& openParams) {
  CloseAllMenus();
  ToggleCloseButton(true);
  HideDogInfo();
  StartWindow(buttonID, openParams,
              {.OnClose = [this, buttonID] { CloseBelowOthers(buttonID); }, .LiesBelowOthers = true});
}

// The close button may be that of a window that has come over this one. Or this one lay over a drawer, or over a window
// that was still loading when it was asked for.
void InputController::CloseBelowOthers(ButtonIDs buttonID) {
  // Dismissal comes first, since buttonID may itself be in the list below, as SHOP is, and must
  // not be found open there.
  Dismiss(buttonID);
  // If CurrentUI names another window, that one keeps both CurrentUI and the close button. EXIT
  // means that none has claimed them.
  if (CurrentUI != buttonID && CurrentUI != EXIT) return;
  // The first open one in this order becomes current, and the close button stays for it. For
  // example, when SETTINGS closes over the food drawer, CurrentUI turns to FOOD_INVENTORY and
  // ToggleCloseButton(false) isn't reached.
  for (const ButtonIDs below : {FOOD_INVENTORY, FURN_INVENTORY, TOY_INVENTORY, SHOP, NOTICEBOARD})
    if (IsOpen(below)) return static_cast<void>(CurrentUI = below);
  ToggleCloseButton(false);
}

// A window that the steps before have left open stays the one it is.
void InputController::StartWindow(ButtonIDs buttonID, const ContextualOpenParams& openParams, WindowSteps steps) {
  if (GetControllerIfOpen(buttonID)) return;
  const HudFeatures::Window window = _features.Make(buttonID, openParams);
  ControllerBase& controller = *window.Controller;
  _windows[buttonID] = &controller;
  // This listener is added before the controller is initialised, so a window that finishes loading
  // during its initialisation is heard too.
  window.OnLoadingComplete.Add(*this, [this, &controller, onLoaded = steps.OnLoaded] {
    // A window that is no longer the awaited one, because another took its place or
    // HandleViewMissing gave it up, doesn't run onLoaded.
    if (_loadingWindow.Get() != &controller) return;
    _loadingWindow = nullptr;
    if (onLoaded) onLoaded();
  });
  AwaitLoading(controller, [&] { InitialiseChildController(controller); });
  // The steps are copied, as the listener outlives this call, and the handle lets it notice that
  // the controller is gone. Being added after the initialisation, it doesn't hear a close request
  // raised during that.
  controller.OnCloseRequested.Add(*this, [this, asking = Handle(&controller), steps] {
    // Suppose SHOP is loading. ABOUT, which lies below others, can still be closed, because the
    // awaited window isn't ABOUT. KITCHEN can't, because IsWindowLoading counts whichever window
    // is awaited.
    const bool isWaitedFor = steps.LiesBelowOthers ? _loadingWindow == asking : IsWindowLoading();
    if (asking && (steps.ClosesWhileLoading || !isWaitedFor)) steps.OnClose();
  });
}

// A window that fails to start will never tell that it has loaded.
void InputController::AwaitLoading(ControllerBase& controller, const std::function<void()>& start) {
  // This is set before start runs, because a window may load within that call. Set afterwards, it
  // would name a window whose completion has already passed.
  _loadingWindow = &controller;
  try {
    start();
  } catch (...) {
    _loadingWindow = nullptr;
    // The exception goes on to the caller, so StartWindow adds no close listener and OpenWoofBook
    // doesn't mark the book as open.
    throw;
  }
}

// Whatever is missing while a window loads is taken for its view, without which it would never finish.
void InputController::HandleViewMissing(UIScene ui) {
  // The drawer isn't tracked by _loadingWindow, so it is asked directly.
  if (ui == UIScene::DogInventoryUI && _drawer) return _drawer->RequestClose();
  // The awaited window is cleared before it is asked to close. Otherwise StartWindow's listener
  // would still see it loading and drop the request.
  const Handle<ControllerBase> window = std::exchange(_loadingWindow, nullptr);
  if (!window) return;
  // The Woof book's controller lasts and has no entry in _windows, so it is hidden instead of
  // dismissed.
  if (window == _woofBook)
    _woofBook->HideWindows();
  else
    window->OnCloseRequested();
}

// Null means either that there is no entry or that the entry's handle is empty; callers needn't
// tell the two apart.
Handle<ControllerBase> InputController::GetControllerIfOpen(ButtonIDs buttonID) const {
  const auto window = _windows.find(buttonID);
  return window == _windows.end() ? nullptr : window->second.Get();
}

bool InputController::IsWindowOpen() const {
  constexpr UIScene Others[] = {UIScene::AccessoryUI, UIScene::CoinDonationUI, UIScene::LuckyDigUI,
                                UIScene::CouponWindowUI};
  // The four scenes are asked of the loader by their UIScene, not looked up in _windows. An entry
  // whose handle is empty doesn't count as open.
  return _drawer || std::ranges::any_of(Others, [this](UIScene ui) { return _sceneLoader.IsUILoaded(ui); }) ||
         std::ranges::any_of(_windows, [](const auto& window) { return static_cast<bool>(window.second); });
}

void InputController::RequestClose(ButtonIDs buttonID) {
  // This only asks: the window's close listener may refuse while something loads. Dismiss doesn't
  // ask.
  if (const auto window = GetControllerIfOpen(buttonID)) window->OnCloseRequested();
}

void InputController::Dismiss(ButtonIDs buttonID) {
  // The handle is taken before the entry goes, and the entry goes before Destroy, so whatever
  // Destroy sets off finds the window already closed.
  const auto window = GetControllerIfOpen(buttonID);
  _windows.erase(buttonID);
  if (window) window->Destroy();
}

// --- windows whose controllers last

void InputController::OpenRegisteredMenu(ButtonIDs buttonID, const ContextualOpenParams& openParams) {
  const auto menu = FindMenu(buttonID);
  // An unknown button throws here, before any window has been asked to close.
  if (!menu) throw OutOfRangeError("buttonID");
  for (const ButtonIDs below : {ABOUT, SHELF}) RequestClose(below);  // they would take the back key
  menu->Open(openParams);
  // The panel gives no view for its corner buttons or for ids it has no entry for. Such a menu
  // opens with the close button hidden, while QUESTS, which has an entry, gets it on its own
  // button.
  const bool hasButton = _gameButtonPanelView && _gameButtonPanelView->GetButtonView(buttonID);
  if (hasButton) PlaceCloseButton(buttonID);
  ToggleCloseButton(hasButton);
}

void InputController::OpenWoofBook(const ContextualOpenParams& openParams) {
  CloseAllMenus();
  HideDogInfo();
  ToggleCloseButton(true);
  CheckHUDAlerts();
  PlaceCloseButton(WOOF_BOOK);
  AwaitLoading(*_woofBook, [&] { _woofBook->Show(openParams); });
  _isWoofBookOpen = true;
}

void InputController::HandleWoofBookClosed() {
  // Only the first call after an opening goes on. A repeated one would otherwise hide the close
  // button of a window opened since.
  if (!std::exchange(_isWoofBookOpen, false)) return;
  // A book closed while still loading must stop being awaited, or it would go on holding back the
  // close requests of other windows.
  if (_loadingWindow == _woofBook) _loadingWindow = nullptr;
  ToggleCloseButton(false);
  CheckHUDAlerts();
}

void InputController::OpenOldWoofBook() {
  HideDogInfo();
  CloseAllMenus();
  ToggleCloseButton(true);
  auto& localData = _container.Get<GameLocalData>();
  localData.CurrentDog = "DOG001";
  localData.SaveState(false);
  const std::shared_ptr<ControllerBase> book = _features.MakeOldDogBook();
  _oldWoofBook = book.get();
  InitialiseChildController(*book);
  book->OnCloseRequested.Add(*this, [this] {
    // The old book isn't in _windows and doesn't pass through StartWindow, so it makes the same
    // checks itself: no closing while a window loads, and nothing for a book that is gone.
    if (IsWindowLoading() || !_oldWoofBook) return;
    Log::Plain("Input controller received request to close Woofbook");
    _oldWoofBook->Destroy();
    ToggleCloseButton(false);
  });
}

// --- the drawer of treats and toys

ButtonIDs InputController::GetButtonIDFromDogItemType(DogItemTypes type) {
  return type == DogItemTypes::Food ? FOOD_INVENTORY : type == DogItemTypes::Toy ? TOY_INVENTORY : EXIT;
}

// The button of what it shows closes it; the other one changes its contents.
ButtonIDs InputController::HandleInventoryRequested(DogItemTypes type) {
  DeselectInventoryButtons();
  if (_drawer && _drawer->CurrentType() == type) {
    _drawer->RequestClose();
    return EXIT;
  }
  if (!_drawer) CloseAllMenus();
  // The report is stored before the drawer is made or changed, so it is there when the loading
  // completes. A second request before that overwrites it, and just the later one is reported.
  _drawerReport = type == DogItemTypes::Food ? InteractionIDs::FOOD_INV_OPENED : InteractionIDs::TOY_INV_OPENED;
  if (_drawer) {
    _drawer->SetType(type);
  } else {
    const std::shared_ptr<HudDrawer> drawer = _features.MakeDrawer(type);
    _drawer = drawer.get();
    drawer->OnLoadingComplete.Add(*this, [this] {
      // Taking the report out leaves it empty, so a further completion without a new request
      // reports nothing.
      if (!_drawerReport.empty()) Report(std::exchange(_drawerReport, {}));
    });
    InitialiseChildController(*drawer);
    drawer->OnCloseRequested.Add<&InputController::HandleInvClose>(*this);
  }
  const ButtonIDs button = GetButtonIDFromDogItemType(type);
  SelectButton(button, true);
  if (_gameButtonPanelView) _gameButtonPanelView->PlayHUDMoveOut();
  return button;
}

void InputController::HandleInvClose() {
  // A request while a window loads is dropped, not kept for later. The test of _drawer turns away
  // one that comes after the drawer has gone.
  if (IsWindowLoading() || !_drawer) return;
  DeselectInventoryButtons();
  _drawer->Destroy();
  ToggleCloseButton(false);
  if (_gameButtonPanelView) _gameButtonPanelView->PlayHUDMoveIn();
}

void InputController::SelectButton(ButtonIDs buttonID, bool isSelected) {
  if (!_gameButtonPanelView) return;
  // Without a view, or with one that can't be selected, the cast gives null and nothing happens.
  if (auto* const button = dynamic_cast<IButtonViewSelectable*>(_gameButtonPanelView->GetButtonView(buttonID).Get()))
    button->SetSelected(isSelected);
}

// Besides the three buttons this resets CurrentUI, so callers select their own button after it.
void InputController::DeselectInventoryButtons() {
  for (const ButtonIDs button : {FOOD_INVENTORY, FURN_INVENTORY, TOY_INVENTORY}) SelectButton(button, false);
  CurrentUI = EXIT;
}
