#pragma once
#include "content/texts/i_localisation_manager.h"
#include "utility/values/time_span_extension.h"

// A duration as cards show it, in the player's language: "1 h 30 min"; "0 s" when none is left.
inline std::string ShortTime(TimeSpan span, const ILocalisationManager& texts) {
  const auto units = texts.GetShortTimeSpanStrings();
  const std::string text = TimeSpanExtension::ToDaysHoursHrsMinsSecsLocalised(span, units);
  return text.empty() ? "0" + units.back() : text;
}
