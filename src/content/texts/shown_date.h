#pragma once
#include "content/texts/i_localisation_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/values/date_time.h"

// A day as the player's language writes it: "5/12/26", in German "12.5.26".
inline std::string ShownDate(DateTime day, const ILocalisationManager& texts) {
  return Format(texts.GetString("SHORT_DAY_MONTH_YEAR"), {day.Month(), day.Day(), day.Year() % 100});
}
