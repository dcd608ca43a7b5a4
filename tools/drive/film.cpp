/*
 * Records what a run looks and sounds like. The constructor listens for sounds that begin, for the
 * mixed sound and for the end of each frame; TakeFrame then takes a picture and leads it through
 * the checks in a fixed order. A new finger closes the running strip and begins the next, and
 * closing writes the strip and the diary so far. The sound gathers in memory and is written by the
 * destructor.
 */
#include "tools/drive/film.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

#include "engine/core/data/text.h"
#include "engine/core/run/frame.h"
#include "engine/outside/files.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/objects/scene.h"
#include "engine/scene/touch/touch.h"
#include "engine/sound/sounds.h"
#include "tools/drive/side_by_side.h"

namespace {

// Seconds in rising order: the number of pictures already in the strip is the index of the next
// time, so a strip holds twelve at most.
constexpr double PictureTimes[] = {0.02, 0.06, 0.1, 0.16, 0.24, 0.34, 0.48, 0.7, 1, 1.5, 2.5, 4};  // after the touch
constexpr double AtOnce = 0.12, LongestWait = 0.7;                                                 // seconds

// The largest gap among the three lower bytes; the top byte is ignored. For 0x102030 and 0x10252C
// the gaps are 0, 5 and 4, so the result is 5.
int32_t Difference(uint32_t one, uint32_t other) {
  int32_t most = 0;
  for (int32_t shift = 0; shift < 24; shift += 8)
    most = std::max(most, std::abs(int32_t(one >> shift & 0xFF) - int32_t(other >> shift & 0xFF)));
  return most;
}

// Copies the bytes as they lie in memory, so the type of the value sets the width of the field.
// WAV wants the low byte first, which holds on little-endian machines.
template <class T>
void Append(std::string& bytes, T value) {
  bytes.append(reinterpret_cast<const char*>(&value), sizeof value);
}

std::string ToWav(const std::vector<StereoFrame>& sound) {
  // A frame is two channels of two bytes. The 36 bytes are what the header holds after its own
  // size field, so 100 frames give 400 bytes of data and a RIFF size of 436.
  constexpr uint32_t FrameSize = 4, HeaderSize = 36, FormatSize = 16;
  const auto size = static_cast<uint32_t>(sound.size()) * FrameSize;
  std::string wav = "RIFF";
  Append(wav, HeaderSize + size);
  wav += "WAVEfmt ";
  Append(wav, FormatSize);
  Append(wav, uint16_t{1});  // plain numbers
  Append(wav, uint16_t{2});  // channels
  Append(wav, uint32_t{SampleReader::Rate});
  Append(wav, SampleReader::Rate * FrameSize);
  Append(wav, uint16_t{FrameSize});
  Append(wav, uint16_t{16});  // bits
  wav += "data";
  Append(wav, size);
  for (const StereoFrame& frame : sound)
    for (const float level : {frame.Left, frame.Right})
      Append(wav, static_cast<int16_t>(std::lround(std::clamp(level, -1.f, 1.f) * INT16_MAX)));
  return wav;
}

}  // namespace

Film::Film(Script& script, std::string folder) : _script(script), _folder(std::move(folder)) {
  auto& sounds = Scenes::App().Get<Sounds>();
  sounds.OnStart.Add(*this, [this](const Sounds::Heard& sound) { _begun.push_back(sound); });
  sounds.OnMixed.Add(*this,
                     [this](std::span<const StereoFrame> mix) { _sound.insert(_sound.end(), mix.begin(), mix.end()); });
  Frame::Add(Step::EndOfFrame, *this, [this] { TakeFrame(); });
}

Film::~Film() {
  EndStrip();
  Files::Write(_folder + "/sound.wav", ToWav(_sound));
}

void Film::Note(const std::string& text) { _diary += Format("{0:0.00} {1}\n", {_time, text}); }

void Film::TakeFrame() {
  // Time runs on without a camera so that the diary keeps to the script's clock. The strip's own
  // time stands still meanwhile, and sounds that begin wait for the next picture.
  _time += _script.Step();
  if (!Camera::Main()) return;  // between two scenes the last picture stays
  Display::Draw();
  // Each picture moves back by one: after frames A, B and C, _now is C, _before is B and _earlier
  // is A.
  _earlier = std::exchange(_before, std::exchange(_now, _script.Game().GetWindow().Capture()));
  // Fingers come before sounds, so that a sound in the frame of the touch counts for the new
  // strip, and after the capture, whose height BeginStrip needs.
  WatchFingers();
  NoteSounds();
  // In the first two frames _earlier is still empty, and after a change of size the pixels
  // wouldn't match up.
  if (_earlier.Pixels.size() == _now.Pixels.size()) Compare();
  ExtendStrip();
}

