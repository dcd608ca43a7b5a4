/*
 * Puts a yes-or-no question before a player's game is thrown away. On a yes GameReplacer does the
 * work; a no or a closed dialog runs the caller's action instead, kept in _onCancelledAction while
 * the dialog is up.
 */
#include "debug/controller/reset/demo_reset_controller.h"

#include "app/settings/application_settings.h"
#include "debug/controller/reset/game_replacer.h"
#include "ui/hud/input_controller.h"
#include "ui/i_popup_controller.h"

bool DemoResetController::IsDemoResetEnabled() const { return _container.Get<ApplicationSettings>().EnableDemoReset; }

void DemoResetController::SetupController() {
  _container.Get<InputController>().OnGameDemoResetRequested.Add(*this, [this] { ShowResetConfirmation(false); });
}

void DemoResetController::ShowResetConfirmation(bool isEndOfTutorial, Callback<> onCancelledAction) {
  if (!IsDemoResetEnabled()) return onCancelledAction();
  _onCancelledAction = std::move(onCancelledAction);
  const Callback<> reset(*this, [this] { ResetGame(); });
  // The exchange empties the field before the action runs, so a second decline runs nothing, and
  // an action that asks again keeps its new callback.
  const Callback<> decline(*this, [this] { std::exchange(_onCancelledAction, {})(); });
  _container.Get<IPopupController>().ShowDialog(
      {.Title = "RESET_GAME_TITLE",
       .Message = isEndOfTutorial ? "RESET_GAME_END_TUTORIAL" : "RESET_GAME_DESC",
       .Buttons = {{"ENABLE_NOTIFICATIONS_YES", reset}, {"ENABLE_NOTIFICATIONS_NO", decline}},
       .OnCloseTap = decline});
}

void DemoResetController::ResetGame() {
  // Dropped before the reset, so a close of the dialog after the yes can't run it.
  _onCancelledAction = {};
  _container.Get<GameReplacer>().Reset(_container, GameReplacer::Then::PlayOn);
}
