/*
 * Turns a voice's samples into frames and adds them to a mix at its speed and loudness. The main
 * thread only leaves a goal under _goalLock; the mixer's thread takes it in Guard before each
 * piece of work. AddTo lets ReadAhead fill _frames, reads between them and calls Pass to move on,
 * while Skip moves on without decoding ahead.
 */
#include "engine/sound/voice.h"

#include <algorithm>

#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"

namespace {

// A curve through the middle two of four values in a row (Catmull-Rom): a shifted pitch stays clear.
float Between(float before, float from, float to, float after, float t) {
  const float slope = (to - before) / 2, slopeAfter = (after - from) / 2, rise = to - from;
  // Gives `from` at t = 0 and `to` at t = 1, and neighbouring pieces share their slope, so there
  // is no kink. Of 0, 1, 2, 3 the middle is 1.5.
  return from + t * (slope + t * (3 * rise - 2 * slope - slopeAfter + t * (slope + slopeAfter - 2 * rise)));
}

}  // namespace

void Voice::SlideTo(Loudness loudness, float seconds, Then then) {
  const std::lock_guard lock(_goalLock);
  // Replaces a goal that the mixer hasn't taken yet.
  _newGoal = {loudness, seconds, then};
}

void Voice::TakeGoal() {
  const std::lock_guard lock(_goalLock);
  if (!_newGoal) return;
  _goal = *std::exchange(_newGoal, std::nullopt);
  // Who is told to be as loud as it is has no way to go: a loop that is held back in silence goes on waiting.
  const bool isThere = !_hasBegun || _goal.loudness == _now;
  _framesToGoal = isThere ? 0 : static_cast<double>(_goal.seconds) * SampleReader::Rate;
  _hasBegun = true;
  // With no way to go this arrives at once, and so also ends a voice that was told to.
  Slide(0);
}

void Voice::Slide(double frames) {
  if (_framesToGoal > frames) {
    // A share of what remains makes a straight line: from 0 to 1 in four frames, a quarter of 1
    // and then a third of 0.75 give 0.25 and 0.5.
    const auto part = static_cast<float>(frames / _framesToGoal);
    _now.Left += (_goal.loudness.Left - _now.Left) * part;
    _now.Right += (_goal.loudness.Right - _now.Right) * part;
    _framesToGoal -= frames;
  } else {
    _now = _goal.loudness;
    _framesToGoal = 0;
    if (_goal.then == Then::End) _isOver = true;
  }
}

template <class Work>
void Voice::Guard(const Work& work) {
  // A damaged sample ends this voice alone; the error mustn't escape into the mixer's thread.
  try {
    TakeGoal();
    if (!_isOver) work();
  } catch (const std::exception& error) {
    Log::Warning("The sound " + CurrentSample() + " ends: " + error.what());
    _isOver = true;
  }
}

void Voice::AddTo(std::span<StereoFrame> mix) {
  Guard([&] {
    const auto count = static_cast<double>(mix.size());
    if (IsSilent()) return _loops ? void() : Pass(count);
    // Between reads up to three frames past the whole place: 1,024 frames at speed 1 from place 0
    // touch index 1,026 of 1,028.
    ReadAhead(static_cast<std::size_t>(_place + count * _speed) + 4);
    double place = _place;
    for (StereoFrame& frame : mix) {
      if (_framesToGoal > 0) Slide(1);
      const auto whole = static_cast<std::size_t>(place);
      const auto t = static_cast<float>(place - static_cast<double>(whole));
      const StereoFrame* const at = &_frames[whole];
      frame.Left += _now.Left * Between(at[0].Left, at[1].Left, at[2].Left, at[3].Left, t);
      frame.Right += _now.Right * Between(at[0].Right, at[1].Right, at[2].Right, at[3].Right, t);
      place += _speed;
    }
    Pass(count);
  });
}

void Voice::Skip(double frames) {
  Guard([&] {
    if (_framesToGoal > 0) Slide(frames);
    if (!IsSilent() || !_loops) Pass(frames);
  });
}

SampleReader& Voice::Reader() {
  if (!_reader) _reader.emplace(_samples[_current].File);
  return *_reader;
}

void Voice::NextSample() {
  if (_samples.size() > 1) _reader.reset();
  // A new reader stands at the beginning already; a single sample keeps its reader, which must be
  // sent back.
  _isReaderThere = _samples.size() > 1;
  _current = (_current + 1) % _samples.size();
}

void Voice::ReadAhead(std::size_t count) {
  while (_frames.size() < count) {
    if (!std::exchange(_isReaderThere, true)) Reader().Seek(_read);
    const std::size_t before = _frames.size();
    _frames.resize(count);
    const std::size_t read = Reader().Read(std::span(_frames).subspan(before));
    _read += static_cast<int64_t>(read);
    if (!_loops) return;  // the rest is silence
    _frames.resize(before + read);
    if (_frames.size() == count) return;
    // A sample without a frame would keep this loop going for ever.
    if (_read == 0) throw InvalidDataError("There is nothing to be heard in it");
    NextSample();
    _read = 0;
  }
}

void Voice::Pass(double frames) {
  _place += frames * _speed;
  const auto whole = static_cast<int64_t>(_place), ready = static_cast<int64_t>(_frames.size()) - 1;
  _place -= static_cast<double>(whole);
  _passed += whole;
  if (!_loops && _passed >= Reader().Length()) {
    _isOver = true;
    return;
  }
  // At least one frame stays, as the one before the present. If 100 pass with 4 there, 3 are
  // erased and _read moves on by the other 97.
  _frames.erase(_frames.begin(), _frames.begin() + std::min(whole, ready));
  if (whole <= ready) return;
  _read += whole - ready;
  _isReaderThere = false;
  while (_read >= Reader().Length()) {
    _read -= Reader().Length();
    NextSample();
    // NextSample takes a new reader to be in place, but _read may lie further on.
    _isReaderThere = false;
  }
}
