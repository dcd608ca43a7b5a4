/*
 * Opens and closes popup windows and makes those that must not overlap wait for each other.
 * Message dialogs and the beta gift pass through a queue: Queue appends an opener,
 * RunPopupDialogQueue starts it when neither _isQueueBusy nor _isDialogWindowTaken is set, and
 * EndQueued lets the next one in after the view has gone. Lists, the certificate and the cat's
 * offer open directly. All of these load through Open and leave through Close, which runs the
 * given onClosed after unloading. Initialise has to come before a shop or donation button is
 * tapped, as it finds the input controller they use.
 */
#include "ui/popups/popup_controller.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/text.h"
#include "engine/outside/device.h"
#include "platform/settings/platform_settings_manager.h"
#include "services/model/support/helpshift_manager.h"
#include "ui/hud/button_masks.h"
#include "ui/hud/input_controller.h"
#include "ui/popups/i_popup_video_cat_view.h"
#include "ui/purchase/purchase.h"
#include "ui/scenes/i_scene_loader.h"
#include "world/controller/zone/zone_controller.h"
#include "world/view/interfaces/i_camera_dragger.h"

namespace {

// An empty name means silence, which ShowDialog checks before playing. ENABLE_NOTIFICATIONS_TITLE
// is silent only with None or Sad; with Gift it would still play NewMessage.
std::string_view SoundOf(const PopupDialog& dialog) {
  switch (dialog.Img) {
    case PopupImg::None:
    case PopupImg::Sad:
      return dialog.Title == "ENABLE_NOTIFICATIONS_TITLE" ? "" : "event:/SFX/UI/PopupPanel_SadDog";
    case PopupImg::Gift:
      return "event:/SFX/UI/NewMessage";
    default:
      return "event:/SFX/UI/PopupPanel";
  }
}

bool IsOpen(const GameServerData& game, ButtonIDs feature) { return HasAll(game.GameplayData.ActiveButtons, feature); }

}  // namespace

PopupController::PopupController(Container& container)
    : _container(container),
      _sceneLoader(container.Get<ISceneLoader>()),
      _gameServerData(container.Get<GameServerData>()),
      _timeManager(container.Get<TimeManager>()),
      _audioInterface(container.Get<IAudioInterface>()) {}

void PopupController::Initialise(Container& container) {
  _inputController = container.Find<InputController>();
  // Keeps unasked visitors out while a queued popup is there, the dialog window is taken or
  // openers still wait, so none comes in between two dialogs.
  container.Get<Visitors>().KeepWaitingWhile(
      *this, [this] { return _isQueueBusy || _isDialogWindowTaken || !_popupQueue.empty(); });
}

// --- opening and closing

// A popup whose view can't be had counts as closed.
template <class View>
void PopupController::Open(UIScene ui, const char* objectPath, std::function<void(View&)> fill,
                           std::function<void()> onClosed) {
  // Runs when loading has ended, long after Open may have returned, so it holds its values by
  // copy. A null view still goes through Close, because onClosed is what frees the queue.
  const auto show = [=, this](Handle<View> view) {
    if (!view) return Close(ui, nullptr, onClosed);
    view->OnCloseRequested.Add(*this, [=, this] { Close(ui, view, onClosed); });
    fill(*view);
  };
  _sceneLoader.LoadUIAsync<View>(ui, objectPath, {*this, show}, true);
}

void PopupController::Close(UIScene ui, Handle<IPopupViewSimple> view, std::function<void()> onClosed) {
  if (view) view->OnCloseRequested.Clear();  // once is enough
  _sceneLoader.UnloadUIAsync(ui, view, {*this, std::move(onClosed)});
}

void PopupController::HandleViewClosed() {
  // Listeners are told first, while CurrentView still holds what it held; only then are the view
  // and the scene reset.
  OnViewClosed();
  CurrentView = nullptr;
  CurrentScene = UIScene::PopupUI;
}

void PopupController::Queue(std::function<void()> open) {
  // If nothing holds the queue, the opener runs before this call returns.
  _popupQueue.push_back(std::move(open));
  RunPopupDialogQueue();
}

void PopupController::RunPopupDialogQueue() {
  // Both flags are needed: the beta gift holds only _isQueueBusy, and a list, which skips the
  // queue, holds only _isDialogWindowTaken.
  if (_isQueueBusy || _isDialogWindowTaken || _popupQueue.empty()) return;
  // The flag is set and the opener taken off before it runs, so a Queue call from inside it only
  // appends and can't start the same one twice.
  _isQueueBusy = true;
  const auto open = std::move(_popupQueue.front());
  _popupQueue.pop_front();
  open();
}

