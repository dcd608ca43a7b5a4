#pragma once
#include <optional>
#include <utility>

#include "economy/view/currencies/dog_bubbles.h"
#include "economy/view/interfaces/i_score_view.h"
#include "engine/core/values/date_time.h"
#include "engine/core/values/gradient.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/progress_bar.h"
#include "livestream/model/live_stream_level_manager.h"
#include "ui/buttons/button_view.h"
#include "utility/curves/value_interpolator.h"

class GameServerData;
class LiveStreamPowerLevelManager;
class ILocalisationManager;
class TimeManager;

// The sanctuary's level, and how near its power has come to the next one. It follows both by itself, and pulses now
// and then while the boss stream is as good as won.
class SanctuaryScoreView : public Component, public virtual ISanctuaryScoreView {
 public:
  void SetScoreImmediate(float total, float recommendedScore, float lastRecommended) override;
  void SetScore(float total) override { _scoreInterpolator.GoalValue = total; }
  Color GetScoreColor() const { return _sliderFill ? _sliderFill->Tint : Color{1, 0, 0, 1}; }
  void CheckBubbleWithUI(std::string_view dogID, const RectTransform& bubble) { _dogBubbles.Note(dogID, bubble); }

  void Initialise(Container& container) override;
  void OnUpdate() override;

 private:
  void FetchPower();
  void ShowLevel();
  void ShowPower();
  void CallForAttention();
  void MakeWayForBubbles();

  Handle<ButtonView> _button;
  Handle<Label> _levelText;
  Handle<ProgressBar> _slider;
  Handle<Image> _sliderFill;
  Gradient gradient;

  Maybe<LiveStreamPowerLevelManager> _powerLevelManager;
  Maybe<LiveStreamLevelManager> _levelManager;
  Maybe<ILocalisationManager> _localisationManager;
  Maybe<GameServerData> _gameServerData;
  Maybe<TimeManager> _timeManager;
  bool _showsPower = false;  // as a number, for developers

  Handle<AlphaGroup> _group;
  DogBubbles _dogBubbles;
  ValueInterpolator _scoreInterpolator;
  SanctuaryPowerLevelRanges _scores;
  double _lastUpdate = 0;
  DateTime NextAnimatedTime;
  std::optional<std::pair<int32_t, float>> _written;  // the level and power that the text was made from
  DESCRIBE(_button, _levelText, _slider, _sliderFill, gradient)
};
