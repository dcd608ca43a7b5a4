#pragma once
#include <vector>

#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/progress_bar.h"
#include "livestream/view/play/live_stream_goal_positioner.h"

// A stream's score on its way to the goals. The bar runs after the score, and celebrates each goal as it passes it.
//
//   _scoreBar->SetGoals(config.Goals);
//   _scoreBar->CurrentScore = result.Score;
class LiveStreamScoreBar : public Component {
 public:
  static constexpr float MIN_RATE = 0.2f, RATE_MULT = 4;  // of the bar and of the way that is left, a second

  float CurrentScore = 0;

  const std::vector<int32_t>& Goals() const { return _goals; }
  void SetGoals(std::vector<int32_t> goals);  // rising
  int32_t GoalScore() const { return _goals.at(0); }
  int32_t MaxScore() const { return _goals.at(_goals.size() - 1); }
  float MovingScore() const { return _movingScore; }  // what is shown, as a share of MaxScore

  void OnUpdate() override;

 private:
  struct GoalActions {
    Actions Do;
    DESCRIBE(Do)
  };

  float ShareOf(float score) const;
  void CelebrateGoalsPassedSince(float before) const;

  Handle<ProgressBar> ScoreBar;
  Handle<LiveStreamGoalPositioner> GoalPositioner;
  Handle<Label> scoreText;
  std::vector<GoalActions> GoalsReached;

  std::vector<int32_t> _goals;
  float _movingScore = 0;
  DESCRIBE(ScoreBar, GoalPositioner, scoreText, GoalsReached)
};
