#pragma once
#include "utility/serializable/serializable_date_time.h"

// The last visit of the cat that offers something for watching a video.
struct VideoAdOfferData {
  SerializableDateTime LastAdOfferTime;
  bool WatchedLastOfferedAd = false;

  void SetAdOfferTime(DateTime time) { LastAdOfferTime = time; }
  void Clear() { *this = {.LastAdOfferTime = DateTime::MinValue()}; }
  DESCRIBE(LastAdOfferTime, WatchedLastOfferedAd)
};
