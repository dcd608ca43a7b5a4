/*
 * Gives the device's settings their defaults and keeps the language choice. Settings that
 * GenerateDefaultState doesn't name, such as the language and the graphics quality, survive a
 * reset.
 */
#include "app/state/game_local_data.h"

const Type& GameLocalData::GetType() const { return TypeOf<GameLocalData>(); }

void GameLocalData::GenerateDefaultState() {
  MusicVolume = 0.5f;
  AudioVolume = 1;
  AmbienceVolume = 1;
  CurrentDog = std::string();
  HasLoggedIn = false;
  Yarn.Clear();
  NotificationsEnabled = false;
  AllowCookingAndCraftingNotifications = true;
  AllowProgressionNotifications = true;
  AllowDogEmptyNotifications = true;
  AllowGeneralNotifications = true;
  // DeleteState may have cleared the loaded flag, and LoadState would then look for a file again.
  CountAsLoaded();
}

// The first texts are needed before anybody else has loaded the settings.
SystemLanguage GameLocalData::ChosenLanguage() {
  LoadState();
  return UserSelectedLanguage;
}

void GameLocalData::ChooseLanguage(SystemLanguage language) {
  UserSelectedLanguage = language;
  SaveState(false);
}
