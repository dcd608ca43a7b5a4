/*
 * Registers the classes behind videos, achievements, notifications and the video cat, together
 * with the settings they read. The functions don't call one another, so a composition root can
 * pick the ones it needs and choose the container for each. What the classes themselves fetch,
 * such as IAnalytics for the videos, has to be bound elsewhere.
 */
#include "services/services_installer.h"

#include "app/settings/read_settings.h"
#include "engine/scene/files/component_types.h"
#include "services/controller/cat/video_ad_offer_cat_controller.h"
#include "services/controller/cat/video_ad_offer_controller.h"
#include "services/controller/cat/video_ad_offer_reward_controller.h"
#include "services/model/achievements/achievement_ids.h"
#include "services/model/achievements/achievement_manager.h"
#include "services/model/achievements/leaderboard_manager.h"
#include "services/model/games_service/apple_services.h"
#include "services/model/games_service/platform_achievement_manager.h"
#include "services/model/games_service/platform_leaderboard_manager.h"
#include "services/model/notifications/push_notification_manager.h"
#include "services/model/videos/ad_settings.h"
#include "services/model/videos/rewarded_video_manager.h"
#include "services/model/videos/video_ad_player.h"
#include "services/view/cat/popup_video_cat_view.h"
#include "services/view/cat/video_ad_offer_cat_view.h"
#include "services/view/cat/video_ad_offer_reward_view.h"

void InstallVideoServices(Container& app) {
  // RewardedVideoManager::AppId picks the app key from these.
  BindSettings<AdSettings>(app, "ads");
  // Binding it doesn't start the ads: until InitializeAdvertisingManager is called, no real video
  // is available.
  app.Bind<RewardedVideoManager>();
  // Its constructor fetches the RewardedVideoManager, so the two belong in reach of one container.
  app.Bind<VideoAdPlayer>();
}

void InstallAchievements(Container& app) {
  BindSettings<AchievementIDs>(app, "achievement_ids");
  app.Bind<GameCenterManager>();
  app.Bind<LeaderboardManager>();
  app.Bind<PlatformSocialInitializer>();
  app.Bind<PlatformAchievementManager>();
  app.Bind<PlatformLeaderboardManager>();
  app.Bind<AchievementManager>(Container::When::Start);
}

void InstallNotifications(Container& scene) {
  BindSettings<PushNotificationSettings>(scene, "notifications");
  scene.Bind<PushNotificationManager, IPushNotificationScheduler>();
}

void InstallVideoCat(Container& sanctuary) {
  sanctuary.Bind<VideoAdOfferController, IVideoAdCat>();
  // Bound through factories, so that a controller can be made for a particular cat or gift.
  sanctuary.BindFactory<VideoAdOfferCatController::Factory, VideoAdOfferCatController>();
  sanctuary.BindFactory<VideoAdOfferRewardController::Factory, VideoAdOfferRewardController>();
}

void AddVideoCatComponents() {
  // A view that scene files are to create has to be listed here.
  ComponentTypes::Add<VideoAdOfferCatViewFactory, VideoAdOfferCatView, VideoAdOfferRewardViewFactory,
                      VideoAdOfferRewardView, PopupVideoCatView>();
}
