#pragma once
#include "quests/model/interaction_event_manager.h"
#include "services/model/achievements/achievement_ids.h"
#include "services/model/achievements/achievement_manager.h"
#include "services/model/games_service/platform_achievement_manager.h"
#include "services/model/games_service/platform_leaderboard_manager.h"
#include "services/model/games_service/platform_social_initializer.h"

// For a test with a container of its own: where deeds are reported, and the achievements that hear of them.
inline void BindDeeds(Container& container) {
  container.Bind<AchievementIDs>();
  container.Bind<PlatformSocialInitializer>();
  container.Bind<PlatformAchievementManager>();
  container.Bind<PlatformLeaderboardManager>();
  container.Bind<AchievementManager>();
  container.Bind<InteractionEventManager>();
}
