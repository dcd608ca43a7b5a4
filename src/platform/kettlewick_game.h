#pragma once
#include <cstdint>

// The maker's games. News is tagged with these names.
enum class KettlewickGame : int32_t {
  GoosePatrol,
  TeaAtFour,
  SlowPost,
  PrizeMarrow,
  Hollowmere,
  NightFerry,
  SockDrawer,
  HedgeHotel,
  KiteWeather,
  OwlLibrary,
  BeeBorough
};
