#pragma once
#include <string_view>
#include <vector>

#include "engine/motion/clip_player.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/layout/rect_transform.h"
#include "ui/animated/scale_in_out_view.h"

// A meter of affection that pops up: three bars fill one after the other, each with a happier face, the last two
// with what they multiply by.
//
//   _meter->ShowIndefinite({});
//   _meter->UpdateAffection(1.2f);
// Nothing in the game uses it yet.
class AffectionView : public ScaleInOutView {
 public:
  static constexpr float MIN_BAR_SPEED = 0.1f, BAR_SPEED = 2;

  Handle<Label> Title;  // optional
  Handle<Object> AffectionRoot;
  Handle<ClipPlayer> PumpAnimation;
  float AffectionTarget = 0;

  void SetTitle(std::string_view title);
  void SetAffection(float value);  // at once
  void UpdateAffection(float to) { AffectionTarget = to; }
  void UpdateAffection(float, float to) { AffectionTarget = to; }
  static int32_t AffToSegment(float aff);

  void Initialise(Container& container) override;
  void OnUpdate() override;

 private:
  void MoveBars();
  float CalcAndUpdateBarDelta(int32_t bar, float newAffection, bool animate);
  Task Pump();
  int32_t BarCount() const { return static_cast<int32_t>(_barStarts.size()); }

  Handle<Object> _emoteBg;
  Handle<Label> _barInfo;
  std::vector<Handle<Object>> _emoteFaces;  // these four by bar
  std::vector<Handle<RectTransform>> _afBarFill;
  std::vector<float> _barStarts{0, 1, 1.5f}, _barSizes{1, 0.5f, 0.5f};
  State _defaultState = State::Hidden;

  float _emoteRotateSpd = 0.1f;  // degrees a frame
  float _currentAffection = 0;
  TaskRun _pump;
  DESCRIBE_MORE(ScaleInOutView, Title, AffectionRoot, PumpAnimation, _emoteBg, _barInfo, _emoteFaces, _afBarFill,
                _barStarts, _barSizes, _defaultState)
};
