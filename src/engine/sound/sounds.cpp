/*
 * Starts sounds by the path of their event and looks after them until they have ended. Start
 * decides whether an event may be heard, builds its voices, sets their loudness and hands them to
 * the mixer, while _playing keeps the sounds in the order in which they began. Update runs each
 * frame: it lets held back music begin, ends loops without an owner, moves the mixer on where no
 * device does, and drops what is over. Loudness is worked out in VolumeOf alone, so whatever
 * changes one of its inputs must pass the result on to the sounds.
 */
#include "engine/sound/sounds.h"

#include <algorithm>
#include <cmath>
#include <ranges>

#include "engine/core/data/json.h"
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/core/values/random.h"
#include "engine/scene/drawing/display.h"

namespace {

// Seconds in which a change is heard.
constexpr float Parameter = 0.5f, Volume = 0.05f, Hush = 0.4f, Return = 1.5f, GiveWay = 0.02f, Entry = 0.01f;

// Ranks are compared only between sounds that begin within this time of each other.
constexpr double Together = 0.1;  // seconds
constexpr double Settled = 1;     // seconds after a scene has come to be seen

constexpr int32_t MostOfAnEvent = 4, MostInAll = 32;  // at the same time

// To the player music is music, however it was started.
SoundChannel ChannelHeard(const PlayingSound& sound) {
  return sound.Event->IsMusic() ? SoundChannel::Music : sound.Channel;
}

}  // namespace

Sounds::Sounds(Container& container) : _assets(container.Get<AssetSource>()) {
  std::vector<SoundEvent> events;
  if (const SharedBytes file = _assets.GetFile("", "sounds/events.json")) ReadJson(file, events);
  for (SoundEvent& event : events) {
    // Copied first, because the event is moved away in the next statement. A later event with the
    // same path replaces the earlier one.
    const std::string path = event.Path;
    _events[path].event = std::make_shared<const SoundEvent>(std::move(event));
  }
  Frame::Add(Step::Motion, *this, [this] { Update(); });
}

SoundInstance Sounds::Start(std::string_view path, SoundChannel channel, Voice::Loudness place) {
  const auto found = _events.find(std::string(path));
  if (found == _events.end() || found->second.event->Samples.empty()) {
    Log::Warning("There is no sound " + std::string(path));
    return {};
  }
  Known& known = found->second;
  const SoundEvent& event = *known.event;
  const auto sound = std::make_shared<PlayingSound>(known.event, channel);
  const double now = Clock::UnscaledTime();
  // A refused sound is returned without voices and doesn't touch `started`, so asking again and
  // again doesn't prolong the wait. With a cool-down of 0.5 after a start at 10, it is heard again
  // from 10.5.
  if (known.started && now < *known.started + event.CoolDown) return SoundInstance(sound);
  if (IsDrownedOut(event) || !MakeRoomFor(event)) return SoundInstance(sound);
  // Comes after the refusals, so that an event which isn't heard itself silences no other.
  DrownOutLesser(event);
  // Whatever is in _playing has passed this line, which is why the rank checks may read `started`
  // without asking whether it is set.
  known.started = now;

  // Curves for single samples need all samples at once, each in a voice of its own with its own
  // gain. Otherwise one voice plays them by turns.
  if (std::ranges::any_of(event.Curves, [](const SoundCurve& curve) { return !curve.Sample.empty(); })) {
    for (const std::string& sample : event.Samples) sound->Add(MakeVoice(event, {sample}));
  } else {
    std::vector<std::string> samples = event.Samples;
    // With a, b, c and 1 picked the order becomes b, c, a: a loop goes round from there, and
    // anything else keeps b alone.
    std::ranges::rotate(samples, samples.begin() + static_cast<std::ptrdiff_t>(Pick(known)));
    if (!event.Loop) samples.resize(1);
    sound->Add(MakeVoice(event, std::move(samples)));
  }
  // The sound must be in the list before HushMusic looks for music among the effects, and VolumeOf
  // below reads what HushMusic has found.
  _playing.push_back(sound);
  HushMusic();
  sound->IsHeldBack = channel == SoundChannel::Music && (Display::Rush::IsOn() || Clock::UnscaledTime() < _musicBegins);
  // All is set in zero seconds and before the mixer has the voices, so the first frame is already
  // as loud as it should be.
  sound->SetPlace(place, 0);
  sound->Follow(_parameters, 0);
  sound->SetVolume(VolumeOf(*sound), 0);
  sound->ForEachVoice([this](const auto& voice) { _mixer.Add(voice); });
  Announce(*sound);
  return SoundInstance(sound);
}

