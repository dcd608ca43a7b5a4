/*
 * Declares what the jigsaw's page takes in and sends out. Setters push the board, the balance, the
 * rewards and the raffle's state to it, while its events carry taps and questions to whoever
 * listens.
 */
#pragma once
#include "content/rows/rewards/reward_bundle_item.h"
#include "engine/core/values/date_time.h"
#include "events/jigsaw/view/interfaces/i_jigsaw_display_view.h"
#include "events/noticeboard/view/interfaces/i_notice_board_view.h"

// The jigsaw's page on the notice board.
struct IJigsawNoticeBoardWindowView : virtual INoticeBoardWindowView {
  using Factory = std::function<Handle<IJigsawNoticeBoardWindowView>()>;

  Event<int32_t, Vector3> OnJigsawCellTapped;
  Event<> GotoRaffleDisplay, GotoEarnCouponsDisplay, OnShareButtonTapped, OnPlayStoryButtonTapped;
  // The answer comes back through the bool reference, so the asker must set a default before
  // raising it: with no listener the value stays as it was.
  Event<bool&> HasSharedJigsaw;  // a question: who knows it says so

  virtual void SetJigsaw(JigsawBoard board) = 0;
  virtual void UpdateAvailableCurrency(int32_t availableCurrency, Maybe<const RewardBundleItem> nextReward,
                                       bool animateCells, int32_t remainingCells) = 0;
  virtual void SetFinalReward(const RewardBundleItem& finalReward) = 0;
  virtual void ShareFeedback() = 0;
  virtual void UpdateNextYarnDisplay(bool hasYarns, int32_t rewardsUntilYarn) = 0;
  virtual void SetRaffleStartTime(DateTime startTime) = 0;
  virtual void SetRaffleDisabled(bool disabled) = 0;
  virtual void SetEventComplete(bool visible) = 0;
};
