/*
 * Declares the controller through which others play sounds, with the audio interface and the
 * ambience manager behind it.
 */
#pragma once
#include <string_view>

#include "app/controllers/controller_base.h"
#include "engine/sound/sound_instance.h"
#include "ui/hud/button_ids.h"

class AmbienceManager;
struct IAudioInterface;

// What controllers let be heard, with the sounds of the HUD's buttons.
class AudioController : public ControllerBase {
 public:
  explicit AudioController(Container& container);

  bool PlayOneShot(std::string_view eventID);
  // An empty event is passed on as it is, and the audio interface turns it into its default music.
  SoundInstance PlayMusic(std::string_view eventID = {});
  void StopMusic();
  bool PlayAmbience();
  void StopAmbience();
  void SetGlobalParameter(std::string_view key, float value);
  void PlayAudioForButton(ButtonIDs buttonID);

 private:
  // References, not owners: both services must outlive this controller.
  IAudioInterface& _audioInterface;
  AmbienceManager& _ambienceManager;
};
