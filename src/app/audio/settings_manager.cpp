/*
 * Copies three stored volumes to the audio interface, whenever one of them changes or
 * ApplySettings is called.
 */
#include "app/audio/settings_manager.h"

#include "app/audio/i_audio_interface.h"
#include "app/state/game_local_data.h"

SettingsManager::SettingsManager(Container& container)
    : _gameLocalData(container.Get<GameLocalData>()), _audioInterface(container.Get<IAudioInterface>()) {
  // Whichever volume changes, all three are sent again, so the values handed over aren't needed.
  const auto applyChange = [this](float, float) { ApplySettings(); };
  // The member is const and only for reading. Subscribing goes through this writable reference.
  GameLocalData& settings = container.Get<GameLocalData>();
  settings.AudioVolume.OnValueUpdated.Add(*this, applyChange);
  settings.MusicVolume.OnValueUpdated.Add(*this, applyChange);
  settings.AmbienceVolume.OnValueUpdated.Add(*this, applyChange);
}

void SettingsManager::ApplySettings() {
  _audioInterface.SetAudioVolume(_gameLocalData.AudioVolume);
  _audioInterface.SetMusicVolume(_gameLocalData.MusicVolume);
  _audioInterface.SetAmbienceVolume(_gameLocalData.AmbienceVolume);
}
