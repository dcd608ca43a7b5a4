/*
 * Shows one goal with its reward, progress bar and stamp. The controller reaches it through the
 * interface alone: SetUpView first, then SetUpGoal and DisplayReward for each goal, and
 * SetCollected for one that is about to be paid.
 */
#pragma once
#include "engine/motion/tween.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/widgets/progress_bar.h"
#include "events/fundraiser/view/fundraiser_goal_view.h"
#include "events/fundraiser/view/interfaces/i_fundraiser_event_notice_board_window_view.h"
#include "events/noticeboard/view/notice_board_window_view.h"
#include "ui/buttons/button_view.h"
#include "ui/elements/localised_text.h"
#include "ui/slots/item_slot.h"

/* Virtual inheritance leaves a single interface object, even if the window base reaches the same
   interface by another path. */
class FundraiserEventNoticeBoardWindowView : public NoticeBoardWindowView,
                                             public virtual IFundraiserEventNoticeBoardWindowView {
 public:
  void SetUpView(std::string_view titleKey, std::string_view descriptionKey, std::string_view infoKey,
                 std::string_view buttonKey, const SpriteRef& picture) override;
  void SetUpGoal(int32_t target, int32_t current, bool isComplete) override;
  void DisplayReward(const FundraiserGoalDefinition& goal, int32_t current) override;
  void SetCollected() override;

  void OnCreate() override;

 private:
  void ShowNextReward();
  void ExplainReward(IButtonView& button);

  /* _raisedText is set anew with each goal, the other four once by SetUpView. */
  Handle<LocalisedText> _titleText, _descriptionText, _infoText, _buttonText, _raisedText;
  Handle<Image> _image;
  Handle<ButtonView> _storeButton, _infoButton;
  Handle<FundraiserGoalView> _goalView;
  Handle<ItemSlot> _rewardSlot;
  Handle<ProgressBar> _progressBar;
  Handle<Object> _counting, _nextRewardPanel, _trophy, _rewardCover, _completeStamp;

  /* What the info button explains; it holds the default values until DisplayReward is called. */
  FundraiserGoalDefinition _shownGoal;
  /* Kept so that the next goal can stop a bar that is still filling. */
  TweenRun _filling;
  DESCRIBE(_titleText, _descriptionText, _infoText, _buttonText, _raisedText, _image, _storeButton, _infoButton,
           _goalView, _rewardSlot, _progressBar, _counting, _nextRewardPanel, _trophy, _rewardCover, _completeStamp)
};
