/*
 * Finds both rows by name below the owner on each call, tops them up together and moves the fill
 * through the Amount of the full row's image, at once or by a tween.
 */
#include "economy/view/reward_window/segmented_progress_bar_view.h"

#include "engine/motion/tween.h"
#include "engine/scene/drawing/image.h"

void SegmentedProgressBarView::SetBarSegmentsAndFill(int32_t numSegments, float startingFill) {
  Object& empty = *Owner().FindDeep("EmptyXPBarSegmentParent");
  // Only the empty row is counted, so both must start with equally many pieces: from 2 to 5, three
  // are added to each.
  while (std::ssize(empty.Children()) < numSegments) {
    _emptySegment.Copy(empty);
    _fullSegment.Copy(Mask().Owner());
  }
  SetFillAmount(startingFill);
}

float SegmentedProgressBarView::FillAmount() const { return Mask().Amount; }

void SegmentedProgressBarView::SetFillAmount(float amount) { Mask().SetAmount(amount); }

Task SegmentedProgressBarView::RunIncreaseAnimation(float endAmount, float barIncreaseTime, Ease easing,
                                                    bool waitForEnd) {
  const TweenRun increase = Tween::To(Mask(), &Image::Amount, endAmount, barIncreaseTime, easing);
  // Without waitForEnd the task ends without regard to whether endAmount is reached.
  if (waitForEnd) co_await increase;
}

Image& SegmentedProgressBarView::Mask() const { return *Owner().FindDeep("FullXPBarSegmentParent")->Get<Image>(); }
