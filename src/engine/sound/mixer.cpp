/*
 * Sums the voices into a buffer and presses loud peaks together. Add() only queues a voice under
 * the lock; Mix() and Skip() fetch the queue first and then work without the lock, so adding
 * needn't wait for the mixing.
 */
#include "engine/sound/mixer.h"

#include <algorithm>
#include <cmath>
#include <iterator>

namespace {

// Many sounds at once stay below the device's limit: what is very loud is pressed together.
float Limit(float level) {
  constexpr float Loud = 0.8f;
  const float above = std::abs(level) - Loud;
  // A level of 1 is 0.2 above and comes out at about 0.95; the result doesn't go beyond 1.
  return above <= 0 ? level : std::copysign(Loud + (1 - Loud) * std::tanh(above / (1 - Loud)), level);
}

}  // namespace

void Mixer::Add(std::shared_ptr<Voice> voice) {
  const std::lock_guard lock(_addedLock);
  _added.push_back(std::move(voice));
}

void Mixer::TakeAdded() {
  const std::lock_guard lock(_addedLock);
  std::ranges::move(_added, std::back_inserter(_voices));
  _added.clear();
}

void Mixer::DropEnded() {
  std::erase_if(_voices, [](const auto& voice) { return voice->IsOver(); });
}

void Mixer::Mix(std::span<StereoFrame> mix) {
  TakeAdded();
  std::ranges::fill(mix, StereoFrame{});
  for (const auto& voice : _voices) voice->AddTo(mix);
  for (StereoFrame& frame : mix) frame = {Limit(Gain * frame.Left), Limit(Gain * frame.Right)};
  DropEnded();
}

void Mixer::Skip(double seconds) {
  TakeAdded();
  for (const auto& voice : _voices) voice->Skip(seconds * SampleReader::Rate);
  DropEnded();
}
