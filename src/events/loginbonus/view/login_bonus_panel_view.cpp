/*
 * Drives the calendar: it fills a display for each reward, marks the claimed days, plays a claim
 * and counts down to the end. The displays must be there first, because both the claimed count and
 * the index of a claim are measured against them. During a claim the reward is asked for partway
 * through, and the end is reported after the stamp has appeared.
 */
#include "events/loginbonus/view/login_bonus_panel_view.h"

#include "app/time/time_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "content/texts/short_time.h"
#include "engine/core/log/log.h"
#include "engine/core/run/clock.h"
#include "engine/scene/layout/layout.h"
#include "engine/scene/layout/rect_transform.h"

namespace {

constexpr int32_t DaysInRow = 3, DaysInSight = 9;
constexpr int32_t RowHeight = 250, HeaderHeight = 130;

}  // namespace

void LoginBonusPanelView::PopulateRewardDisplays(const std::vector<RewardBundleItem>& rewards) {
  if (_generateRewardDisplaysDynamically) {
    const auto& create = GetContainer().Get<LoginBonusRewardDisplay::Factory>();
    while (_rewardDisplays.size() < rewards.size())
      _rewardDisplays.emplace_back(create())->Owner().SetParent(*_rewardDisplayParent, Object::Keep::LocalPlace);
  }
  // Without this check the loop below would read past the end of rewards; the displays keep what
  // they had.
  if (rewards.size() < _rewardDisplays.size())
    return Log::Warning("There are fewer rewards than reward displays, oh no");
  for (int32_t day = 0; day < std::ssize(_rewardDisplays); ++day) {
    _rewardDisplays[day]->SetDayNumber(day + 1);
    _rewardDisplays[day]->SetRewardInfo(rewards[day]);
  }
}

void LoginBonusPanelView::SetRewardsClaimed(int32_t count) {
  if (count > std::ssize(_rewardDisplays))
    return Log::Warning("Number rewards claimed is greater than number of displayed rewards");
  // With 7 displays and a count of 3, days 0 to 2 are redeemed, day 3 is next and days 4 to 6 are
  // locked. A count of 7 leaves no next day.
  for (int32_t day = 0; day < std::ssize(_rewardDisplays); ++day) {
    LoginBonusRewardDisplay& display = *_rewardDisplays[day];
    if (day < count)
      display.SetRedeemedState();
    else if (day == count)
      display.SetNextRewardState();
    else
      display.SetLockedState();
  }
  SayWhatComesAfter(count);
}

void LoginBonusPanelView::SayWhatComesAfter(int32_t count) {
  _rule->SetKeyAndUpdate(count < std::ssize(_rewardDisplays) ? "LOGINBONUS_RULE" : "LOGINBONUS_ALL_HERE");
}

Task LoginBonusPanelView::ClaimRewardSequence(int32_t index) {
  SayWhatComesAfter(index + 1);
  co_await NextFrame();
  SnapTo(index);
  const Handle<LoginBonusRewardDisplay> day = _rewardDisplays.at(index);
  co_await day->Start(day->BeforeCollectRewardFeedback());
  OnRequestCollectReward(index);
  if (index + 1 < std::ssize(_rewardDisplays)) {
    LoginBonusRewardDisplay& next = *_rewardDisplays[index + 1];
    // Not awaited, so the next day unlocks alongside this day's closing animation. It takes 2.7
    // seconds against 2.3, so OnRewardSequenceFinished is raised before the cover has gone.
    next.Start(next.RunNextRewardSequence());
  }
  co_await day->Start(day->AfterCollectRewardFeedback());
  OnRewardSequenceFinished();
}

void LoginBonusPanelView::SnapTo(int32_t index) {
  const int32_t day = index + 1;
  // The first nine days leave the content at 0. Day 10 gives (1 / 3 + 2) * 250 + 130 = 630, with
  // the division rounding down.
  const int32_t y = day > DaysInSight ? ((day - DaysInSight) / DaysInRow + 2) * RowHeight + HeaderHeight : 0;
  Layout::Update();
  RectTransform& content = *_contentPanel->GetRect();
  content.SetAnchoredPosition({content.AnchoredPosition().x, static_cast<float>(y)});
  Layout::Update();
}

void LoginBonusPanelView::SetEndTime(DateTime endTime) {
  _endTime = endTime;
  ShowTimeLeft();
}

void LoginBonusPanelView::OnUpdate() {
  if (_updateTimer > _updateTime) {
    _updateTimer = 0;
    ShowTimeLeft();
  }
  _updateTimer += Clock::Delta();
}

void LoginBonusPanelView::ShowTimeLeft() {
  // Does nothing until SetEndTime has been called, or if the file has no timer label.
  if (!_endTime || !_timerDisplay) return;
  const TimeSpan left = *_endTime - GetContainer().Get<TimeManager>().GetTime();
  _timerDisplay->SetText(left < TimeSpan() ? "" : ShortTime(left, GetContainer().Get<ILocalisationManager>()));
}
