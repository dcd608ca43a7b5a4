/*
 * Translates IDs both ways by searching the rows from the front, so the first match wins where an
 * ID is listed twice.
 */
#include "services/model/achievements/achievement_ids.h"

#include <algorithm>

#include "engine/core/log/log.h"

std::string AchievementIDs::GetGoogleIDFromInternalID(std::string_view id) const {
  if (const auto row = std::ranges::find(IDs, id, &Row::ID); row != IDs.end()) return row->ServiceID;
  Log::Warning(Format("Couldn't find Google achievement ID for \"{0}\"", {id}));
  // PlatformAchievementManager sends nothing for an achievement whose service ID is empty.
  return {};
}

std::string AchievementIDs::GetInternalIDFromGoogleID(std::string_view id) const {
  if (const auto row = std::ranges::find(IDs, id, &Row::ServiceID); row != IDs.end()) return row->ID;
  Log::Warning(Format("Couldn't find achievement ID for Google ID \"{0}\"", {id}));
  return {};
}
