#pragma once
#include <string>
#include <string_view>

#include "engine/core/run/container.h"

class GameServerData;
struct IAudioInterface;

// What the sanctuary sounds like: the music by day and by night, and the world's state as the ambience
// knows it. All values from 0 to 1.
class AmbienceManager : public Tracked {
 public:
  explicit AmbienceManager(Container& container);

  void SetTime(float percentage);              // of daylight; the music changes at the half
  void SetIndoorPercentage(float percentage);  // where the camera is: 0 the sofa, 1 the garden door
  void SetRainPercentage(float percentage);
  void SetWindPercentage(float percentage);
  void SetKitchenPercentage(float percentage);
  void SetWorkshopPercentage(float percentage);
  void SetWeatherClear();
  void SetWeatherLight();
  void SetWeatherHeavy();

  bool PlayAmbience(std::string_view eventID = {});
  void StopAmbience();
  void OverrideAmbienceEvents(std::string_view interiorEventID, std::string_view exteriorEventID);
  void OverrideDaytimeMusic(std::string_view eventID);
  void OverrideNighttimeMusic(std::string_view eventID);
  void TriggerMusicRefresh();  // plays what the time of day asks for

 private:
  IAudioInterface& _audioInterface;
  const GameServerData& _gameServerData;
  std::string _dayTimeMusic = "event:/Music/MusicRotation", _nightTimeMusic = "event:/Music/NightTimeMusic";
  bool _isNight = true;
};