// Whatever goes wrong in there, the next one has its turn.
void PopupController::EndQueued(const Callback<>& onClosed) {
  // Cleared first, so that a dialog asked for in onClosed can start the queue itself. If B waits
  // and onClosed adds C, B opens right then, and the last call below finds the queue busy and
  // leaves C for later.
  _isQueueBusy = false;
  Frame::Guard([&] { HandleViewClosed(); });
  Frame::Guard(onClosed);
  RunPopupDialogQueue();
}

// What nobody waits for any more.
void PopupController::UpdateController() {
  // One answer whose owner has gone is enough to close the dialog, even if the others are still
  // wanted. A dialog without answers stays, since all_of holds for an empty list.
  if (_dialogView && !std::ranges::all_of(_dialogAnswers, &Callback<>::operator bool)) _dialogView->OnCloseRequested();
  // An entry can be null, because the lookup in WithdrawConfirmAsk creates one where no purchase
  // was made yet.
  for (const auto& [window, purchase] : _purchases)
    if (purchase && !purchase->HasBuyer()) purchase->Withdraw();
}

bool PopupController::IsPopupOpen() const {
  // Only these three windows count. The certificate, the beta gift and the cat's offer can be on
  // screen while this is false.
  return _sceneLoader.IsUILoaded(UIScene::PopupUI) || _sceneLoader.IsUILoaded(UIScene::PopupItemUI) ||
         _sceneLoader.IsUILoaded(UIScene::PopupSpeedupUI);
}

bool PopupController::CloseIfActive() {
  if (!IsPopupOpen()) return false;
  HandleViewClosed();
  return true;
}

// --- message dialogs

void PopupController::ShowDialog(PopupDialog dialog) {
  // Gathered before the dialog is moved into the opener. Buttons without a callback are left out:
  // an empty one would look like an answer nobody waits for, and UpdateController would close the
  // dialog.
  std::vector<Callback<>> answers;
  for (const PopupButton& button : dialog.Buttons)
    if (button.OnClickCallback) answers.push_back(button.OnClickCallback);
  Queue([this, dialog = std::move(dialog), answers] {
    // Set only when its turn has come. Set at the time of queueing, it would stop
    // RunPopupDialogQueue from ever reaching this opener.
    _isDialogWindowTaken = true;
    if (const auto sound = SoundOf(dialog); !sound.empty()) _audioInterface.PlayOneShot(sound);
    const auto fill = [this, dialog, answers](IPopupView& view) {
      _dialogView = &view;
      _dialogAnswers = answers;
      // The title has to be set before the picture, since DisplayPopupImg falls back to the
      // title's key when the picture isn't found by its own name.
      view.SetTitle(dialog.Title);
      view.DisplayPopupImg(dialog.Img);
      view.SetMessage(dialog.Message, dialog.SkipMessageLocalisation);
      // Before AddButtons, which looks at whether the cross is shown to decide if its buttons
      // guard against tapping on.
      view.ShowCloseButton(dialog.ShowCloseButton);
      view.AddButtons(dialog.Buttons);
      if (!dialog.DimBackground) view.SetBlockerAlpha(0);
    };
    Open<IPopupView>(UIScene::PopupUI, "PopupCanvas", fill, [this, onClose = dialog.OnCloseTap] {
      // Has to be cleared before EndQueued, whose last step would otherwise find the window taken
      // and leave the next dialog waiting.
      _isDialogWindowTaken = false;
      EndQueued(onClose);
    });
  });
}

void PopupController::ShowDialogList(std::string dialogTitle, std::string dialogMessage, std::vector<std::string> items,
                                     Callback<> onCloseTap) {
  _audioInterface.PlayOneShot("event:/SFX/UI/PopupPanel");
  // A list doesn't queue: while a dialog or another list has the window, it isn't shown later
  // either.
  if (_isDialogWindowTaken) return;
  _isDialogWindowTaken = true;
  const auto fill = [=, this](IPopupView& view) {
    const std::string heading = _container.Get<ILocalisationManager>().GetString(dialogMessage);
    view.SetTitle(dialogTitle);
    // Only the heading is looked up; the whole is then passed as a finished text. Heading "Needed"
    // with items "A" and "B" gives a bold "Needed", then A and B on lines of their own.
    view.SetMessage(Format("<b>{0}</b>\n{1}", {heading, Join(items, "\n")}), true);
    view.ShowCloseButton(true);
    view.OnCloseRequested.Add(*this, [onCloseTap] { onCloseTap(); });
  };
  Open<IPopupView>(UIScene::PopupUI, "PopupCanvas", fill, [this] {
    // EndQueued isn't used here, as the list never set _isQueueBusy. Clearing it could release a
    // queue that an open beta gift still holds.
    _isDialogWindowTaken = false;
    Frame::Guard([&] { HandleViewClosed(); });
    RunPopupDialogQueue();
  });
}

