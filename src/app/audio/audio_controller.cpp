/*
 * Hands requests for sound on to two services: effects, music and parameters go to the audio
 * interface, ambience goes through the ambience manager. PlayAudioForButton is the one method with
 * a choice of its own. It maps a HUD button to one or two effects and plays them through
 * PlayOneShot.
 */
#include "app/audio/audio_controller.h"

#include "app/audio/ambience_manager.h"
#include "app/audio/i_audio_interface.h"

AudioController::AudioController(Container& container)
    : _audioInterface(container.Get<IAudioInterface>()), _ambienceManager(container.Get<AmbienceManager>()) {}

bool AudioController::PlayOneShot(std::string_view eventID) { return _audioInterface.PlayOneShot(eventID); }
SoundInstance AudioController::PlayMusic(std::string_view eventID) { return _audioInterface.PlayMusic(eventID); }
void AudioController::StopMusic() { _audioInterface.StopMusic(); }
// Gives no event, so the ambience manager's empty default asks for the indoor and outdoor pair.
bool AudioController::PlayAmbience() { return _ambienceManager.PlayAmbience(); }
void AudioController::StopAmbience() { _ambienceManager.StopAmbience(); }
void AudioController::SetGlobalParameter(std::string_view key, float value) {
  _audioInterface.SetGlobalParameter(key, value);
}

void AudioController::PlayAudioForButton(ButtonIDs buttonID) {
  // The main buttons sound twice at once: a press they share and a sound of their own. The two
  // paths must differ, as an event starts only once a frame.
  const auto press = [this](std::string_view eventID) {
    PlayOneShot("event:/SFX/MainButtons/MainButt_Press");
    PlayOneShot(eventID);
  };
  switch (buttonID) {
    using enum ButtonIDs;
    case WOOF_BOOK:
      return press("event:/SFX/MainButtons/MainButt_WoofBook");
    case PROFILE:
      return press("event:/SFX/MainButtons/MainButt_Profile");
    case COMPUTER:
      return press("event:/SFX/MainButtons/MainButt_Messages");
    case SHOP:
      return press("event:/SFX/MainButtons/MainButt_Shop");
    case LIVESTREAM:
      return press("event:/SFX/MainButtons/MainButt_LiveStream");
    case KITCHEN:
      PlayOneShot("event:/SFX/UI/KitchenOpen");
      return;
    case WORKSHOP:
      PlayOneShot("event:/SFX/UI/WorkshopOpen");
      return;
    // One sound serves all three inventories, so switching between two of them within a frame is
    // heard once.
    case FURN_INVENTORY:
    case FOOD_INVENTORY:
    case TOY_INVENTORY:
      PlayOneShot("event:/SFX/UI/MenuOpenClose");
      return;
    case NOTICEBOARD:
      PlayOneShot("event:/SFX/UI/EventBoardOpen");
      return;
    case EXIT:
      PlayOneShot("event:/SFX/UI/CloseMenu");
      return;
    // A button that isn't listed stays silent, so a new one needs a case here to be heard.
    default:
      return;
  }
}
