/*
 * Adds observed deeds to the saved totals and turns them into progress reports. An event from the
 * scene's bus is sorted into story or counted deed, added to its total, and compared with its
 * targets by way of CheckAchievementCompletion, which hands the result to
 * PlatformAchievementManager. That one drops reports until its list is loaded, so
 * CheckAllAchievements goes through the totals again after a load. With EnableAchievements off,
 * neither the bus nor the sign-in is hooked up.
 */
#include "services/model/achievements/achievement_manager.h"

#include <algorithm>

#include "app/settings/application_settings.h"
#include "app/state/game_server_data.h"
#include "engine/core/log/log.h"
#include "quests/model/interaction_event_manager.h"
#include "services/model/achievements/achievement_ids.h"
#include "services/model/games_service/platform_achievement_manager.h"
#include "services/model/games_service/platform_leaderboard_manager.h"

namespace {

// Reached by so many of one deed; its ID is the deed's, "_" and the target.
struct NumericAchievement {
  std::string_view EventID;
  int32_t Target;
  // If true, each step is reported as a percentage; if false, nothing is sent until the target is
  // reached.
  bool IsIncremental = true;
};

// A deed may have several rows, each an achievement of its own. A new row also needs its deed in
// NumericEventIDs and its ID in the settings table, or nothing reaches the service.
constexpr NumericAchievement NumericAchievements[] = {
    {AchievementIDs::FINISH_BAKE, 1, false},    {AchievementIDs::FINISH_BAKE, 100},
    {AchievementIDs::FINISH_CRAFT, 1, false},   {AchievementIDs::FINISH_CRAFT, 100},
    {AchievementIDs::FINISH_QUEST, 1, false},   {AchievementIDs::FINISH_QUEST, 100},
    {AchievementIDs::COLLECT_DONATION, 10'000}, {AchievementIDs::PET_DOG, 100},
    {AchievementIDs::PET_DOG, 1'000},           {AchievementIDs::FEED_DOG, 50},
    {AchievementIDs::FEED_DOG, 1'000},          {AchievementIDs::GIVE_TOY, 80},
    {AchievementIDs::GIVE_TOY, 1'000},          {AchievementIDs::PROFILE_POST, 10, false},
    {AchievementIDs::COLLECT_HC, 100},          {AchievementIDs::COLLECT_HC, 1'000},
    {AchievementIDs::COLLECT_HC, 10'000},       {AchievementIDs::COLLECT_SC, 500},
    {AchievementIDs::COLLECT_SC, 5'000},        {AchievementIDs::COLLECT_SC, 50'000, false},
};

bool IsNumeric(std::string_view eventID) { return std::ranges::count(AchievementIDs::NumericEventIDs, eventID) > 0; }

// The end of such a story is an achievement of the deed's own ID.
bool IsTrackedYarn(std::string_view eventID) {
  // "YARN_FINISH_MackC1P4" leaves "MackC1P4", which is tracked. The prefix is tested first, so
  // substr never starts beyond the end.
  constexpr std::string_view Finish = "YARN_FINISH_";
  return eventID.starts_with(Finish) &&
         std::ranges::count(AchievementIDs::TrackedYarnIDs, eventID.substr(Finish.size())) > 0;
}

}  // namespace

AchievementManager::AchievementManager(Container& container)
    : _applicationSettings(container.Get<ApplicationSettings>()),
      _achievementIDs(container.Get<AchievementIDs>()),
      _totals(container.Get<GameServerData>().AchievementProgressData.AchievementEventProgress),
      _platformAchievementManager(container.Get<PlatformAchievementManager>()),
      _platformLeaderboardManager(container.Get<PlatformLeaderboardManager>()) {}

void AchievementManager::UpdateInteractionEventManager(InteractionEventManager& bus) {
  if (!_applicationSettings.EnableAchievements) return;
  // Leaving the earlier bus first keeps its deeds from being counted here as well.
  if (_interactionEventManager)
    _interactionEventManager->OnEventObserved.Remove<&AchievementManager::HandleEventObserved>(*this);
  _interactionEventManager = &bus;
  bus.OnEventObserved.Add<&AchievementManager::HandleEventObserved>(*this);
}

void AchievementManager::DoSetup() {
  if (!_applicationSettings.EnableAchievements) return;
  _platformAchievementManager.SetupAsync({*this, [this](bool isSignedIn) { SignInCallback(isSignedIn); }}, true);
}

void AchievementManager::SignInCallback(bool isSignedIn) {
  if (!isSignedIn) return Log::Plain("AchievementManager: Failed to authenticate");
  Log::Plain("AchievementManager: Successful SocialAuthenticatation");
  // The load's own result can be ignored: after a failed one the platform manager drops the
  // reports that follow.
  _platformAchievementManager.LoadAchievementsAsync({*this, [this](bool) { CheckAllAchievements(); }});
}

// Reports saved totals without changing them, so it can be repeated without counting a deed twice.
void AchievementManager::CheckAllAchievements() {
  for (const auto& total : _totals) {
    if (IsTrackedYarn(total.K)) CheckAchievementCompletion(total.K, total.V, 1, false);
    if (IsNumeric(total.K)) CheckNumericAchievement(total.K, total.V);
  }
}

void AchievementManager::HandleEventObserved(std::string_view eventID, int32_t eventCount) {
  if (IsTrackedYarn(eventID)) {
    // The story goes into the totals too, so that an end reached while signed out is found by
    // CheckAllAchievements later.
    _totals.Increment(eventID, eventCount);
    // With a target of 1, the count of this event is enough and the total isn't needed.
    CheckAchievementCompletion(std::string(eventID), eventCount, 1, false);
  } else if (IsNumeric(eventID)) {
    _totals.Increment(eventID, eventCount);
    // Read after the increment, so that this deed is included: a total of 99 and one more meets a
    // target of 100.
    CheckNumericAchievement(eventID, _totals.GetCount(eventID));
  }
}

// Reports to every target of the deed, reached or not. A PET_DOG total of 250 goes out against
// both 100 and 1'000, which the platform manager turns into 100 and 25 percent.
void AchievementManager::CheckNumericAchievement(std::string_view eventID, int32_t total) {
  for (const auto& [deed, target, isIncremental] : NumericAchievements)
    if (deed == eventID) CheckAchievementCompletion(Format("{0}_{1}", {deed, target}), total, target, isIncremental);
}

void AchievementManager::CheckAchievementCompletion(const std::string& achievementID, int32_t progress, int32_t target,
                                                    bool isIncremental) {
  _platformAchievementManager.UpdateAchievementAsync(
      {.ID = achievementID,
       .GooglePlayID = _achievementIDs.GetGoogleIDFromInternalID(achievementID),
       .CurrentValue = progress,
       .TargetValue = target,
       .IsGoogleIncremental = isIncremental});
}

// --- the service's screens

// Who signs in only now is caught up with first, or the list would show less than has been earned.
void AchievementManager::ViewAchievementsDashboard() {
  // Runs whether or not the load succeeded, so the service's screen is opened either way.
  const auto show = [this](bool) {
    CheckAllAchievements();
    _platformAchievementManager.ShowAchievementsUIAsync();
  };
  // Nothing to catch up with here: since the load, each deed has been reported as it happened.
  if (_platformAchievementManager.IsAchievementListLoaded())
    return _platformAchievementManager.ShowAchievementsUIAsync();
  const auto load = [this, show](bool isSignedIn) {
    // If the player doesn't sign in, no screen opens. The lambda holds its own copy of show, as
    // the answer may come after this method has returned.
    if (isSignedIn) _platformAchievementManager.LoadAchievementsAsync({*this, show});
  };
  _platformAchievementManager.EnsureAuthenticatedAsync({*this, load}, true);
}

void AchievementManager::ViewLeaderboardsDashboard() {
  Log::Plain("ViewLeaderboardsDashboard() Called");
  // Unlike the achievements screen, this starts no sign-in; without one the call does nothing.
  _platformLeaderboardManager.ShowLeaderboardUIAsync("");
}

void AchievementManager::RefreshAchivementCache() { _platformAchievementManager.ResetAchievementsAsync(); }
