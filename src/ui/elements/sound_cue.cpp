/*
 * Plays its sound once through the audio interface at each call.
 */
#include "ui/elements/sound_cue.h"

#include "app/audio/i_audio_interface.h"
#include "engine/core/run/container.h"

void SoundCue::Play() { GetContainer().Get<IAudioInterface>().PlayOneShot(Sound); }
