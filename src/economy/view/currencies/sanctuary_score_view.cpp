/*
 * Keeps a level label and a power bar up to date without being told. Each frame the interpolator
 * moves the shown power towards its goal, and label, bar and button are then brought into line;
 * about once a second the goal and the range of the bar are fetched anew from the two managers.
 * Initialise must have run first, since the updates read the managers found there.
 */
#include "economy/view/currencies/sanctuary_score_view.h"

#include <algorithm>

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/texts/i_localisation_manager.h"
#include "engine/core/run/clock.h"
#include "engine/motion/tween.h"
#include "livestream/model/live_stream_power_level_manager.h"

void SanctuaryScoreView::Initialise(Container& container) {
  _powerLevelManager = &container.Get<LiveStreamPowerLevelManager>();
  _levelManager = &container.Get<LiveStreamLevelManager>();
  _localisationManager = &container.Get<ILocalisationManager>();
  _gameServerData = &container.Get<GameServerData>();
  _timeManager = &container.Get<TimeManager>();
  _showsPower = container.Get<ApplicationSettings>().EnableDeveloperFeatures;
  _group = Owner().Get<AlphaGroup>();
  _button->OnButtonTap.Add(*this, [this](IButtonView&) { OnLiveStreamRequested(); });
  // The remembered pair knows nothing of the language, so it is dropped to make the next ShowLevel
  // write the text again.
  _localisationManager->OnLanguageChanged.Add(*this, [this](SystemLanguage) { _written.reset(); });
}

void SanctuaryScoreView::SetScoreImmediate(float total, float recommendedScore, float lastRecommended) {
  // Goal and current value are set together, so nothing is left to glide.
  _scoreInterpolator.GoalValue = _scoreInterpolator.CurrentValue = total;
  _scores.AutoCompleteLevel = recommendedScore;
  _scores.MinLevel = lastRecommended;
  ShowLevel();
  ShowPower();
}

void SanctuaryScoreView::OnUpdate() {
  _scoreInterpolator.Update(Clock::Delta());
  if (Clock::Time() - _lastUpdate > 1) FetchPower();
  ShowLevel();
  ShowPower();
  MakeWayForBubbles();
}

void SanctuaryScoreView::FetchPower() {
  _lastUpdate = Clock::Time();
  SetScore(_powerLevelManager->CalculateTotalPowerLevel());
  _scores = _levelManager->GetCurrentRecommendedScoreRange();
}

void SanctuaryScoreView::ShowLevel() {
  const std::pair<int32_t, float> now(_gameServerData->SanctuaryData.Level,
                                      _showsPower ? _scoreInterpolator.CurrentValue : 0);
  // Without developer features the second value stays 0, so a gliding power doesn't cause a new
  // text each frame.
  if (std::exchange(_written, now) == now) return;
  _levelText->SetText(Format(_showsPower ? "{0} {1} DEBUG:({2})" : "{0} {1}",
                             {_localisationManager->GetString("LVL"), now.first, now.second}));
}

void SanctuaryScoreView::ShowPower() {
  const float range = _scores.AutoCompleteLevel - _scores.MinLevel;  // of no width at the last level: all is done
  const float share =
      range > 0 ? std::clamp((_scoreInterpolator.CurrentValue - _scores.MinLevel) / range, 0.f, 1.f) : 1;
  if (share >= 1) CallForAttention();
  if (_sliderFill) _sliderFill->Tint = gradient.At(share);
  // The bar keeps a visible stub: with a range of 100 to 300 and a power of 200 the share is 0.5
  // and the bar stands at 0.575.
  if (const float value = std::min(share * 0.85f + 0.15f, 1.f); value != _slider->Value()) _slider->SetValue(value);
}

void SanctuaryScoreView::CallForAttention() {
  const DateTime now = _timeManager->GetTime();
  if (NextAnimatedTime >= now) return;
  // Set before the boss level is asked about, so that question comes at most once in five minutes
  // and not in each frame with a full bar.
  NextAnimatedTime = now.AddMinutes(5);
  if (_levelManager->HasAvailableBossLevel()) Tween::PunchScale(Owner(), 0.1f, 3, 10, 1);
}

void SanctuaryScoreView::MakeWayForBubbles() {
  const bool isCovering = _dogBubbles.IsAnyUnder(*Owner().GetRect());
  _button->SetEnabled(!isCovering);
  _group->Alpha = isCovering ? DogBubbles::FadedAlpha : 1;
}
