#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <string_view>

#include "engine/core/run/container.h"

class PlatformLeaderboardManager;

// The game's two leaderboards. They are switched off, and while they are nothing here has any effect. App-wide.
//
//   _leaderboardManager.ReportScore(LeaderboardManager::LIVESTREAM_LEADERBOARD_ID, comboScore);
class LeaderboardManager : public Tracked {
 public:
  static constexpr bool LeaderBoardsEnabled = false;
  static constexpr std::string_view LIVESTREAM_LEADERBOARD_ID = "LIVESTREAM", DONATION_LEADERBOARD_ID = "DONATIONS";

  explicit LeaderboardManager(Container& container);

  void DoSetup();
  void ReportScore(std::string_view id, int32_t score);
  void ShowLeaderboardUI() {}

 private:
  static constexpr int64_t FirstSeason = 1'756'681'200;  // 2025-08-31 23:00 UTC

  PlatformLeaderboardManager& _platformLeaderboardManager;
  const std::map<std::string_view, int64_t> _leaderboardStartTimes{{LIVESTREAM_LEADERBOARD_ID, FirstSeason},
                                                                   {DONATION_LEADERBOARD_ID, FirstSeason}};
  bool _isCached = false;  // signed in, so that scores can be sent
};