// --- too little money

// The popup that found it out would hide what the player is led to.
void PopupController::CloseAsker(UIScene scene, const Handle<IView>& view) {
  _sceneLoader.UnloadUIAsync(scene, view, {*this, [this] { HandleViewClosed(); }});
}

// Or at the door, where the box is behind it.
void PopupController::LookAtDonations() {
  const auto zone = _container.Find<ZoneController>();
  if (!zone) return;
  auto spot = zone->GetZoneActionSpot("DONATION_COLLECT");
  if (!spot) spot = zone->GetZoneActionSpotWhere([](const auto& other) { return other.TapAction == "WARP_TO_ZONE"; });
  // A spot without a view has no position to go to, so the camera then stays where it is.
  if (spot && spot->GetView()) _container.Get<ICameraDragger>().MoveToPoint(spot->GetView()->GetTransform().Position());
}

// The asker is closed in either case. An onShopTab given by the asker replaces the HUD's shop
// button; without one, SHOP is triggered with the section, such as "HC", as its submenu.
PopupButton PopupController::ShopButton(UIScene scene, Handle<IView> view, const char* section, Callback<> onShopTab) {
  return {"ITEM_GO_TO_SHOP", {*this, [=, this] {
                                CloseAsker(scene, view);
                                if (onShopTab)
                                  onShopTab();
                                else
                                  _inputController->TriggerButton(ButtonIDs::SHOP, {.SubMenu = section});
                              }}};
}

void PopupController::ShowNotEnoughSC(UIScene scene, Handle<IView> view, Callback<> onShopTab, Callback<> onCloseTap) {
  const auto goToDonations = [=, this] {
    CloseAsker(scene, view);
    _inputController->TriggerButton(ButtonIDs::EXIT);
    LookAtDonations();
  };
  const bool hasBox = IsOpen(_gameServerData, ButtonIDs::DONATION);
  PopupDialog dialog{.Title = "NOT_ENOUGH_SC_TITLE",
                     .Message = hasBox ? "NOT_ENOUGH_SC_DESC" : "NOT_ENOUGH_SC_EARLY_DESC",
                     .Img = PopupImg::Sad,
                     .OnCloseTap = std::move(onCloseTap)};
  // The order decides the proposal, which is the last button. With both features open, the
  // donation stands left and the shop is proposed; with only DONATION open, the donation is; with
  // neither, just the cross remains.
  if (hasBox) dialog.Buttons.push_back({"CHECK_DONATION", {*this, goToDonations}});
  if (IsOpen(_gameServerData, ButtonIDs::SHOP))
    dialog.Buttons.push_back(ShopButton(scene, view, "SC", std::move(onShopTab)));
  ShowDialog(std::move(dialog));
}

void PopupController::ShowNotEnoughHC(UIScene scene, Handle<IView> view, Callback<> onShopTab, Callback<> onCloseTap) {
  PopupDialog dialog{.Title = "NOT_ENOUGH_HC_TITLE",
                     .Message = "NOT_ENOUGH_HC_DESC",
                     .Img = PopupImg::Sad,
                     .OnCloseTap = std::move(onCloseTap)};
  // There is no donation to point to here, so without SHOP the dialog has no buttons and only the
  // cross.
  if (IsOpen(_gameServerData, ButtonIDs::SHOP))
    dialog.Buttons.push_back(ShopButton(scene, view, "HC", std::move(onShopTab)));
  ShowDialog(std::move(dialog));
}

// --- certificate, gift and cat

void PopupController::ShowCerificate(Callback<> onDialogClosed) {
  _audioInterface.PlayOneShot("event:/SFX/UI/PopupPanel");
  Open<IPopupViewSimple>(
      UIScene::PopupCertificateUI, "PopupCanvas", [](IPopupViewSimple&) {},
      [=, this] {
        // Reached also when the view couldn't be loaded, so onDialogClosed can be relied on to
        // carry on from here.
        HandleViewClosed();
        onDialogClosed();
      });
}

