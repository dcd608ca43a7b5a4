/*
 * Sends scores to the service and opens its leaderboard screen, both only while the player is
 * signed in. That check also guards _service, since without a service the initializer never
 * reports a sign-in.
 */
#include "services/model/games_service/platform_leaderboard_manager.h"

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/outside/phone/i_games_service.h"
#include "services/model/games_service/platform_social_initializer.h"

PlatformLeaderboardManager::PlatformLeaderboardManager(Container& container)
    : _platformSocialInitializer(container.Get<PlatformSocialInitializer>()),
      _service(container.Find<IGamesService>()) {}

void PlatformLeaderboardManager::SetupAsync(Callback<bool> done) {
  _platformSocialInitializer.Setup({}, std::move(done), true);
}

void PlatformLeaderboardManager::UpdateScoreAsync(const std::string& leaderboardID, int32_t score) {
  // A score that arrives while signed out is dropped, not kept for later.
  if (!_platformSocialInitializer.IsAuthenticated() || leaderboardID.empty()) return;
  // Captures copies and not this, so the answer needs neither the caller's string nor this object.
  _service->SubmitScore(leaderboardID, score, [leaderboardID, score](bool isTaken) {
    if (!isTaken)
      return Log::Warning("[PlatformLeaderboardManager] Failed to submit score to leaderboard " + leaderboardID);
    Log::Plain(Format("[PlatformLeaderboardManager] Successfully submitted score {0} to leaderboard {1}",
                      {score, leaderboardID}));
  });
}

void PlatformLeaderboardManager::ShowLeaderboardUIAsync(const std::string& leaderboardID) {
  // An empty ID is let through here, unlike in UpdateScoreAsync.
  if (_platformSocialInitializer.IsAuthenticated()) _service->ShowLeaderboard(leaderboardID);
}
