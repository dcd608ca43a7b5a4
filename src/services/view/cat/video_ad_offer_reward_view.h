#pragma once
#include "engine/motion/particle_view.h"
#include "engine/scene/objects/object.h"
#include "services/view/interfaces/i_video_ad_offer_reward_view.h"

// The cat's gift: it wiggles, rises and bursts.
class VideoAdOfferRewardView : public Component, public virtual IVideoAdOfferRewardView {
 public:
  void AnimateOut() override;
  void SetPosition(Vector2 position) override { Owner().SetPosition(Vector3{position.x, position.y, 0}); }
  Vector2 GetPosition() const override { return Vector2(Owner().Position()); }
  void DestroySelf() override { Owner().Destroy(); }

  void OnStart() override;

 private:
  Task CollectSequence();
  void ShowWiggle(float seconds);
  void ShowRise(float share);

  Handle<Object> AnimationSubject;
  Curve PositionCurve, ScaleCurve, ScaleOutCurve;  // all from 0 to 1
  float AnimationHeight = 0, AnimationScale = 1;   // at the top of the rise
  Handle<ParticleView> RewardParticles;            // there
  Handle<ParticleView> TapParticles;               // not played: the gift doesn't wait for a tap

  Vector3 _startPosition, _startScale;
  float _startRotation = 0;
  TaskRun _sequence;

  DESCRIBE(AnimationSubject, PositionCurve, ScaleCurve, ScaleOutCurve, AnimationHeight, AnimationScale, RewardParticles,
           TapParticles)
};

// Makes gifts from their template, as children of its own object.
class VideoAdOfferRewardViewFactory : public Installer, public IVideoAdOfferRewardViewFactory {
 public:
  void Install(Container& container) override { container.BindInstance<IVideoAdOfferRewardViewFactory>(*this); }
  Handle<IVideoAdOfferRewardView> CreateVideoAdOfferReward() override;

 private:
  Template VideoAdOfferRewardViewPrefab;
  DESCRIBE(VideoAdOfferRewardViewPrefab)
};
