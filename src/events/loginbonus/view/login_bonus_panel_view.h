/*
 * Declares the calendar window that takes its rewards, end time and claimed count from outside and
 * reports a claim through the events of its interface. Its displays may be placed by the scene
 * file, made on demand, or both, since only the missing ones are created.
 */
#pragma once
#include <optional>

#include "events/loginbonus/view/interfaces/i_login_bonus_panel_view.h"
#include "events/loginbonus/view/login_bonus_reward_display.h"
#include "events/noticeboard/view/notice_board_window_view.h"
#include "ui/elements/localised_text.h"

// The calendar: three days in a row, and the time until the event's end.
class LoginBonusPanelView : public NoticeBoardWindowView, public virtual ILoginBonusPanelView {
 public:
  void PopulateRewardDisplays(const std::vector<RewardBundleItem>& rewards) override;
  void SetEndTime(DateTime endTime) override;
  void SetRewardsClaimed(int32_t count) override;
  // An index outside the displays throws, as at() checks the range.
  Vector3 GetRewardPosition(int32_t index) const override { return _rewardDisplays.at(index)->GetRewardPosition(); }
  // Returns at once; the sequence goes on over later frames and reports through the two events.
  void RunClaimRewardSequence(int32_t index) override { Start(ClaimRewardSequence(index)); }

  void OnUpdate() override;

 private:
  Task ClaimRewardSequence(int32_t index);
  void SnapTo(int32_t index);
  void SayWhatComesAfter(int32_t count);
  void ShowTimeLeft();

  bool _generateRewardDisplaysDynamically = true;  // or the file has placed them
  Handle<Label> _timerDisplay;                     // optional
  Handle<LocalisedText> _rule;
  Handle<Object> _rewardDisplayParent, _contentPanel;
  std::vector<Handle<LoginBonusRewardDisplay>> _rewardDisplays;
  // Seconds between two refreshes of the time left.
  float _updateTime = 0.5f;

  // Empty until SetEndTime, and no time is shown before that.
  std::optional<DateTime> _endTime;
  float _updateTimer = 0;
  DESCRIBE(_generateRewardDisplaysDynamically, _timerDisplay, _rewardDisplayParent, _rewardDisplays, _updateTime,
           _contentPanel, _rule)
};
