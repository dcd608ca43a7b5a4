#pragma once
#include <map>
#include <string>

#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"
#include "engine/outside/phone/i_games_service.h"
#include "services/model/games_service/achievement_data_item.h"

class PlatformSocialInitializer;

// The player's achievements at the games service. Nothing is sent before the sign-in and the load have succeeded, and
// what the service answers is only logged. App-wide.
class PlatformAchievementManager : public Tracked {
 public:
  explicit PlatformAchievementManager(Container& container);

  void SetupAsync(Callback<bool> done, bool enableManualAuth);  // signs in
  void EnsureAuthenticatedAsync(Callback<bool> done, bool enableManualAuth);

  void LoadAchievementsAsync(Callback<bool> done);
  bool IsAchievementListLoaded() const { return _isAchievementListLoaded; }
  void SetAchievementLoadState(bool succeeded) { _isAchievementListLoaded = succeeded; }

  void UpdateAchievementAsync(const AchievementDataItem& achievement);  // the banner is the service's own affair
  void ShowAchievementsUIAsync();                                       // signs in first, if need be
  void ResetAchievementsAsync() {}                                      // the service keeps what is earned

 private:
  void ReportProgress(const AchievementDataItem& achievement, double percent);
  void Unlock(const AchievementDataItem& achievement);

  PlatformSocialInitializer& _platformSocialInitializer;
  const Maybe<IGamesService> _service;                                         // there whenever somebody is signed in
  std::map<std::string, IGamesService::Achievement> _achievementCacheAndroid;  // as last loaded, by the service's ID
  bool _isAchievementListLoaded = false;
};
