#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/core/run/container.h"

class InteractionEventManager;
class ObservableListItemCount;
class PlatformAchievementManager;
class PlatformLeaderboardManager;
struct AchievementIDs;
struct ApplicationSettings;

// Counts the player's deeds in the saved game and tells the games service how far each achievement has come: at every
// deed, and all of them again after each sign-in, so that nothing is lost while signed out. App-wide; queues no save.
//
//   deed PET_ANY 100                     a line of build/drive; `phone` then lists the progress
class AchievementManager : public Tracked {
 public:
  explicit AchievementManager(Container& container);

  void UpdateInteractionEventManager(InteractionEventManager& bus);  // each scene's, in place of the one before
  void DoSetup();                                                    // signs in, once the game is loaded

  void ViewAchievementsDashboard();  // signs in first, if need be
  void ViewLeaderboardsDashboard();
  void RefreshAchivementCache();

 private:
  void SignInCallback(bool isSignedIn);
  void CheckAllAchievements();
  void HandleEventObserved(std::string_view eventID, int32_t eventCount);
  void CheckNumericAchievement(std::string_view eventID, int32_t total);
  void CheckAchievementCompletion(const std::string& achievementID, int32_t progress, int32_t target,
                                  bool isIncremental);

  const ApplicationSettings& _applicationSettings;
  const AchievementIDs& _achievementIDs;
  ObservableListItemCount& _totals;
  PlatformAchievementManager& _platformAchievementManager;
  PlatformLeaderboardManager& _platformLeaderboardManager;
  Handle<InteractionEventManager> _interactionEventManager;
};
