#pragma once
#include <optional>

// Whether the disk that holds the data folder takes a few more saved games. Whoever fails to keep something asks
// here, to tell the player the reason.
struct DiskRoom {
  static bool IsLeft();
  static inline std::optional<bool> Pretended;  // by a test: when set, this counts
};