void Sounds::Announce(const PlayingSound& sound) const {
  if (OnStart)
    sound.ForEachHeard([&](const auto& sample, float loudness) { OnStart({sound.Event->Path, sample, loudness}); });
}

// One touch closes a drawer, opens a window and brings a guide: it is answered by one sound of these.
bool Sounds::IsDrownedOut(const SoundEvent& event) const {
  // An equal rank is enough to refuse, so of two alike the first is heard. Rank 0 is neither
  // refused nor counted.
  return event.Rank > 0 && std::ranges::any_of(_playing, [&](const auto& sound) {
           return sound->Event->Rank >= event.Rank && !sound->IsStopped() &&
                  Clock::UnscaledTime() - *_events.at(sound->Event->Path).started < Together;
         });
}

// A tap that has been heard already was the answer to the finger, but what goes gives way to what comes a frame later.
void Sounds::DrownOutLesser(const SoundEvent& event) const {
  constexpr int32_t Tap = 1;
  for (const auto& sound : _playing) {
    if (sound->Event->Rank <= 0 || sound->Event->Rank >= event.Rank) continue;
    const double heardFor = Clock::UnscaledTime() - *_events.at(sound->Event->Path).started;
    // What began at this same clock time is cut off without a fade. A younger sound than Together
    // fades quickly, but a tap plays to its end: with ranks 1 and 2 begun a frame ago, a 3 ends
    // only the 2.
    if (heardFor == 0)
      sound->Stop(0);
    else if (sound->Event->Rank > Tap && heardFor < Together)
      sound->Stop(GiveWay);
  }
}

// The oldest sound that would end by itself gives way.
bool Sounds::MakeRoomFor(const SoundEvent& event) {
  // Sounds that are fading out take no place. The first that fits is the oldest, as _playing is in
  // order of beginning; when all are loops there is no room and the new one is refused.
  const auto makeRoom = [this](int32_t most, const auto& counts) {
    auto sounding = _playing | std::views::filter([&](const auto& sound) {
                      return !sound->IsStopped() && sound->IsPlaying() && counts(*sound);
                    });
    if (std::ranges::distance(sounding) < most) return true;
    const auto oldest = std::ranges::find_if(sounding, [](const auto& sound) { return !sound->Event->Loop; });
    if (oldest == sounding.end()) return false;
    (*oldest)->Stop(GiveWay);
    return true;
  };
  // The event's own limit comes first, since a sound that is stopped there no longer counts in the
  // total: with 4 of this event among 32, one goes and not two.
  return makeRoom(MostOfAnEvent, [&](const PlayingSound& sound) { return sound.Event.get() == &event; }) &&
         makeRoom(MostInAll, [](const PlayingSound&) { return true; });
}

// Never the same twice running.
std::size_t Sounds::Pick(Known& known) const {
  const auto count = static_cast<int32_t>(known.event->Samples.size());
  const bool isFirst = known.last == SIZE_MAX;
  // Draws from one fewer and steps over the last one: of three samples with 1 played last, 0 stays
  // 0 and 1 becomes 2.
  auto picked = static_cast<std::size_t>(Random::Looks().Next(isFirst || count == 1 ? count : count - 1));
  if (!isFirst && count > 1 && picked >= known.last) ++picked;
  return known.last = picked;
}

std::shared_ptr<Voice> Sounds::MakeVoice(const SoundEvent& event, std::vector<std::string> names) {
  std::vector<Voice::Sample> samples;
  for (std::string& name : names) {
    SharedBytes file = _assets.GetFile("", "sounds/" + name + ".ogg");
    samples.push_back({std::move(name), std::move(file)});
  }
  // Twelve semitones double the speed, and minus twelve halve it.
  const float semitones = Random::Looks().Range(event.Pitch[0], event.Pitch[1]);
  return std::make_shared<Voice>(std::move(samples), event.Loop, std::exp2(semitones / 12));
}

