/*
 * Declares the window that the event's controller fills through its setters. Some draw at once;
 * others only store a value that the periodic update or a later setter uses.
 */
#pragma once
#include "events/jigsaw/view/board/jigsaw_display_view.h"
#include "events/jigsaw/view/interfaces/i_jigsaw_notice_board_window_view.h"
#include "events/noticeboard/view/notice_board_window_view.h"
#include "ui/slots/item_slot.h"
#include "ui/widgets/badge_view.h"

// The board, the coupons and the time, the next and the last reward, and the ways to the rest of the event.
class JigsawNoticeBoardWindowView : public NoticeBoardWindowView, public virtual IJigsawNoticeBoardWindowView {
 public:
  void SetJigsaw(JigsawBoard board) override;
  // A null nextReward means that nothing is left to win: the rewards disappear and sharing may be
  // offered. With one remaining cell the next reward's holder is hidden, as the final reward has
  // its own slot.
  void UpdateAvailableCurrency(int32_t availableCurrency, Maybe<const RewardBundleItem> nextReward, bool animateCells,
                               int32_t remainingCells) override;
  void SetFinalReward(const RewardBundleItem& finalReward) override;
  void ShareFeedback() override;
  // The count is 0 when a story can be played now, and negative when there is none to wait for.
  void UpdateNextYarnDisplay(bool hasYarns, int32_t rewardsUntilYarn) override;
  // Only stored, as is the switch below; the buttons follow at the next UpdateButtons, within
  // about a second.
  void SetRaffleStartTime(DateTime startTime) override { _raffleStartTime = startTime; }
  void SetRaffleDisabled(bool disabled) override { _raffleDisabled = disabled; }
  void SetEventComplete(bool visible) override;

  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;

 private:
  void UpdateBadges();
  void UpdateButtons();
  DateTime Now() const;
  std::string TimeUntil(DateTime moment) const;

  // The member has the same name as its class, so the type needs the leading colons.
  Handle<::JigsawDisplayView> JigsawDisplayView;
  Handle<Image> CurrencyImage;
  Handle<Label> AvailableCurrencyText, TimerText, StoryInFakeButtonText, RaffleTimerText;
  Handle<ItemSlot> NextRewardImage, FinalRewardItemSlot;
  Handle<ButtonView> EarnCouponsButton, GotoRaffleButton, PlayStoryButton, ShareButton;
  Handle<Object> NextRewardHolder, RaffleButtonsParent, RaffleTimerFakeButton, StoryButtonsParent, StoryInFakeButton,
      ShareTransform, RewardsArea, CompleteHolder;
  Handle<BadgeView> TicketAttentionBadge, RaffleAttentionBadge;

  // Serves only to notice a change of reward by its address, and is never read through.
  Maybe<const RewardBundleItem> _shownReward;
  DateTime _raffleStartTime;
  bool _raffleDisabled = false, _eventComplete = false;
  // Seconds until the texts and buttons are next brought up to date.
  float _updateTimer = 0;
  DESCRIBE(JigsawDisplayView, CurrencyImage, AvailableCurrencyText, TimerText, NextRewardImage, FinalRewardItemSlot,
           NextRewardHolder, EarnCouponsButton, RaffleButtonsParent, GotoRaffleButton, RaffleTimerFakeButton,
           StoryButtonsParent, PlayStoryButton, StoryInFakeButton, StoryInFakeButtonText, ShareButton, RaffleTimerText,
           ShareTransform, RewardsArea, CompleteHolder, TicketAttentionBadge, RaffleAttentionBadge)
};