void PopupController::ShowBetaRewardPrompt(Callback<> onAcceptCallback) {
  const auto open = [this, onAccept = std::move(onAcceptCallback)] {
    _audioInterface.PlayOneShot("event:/SFX/UI/ItemSuccessBig");
    Open<IPopupViewSimple>(
        UIScene::PopupBetaGiftUI, "PopupBetaGiftUI", [](IPopupViewSimple&) {},
        [this, onAccept] {
          // onAccept runs however the gift went away. The visit ends after it, so the turn among
          // the visitors is kept until then.
          EndQueued(onAccept);
          _betaGift.End();
        });
  };
  // The gift waits twice, for its turn among the visitors and then in the popup queue. A second
  // call during the visit does nothing, and its callback is dropped.
  _betaGift.Begin(_container.Get<Visitors>(), {*this, [this, open] { Queue(open); }});
}

void PopupController::ShowVideoCatDialog(Callback<> onAcceptTap, Callback<> onCloseTap) {
  if (_sceneLoader.IsUILoaded(UIScene::VideoAdCatPopupUI)) return;
  const auto fill = [=, this](IPopupVideoCatView& view) {
    _popupVideoCatView = &view;
    _audioInterface.PlayOneShot("event:/SFX/UI/PopupPanel");
    view.OnCloseRequested.Add(*this, [onCloseTap] { onCloseTap(); });
    // Accepting closes through CloseVideoCatPopup instead of raising OnCloseRequested, which would
    // report a refusal through onCloseTap as well.
    view.OnAccept.Add(*this, [=, this] {
      CloseVideoCatPopup();
      onAcceptTap();
    });
  };
  Open<IPopupVideoCatView>(UIScene::VideoAdCatPopupUI, "PopupCanvas", fill, [this] { HandleViewClosed(); });
}

void PopupController::CloseVideoCatPopup() {
  Close(UIScene::VideoAdCatPopupUI, _popupVideoCatView, [this] { HandleViewClosed(); });
}

// --- what the player thinks of the game

bool PopupController::IsPromptDue(double hours) const {
  // The limit itself counts: with 48 hours asked for, 47.9 is too early and 48.0 is due.
  return (_timeManager.GetTime() - _gameServerData.SanctuaryData.LastPromptTime).TotalHours() >= hours;
}

bool PopupController::ShowReviewPrompt() {
  const SanctuaryData& sanctuary = _gameServerData.SanctuaryData;
  const auto mack = _gameServerData.DogData.GetDog("DOG001");
  if (sanctuary.Reviewed || !mack || !mack->IsQuestYarnCompleted("MackC2P1") || !IsPromptDue(PROMPT_DELAY_HOURS))
    return false;
  // From here true means that the question has its place among the visitors, not that it is on
  // screen. Calling again while it waits adds no second one.
  _review.Begin(_container.Get<Visitors>(), {*this, [this] { AskForReview(); }}, Visitors::Turn::Last);
  return true;
}

void PopupController::AskForReview() {
  // Noted when the turn comes, not when the wish was made, so time spent waiting doesn't shorten
  // the pause until the next question.
  _gameServerData.SanctuaryData.LastPromptTime = _timeManager.GetTime();
  // Neither answer has to close the dialog, as each button does so itself. OnCloseTap then ends
  // the visit, whichever was tapped.
  ShowDialog({.Title = "REVIEW_HAVING_FUN_TITLE",
              .Message = "REVIEW_HAVING_FUN_MESSAGE",
              .Img = PopupImg::ReviewWink,
              .Buttons = {{"REVIEW_HAVING_FUN_NO_BUTTON", {*this, [this] { CloseIfActive(); }}},
                          {"REVIEW_HAVING_FUN_YES_BUTTON", {*this, [this] { ShowOSRateGamePrompt(); }}}},
              .ShowCloseButton = false,
              .OnCloseTap = {*this, [this] { _review.End(); }}});
}

void PopupController::ShowRateGamePrompt() {
  ShowDialog({.Message = "REVIEW_RATE_GAME",
              .Img = PopupImg::Mack,
              .Buttons = {{"REVIEW_RATE_GAME_BUTTON", {*this, [this] { ShowOSRateGamePrompt(); }}}}});
}

void PopupController::ShowOSRateGamePrompt() {
  // Set on the way to the store, whatever the player does there; ShowReviewPrompt returns false
  // from then on.
  _gameServerData.SanctuaryData.Reviewed = true;
  Device::Current().OpenAddress(_container.Get<PlatformSettingsManager>().StoreURL());
}

void PopupController::ShowGiveFeedbackWindow() {
  _container.Get<HelpshiftManager>().ShowSupportConversation("", "", "");
}

void PopupController::ShowGiveFeedbackPrompt() {
  ShowDialog({.Message = "REVIEW_GIVE_FEEDBACK",
              .Img = PopupImg::ReviewAttention,
              .Buttons = {{"REVIEW_GIVE_FEEDBACK_BUTTON", {*this, [this] { ShowGiveFeedbackWindow(); }}}}});
}
