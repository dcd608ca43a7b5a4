#pragma once
#include <cstdint>

// What the player can do for a dog in a stream. A request accepts an action whose bits lie within its own.
enum class LiveStreamActionType : int32_t { Feed = 1, Toy = 2, Pat = 4, Any = 7 };

constexpr bool Accepts(LiveStreamActionType asked, LiveStreamActionType done) {
  return (static_cast<int32_t>(done) & ~static_cast<int32_t>(asked)) == 0;
}
