#include "app/state/game_local_data.h"

std::string CustomYarnData::ToString() const {
  if (!DogID.empty()) return "Yarn:" + YarnID + ", DogID:" + DogID;
  return "Yarn:" + YarnID + ", Node:" + NodeID + ", AssetBundle:" + AssetBundleID + ", Event:" + EventUniqueID;
}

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
}

void GameLocalData::ChooseLanguage(SystemLanguage language) {
  UserSelectedLanguage = language;
  SaveState(false);
}
