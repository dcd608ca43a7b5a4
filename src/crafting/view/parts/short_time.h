#pragma once
#include "content/texts/i_localisation_manager.h"
#include "utility/values/time_span_extension.h"

// A duration as cards show it, in the player's language: "1 h 30 min".
inline std::string ShortTime(TimeSpan span, const ILocalisationManager& texts) {
  return TimeSpanExtension::ToDaysHoursHrsMinsSecsLocalised(span, texts.GetShortTimeSpanStrings());
}
