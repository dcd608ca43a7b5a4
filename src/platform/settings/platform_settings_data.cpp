/*
 * Offline, strikes one OFFLINE_OK and one OFFLINE_NOPE from the stored errors themselves, so later
 * checks don't see them either.
 */
#include "platform/settings/platform_settings_data.h"

#include <algorithm>

#include "platform/constants.h"

bool PlatformSettingsData::HasErrors(bool inOfflineMode) {
  if (inOfflineMode)
    for (const int32_t error : {Constants::OFFLINE_OK, Constants::OFFLINE_NOPE})
      if (const auto found = std::ranges::find(errors, error); found != errors.end()) errors.erase(found);
  return HasErrors();
}
