#pragma once
#include <vector>

#include "engine/scene/drawing/label.h"
#include "engine/scene/files/references.h"
#include "engine/scene/widgets/progress_bar.h"

// A bar with a scale of its own between each two marks, so that rewards at 10, 50 and 400 points can stand evenly
// along it. Beyond the ends the first and the last piece go on.
//
//   _bar->SetSegments({{0, 0}, {0.5f, 100}, {1, 300}});
//   _bar->SetCurrentVolume(200);  // three quarters full
class SegmentedProgressBar : public Component {
 public:
  struct Segment {
    float TotalVisualFraction = 0;  // a place on the bar, 0 to 1
    float TotalVolume = 0;          // the amount that it stands for

    // 1 when y isn't before x, else -1. Throws when place and amount disagree about that.
    static int32_t Comparer(const Segment& x, const Segment& y);
    DESCRIBE(TotalVisualFraction, TotalVolume)
  };

  void SetSegments(std::vector<Segment> segments);  // two at least, ascending; seen with the next value

  float CurrentVolume() const { return _currentVolume; }
  void SetCurrentVolume(float volume);
  float VisualFraction() const { return _visualFraction; }
  void SetVisualFraction(float fraction);

  float GetVisualFractionForVolume(float volume) const;
  float GetVolumeForVisualFraction(float fraction) const;
  void UpdateVisual();

  void Initialise(Container& container) override;

 private:
  float Convert(float value, float Segment::* from, float Segment::* to) const;

  std::vector<Segment> _segments;
  float _currentVolume = 0, _visualFraction = 0;
  Handle<ProgressBar> _slider;  // either may be left out
  Handle<Label> _volumeText;
  DESCRIBE(_segments, _currentVolume, _slider, _volumeText)
};