// Hushing goes by how a sound was started, the player's volume by what it is. So music that was
// started as an effect isn't hushed by itself, yet follows the music volume.
float Sounds::VolumeOf(const PlayingSound& sound) const {
  if (_isSilent || sound.IsHeldBack || (sound.Channel == SoundChannel::Music && _isMusicHushed)) return 0;
  return _volumes[static_cast<std::size_t>(ChannelHeard(sound))];
}

void Sounds::SetVolume(SoundChannel channel, float volume) {
  _volumes[static_cast<std::size_t>(channel)] = std::clamp(volume, 0.f, 1.f);
  for (const auto& sound : _playing)
    if (ChannelHeard(*sound) == channel) sound->SetVolume(VolumeOf(*sound), Volume);
}

void Sounds::SetSilent(bool isSilent) {
  if (std::exchange(_isSilent, isSilent) == isSilent) return;
  for (const auto& sound : _playing) sound->SetVolume(VolumeOf(*sound), Volume);
}

void Sounds::SetParameter(std::string_view name, float value) {
  float& parameter = _parameters[std::string(name)];
  if (parameter == value) return;
  parameter = value;
  for (const auto& sound : _playing) sound->Follow(_parameters, Parameter);
}

void Sounds::HushMusic() {
  const bool isHushed = std::ranges::any_of(_playing, [](const auto& sound) {
    return sound->Event->IsMusic() && sound->Channel == SoundChannel::Effects && !sound->IsStopped() &&
           sound->IsPlaying();
  });
  // Update asks each frame; without this the slide would begin anew each time.
  if (isHushed == _isMusicHushed) return;
  _isMusicHushed = isHushed;
  for (const auto& sound : _playing)
    if (sound->Channel == SoundChannel::Music) sound->SetVolume(VolumeOf(*sound), isHushed ? Hush : Return);
}

// A loop waits for as long as it is silent, so it begins with its first note.
void Sounds::BeginMusic() {
  // Moves on for as long as the rush lasts: if it is last on at 12, music may begin at 13.
  if (Display::Rush::IsOn()) _musicBegins = Clock::UnscaledTime() + Settled;
  if (Clock::UnscaledTime() < _musicBegins) return;
  for (const auto& sound : _playing) {
    // The mark must be cleared before VolumeOf, which gives 0 while it is set. Music that was
    // stopped while it waited is passed over, so only the last wish sounds.
    if (!std::exchange(sound->IsHeldBack, false) || sound->IsStopped()) continue;
    sound->SetVolume(VolumeOf(*sound), Entry);  // it is at its first note, not before it
    Announce(*sound);
  }
}

void Sounds::Update() {
  BeginMusic();
  // A count of one means that only _playing still holds the sound. The loop must take it by
  // reference, as a copy would count as an owner.
  for (const auto& sound : _playing)
    if (sound->Event->Loop && sound->Channel == SoundChannel::Effects && sound.use_count() == 1) sound->Stop();
  // Only one of these moves the voices on: the listeners' mix, the device's thread, or Skip.
  // Without the last, sounds would never end where nobody takes the mix.
  if (OnMixed)
    MixForListeners();
  else if (!_device || !_device->TakesTheMix())
    _mixer.Skip(Clock::UnscaledDelta());
  // Cleared out before HushMusic, so that the music returns in the frame in which the other has
  // ended.
  std::erase_if(_playing, [](const auto& sound) { return !sound->IsPlaying(); });
  HushMusic();
}

void Sounds::MixForListeners() {
  // A frame of 0.02 seconds gives 882 stereo frames.
  std::vector<StereoFrame> mix(static_cast<std::size_t>(std::lround(Clock::UnscaledDelta() * SampleReader::Rate)));
  _mixer.Mix(mix);
  OnMixed(mix);
}

std::vector<Sounds::Heard> Sounds::WhatSounds() const {
  std::vector<Heard> heard;
  for (const auto& sound : _playing)
    if (!sound->IsStopped())
      sound->ForEachHeard(
          [&](const std::string& sample, float loudness) { heard.push_back({sound->Event->Path, sample, loudness}); });
  return heard;
}
