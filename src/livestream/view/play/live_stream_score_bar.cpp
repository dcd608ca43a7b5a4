/*
 * Lets a shown share of the score run after CurrentScore frame by frame, and feeds bar, text and
 * goal effects from that one share so that they agree.
 */
#include "livestream/view/play/live_stream_score_bar.h"

#include <algorithm>

#include "content/texts/shown_number.h"
#include "engine/core/data/text.h"
#include "engine/core/run/clock.h"
#include "engine/core/values/values.h"

void LiveStreamScoreBar::SetGoals(std::vector<int32_t> goals) {
  _goals = std::move(goals);
  GoalPositioner->SetGoals(_goals);
}

void LiveStreamScoreBar::OnUpdate() {
  GoalPositioner->SetGoals(_goals);
  if (_goals.empty()) return;

  const float before = _movingScore, target = ShareOf(CurrentScore);
  // At 0.5 away the rate is 2 a second; within 0.05 the floor of 0.2 holds, so the bar arrives
  // instead of creeping.
  const float step = std::max(MIN_RATE, RATE_MULT * (target - before)) * Clock::Delta();
  // No step is negative, so a score that falls is followed at once.
  _movingScore = std::min(target, before + step);
  ScoreBar->SetValue(std::min(_movingScore, 1.f));
  CelebrateGoalsPassedSince(before);
  scoreText->SetText(Format(
      "{0}/{1}", {ShownNumber(RoundToInt(_movingScore * static_cast<float>(MaxScore()))), ShownNumber(GoalScore())}));
}

float LiveStreamScoreBar::ShareOf(float score) const { return score / static_cast<float>(std::max(MaxScore(), 1)); }

void LiveStreamScoreBar::CelebrateGoalsPassedSince(float before) const {
  for (std::size_t i = 0; i < std::min(_goals.size(), GoalsReached.size()); ++i) {
    const float mark = ShareOf(static_cast<float>(_goals[i]));
    if (before < mark && _movingScore >= mark) GoalsReached[i].Do();
  }
}
