/*
 * Fills the boss card: its prizes, how the dogs' power compares with what is needed, and what the
 * next level unlocks. The base class calls ShowStream, and only for a stream whose level has been
 * generated. After that OnUpdate colours the border for a short while.
 */
#include "livestream/view/level_select/boss_level_card_view.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "livestream/model/live_stream_level_manager.h"
#include "livestream/model/live_stream_power_level_manager.h"
#include "livestream/view/level_unlocks.h"

void BossLevelCardView::ShowStream() {
  // The title names the level the stream leads to: 5 while the sanctuary is at 4.
  _title->SetKeyAndUpdate("LS_BOSSCARD_TITLE", {GetContainer().Get<GameServerData>().SanctuaryData.Level + 1});
  for (const LiveStreamRewardThread& thread : _levelBlob->RewardPool.RewardThreads) {
    if (!thread.OverrideRewardDisplay.empty())
      AddOverrideDisplay(thread);
    else if (!thread.PlayerSelects)
      AddTile(thread);
  }
  ShowReadiness();
  ShowUnlocks();
}

void BossLevelCardView::ShowReadiness() {
  const float power = GetContainer().Get<LiveStreamPowerLevelManager>().CalculateTotalPowerLevel();
  const bool hasScore =
      GetContainer().Get<LiveStreamLevelManager>().GetCurrentRecommendedScoreRange().IntendedLevel <= power;
  const LiveStreamLevelConfig& config = _levelBlob->Config;
  // With a LeastShare of 0.5 and an AutoCompletePower of 200, power below 100 is hopeless. Exactly
  // one of the three signs below is shown, as a sufficient score overrides this.
  const bool isHopeless = power < config.LeastShare * config.AutoCompletePower;
  _hasScoreImg->SetActive(hasScore);
  _doesntHaveScoreImg->SetActive(!hasScore && !isHopeless);
  _needsHeartsImg->SetActive(!hasScore && isHopeless);
  _backing->Tint = hasScore ? _backingGood : _backingBad;
  _border->Tint = _title->Owner().Get<Label>()->Tint = hasScore ? _borderGood : _borderBad;
}

void BossLevelCardView::ShowUnlocks() {
  // The answer comes through a callback, apart from the signs below.
  LevelUnlocks::DoesCoinCapRise(GetContainer(), {*this, [this](bool rises) { _coinCapSrc->Owner().SetActive(rises); }});
  const std::vector<LevelUnlocks::OfKind> unlocks = LevelUnlocks::Of(GetContainer(), _levelBlob->Level + 1);
  for (const auto& [source, kind] : _sources) {
    const auto found = std::ranges::find(unlocks, kind, &LevelUnlocks::OfKind::Kind);
    // A sign whose kind has nothing to unlock is hidden.
    source->Owner().SetActive(found != unlocks.end());
    if (found != unlocks.end()) source->SetDisplayIDs(found->IDs);
  }
}

void BossLevelCardView::OnUpdate() {
  if (_timer <= 0) return;
  // Once the time is up, the border keeps the last colour it was given.
  _timer -= Clock::Delta();
  _border->Tint = _bossSanctuaryScoreView->GetScoreColor();
}
