/*
 * Opens the default output of SDL, whose audio thread then pulls frames from the mixer through a
 * callback. The constructor opens it once and starts StayOpen, which looks every three seconds
 * whether it has gone and calls Open again. Open and HandlePause both apply _isPaused, so a device
 * that is found in the background stays silent.
 */
#include "engine/sound/sound_device.h"

#include <SDL.h>

#include "engine/core/log/log.h"
#include "engine/core/run/frame.h"
#include "engine/outside/device.h"
#include "engine/sound/mixer.h"

SoundDevice::SoundDevice(Mixer& mixer) : _mixer(mixer) {
  Open();
  Device::Current().OnPause.Add<&SoundDevice::HandlePause>(*this);
  Frame::Tasks().Start(*this, StayOpen());
}

SoundDevice::~SoundDevice() {
  // Closing waits for a running callback, so the mixer isn't touched from here on.
  SDL_CloseAudioDevice(_device);
  if (SDL_WasInit(SDL_INIT_AUDIO)) SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

Task SoundDevice::StayOpen() {
  constexpr double Pause = 3;
  for (;;) {
    co_await UnscaledSeconds(Pause);
    // An id of 0 counts as stopped too, so this also covers a device that could never be opened.
    const bool isGone = SDL_GetAudioDeviceStatus(_device) == SDL_AUDIO_STOPPED;
    if (isGone && SDL_GetNumAudioDevices(0) != 0) Open();  // with none at all, ALSA complains to the terminal
  }
}

void SoundDevice::Open() {
  SDL_CloseAudioDevice(_device);
  SDL_AudioSpec spec{};
  spec.freq = SampleReader::Rate;
  spec.format = AUDIO_F32SYS;
  spec.channels = 2;
  spec.samples = 1024;  // a fortieth of a second: a tap still sounds at once
  spec.userdata = &_mixer;
  spec.callback = [](void* userdata, uint8_t* bytes, int size) {
    static_cast<Mixer*>(userdata)->Mix({reinterpret_cast<StereoFrame*>(bytes), size / sizeof(StereoFrame)});
  };
  const bool isReady = SDL_WasInit(SDL_INIT_AUDIO) || SDL_InitSubSystem(SDL_INIT_AUDIO) == 0;
  _device = isReady ? SDL_OpenAudioDevice(nullptr, 0, &spec, nullptr, 0) : 0;
  const bool isMissing = _device == 0;
  // Told once when the device goes missing, not at each new try.
  if (isMissing && !_isMissing) Log::Advise(std::string("There are no loudspeakers: ") + SDL_GetError());
  _isMissing = isMissing;
  // SDL opens a device paused; this is what sets it going.
  SDL_PauseAudioDevice(_device, _isPaused);
}

void SoundDevice::HandlePause(bool isPaused) {
  _isPaused = isPaused;
  SDL_PauseAudioDevice(_device, isPaused);
}
