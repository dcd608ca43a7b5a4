#pragma once
#include <vector>

#include "dogs/view/book/friendship/collect_icon_wiggle_view.h"
#include "engine/motion/particle_view.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "ui/buttons/button_view.h"
#include "ui/widgets/stub_factory.h"

// One heart of a friendship path, with its gift and the paw prints that lead on to the next. They lead right in the
// first row, down around its end, left in the second, and so on.
class WoofBookFriendshipStoryView : public Component {
 public:
  using Factory = StubFactory<WoofBookFriendshipStoryView>;
  static constexpr int32_t HeartsInRow = 4;

  Event<int32_t> OnRewardRequested;  // the chapter's level

  void SetElements(int32_t heartNumber);  // from 1
  int32_t HeartNumber() const { return _heartNumber; }
  Object& DogPosition() const { return *_dogPosition; }

  void FillHeart();
  void SetHeartFill(float fill) { _heartFill->Amount = fill; }
  bool IsHeartFull() const { return _heartFull; }
  void AnimateHeart();

  void SetLast();  // no path leaves it
  void FillPath();
  Task AnimatePath(Callback<> onFinishedCallback = {});
  std::vector<Vector2> BendPoints() const;  // in the world; none on a straight path

  void SetSkinReward(bool displayed);
  void SetReward(int32_t rewardLevel, bool hasDog);
  void AnimateReward(bool animate);  // it can be claimed while it moves
  void RemoveReward() { _rewardImage->Owner().SetActive(false); }

  void Initialise(Container& container) override;

 private:
  void SetUpPath();
  void Claim();

  Handle<Image> _heartBacking, _heartFill, _heartBase;
  Handle<Label> _heartText;
  SpriteRef _fullHeartBacking, _fullHeart, _fullBase, _dogReward;
  Handle<Object> _pathLeft, _pathRight, _pathLeftCurved, _pathRightCurved;  // each with a "Fill", curves with "Bends"
  Handle<Image> _rewardImage, _skinImage;
  Handle<ParticleView> _particles;
  Handle<Object> _dogPosition;

  Handle<ButtonView> _buttonView;
  Handle<CollectIconWiggleView> _rewardAnimation;
  Handle<Image> _activePathFill;
  Handle<Object> _activeAnimationPoints;
  int32_t _heartNumber = 0, _rewardLevel = 0;
  bool _heartFull = false, _animating = false;
  DESCRIBE(_heartBacking, _heartFill, _heartBase, _heartText, _fullHeartBacking, _fullHeart, _fullBase, _dogReward,
           _pathLeft, _pathRight, _pathLeftCurved, _pathRightCurved, _rewardImage, _skinImage, _particles, _dogPosition)
};
