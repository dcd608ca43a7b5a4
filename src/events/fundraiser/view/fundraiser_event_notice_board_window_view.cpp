/*
 * Fills the fundraiser's window and plays its motions. SetUpView sets the texts and picture that
 * stay, while SetUpGoal and DisplayReward are called again for each goal shown. Taps on the store
 * button and the end of the stamp go out as events, so the view decides nothing about paying.
 */
#include "events/fundraiser/view/fundraiser_event_notice_board_window_view.h"

#include "events/common/view/goal_motions.h"
#include "ui/info/info_popup_request_bus.h"

void FundraiserEventNoticeBoardWindowView::OnCreate() {
  _storeButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnFundraiserLinkButtonTapped(); });
  _infoButton->OnButtonTap.Add<&FundraiserEventNoticeBoardWindowView::ExplainReward>(*this);
}

void FundraiserEventNoticeBoardWindowView::SetUpView(std::string_view titleKey, std::string_view descriptionKey,
                                                     std::string_view infoKey, std::string_view buttonKey,
                                                     const SpriteRef& picture) {
  _titleText->SetKeyAndUpdate(titleKey);
  _descriptionText->SetKeyAndUpdate(descriptionKey);
  _infoText->SetKeyAndUpdate(infoKey);
  _buttonText->SetKeyAndUpdate(buttonKey);
  _image->SetPicture(picture);
}

void FundraiserEventNoticeBoardWindowView::SetUpGoal(int32_t target, int32_t current, bool isComplete) {
  ShowNextReward();
  _goalView->SetUp(target, isComplete);
  _raisedText->SetKeyAndUpdate("FUNDRAISER_RAISED", {current});
  // An open goal shows the trophy, a reached one the cover and the stamp. At 300 of 500 only the
  // trophy is on.
  _trophy->SetActive(!isComplete);
  _rewardCover->SetActive(isComplete);
  _completeStamp->SetActive(isComplete);
}

void FundraiserEventNoticeBoardWindowView::DisplayReward(const FundraiserGoalDefinition& goal, int32_t current) {
  // A copy, so that the info button can explain the reward without relying on the caller's goal.
  _shownGoal = goal;
  _rewardSlot->SetItemInformation(goal.RewardID, goal.RewardType, goal.RewardCount, {}, true);
  _filling.Stop();  // the goal before fills for longer than its stamp takes
  _filling = GoalMotions::Fill(*_progressBar, current, goal.PublicCounterTarget);
}

void FundraiserEventNoticeBoardWindowView::SetCollected() {
  ShowNextReward();
  // The event is raised only when the stamp's motion is over; the controller waits for it before
  // it pays and moves on.
  GoalMotions::Stamp(*_completeStamp).Call({*this, [this] { OnAnimationFinished(); }});
}

// Both SetUpGoal and SetCollected call this, and repeating it changes nothing.
void FundraiserEventNoticeBoardWindowView::ShowNextReward() {
  _counting->SetActive(false);
  _nextRewardPanel->SetActive(true);
}

void FundraiserEventNoticeBoardWindowView::ExplainReward(IButtonView&) {
  GetContainer().Get<InfoPopupRequestBus>().ShowInfoPopup(_shownGoal.RewardID, _shownGoal.RewardType);
}
