/*
 * Plays the gift's animation: it wiggles, rises while its scale changes, then bursts into
 * particles and shrinks away. OnStart records the pose and starts CollectSequence, which runs
 * frame by frame and finally asks for closing. ShowWiggle and ShowRise work from the recorded
 * pose, so errors don't add up.
 */
#include "services/view/cat/video_ad_offer_reward_view.h"

#include <algorithm>
#include <cmath>

#include "engine/core/run/clock.h"

namespace {

constexpr float WiggleTime = 0.5f, RiseTime = 1, ShrinkTime = 0.2f;  // seconds
constexpr float WiggleSpeed = 15, SectionSpeed = 4;                  // radians a second: the swings, and their swell
constexpr float WiggleAmount = 15, BounceAmount = 6;                 // degrees, and units

// A curve that overshoots is cut off, so blends stay between their two ends.
float WeightAt(const Curve& curve, float share) { return std::clamp(curve.At(share), 0.f, 1.f); }

}  // namespace

Handle<IVideoAdOfferRewardView> VideoAdOfferRewardViewFactory::CreateVideoAdOfferReward() {
  return VideoAdOfferRewardViewPrefab.Copy(Owner()).Get<VideoAdOfferRewardView>();
}

void VideoAdOfferRewardView::OnStart() {
  _startPosition = AnimationSubject->LocalPosition();
  _startScale = AnimationSubject->LocalScale();
  _startRotation = AnimationSubject->LocalRotation();
  AnimateOut();
}

void VideoAdOfferRewardView::AnimateOut() {
  // Two sequences at once would fight over the same object.
  _sequence.Stop();
  _sequence = Start(CollectSequence());
}

Task VideoAdOfferRewardView::CollectSequence() {
  co_await NextFrame();
  for (float t = 0; t < WiggleTime; t += Clock::Delta()) {
    ShowWiggle(t);
    co_await NextFrame();
  }
  // The wiggle can stop at any angle.
  AnimationSubject->SetLocalRotation(_startRotation);
  for (float t = 0; t < RiseTime; t += Clock::Delta()) {
    ShowRise(t / RiseTime);
    co_await NextFrame();
  }
  RewardParticles->Play();
  // Read back, as the last frame of the rise falls short of a share of 1.
  const Vector3 grown = AnimationSubject->LocalScale();
  for (float t = 0; t < ShrinkTime; t += Clock::Delta()) {
    AnimationSubject->SetLocalScale(Lerp(grown, Vector3{}, WeightAt(ScaleOutCurve, t / ShrinkTime)));
    co_await NextFrame();
  }
  OnCloseRequested();
}

void VideoAdOfferRewardView::ShowWiggle(float seconds) {
  // At 0.1 seconds: sin(1.5) * sin(0.4) = 0.39, so about 5.8 degrees and 2.3 units up.
  const float swing = std::sin(WiggleSpeed * seconds) * std::max(std::sin(SectionSpeed * seconds), 0.f);
  AnimationSubject->SetLocalRotation(swing * WiggleAmount);
  AnimationSubject->SetLocalPosition(_startPosition + Vector3{0, std::abs(swing) * BounceAmount, 0});
}

void VideoAdOfferRewardView::ShowRise(float share) {
  AnimationSubject->SetLocalPosition(_startPosition + Vector3{0, AnimationHeight * WeightAt(PositionCurve, share), 0});
  AnimationSubject->SetLocalScale(Lerp(_startScale, _startScale * AnimationScale, WeightAt(ScaleCurve, share)));
}
