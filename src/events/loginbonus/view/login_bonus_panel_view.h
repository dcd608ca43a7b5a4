#pragma once
#include <optional>

#include "events/loginbonus/view/interfaces/i_login_bonus_panel_view.h"
#include "events/loginbonus/view/login_bonus_reward_display.h"
#include "ui/elements/localised_text.h"

// The calendar: three days in a row, and the time until the event's end.
class LoginBonusPanelView : public Component, public virtual ILoginBonusPanelView {
 public:
  void PopulateRewardDisplays(const std::vector<RewardBundleItem>& rewards) override;
  void SetParent(Object& parent) override { Owner().SetParent(parent, Object::Keep::LocalPlace); }
  void SetEndTime(DateTime endTime) override;
  void SetRewardsClaimed(int32_t count) override;
  Vector3 GetRewardPosition(int32_t index) const override { return _rewardDisplays.at(index)->GetRewardPosition(); }
  void RunClaimRewardSequence(int32_t index) override;
  void DestroySelf() override { Owner().Destroy(); }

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
  float _updateTime = 0.5f;

  std::optional<DateTime> _endTime;
  float _updateTimer = 0;
  DESCRIBE(_generateRewardDisplaysDynamically, _timerDisplay, _rewardDisplayParent, _rewardDisplays, _updateTime,
           _contentPanel, _rule)
};
