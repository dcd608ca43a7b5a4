#include "engine/sound/sound_device.h"

#include <SDL.h>

#include "engine/core/log/errors.h"
#include "engine/outside/device.h"
#include "engine/sound/mixer.h"

SoundDevice::SoundDevice(Mixer& mixer) {
  SDL_AudioSpec spec{};
  spec.freq = SampleReader::Rate;
  spec.format = AUDIO_F32SYS;
  spec.channels = 2;
  spec.samples = 1024;  // a fortieth of a second: a tap still sounds at once
  spec.userdata = &mixer;
  spec.callback = [](void* userdata, uint8_t* bytes, int size) {
    static_cast<Mixer*>(userdata)->Mix({reinterpret_cast<StereoFrame*>(bytes), size / sizeof(StereoFrame)});
  };
  if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) _device = SDL_OpenAudioDevice(nullptr, 0, &spec, nullptr, 0);
  if (_device == 0) {
    const std::string reason = SDL_GetError();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    throw InvalidOperationError("There are no loudspeakers: " + reason);
  }
  SDL_PauseAudioDevice(_device, 0);
  Device::Current().OnPause.Add<&SoundDevice::HandlePause>(*this);
}

SoundDevice::~SoundDevice() {
  SDL_CloseAudioDevice(_device);
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

void SoundDevice::HandlePause(bool isPaused) {
  SDL_PauseAudioDevice(_device, isPaused);
  _isPaused = isPaused;
}
