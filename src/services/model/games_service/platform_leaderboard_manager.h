#pragma once
#include <cstdint>
#include <string>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"

class IGamesService;
class PlatformSocialInitializer;

// The leaderboards of the games service, for a player who is signed in; for others nothing happens. App-wide.
class PlatformLeaderboardManager {
 public:
  explicit PlatformLeaderboardManager(Container& container);

  void SetupAsync(Callback<bool> done);  // signs in, and asks the player if need be
  void UpdateScoreAsync(const std::string& leaderboardID, int32_t score);
  void ShowLeaderboardUIAsync(const std::string& leaderboardID);  // "" for all of them

 private:
  PlatformSocialInitializer& _platformSocialInitializer;
  const Maybe<IGamesService> _service;  // there whenever somebody is signed in
};
