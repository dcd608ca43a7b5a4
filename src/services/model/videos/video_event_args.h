#pragma once
#include <cstdint>
#include <string>

enum class VideoResult : int32_t { Completed, Interrupted, Error };

// How a video has ended.
struct VideoEventArgs {
  VideoResult Result = VideoResult::Error;
  bool ShouldGiveReward = false;  // all that callers need
  std::string Tag = {};           // who asked
};
