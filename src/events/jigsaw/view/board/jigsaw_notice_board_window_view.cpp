/*
 * Shows the state of the jigsaw event and passes taps on to whoever listens. The controller pushes
 * in the board, rewards, story and completion, while the end time and the raffle's start are
 * polled about once a second. Badges follow the to-do list's claimable count instead. Several
 * parts depend on more than one of these inputs, so the view remembers the raffle's settings and
 * whether the event is complete.
 */
#include "events/jigsaw/view/board/jigsaw_notice_board_window_view.h"

#include <array>

#include "app/time/time_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/short_time.h"
#include "content/texts/shown_number.h"
#include "crafting/view/done/in_panel_done_view.h"
#include "engine/core/run/clock.h"
#include "engine/scene/layout/rect_transform.h"
#include "events/core/i_event_data_access.h"
#include "events/jigsaw/model/raffle_manager.h"
#include "events/jigsaw/model/todos/event_todo_list_manager.h"
#include "ui/layout/safe_area_fitter.h"

namespace {

constexpr int32_t PostUnlockedClip = 4;

}  // namespace

void JigsawNoticeBoardWindowView::OnCreate() {
  JigsawDisplayView->OnJigsawCellTapped.Add(
      *this, [this](int32_t cell, Vector3 position) { OnJigsawCellTapped(cell, position); });
  EarnCouponsButton->OnButtonTap.Add(*this, [this](IButtonView&) { GotoEarnCouponsDisplay(); });
  PlayStoryButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnPlayStoryButtonTapped(); });
  ShareButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnShareButtonTapped(); });
  GotoRaffleButton->OnButtonTap.Add(*this, [this](IButtonView&) {
    // The badge has done its work once the player goes to look; UpdateBadges may bring it back.
    RaffleAttentionBadge->ToggleVisible(false);
    GotoRaffleDisplay();
  });
}

void JigsawNoticeBoardWindowView::OnStart() {
  // The event tells only of changes, so the first state is fetched by the call below.
  GetContainer().Get<EventTodoListManager>().OnClaimableUpdated.Add<&JigsawNoticeBoardWindowView::UpdateBadges>(*this);
  UpdateBadges();
  UpdateButtons();
}

void JigsawNoticeBoardWindowView::OnUpdate() {
  _updateTimer -= Clock::Delta();
  if (_updateTimer > 0) return;
  // The timer starts at 0, so the texts are filled on the first update and not a second later.
  _updateTimer = 1;
  TimerText->SetText(TimeUntil(GetContainer().Get<IEventScheduleDataAccess>().GetEndTime()));
  UpdateButtons();
}

void JigsawNoticeBoardWindowView::UpdateBadges() {
  TicketAttentionBadge->ToggleVisible(GetContainer().Get<EventTodoListManager>().IsAnySlotClaimable());
  // Before the raffle starts its badge stays hidden, whatever the manager says.
  RaffleAttentionBadge->ToggleVisible(Now() >= _raffleStartTime &&
                                      GetContainer().Get<RaffleManager>().ShouldShowRaffleAttention());
}

void JigsawNoticeBoardWindowView::UpdateButtons() {
  // The real button and the one with the countdown swap places at this moment, so exactly one of
  // them is switched on. Both belong to a raffle that isn't disabled.
  const bool hasStarted = Now() >= _raffleStartTime;
  RaffleButtonsParent->SetActive(!_raffleDisabled);
  GotoRaffleButton->SetVisible(hasStarted);
  RaffleTimerFakeButton->SetActive(!hasStarted);
  if (!hasStarted) RaffleTimerText->SetText(TimeUntil(_raffleStartTime));
}

DateTime JigsawNoticeBoardWindowView::Now() const { return GetContainer().Get<TimeManager>().GetTime(); }

std::string JigsawNoticeBoardWindowView::TimeUntil(DateTime moment) const {
  return ShortTime(moment - Now(), GetContainer().Get<ILocalisationManager>());
}

// --- what the controller says

void JigsawNoticeBoardWindowView::SetJigsaw(JigsawBoard board) {
  // Has to be read before the board is moved away.
  CurrencyImage->SetPicture(board.CurrencySprite);
  JigsawDisplayView->SetJigsaw(std::move(board));
}

void JigsawNoticeBoardWindowView::SetFinalReward(const RewardBundleItem& finalReward) {
  FinalRewardItemSlot->SetItemInformation(finalReward);
}

void JigsawNoticeBoardWindowView::UpdateAvailableCurrency(int32_t availableCurrency,
                                                          Maybe<const RewardBundleItem> nextReward, bool animateCells,
                                                          int32_t remainingCells) {
  JigsawDisplayView->UpdateCells(availableCurrency, animateCells);
  AvailableCurrencyText->SetText(ShownNumber(availableCurrency));
  RewardsArea->SetActive(static_cast<bool>(nextReward));
  NextRewardHolder->SetActive(remainingCells > 1);  // the last has a place of its own
  // Rewards are compared by address, so the slot is filled again only when another one comes up.
  // Showing the same reward after each change of coupons costs nothing.
  const bool isNew = std::exchange(_shownReward, nextReward).Get() != nextReward.Get();
  if (isNew && nextReward && remainingCells > 1) NextRewardImage->SetItemInformation(*nextReward);

  // The answer comes back through the argument; if nobody sets it, the jigsaw counts as not
  // shared. Sharing is offered only when no reward is left and it hasn't been done.
  bool isShared = false;
  if (!nextReward) HasSharedJigsaw(isShared);
  ShareTransform->SetActive(!nextReward && !isShared);
}

void JigsawNoticeBoardWindowView::UpdateNextYarnDisplay(bool hasYarns, int32_t rewardsUntilYarn) {
  // A negative count means that no story is ahead. With stories, 2 shows the placeholder with that
  // number, 0 the play button, and -1 neither.
  const bool hasStory = hasYarns && rewardsUntilYarn >= 0;
  StoryButtonsParent->SetActive(hasStory);
  PlayStoryButton->SetVisible(hasStory && rewardsUntilYarn == 0);
  StoryInFakeButton->SetActive(rewardsUntilYarn > 0);
  // A story takes precedence over the completion notice.
  CompleteHolder->SetActive(_eventComplete && !hasStory);
  const std::string text = GetContainer().Get<ILocalisationManager>().GetString("JIGSAW_STORY_IN");
  // If the text can't be formatted, it is shown as it stands.
  StoryInFakeButtonText->SetText(TryFormat(text, std::array{FormatValue(rewardsUntilYarn)}).value_or(text));
}

void JigsawNoticeBoardWindowView::SetEventComplete(bool visible) {
  // Kept because UpdateNextYarnDisplay decides on the notice again when the story changes.
  _eventComplete = visible;
  EarnCouponsButton->SetVisible(!visible);
  CompleteHolder->SetActive(visible && !PlayStoryButton->GetVisibleState());
}

void JigsawNoticeBoardWindowView::ShareFeedback() {
  InPanelDoneView& panel = *GetContainer().Get<InPanelDoneView::Factory>()();
  const auto safeArea = Owner().GetInParents<SafeAreaFitter>();
  // Outside any safe area the panel goes straight onto this window. It gets its parent before it
  // is stretched, as stretching is relative to that.
  panel.Owner().SetParent(safeArea ? safeArea->Owner() : Owner(), Object::Keep::LocalPlace);
  panel.Owner().GetRect()->Stretch();
  panel.SetTitle(GetContainer().Get<ILocalisationManager>().GetString("YARN_UNLOCK_POST"));
  panel.SetIconAndPlayAnimYarnRewards({}, PostUnlockedClip);
}
