#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/motion/animation_clip.h"

// Plays clips on its object, by name. The scene file lists them, the default one first:
//
//   <ClipPlayer Clips="MoveIn@HUD, MoveOut@HUD" PlaysAtOnce="true"/>
//
// What a clip has moved stays as it is at its end.
class ClipPlayer : public Component {
 public:
  std::vector<std::string> Clips;
  bool PlaysAtOnce = false;  // the first, whenever its object appears
  float Speed = 1;

  void AddClip(const std::string& name);  // once the object is in a scene
  float Length(std::string_view clip) const;

  void Play(std::string_view clip);
  void PlayFirst();
  void Queue(std::string_view clip);  // when the current one ends; a looping one at the end of its round
  void Stop();                        // leaves everything as it is

  bool IsPlaying() const { return _current != nullptr; }
  std::string_view Playing() const { return _current ? std::string_view(_current->Name()) : std::string_view(); }

  void Initialise(Container& container) override;
  void OnCreate() override;
  void OnEnable() override;

 private:
  AnimationClip* Find(std::string_view name) const;
  void Begin(AnimationClip& clip);
  void Advance(float seconds);

  std::vector<std::unique_ptr<AnimationClip>> _clips;
  AnimationClip* _current = nullptr;
  std::vector<AnimationClip*> _queue;
  float _time = 0;

  DESCRIBE(Clips, PlaysAtOnce, Speed)
  CALLABLE(&ClipPlayer::Play, &ClipPlayer::PlayFirst, &ClipPlayer::Queue, &ClipPlayer::Stop)
};
