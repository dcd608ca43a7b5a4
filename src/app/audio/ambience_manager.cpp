/*
 * Passes the state of the world to the audio interface as named global parameters and chooses
 * between two pieces of music by the time of day. The weather presets go through the rain and wind
 * setters. SetTime and both music overrides end in TriggerMusicRefresh, which asks for music only
 * once a tutorial is completed. The constructor sends a full set of starting values, so the audio
 * interface has to be usable by then.
 */
#include "app/audio/ambience_manager.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "world/view/interfaces/i_camera_dragger.h"

AmbienceManager::AmbienceManager(Container& container)
    : _audioInterface(container.Get<IAudioInterface>()), _gameServerData(container.Get<GameServerData>()) {
  // _isNight begins as true and 1 is day, so this first call counts as a change and asks for the
  // day music if a tutorial is completed already.
  SetTime(1);
  SetIndoorPercentage(0);
  SetKitchenPercentage(0);
  SetWorkshopPercentage(0);
  SetWeatherClear();
  // The camera is optional. Without one the indoor share stays at the 0 set above until somebody
  // calls the setter.
  if (const auto camera = container.Find<ICameraDragger>())
    camera->OnViewScroll.Add(*this, [this](Vector2, float, float share) { SetIndoorPercentage(share); });
}

void AmbienceManager::SetTime(float percentage) {
  // The half itself is still night: 0.5 gives true, 0.51 gives false.
  const bool isNight = percentage <= 0.5f;
  // Only crossing the half refreshes the music: from 0.7 to 0.6 nothing happens, from 0.6 to 0.5
  // the night piece is asked for.
  if (std::exchange(_isNight, isNight) != isNight) TriggerMusicRefresh();
  _audioInterface.SetGlobalParameter("TimeOfDay", percentage);
}

// There is no music before the player's first steps are done.
void AmbienceManager::TriggerMusicRefresh() {
  if (!_gameServerData.TutorialData.CompletedTutorials.empty())
    _audioInterface.PlayMusic(_isNight ? _nightTimeMusic : _dayTimeMusic);
}

void AmbienceManager::SetIndoorPercentage(float percentage) {
  _audioInterface.SetGlobalParameter("IntExt_Ratio", percentage);
}
void AmbienceManager::SetRainPercentage(float percentage) { _audioInterface.SetGlobalParameter("Rain", percentage); }
void AmbienceManager::SetWindPercentage(float percentage) { _audioInterface.SetGlobalParameter("Wind", percentage); }
void AmbienceManager::SetKitchenPercentage(float percentage) {
  _audioInterface.SetGlobalParameter("KitchenOn", percentage);
}
void AmbienceManager::SetWorkshopPercentage(float percentage) {
  _audioInterface.SetGlobalParameter("WorkshopOn", percentage);
}

void AmbienceManager::SetWeatherClear() {
  SetRainPercentage(0);
  SetWindPercentage(0.1f);
}
void AmbienceManager::SetWeatherLight() {
  SetRainPercentage(0.5f);
  SetWindPercentage(0.5f);
}
void AmbienceManager::SetWeatherHeavy() {
  SetRainPercentage(1);
  SetWindPercentage(1);
}

bool AmbienceManager::PlayAmbience(std::string_view eventID) { return _audioInterface.PlayAmbience(eventID); }
void AmbienceManager::StopAmbience() { _audioInterface.StopAmbience(); }
void AmbienceManager::OverrideAmbienceEvents(std::string_view interiorEventID, std::string_view exteriorEventID) {
  _audioInterface.OverrideAmbienceEvents(interiorEventID, exteriorEventID);
}

void AmbienceManager::OverrideDaytimeMusic(std::string_view eventID) {
  _dayTimeMusic = eventID;
  TriggerMusicRefresh();
}

void AmbienceManager::OverrideNighttimeMusic(std::string_view eventID) {
  _nightTimeMusic = eventID;
  TriggerMusicRefresh();
}
