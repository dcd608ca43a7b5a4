/*
 * Loads the player's achievements from the service and sends progress to it. LoadAchievementsAsync
 * fills the cache and sets the loaded flag; UpdateAchievementAsync needs both, and then chooses
 * between a percentage and a single unlock. Signing in is left to PlatformSocialInitializer, whose
 * answer also guards the use of _service, since without a service nobody counts as signed in.
 */
#include "services/model/games_service/platform_achievement_manager.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "services/model/games_service/platform_social_initializer.h"

PlatformAchievementManager::PlatformAchievementManager(Container& container)
    : _platformSocialInitializer(container.Get<PlatformSocialInitializer>()),
      _service(container.Find<IGamesService>()) {}

void PlatformAchievementManager::SetupAsync(Callback<bool> done, bool enableManualAuth) {
  _platformSocialInitializer.Setup({}, std::move(done), enableManualAuth);
}

void PlatformAchievementManager::EnsureAuthenticatedAsync(Callback<bool> done, bool enableManualAuth) {
  _platformSocialInitializer.EnsureAuthenticatedAsync(std::move(done), enableManualAuth);
}

void PlatformAchievementManager::LoadAchievementsAsync(Callback<bool> done) {
  if (!_platformSocialInitializer.IsAuthenticated()) {
    // Clearing the flag stops further updates and makes the dashboard go through sign-in and load
    // again.
    SetAchievementLoadState(false);
    return done(false);
  }
  const auto keep = [this, done](const std::vector<IGamesService::Achievement>& records) {
    // Rebuilt from nothing, so that records the service no longer lists don't linger.
    _achievementCacheAndroid.clear();
    for (const IGamesService::Achievement& record : records)
      if (!record.Id.empty()) _achievementCacheAndroid[record.Id] = record;
    // An empty list counts as not loaded, and done hears false.
    SetAchievementLoadState(!_achievementCacheAndroid.empty());
    done(_isAchievementListLoaded);
  };
  _service->LoadAchievements({*this, keep});
}

void PlatformAchievementManager::UpdateAchievementAsync(const AchievementDataItem& achievement) {
  if (!_platformSocialInitializer.IsAuthenticated() || !_isAchievementListLoaded) return;
  if (achievement.GooglePlayID.empty()) return;
  // The flag can also be set from outside through SetAchievementLoadState, so it alone doesn't
  // prove that there are records.
  if (_achievementCacheAndroid.empty())
    return Log::Warning(Format("[Achievements][Android] Skip update because cache is empty for {0} / {1}",
                               {achievement.ID, achievement.GooglePlayID}));
  const auto record = _achievementCacheAndroid.find(achievement.GooglePlayID);
  // An achievement that the cache lacks is still sent; only one known to be completed is skipped.
  if (record != _achievementCacheAndroid.end() && record->second.IsCompleted) return;
  // Keeps the division below from a zero target, and sends nothing for a deed not yet done.
  if (achievement.TargetValue < 1 || achievement.CurrentValue < 1) return;

  // Capped, so that 250 of 100 gives 100 and not 250. The cast comes before the division, or 25 of
  // 100 would give 0.
  const double percent = std::min(static_cast<double>(achievement.CurrentValue) / achievement.TargetValue * 100, 100.0);
  if (achievement.IsGoogleIncremental)
    ReportProgress(achievement, percent);
  else if (percent == 100)
    Unlock(achievement);
}

void PlatformAchievementManager::ReportProgress(const AchievementDataItem& achievement, double percent) {
  // The lambda keeps a copy of the achievement, because the caller's is a temporary that may be
  // gone when the answer comes.
  _service->ReportProgress(achievement.GooglePlayID, percent, [achievement, percent](bool isTaken) {
    Log::Plain(Format("{0} / {1} at {2}: {3}", {achievement.ID, achievement.GooglePlayID, percent,
                                                isTaken ? "Reported incremental achievement progress OK"
                                                        : "Failed to report incremental achievement progress"}));
  });
}

void PlatformAchievementManager::Unlock(const AchievementDataItem& achievement) {
  _service->Unlock(achievement.GooglePlayID, [achievement](bool isTaken) {
    Log::Plain(
        Format("{0} / {1}: {2}", {achievement.ID, achievement.GooglePlayID,
                                  isTaken ? "Reported achievement unlock OK" : "Failed to report achievement unlock"}));
  });
}

// Asks for the sign-in itself, so callers needn't check first; if it fails, no screen opens.
void PlatformAchievementManager::ShowAchievementsUIAsync() {
  const auto show = [this](bool isSignedIn) {
    if (isSignedIn) _service->ShowAchievements();
  };
  EnsureAuthenticatedAsync({*this, show}, true);
}
