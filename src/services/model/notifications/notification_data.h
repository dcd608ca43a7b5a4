#pragma once
#include <cstdint>
#include <string>

// A notification that another feature wants sent.
struct NotificationData {
  int32_t Time = 0;       // seconds from now
  std::string Message;    // in the player's language
  bool SkipNight = true;  // a wish only: these never come at night
};
