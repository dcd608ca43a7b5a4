/*
 * Derives the goals from the winning power and the stream's length.
 */
#include "livestream/model/levels/live_stream_level_config.h"

#include <cmath>

#include "engine/core/values/values.h"

void LiveStreamLevelConfig::CalculateGoalScoreFromAutoComplete() {
  // Each goal is 1.4 times the one before: power 10 over 60 seconds gives 600, 840 and 1176.
  for (std::size_t i = 0; i < Goals.size(); ++i)
    Goals[i] = RoundToInt(AutoCompletePower * TotalTime * std::pow(1.4, i));
}
