/*
 * Looks at the time left in every update, but writes the label only when the whole second has
 * changed.
 */
#include "events/common/view/remaining_time_view.h"

#include "content/texts/i_localisation_manager.h"
#include "content/texts/short_time.h"
#include "utility/values/time_span_extension.h"

void RemainingTimeView::Initialise(Container& container) {
  _remainingTimeProvider = &container.Get<IRemainingTimeProvider>();
  _localisationManager = &container.Get<ILocalisationManager>();
}

void RemainingTimeView::OnUpdate() {
  // Time past the end counts as 0. As _shownSeconds starts empty, the first update writes a text
  // even then.
  const TimeSpan left = std::max(_remainingTimeProvider->GetRemainingTime(), TimeSpan());
  const int64_t seconds = left.Ticks / TimeSpan::TicksPerSecond;
  if (std::exchange(_shownSeconds, seconds) == seconds) return;
  _text->SetText(_useHrsMinsSec ? ShortTime(left, *_localisationManager) : TimeSpanExtension::ToPrettyString(left));
}
