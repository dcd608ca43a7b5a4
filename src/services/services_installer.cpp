#include "services/services_installer.h"

#include "engine/outside/phone/i_rewarded_video_service.h"
#include "services/model/videos/rewarded_video_manager.h"
#include "services/model/videos/video_ad_player.h"

void InstallVideoServices(Container& app) {
  app.Bind<LocalRewardedVideoService, IRewardedVideoService>();
  app.Bind<RewardedVideoManager>();
  app.Bind<VideoAdPlayer>();
}
