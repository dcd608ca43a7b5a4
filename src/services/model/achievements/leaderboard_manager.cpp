/*
 * Passes scores on to the platform's leaderboards once its sign-in has succeeded.
 */
#include "services/model/achievements/leaderboard_manager.h"

#include "services/model/games_service/platform_leaderboard_manager.h"

LeaderboardManager::LeaderboardManager(Container& container)
    : _platformLeaderboardManager(container.Get<PlatformLeaderboardManager>()) {}

void LeaderboardManager::DoSetup() {
  if (!LeaderBoardsEnabled) return;
  _platformLeaderboardManager.SetupAsync({*this, [this](bool isSignedIn) { _isCached = isSignedIn; }});
}

void LeaderboardManager::ReportScore(std::string_view id, int32_t score) {
  // Only the map's keys matter here: an unknown ID is dropped, and the start times are not
  // compared with anything.
  if (!LeaderBoardsEnabled || !_isCached || !_leaderboardStartTimes.contains(id)) return;
  _platformLeaderboardManager.UpdateScoreAsync(std::string(id), score);
}
