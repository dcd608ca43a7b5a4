#include "services/services_installer.h"

#include "services/model/videos/rewarded_video_manager.h"
#include "services/model/videos/video_ad_player.h"

void InstallVideoServices(Container& app) {
  app.Bind<RewardedVideoManager>();
  app.Bind<VideoAdPlayer>();
}
