#pragma once
#include "engine/core/run/task.h"
#include "engine/core/values/easing.h"
#include "engine/scene/files/references.h"

class Image;

// A bar of equal pieces: a row of empty ones, and over it a row of full ones of which a mask shows a share.
//
//   _bar->SetBarSegmentsAndFill(5, 0.2f);
//   co_await _bar->RunIncreaseAnimation(0.6f, 1.5f, Ease::OutCubic, true);
class SegmentedProgressBarView : public Component {
 public:
  void SetBarSegmentsAndFill(int32_t numSegments, float startingFill);  // never takes pieces away
  float FillAmount() const;
  void SetFillAmount(float amount);
  Task RunIncreaseAnimation(float endAmount, float barIncreaseTime, Ease easing, bool waitForEnd);

 private:
  Image& Mask() const;

  Template _emptySegment, _fullSegment;
  DESCRIBE(_emptySegment, _fullSegment)
};
