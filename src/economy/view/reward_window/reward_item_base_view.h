#pragma once
#include <string>

#include "economy/view/interfaces/i_reward_item_view.h"
#include "engine/motion/tween.h"
#include "engine/scene/objects/object.h"

class TextFader;
struct RewardItemBaseParams;

// An entry of the reward window. Its parts are found by their names, at any depth unless a path is given; one that the
// template lacks is left out. Its texts fade in, "RewardTextParent" before "RewardSubtitleText", at the game's reward
// speed.
class RewardItemBaseView : public Component, public virtual IRewardItemView {
 public:
  void Setup(const RewardItemBaseParams& reward);  // of the class that the entry is for

  Task Animate() override;
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void ShowDouble() override {}

 protected:
  virtual void Show(const RewardItemBaseParams& reward) = 0;

  Handle<Object> Part(std::string_view name) const;
  void ShowText(std::string_view part, std::string_view key) const;
  void ShowAmount(int32_t amount) const;
  void LoadIcon(std::string_view part, std::string_view bundle, std::string_view name) const;
  void PlaySound(std::string_view event) const;
  float RewardSpeed() const;

  std::string _animationLog;  // logged when it animates, unless empty

 private:
  TweenRun FadeIn(TextFader& fader) const;

  Handle<TextFader> _rewardTextFader, _subtitleFader;
  float _prefadeWaitTime = 0.25f, _textFadeInTime = 0.5f, _preSubtitleWaitTime = 0.5f;
};
