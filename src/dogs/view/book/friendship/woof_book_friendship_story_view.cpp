/*
 * One heart of the path, with the piece of path that leaves it and the gift it may carry.
 * SetElements numbers it and picks the piece, using the button that Initialise found, so
 * Initialise has to run first. The page then fills heart and path, and SetReward turns on the gift
 * and its button. AnimateReward both moves the gift and opens it for Claim, which passes the level
 * on to the page.
 */
#include "dogs/view/book/friendship/woof_book_friendship_story_view.h"

#include "app/audio/i_audio_interface.h"
#include "engine/core/data/text.h"
#include "engine/core/run/clock.h"
#include "engine/motion/tween.h"
#include "tutorial/model/guidance_target_name.h"
#include "tutorial/model/i_guidable_object.h"

namespace {

constexpr float PathFillPerSecond = 0.75f;

}  // namespace

void WoofBookFriendshipStoryView::Initialise(Container&) {
  _rewardAnimation = _rewardImage->Owner().Get<CollectIconWiggleView>();
  _buttonView = Owner().Get<ButtonView>();
  _buttonView->OnButtonTap.Add(*this, [this](IButtonView&) { Claim(); });
}

void WoofBookFriendshipStoryView::SetElements(int32_t heartNumber) {
  _heartNumber = heartNumber;
  Owner().Name = Format("Heart{0}", {heartNumber});
  _heartText->SetText(std::to_string(heartNumber));
  // Stays off until SetReward, so a heart without a gift takes no taps.
  _buttonView->SetEnabled(false);
  SetUpPath();
}

// --- the heart

void WoofBookFriendshipStoryView::FillHeart() {
  _heartBacking->SetPicture(_fullHeartBacking);
  _heartFill->SetPicture(_fullHeart);
  _heartBase->SetPicture(_fullBase);
  SetHeartFill(1);
  _heartFull = true;
}

void WoofBookFriendshipStoryView::AnimateHeart() {
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/Rewards/Confetti");
  Tween::Scale(_heartBacking->Owner(), 0.6f, 0.15f).AndBack();
  _particles->Play();
}

// --- the path

void WoofBookFriendshipStoryView::SetUpPath() {
  // With three hearts in a row, hearts 1 and 2 lead right, 3 takes the right curve, 4 and 5 lead
  // left and 6 takes the left curve.
  const bool endsRow = _heartNumber % HeartsInRow == 0, isOdd = _heartNumber / HeartsInRow % 2 == 1;
  Object& piece = endsRow ? *(isOdd ? _pathRightCurved : _pathLeftCurved) : *(isOdd ? _pathLeft : _pathRight);
  piece.SetActive(true);
  _activePathFill = piece.Find("Fill")->Get<Image>();
  _activePathFill->Amount = 0;
  _activeAnimationPoints = piece.Find("Bends");
}

void WoofBookFriendshipStoryView::SetLast() {
  // Only hides the pieces; _activePathFill stays set, so filling the path of the last heart still
  // works.
  for (const auto& piece : {_pathLeft, _pathRight, _pathLeftCurved, _pathRightCurved}) piece->SetActive(false);
}

void WoofBookFriendshipStoryView::FillPath() {
  if (_activePathFill) _activePathFill->Amount = 1;
}

Task WoofBookFriendshipStoryView::AnimatePath(Callback<> onFinishedCallback) {
  // The last step would stop short of 1, so FillPath completes it.
  for (float fill = 0; fill < 1; fill += PathFillPerSecond * Clock::Delta()) {
    _activePathFill->Amount = fill;
    co_await NextFrame();
  }
  FillPath();
  onFinishedCallback();
}

std::vector<Vector2> WoofBookFriendshipStoryView::BendPoints() const {
  std::vector<Vector2> points;
  if (_activeAnimationPoints)
    for (const Object* bend : _activeAnimationPoints->Children()) points.emplace_back(bend->Position());
  return points;
}

// --- the gift

void WoofBookFriendshipStoryView::SetSkinReward(bool displayed) {
  // Depends on FillHeart having run first: a full heart keeps its skin image as it was.
  if (!_heartFull) _skinImage->Owner().SetActive(displayed);
}

void WoofBookFriendshipStoryView::SetReward(int32_t rewardLevel, bool hasDog) {
  _rewardLevel = rewardLevel;
  if (hasDog) _rewardImage->SetPicture(_dogReward);
  _rewardImage->Owner().SetActive(true);
  _buttonView->SetEnabled(true);
  _rewardImage->Owner()
      .Get<IGuidanceTargetCore>()
      ->OverrideID(GuidanceTargetID(GuidanceTargetName::WOOFBOOK_GIFT, std::to_string(rewardLevel)))
      .Register();
}

void WoofBookFriendshipStoryView::AnimateReward(bool animate) {
  // This flag is also what makes the gift claimable, as Claim ignores taps while it is false.
  _animating = animate;
  if (animate)
    _rewardAnimation->StartAnimation();
  else
    _rewardAnimation->Reset();
}

void WoofBookFriendshipStoryView::Claim() {
  if (!_animating) return;
  OnRewardRequested(_rewardLevel);
  // Clears the flag, so a second tap asks for nothing.
  AnimateReward(false);
  RemoveReward();
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/Rewards/RewardHC");
}