// --- strips

void Film::WatchFingers() {
  const auto& fingers = Touches::All();
  // Only a rise in the number of fingers begins a strip; the last in the list is taken as the new
  // one.
  if (fingers.size() > std::exchange(_fingers, fingers.size()))
    BeginStrip(fingers.back().Pressed, fingers.back().Hit ? fingers.back().Hit->Path() : "nothing");
}

void Film::BeginStrip(Vector2 finger, const std::string& touched) {
  EndStrip();
  // Touches count upwards from the bottom and pictures downwards from the top: in a height of 800,
  // a touch at 200 lies in row 600.
  _finger = {RoundToInt(finger.x), _now.Height - RoundToInt(finger.y)};
  _isAnswered = _isHeard = false;
  Note(Format("{0:000}.png: touches {1}", {++_strips, touched}));
}

// Without those that a weightier one has drowned out in the same frame.
void Film::NoteSounds() {
  const auto heard = Scenes::App().Get<Sounds>().WhatSounds();
  for (const Sounds::Heard& sound : std::exchange(_begun, {})) {
    if (std::ranges::none_of(heard, [&](const auto& other) { return other.Path == sound.Path; })) continue;
    Note(Format("  {0} ({1}, {2:0.00})", {sound.Path, sound.Sample, sound.Loudness}));
    _isHeard = true;
  }
}

void Film::ExtendStrip() {
  const double before = std::exchange(_sinceTouch, _sinceTouch + _script.Step());
  // At most one picture a frame. With steps of 0.05 s, the one due at 0.02 is taken at 0.05 and
  // the one due at 0.06 at 0.1.
  if (_strip.size() < std::size(PictureTimes) && _sinceTouch >= PictureTimes[_strip.size()]) _strip.push_back(_now);
  if (before < LongestWait && _sinceTouch >= LongestWait && !_isHeard) Note("  it makes no sound");
}

void Film::EndStrip() {
  Files::Write(_folder + "/diary.txt", _diary);
  // BeginStrip raises the number only after this, so the strip is written under its own. What
  // gathers before the first touch becomes 000.png.
  if (!_strip.empty()) Files::Write(Format("{0}/{1:000}.png", {_folder, _strips}), SideBySide(_strip).ToPng());
  _strip.clear();
  _sinceTouch = 0;
}

// --- motion

void Film::Compare() {
  constexpr int32_t Little = 12, Much = 48, Near = 80;
  int32_t moved = 0, flashed = 0, answered = 0;
  for (int32_t y = 0; y < _now.Height; ++y)
    for (int32_t x = 0; x < _now.Width; ++x) {
      const std::size_t i = std::size_t(y) * _now.Width + x;
      const int32_t change = Difference(_now.Pixels[i], _before.Pixels[i]);
      if (change <= Little) continue;
      ++moved;
      answered += std::abs(x - _finger.x) < Near && std::abs(y - _finger.y) < Near;
      // A flash is a pixel that differs strongly from the last picture but hardly from the one
      // before it, as in dark, bright, dark.
      flashed += change > Much && Difference(_now.Pixels[i], _earlier.Pixels[i]) <= Little;
    }
  const double all = static_cast<double>(_now.Pixels.size());
  // The limits are shares of the picture: of a million pixels, 50,000 must flash, 100 must change
  // near the finger, and 200 must change for the picture to count as moving.
  if (flashed > all / 20) Note(Format("  {0:0} % flashes for a frame", {100 * flashed / all}));
  if (answered > all / 10'000) NoteAnswer();
  if (moved < all / 5'000) return;
  if (_time - _movedAt > LongestWait) Note(Format("  all has stood still for {0:0.0} s", {_time - _movedAt}));
  _movedAt = _time;
}

void Film::NoteAnswer() {
  // The exchange comes first, so only the first movement after a touch is judged, and it is noted
  // only if it came later than 0.12 s.
  if (!std::exchange(_isAnswered, true) && _sinceTouch > AtOnce)
    Note(Format("  nothing has moved around the finger for {0:0.00} s", {_sinceTouch}));
}
