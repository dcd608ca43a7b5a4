/*
 * Keeps a list of clips, with at most one current, and moves that one on in the Motion step. Play
 * and Queue look a clip up by name and start it through Begin; Advance shows it, makes its due
 * calls and goes over to the queued clip, another round or nothing. _current and _queue point to
 * clips that _clips owns.
 */
#include "engine/motion/clip_player.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/core/run/clock.h"
#include "engine/core/run/frame.h"
#include "engine/draw/asset_source.h"

void ClipPlayer::Initialise(Container&) {
  for (const std::string& clip : Clips) AddClip(clip);
}

void ClipPlayer::AddClip(const std::string& name) {
  if (std::ranges::find(_clips, name, &AnimationClip::Name) != _clips.end()) return;
  _clips.push_back(std::make_unique<AnimationClip>(name, Owner(), GetContainer().Get<AssetSource>()));
}

void ClipPlayer::OnCreate() {
  Frame::Add(Step::Motion, *this, [this] {
    if (IsActive() && _current) Advance(Clock::Delta() * Speed);
  });
}

void ClipPlayer::OnEnable() {
  if (PlaysAtOnce) PlayFirst();
}

AnimationClip* ClipPlayer::Find(std::string_view name) const {
  const auto found = std::ranges::find(_clips, name, [](const auto& clip) -> std::string_view { return clip->Name(); });
  if (found != _clips.end()) return found->get();
  Log::Warning(Format("{0} has no clip \"{1}\"", {Owner().Path(), name}));
  return nullptr;
}

float ClipPlayer::Length(std::string_view clip) const {
  const AnimationClip* const found = Find(clip);
  return found ? found->Length() : 0;
}

void ClipPlayer::Play(std::string_view clip) {
  AnimationClip* const found = Find(clip);
  if (!found) return;
  _queue.clear();
  Begin(*found);
}

void ClipPlayer::PlayFirst() {
  if (!_clips.empty()) Play(_clips.front()->Name());
}

void ClipPlayer::Queue(std::string_view clip) {
  AnimationClip* const found = Find(clip);
  if (!found) return;
  if (_current)
    _queue.push_back(found);
  else
    Begin(*found);
}

void ClipPlayer::Stop() {
  _current = nullptr;
  _queue.clear();
}

void ClipPlayer::Begin(AnimationClip& clip) {
  _current = &clip;
  _time = 0;
  clip.Begin();
}

void ClipPlayer::Advance(float seconds) {
  AnimationClip& clip = *_current;
  // rest is what the step has left beyond the end: at 0.9 of a clip of length 1, a step of 0.25
  // leaves 0.15 for what follows.
  const float before = _time, rest = before + seconds - clip.Length();
  if (rest < 0) {
    _time = before + seconds;
    clip.Show(_time);
    return clip.Call(before, _time);
  }
  clip.Show(clip.Length());
  if (!_queue.empty()) {
    Begin(*_queue.front());
    _queue.erase(_queue.begin());
  } else if (clip.Loops()) {
    _time = 0;
  } else {
    _current = nullptr;
  }
  // What follows is settled before the calls run, as one of them may change _current. The rest
  // goes on only to the clip chosen here, and not to one of length 0, which would never use it up.
  const AnimationClip* const next = _current;
  clip.Call(before, std::numeric_limits<float>::infinity());  // may well play another one
  if (next && next == _current && next->Length() > 0) Advance(rest);
}
