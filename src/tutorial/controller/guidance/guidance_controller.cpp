/*
 * Shows help in three forms, each through a child controller made by a factory from the container:
 * a page, a line and a guide. An id is first looked up in the table, and the callback passes the
 * row, or none, to the method that makes the child. The handles tell what is open: those of page
 * and guide are emptied on closing, while the line's child is kept and reused. UpdateController
 * drives what depends on time or on the screen.
 */
#include "tutorial/controller/guidance/guidance_controller.h"

#include "app/commands/command_manager.h"
#include "app/state/game_server_data.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "engine/core/run/clock.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/controller/guidance/guidance_avatar_controller.h"
#include "tutorial/controller/guidance/guidance_text_controller.h"
#include "tutorial/controller/guidance/guidance_window_controller.h"
#include "tutorial/model/i_guidance_target_manager.h"
#include "ui/layout/i_rotation_detector.h"
#include "ui/ongoing_show.h"
#include "ui/popups/visitors.h"
#include "ui/scenes/i_scene_loader.h"

namespace {

// Written before the callers decide, so an entry tells of a wish and doesn't prove that anything
// appeared.
void LogShowing(std::string_view what, Maybe<const GuidanceData> guidance) {
  Log::Plain(Format("<color=orange>Showing {0} {1}</color>", {what, guidance ? guidance->ID : "NULL"}));
}

}  // namespace

GuidanceController::GuidanceController(Container& container)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _databaseManager(container.Get<DatabaseManager>()),
      _constantsManager(container.Get<ConstantsManager>()),
      _interactionEventManager(container.Get<InteractionEventManager>()),
      _guidanceTargetManager(container.Get<IGuidanceTargetManager>()),
      _commandManager(container.Get<CommandManager>()),
      _visitors(container.Get<Visitors>()) {
  _visitors.KeepWaitingWhile(*this, [this] { return IsGuidanceVisible(); });
}

// With the table at hand, wishes take effect in their order: a line that is hidden again at once never comes late.
void GuidanceController::SetupController() {
  _databaseManager.Guidance.EnsureAssetLoaded();
  // CloseAvatar empties the handle between the two wishes, so the second guide isn't turned away
  // on account of the first.
  _commandManager.AddCommand(*this, "spamguidance", [this](const auto&, const Callback<>& onComplete) {
    ShowGuidanceAvatar("CinnamonBunEvent_GoKitchen");
    CloseAvatar();
    ShowGuidanceAvatar("CinnamonBunEvent_Win");
    onComplete();
  });
}

// --- pages

void GuidanceController::ShowGuidance(std::string_view guidanceID, Callback<> onCloseCallback) {
  // Without a page there is no closing: for an empty id, as for a row that isn't found,
  // onCloseCallback isn't called.
  if (guidanceID.empty()) return Log::Plain("#GUIDANCE# guidanceID was Null");
  _databaseManager.Guidance.GetItemAsync(std::string(guidanceID),
                                         {*this, [=, this](auto row) { ShowGuidanceItem(row, onCloseCallback); }});
}

void GuidanceController::ShowGuidanceIfUnseen(std::string_view guidanceID) {
  if (std::ranges::count(_gameServerData.GameplayData.GuidanceSeen, guidanceID) == 0) ShowGuidance(guidanceID);
}

void GuidanceController::ShowGuidanceItem(Maybe<const GuidanceData> guidanceItem, Callback<> onCloseCallback) {
  LogShowing("Guidance Window", guidanceItem);
  if (!guidanceItem) return;
  if (_windowController) return Log::Plain("Guidance window not shown because another is already open");
  // Comes after the checks, so a page that was dropped still counts as unseen and
  // ShowGuidanceIfUnseen can bring it later.
  MarkSeen(guidanceItem->ID);
  // A page opened in another way fulfils the delayed wish, which would otherwise bring it a second
  // time.
  if (_delayed && _delayed->guidanceID == guidanceItem->ID) _delayed.reset();
  const auto window = _container.Get<GuidanceWindowController::Factory>()(*guidanceItem);
  _windowController = window.get();
  // Has to be added before the child is initialised, since a scene that fails to load reports
  // through this event too.
  window->OnCloseRequested.Add(*this, [=, this] {
    // The handle is emptied before the callback runs, so the callback can open the next page
    // without being told that one is already open.
    std::exchange(_windowController, nullptr)->Destroy();
    onCloseCallback();
  });
  InitialiseChildController(*window);
}

void GuidanceController::MarkSeen(const std::string& guidanceID) {
  auto& seen = _gameServerData.GameplayData.GuidanceSeen;
  // Pages can be opened again and again from help buttons; the check keeps each id in the list
  // once.
  if (std::ranges::count(seen, guidanceID) == 0) seen.push_back(guidanceID);
}

void GuidanceController::ShowGuidanceDelayed(std::string guidanceID, std::string tutorialStepID) {
  _delayed = {std::move(guidanceID), std::move(tutorialStepID), _constantsManager.Game.TutorialGuidanceDelay};
}

// Only the step named in the wish cancels it; others leave the countdown running.
void GuidanceController::HandleOnTutorialStepCompleted(std::string_view stepName) {
  if (_delayed && _delayed->tutorialStepID == stepName) _delayed.reset();
}

void GuidanceController::UpdateController() {
  // Asked anew on each update, as turning the screen or opening a drawer changes the answer. The
  // child redraws only when it differs.
  if (_textController) _textController->ShowWayToButtons(AreButtonsMissed());
  ShowGuidanceInTime();
}

