#pragma once
#include "engine/core/run/container.h"

class GameLocalData;
struct IAudioInterface;

// Makes the player's volumes heard, from the device's settings on and with each change. One a scene.
class SettingsManager : public Tracked {
 public:
  explicit SettingsManager(Container& container);
  void ApplySettings();  // once the device's settings are read

 private:
  const GameLocalData& _gameLocalData;
  IAudioInterface& _audioInterface;
};
