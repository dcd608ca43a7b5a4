#pragma once
#include "engine/outside/phone/local/local_rewarded_video_service.h"
#include "engine/scene/objects/scene.h"
#include "services/model/videos/rewarded_video_manager.h"

// Spares a test the first ten seconds: from the next frame on there are videos, of a fifth of a second each.
inline void HaveShortVideos() {
  Scenes::App().Get<LocalRewardedVideoService>().Seconds = 0.2f;
  Scenes::App().Get<RewardedVideoManager>().InitializeAdvertisingManager();
}
