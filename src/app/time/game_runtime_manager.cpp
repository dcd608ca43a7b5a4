/*
 * Passes the device's pause and focus signals on as the game's own events: a pause is told before
 * its general event, a lost focus after.
 */
#include "app/time/game_runtime_manager.h"

#include "engine/outside/device.h"

GameRuntimeManager::GameRuntimeManager() {
  Device::Current().OnPause.Add<&GameRuntimeManager::HandlePause>(*this);
  Device::Current().OnFocus.Add<&GameRuntimeManager::HandleFocus>(*this);
}

void GameRuntimeManager::HandlePause(bool isPaused) {
  if (isPaused) OnAppPaused();
  OnAppPauseChanged(isPaused);
}

void GameRuntimeManager::HandleFocus(bool hasFocus) {
  OnAppFocusChange(hasFocus);
  if (!hasFocus) OnAppLeft();
}
