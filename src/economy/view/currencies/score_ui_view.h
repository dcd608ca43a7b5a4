/*
 * Declares a counter that can change in two ways: at once, or by a count that runs over several
 * frames. The overloads of UpdateScore differ in whether a cap is given and whether the change
 * comes from a place in the world; they lead to the same private methods, where a missing cap is
 * an empty optional. The remembered score and cap outlast a count, so that the block can be drawn
 * again.
 */
#pragma once
#include <optional>
#include <string>

#include "content/rows/rewards/reward_types.h"
#include "economy/view/currencies/dog_bubbles.h"
#include "economy/view/currencies/item_fly_view.h"
#include "economy/view/interfaces/i_score_view.h"
#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/alpha_group.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/widgets/progress_bar.h"

struct IAudioInterface;

// The counter of coins, with a bar for their cap, or that of gems. It is a button, too.
class ScoreUIView : public Component, public virtual IScoreView {
 public:
  void SetScoreImmediate(int32_t score) override { SetAtOnce(score, {}); }
  void SetScoreImmediate(int32_t score, int32_t cap) override { SetAtOnce(score, cap); }
  void UpdateScore(std::string_view scoreType, int32_t score) override;
  void UpdateScore(std::string_view scoreType, int32_t score, int32_t cap) override;
  // This one and the next take their start from the caller and leave _currentScore untouched; the
  // two above start from _currentScore and replace it.
  void UpdateScore(std::string_view scoreType, int32_t from, int32_t to, Vector3 position) override;
  void UpdateScore(std::string_view scoreType, int32_t from, int32_t to, int32_t cap, Vector3 position) override;
  void ShowFullDisplay(Vector3 position) override;

  // The score last set, which the label may not have reached yet.
  int32_t ScoreValue() const override { return _currentScore; }
  Object& GetTransform() const override { return _iconImage->Owner(); }
  Object& GetSelfTransform() const override { return Owner(); }
  void CheckBubbleWithUI(std::string_view dogID, const RectTransform& bubble) { _dogBubbles.Note(dogID, bubble); }

  void Initialise(Container& container) override;
  void OnUpdate() override;

 private:
  using Cap = std::optional<int32_t>;

  void SetAtOnce(int32_t score, Cap cap);
  void CountTo(int32_t score, Cap cap);
  void FlyInAndCount(std::string_view scoreType, int32_t from, int32_t to, Cap cap, Vector3 position);
  void HandleBigEffect(RewardTypes type, Vector3 position, int32_t count);
  void ShowGain(int32_t gain, Vector3 position);
  Task CountUp(int32_t from, int32_t to, Cap cap, bool waitsForFlyIn);
  Task ShowAmountPopup(std::string text, Vector3 position);
  void Show(int32_t score, Cap cap);
  void PlayScoreAudio(std::string_view scoreType, int32_t gain) const;

  // The one type whose big effects this block answers; HandleBigEffect drops the rest.
  RewardTypes _type = RewardTypes::Unknown;
  Handle<Label> _scoreText;
  Handle<ClipPlayer> _iconImage;
  Handle<ItemFlyView> itemFlyView;
  Template _amountPopup;  // comes to lie beside the block, so that it doesn't fade with it
  // Read from 0 to 1 over the life of a popup.
  Curve AmountScaleCurve;
  Handle<ProgressBar> _slider;  // these four only where there is a cap
  Handle<Image> _fillImage;
  Handle<Object> _iconCapped;
  Handle<Label> _capText;

  Maybe<IAudioInterface> _audioInterface;
  Handle<AlphaGroup> _group;
  int32_t _currentScore = 0;
  // Empty for a counter without a cap; kept for the redraw when the language changes.
  Cap _cap;
  // Kept so that a newer change can stop it; two counts at once would write over each other's
  // number.
  TaskRun _countUp;
  DogBubbles _dogBubbles;
  float _sinceBubbleCheck = 0;
  DESCRIBE(_type, _scoreText, _iconImage, itemFlyView, _amountPopup, AmountScaleCurve, _slider, _fillImage, _iconCapped,
           _capText)
};
