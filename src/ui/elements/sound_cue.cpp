#include "ui/elements/sound_cue.h"

#include "app/audio/i_audio_interface.h"
#include "engine/core/run/container.h"

void SoundCue::Play() {
  if (const auto audio = GetContainer().Find<IAudioInterface>()) audio->PlayOneShot(Sound);
}
