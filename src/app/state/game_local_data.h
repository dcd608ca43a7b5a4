#pragma once
#include <string>

#include "app/i_language_choice.h"
#include "app/state/custom_yarn_data.h"
#include "app/state/game_data.h"
#include "utility/observable/observable_object.h"

// The settings of this device, whoever plays on it: "LocalData.json".
class GameLocalData : public GameData, public ILanguageChoice {
 public:
  GameLocalData() : GameData("LocalData.json") {}

  ObservableFloat AudioVolume = 1, MusicVolume = 0.5f, AmbienceVolume = 1;
  ObservableString CurrentDog{""};  // the last that was chosen: the dog book opens with it
  ObservableBool HighGraphics = true;
  ObservableBool LimitFrameRate;
  ObservableBool IgnoreBackgroundAudio;
  bool ShouldCheckDeviceGraphicsCapabilities = true;  // once
  std::string FocusOnDog;                             // where the camera goes when the sanctuary opens
  CustomYarnData Yarn;
  bool HasLoggedIn = false;  // anybody, ever
  bool NotificationsEnabled = false;
  bool AllowCookingAndCraftingNotifications = true;
  bool AllowProgressionNotifications = true;
  bool AllowDogEmptyNotifications = true;
  bool AllowGeneralNotifications = true;
  bool AllowEventTaskNotifications = true;
  SystemLanguage UserSelectedLanguage{};  // 0: none was chosen
  bool DontAskAgainPermissionStorageWrite = false;
  bool ShareWithLogo = true;
  bool HasShownRotatingPackPopup = false;  // in this run

  void GenerateDefaultState() override;

  SystemLanguage ChosenLanguage() override;
  void ChooseLanguage(SystemLanguage language) override;

 private:
  const Type& GetType() const override;
  DESCRIBE_MORE(GameData, AudioVolume, MusicVolume, AmbienceVolume, CurrentDog, HighGraphics, LimitFrameRate,
                IgnoreBackgroundAudio, ShouldCheckDeviceGraphicsCapabilities, FocusOnDog, Yarn, HasLoggedIn,
                NotificationsEnabled, AllowCookingAndCraftingNotifications, AllowProgressionNotifications,
                AllowDogEmptyNotifications, AllowGeneralNotifications, AllowEventTaskNotifications,
                UserSelectedLanguage, DontAskAgainPermissionStorageWrite, ShareWithLogo)
};