// Being busy doesn't stop the countdown but keeps it from falling below Rest. With 20 seconds left
// it runs on to 8 and stays there until the player is free; with 3 left it goes back up to 8. The
// page thus comes after at least 8 quiet seconds if the player was busy near the end.
void GuidanceController::ShowGuidanceInTime() {
  if (!_delayed) return;
  constexpr float Rest = 8;  // who has just closed a window or lifted the finger looks around first
  _delayed->secondsLeft -= Clock::Delta();
  if (IsPlayerBusy()) _delayed->secondsLeft = std::max(_delayed->secondsLeft, Rest);
  // The wish is taken out before the page is asked for, so it is tried once. The temporary keeps
  // the id alive until ShowGuidance has copied it.
  if (_delayed->secondsLeft <= 0) ShowGuidance(std::exchange(_delayed, std::nullopt)->guidanceID);
}

// Open guidance counts as well: ShowGuidanceItem would drop the delayed page if its time ran out
// under another page.
bool GuidanceController::IsPlayerBusy() const {
  return IsGuidanceVisible() || _visitors.IsPlayerBusy() || !_container.Get<OngoingShow>().IsOver();
}

// --- the line

void GuidanceController::ShowGuidanceText(std::string_view guidanceId) {
  if (guidanceId.empty()) return ShowGuidanceTextItem(nullptr);
  _databaseManager.Guidance.GetItemAsync(std::string(guidanceId),
                                         {*this, [this](auto row) { ShowGuidanceTextItem(row); }});
}

void GuidanceController::ShowGuidanceTextItem(Maybe<const GuidanceData> guidanceItem) {
  LogShowing("Guidance Text", guidanceItem);
  // From the second line on, the child only swaps its row, and none hides it. Before the first
  // line there is nothing to hide, so no child is made.
  if (_textController) return _textController->SetGuidance(guidanceItem);
  if (!guidanceItem) return;
  const auto text = _container.Get<GuidanceTextController::Factory>()(*guidanceItem);
  _textController = text.get();
  // The line already holds its row, so its page opens without another look into the table.
  text->OnGuidanceRequested.Add(*this, [this](const GuidanceData& row) { ShowGuidanceItem(&row); });
  InitialiseChildController(*text);
}

// Tells that a line is wanted; its scene may still be loading.
bool GuidanceController::IsTextVisible() const { return _textController && _textController->Guidance(); }

// A screen that is wider than tall has none. No hand shows where treats and toys are.
bool GuidanceController::AreButtonsMissed() const {
  constexpr std::string_view OfDrawers[] = {"TUTORIAL_FEED_MACK", "TUTORIAL_TOY_MACK", "TUTORIAL_FEED_FLAVOR",
                                            "TUTORIAL_FEED_COLOR"};
  const Vector2 screen = _container.Get<IRotationDetector>().GetResolution();
  // A square screen counts as upright and ends here, as 800 by 1200 does, while 1200 by 800 goes
  // on. IsTextVisible also makes sure that the line read below has a row.
  if (screen.x <= screen.y || !IsTextVisible()) return false;
  // For the lines about drawers the hint goes away once the inventory's scene is loaded, and the
  // line itself returns.
  return _guidanceTargetManager.IsButtonHidden || (std::ranges::count(OfDrawers, _textController->Guidance()->ID) > 0 &&
                                                   !_container.Get<ISceneLoader>().IsUILoaded(UIScene::DogInventoryUI));
}

void GuidanceController::HideGuidanceText() {
  if (_textController) _textController->SetGuidance(nullptr);
}

// --- guides

void GuidanceController::ShowGuidanceAvatar(std::string_view guidanceId, Callback<> onCloseCallback) {
  // Set before the lookup, so the hand is already gone while the row is on its way.
  _guidanceTargetManager.HideGuidance = true;
  _databaseManager.Guidance.GetItemAsync(std::string(guidanceId),
                                         {*this, [=, this](auto row) { ShowAvatarItem(row, onCloseCallback); }});
}

void GuidanceController::ShowAvatarItem(Maybe<const GuidanceData> guidanceItem, const Callback<>& onCloseCallback) {
  LogShowing("Avatar Guidance", guidanceItem);
  // Set again because CloseAvatar may have cleared it since the wish was made.
  _guidanceTargetManager.HideGuidance = true;
  // Goes through EndAvatar so that whoever waits for the callback or the interaction isn't left
  // waiting.
  if (!guidanceItem || _avatarController) return EndAvatar(onCloseCallback);
  const auto avatar = _container.Get<GuidanceAvatarController::Factory>()(*guidanceItem);
  _avatarController = avatar.get();
  avatar->OnCloseRequested.Add(*this, [=, this] {
    // Closing first empties the handle, so a callback that asks for the next guide finds the place
    // free.
    CloseAvatar();
    EndAvatar(onCloseCallback);
  });
  InitialiseChildController(*avatar);
}

// Can be called without a guide; then it only lets the hand show again.
void GuidanceController::CloseAvatar() {
  if (_avatarController) std::exchange(_avatarController, nullptr)->Destroy();
  _guidanceTargetManager.HideGuidance = false;
}

void GuidanceController::EndAvatar(const Callback<>& onCloseCallback) {
  _interactionEventManager.ObserveInteraction(InteractionIDs::AVATAR_GUIDANCE_CLOSED, 1);
  _guidanceTargetManager.HideGuidance = false;
  // Comes last, as the callback may start another guide, whose HideGuidance would be undone by the
  // line above.
  onCloseCallback();
}

// --- the back key

bool GuidanceController::HideIfVisible() {
  if (_windowController)
    _windowController->OnCloseRequested();
  else if (_avatarController)
    _avatarController->ShowNextPanel();
  else
    return false;
  return true;
}
