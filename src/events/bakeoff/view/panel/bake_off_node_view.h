#pragma once
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/progress_bar.h"
#include "events/bakeoff/model/i_cinnamon_model_data.h"
#include "ui/buttons/button_view.h"
#include "ui/slots/item_slot.h"

// One of a tier's two rewards. One that stays for good has a frame and a cover of its own.
class BakeOffRewardView : public Component {
 public:
  enum class State { Locked, Next, Ready, Claimed };

  Event<> OnTapped;

  void SetReward(const RewardBundleItem& reward);
  void SetState(State state);
  Vector3 GetSlotPosition() const { return _slot->Owner().Position(); }

  void OnCreate() override;

 private:
  Handle<ItemSlot> _slot;
  Handle<ButtonView> _infoButton;
  Handle<Object> _specialFrame, _lockedBlocker, _lockedBlockerSpecial, _collectReady, _collected;

  bool _isSpecialReward = false;
  DESCRIBE(_slot, _infoButton, _specialFrame, _lockedBlocker, _lockedBlockerSpecial, _collectReady, _collected)
};

// One tier: its place on the track, and its rewards below.
class BakeOffNodeView : public Component {
 public:
  using Factory = std::function<Handle<BakeOffNodeView>()>;

  Event<int32_t, Vector3, Vector3> OnCollectRequested;  // its tier, and where its two rewards are

  void SetInformation(int32_t tier, const ICinnamonModelData& data);
  void RefreshInformation();
  void SetRewardState();
  void SetBonusRewardState();
  Vector3 GetNodeLocation() const { return _nodeTransform->Position(); }

  void OnCreate() override;

 private:
  void ShowRewards();
  void ShowTrack();
  void ShowPoints();
  BakeOffRewardView::State StateOf(bool isClaimed) const;
  int32_t Threshold(int32_t tier) const { return _data->Rewards()[tier].ScoreToClaim; }
  void RequestCollect();

  Handle<Object> _nodeTransform;
  Handle<Image> _fillImage;             // the way up to it
  Handle<ProgressBar> _progressSlider;  // the way on to the next
  Handle<ProgressBar> _pointsSlider;
  Handle<Label> _pointsLabel, _tierLabel;
  Handle<BakeOffRewardView> _reward, _bonusReward;
  Handle<Object> _passLocked, _passUnlocked;
  Handle<ButtonView> _collectButton;

  Maybe<const ICinnamonModelData> _data;
  int32_t _tier = 0;
  DESCRIBE(_nodeTransform, _fillImage, _progressSlider, _pointsSlider, _pointsLabel, _tierLabel, _reward, _bonusReward,
           _passLocked, _passUnlocked, _collectButton)
};
