#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/data/described.h"

// The remote settings as the platform server sends them. Client builds are compared as floats.

struct CalendarItem {
  std::string id;  // of a limited-time event
  std::string name;
  std::string type;  // "event" or "weekendBonus"
  std::string desc;
  std::string gameDesc;
  int64_t startTime = 0;  // Unix seconds, the first that belongs to it
  int64_t endTime = 0;    // and the first that doesn't
  std::string buffIcon;

  DESCRIBE(id, name, type, desc, gameDesc, startTime, endTime, buffIcon)
};

struct KettlewickGameCalendar {
  static constexpr std::string_view EVENT_TYPE_EVENT = "event";
  static constexpr std::string_view EVENT_TYPE_SALE = "weekendBonus";

  std::vector<CalendarItem> calendar;

  DESCRIBE(calendar)
};

struct DLCBuildVersionPair {
  float maxBuild = 0;  // the first build that this version is for, whatever the name says
  std::string dlcVersion;

  DESCRIBE(maxBuild, dlcVersion)
};

struct InnerPlatformSettings {
  std::optional<KettlewickGameCalendar> Hollowmere;

  DESCRIBE(Hollowmere)
};

struct InnerSettings {
  std::vector<DLCBuildVersionPair> dlcVersionsiOS;
  std::vector<DLCBuildVersionPair> dlcVersionsAndroid;
  std::vector<DLCBuildVersionPair> dlcVersionsAmazon;
  InnerPlatformSettings platformSettings;

  DESCRIBE(dlcVersionsiOS, dlcVersionsAndroid, dlcVersionsAmazon, platformSettings)
};

struct PlatformSettingsData {
  std::optional<std::string> dlc_url;
  std::vector<int32_t> errors;
  int32_t id = 0;
  bool maintenance = false;
  std::string name;
  int32_t version = 0;
  int64_t updated_on = 0;
  std::string update_desc;
  std::string store_url_amazon, store_url_android, store_url_ios, store_url_web;
  int64_t time = 0;
  float max_analytics_version_amazon = 0, max_analytics_version_android = 0, max_analytics_version_ios = 0;
  float min_version_amazon = 0, min_version_android = 0, min_version_ios = 0;
  float recommended_version_amazon = 0, recommended_version_android = 0, recommended_version_ios = 0;
  InnerSettings settings;

  bool HasErrors() const { return !errors.empty(); }
  bool HasErrors(bool inOfflineMode);  // in it, one of each code of an answer given offline is taken away

  DESCRIBE(dlc_url, errors, id, maintenance, name, version, updated_on, update_desc, store_url_amazon,
           store_url_android, store_url_ios, store_url_web, time, max_analytics_version_amazon,
           max_analytics_version_android, max_analytics_version_ios, min_version_amazon, min_version_android,
           min_version_ios, recommended_version_amazon, recommended_version_android, recommended_version_ios, settings)
};
