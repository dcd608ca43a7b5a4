/*
 * Translates between an amount and a place on the bar, along straight pieces between marks. Either
 * setter takes one of the two values, derives the other through Convert and then shows both, so
 * they agree after each call. Convert relies on at least two marks in ascending order; Initialise
 * completes and checks those of the scene file before the first value is shown.
 */
#include "ui/widgets/segmented_progress_bar.h"

#include "content/texts/shown_number.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

namespace {

// Equal neighbours pass, because a piece of no length is allowed.
void CheckAscending(float value, float before) {
  if (value < before)
    throw InvalidOperationError(Format("Sequence must contain ascending values. {0} < {1}", {value, before}));
}

}  // namespace

int32_t SegmentedProgressBar::Segment::Comparer(const Segment& x, const Segment& y) {
  const bool isVolumeInOrder = y.TotalVolume >= x.TotalVolume;
  if (isVolumeInOrder != (y.TotalVisualFraction >= x.TotalVisualFraction)) {
    throw InvalidOperationError(
        "Failed to compare SegmentedprogressBar segments due to inconsistent ordering of visual fraction and total "
        "volume. E.G., a.TotalVolume > b.TotalVolume but a.TotalVisualFraction < b.TotalVisualFraction, and thus cant "
        "be sorted.");
  }
  // Equal segments give 1 whichever of them comes first; there is no 0.
  return isVolumeInOrder ? 1 : -1;
}

// Completes and checks what the scene file says.
void SegmentedProgressBar::Initialise(Container&) {
  // An empty list becomes a plain scale from 0 to 1. A single mark gets (0, 0) put before it, so
  // that {0.5, 100} alone gives one piece from 0 to 100 on half the bar.
  if (_segments.size() < 2) _segments = {Segment{0, 0}, _segments.empty() ? Segment{1, 1} : _segments.front()};
  for (std::size_t i = 1; i < _segments.size(); ++i) {
    CheckAscending(_segments[i].TotalVisualFraction, _segments[i - 1].TotalVisualFraction);
    CheckAscending(_segments[i].TotalVolume, _segments[i - 1].TotalVolume);
  }
  // Comes after the checks, as it derives the fraction from the marks and shows the volume that
  // the scene file gave.
  SetCurrentVolume(_currentVolume);
}

void SegmentedProgressBar::SetSegments(std::vector<Segment> segments) {
  // The count alone is checked here; the ascending order is the caller's duty. Convert would step
  // outside the list with fewer than two.
  if (segments.size() < 2)
    throw InvalidOperationError("Sequence must contain at least 2 segments. First segment should usually be (0,0)");
  _segments = std::move(segments);
}

void SegmentedProgressBar::SetCurrentVolume(float volume) {
  _currentVolume = volume;
  _visualFraction = GetVisualFractionForVolume(volume);
  UpdateVisual();
}

void SegmentedProgressBar::SetVisualFraction(float fraction) {
  _visualFraction = fraction;
  _currentVolume = GetVolumeForVisualFraction(fraction);
  UpdateVisual();
}

void SegmentedProgressBar::UpdateVisual() {
  if (_slider) _slider->SetValue(_visualFraction);
  if (_volumeText) _volumeText->SetText(ShownNumber(_currentVolume));
}

float SegmentedProgressBar::GetVisualFractionForVolume(float volume) const {
  return Convert(volume, &Segment::TotalVolume, &Segment::TotalVisualFraction);
}

float SegmentedProgressBar::GetVolumeForVisualFraction(float fraction) const {
  return Convert(fraction, &Segment::TotalVisualFraction, &Segment::TotalVolume);
}

// A piece of no length, as between two rewards of one price, is a jump.
float SegmentedProgressBar::Convert(float value, float Segment::* from, float Segment::* to) const {
  // Finds the end of the piece that holds the value. The search leaves out the first mark and
  // falls back on the last, so there is a mark before the one found, and values beyond either end
  // use the outermost piece.
  const auto end = std::find_if(_segments.begin() + 1, _segments.end() - 1,
                                [&](const Segment& segment) { return segment.*from > value; });
  const Segment &a = *(end - 1), &b = *end;
  // Keeps the division below from a zero length. With {0, 0}, {0.5, 100}, {1, 100} a volume of 100
  // finds the last piece, isn't below its start, and so gives 1.
  if (a.*from == b.*from) return value < a.*from ? a.*to : b.*to;
  // With {0, 0}, {0.5, 100}, {1, 300} a volume of 200 gives 0.5 + 100 / 200 * 0.5 = 0.75. Nothing
  // is clamped: 400 gives 1.25.
  return a.*to + (value - a.*from) / (b.*from - a.*from) * (b.*to - a.*to);
}
