#pragma once
#include "engine/core/data/described.h"

// The game's own switches in the remote settings: a second reading of the same text.
struct PlatformSettingsDataHollowmere {
  struct HollowmereSettings {
    bool disableBacktraceErrors = false;      // logged errors aren't reported
    bool disableBacktraceExceptions = false;  // nor exceptions
    DESCRIBE(disableBacktraceErrors, disableBacktraceExceptions)
  };
  struct InnerPlatformSettings {
    HollowmereSettings Hollowmere;
    DESCRIBE(Hollowmere)
  };
  struct InnerGameSettings {
    InnerPlatformSettings platformSettings;
    DESCRIBE(platformSettings)
  };

  InnerGameSettings settings;
  DESCRIBE(settings)
};
