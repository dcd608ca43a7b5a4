#pragma once
#include <string>

#include "engine/core/callback.h"

struct VideoEventArgs {
  bool ShouldGiveReward = false;
  std::string Tag = {};  // who asked
};

// Videos that pay when they are watched. Looked for with Find: where there is no player, no video is ready.
class IVideoAdPlayer {
 public:
  virtual ~IVideoAdPlayer() = default;
  virtual bool IsVideoAvailable() const = 0;
  // Not answered when none can be played just now.
  virtual void ShowVideo(Callback<const VideoEventArgs&> onComplete, const std::string& requesterID) = 0;
};
