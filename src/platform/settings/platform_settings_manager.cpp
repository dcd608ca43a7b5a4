/*
 * Picks from the fetched settings what applies to this build's store, to a build number or to the
 * present moment. Most answers go through Record, which throws while Data is empty. Many are
 * references into Data, so they don't outlast its replacement by a new fetch.
 */
#include "platform/settings/platform_settings_manager.h"

#include <algorithm>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/core/values/date_time.h"
#include "engine/outside/device.h"

namespace {

// The end is exclusive: an item from 100 to 200 is active at 199 but no longer at 200.
bool IsActive(const CalendarItem& item) {
  const int64_t now = PlatformSettingsManager::GetUnixTimeStampNow();
  return item.startTime <= now && now < item.endTime;
}

}  // namespace

const PlatformSettingsData& PlatformSettingsManager::Record() const {
  if (!Data) throw InvalidOperationError("The remote settings haven't been fetched.");
  return *Data;
}

template <class Value>
const Value& PlatformSettingsManager::OfStore(const Value& amazon, const Value& android, const Value& ios) const {
  // The Amazon flag wins over whatever the device reports, and a device that isn't Android gets
  // the iOS value. The result refers to one of the arguments, so don't pass temporaries whose
  // result is kept.
  return _isAmazonBuild ? amazon : Device::Current().IsAndroid() ? android : ios;
}

float PlatformSettingsManager::MinVersion() const {
  const PlatformSettingsData& data = Record();
  return OfStore(data.min_version_amazon, data.min_version_android, data.min_version_ios);
}

float PlatformSettingsManager::RecommendedVersion() const {
  const PlatformSettingsData& data = Record();
  return OfStore(data.recommended_version_amazon, data.recommended_version_android, data.recommended_version_ios);
}

float PlatformSettingsManager::MaxAnalyticsBuild() const {
  if (!Data) return 9999999;
  return OfStore(Data->max_analytics_version_amazon, Data->max_analytics_version_android,
                 Data->max_analytics_version_ios);
}

const std::vector<DLCBuildVersionPair>& PlatformSettingsManager::BuildVersionList() const {
  const InnerSettings& settings = Record().settings;
  return OfStore(settings.dlcVersionsAmazon, settings.dlcVersionsAndroid, settings.dlcVersionsiOS);
}

const std::string& PlatformSettingsManager::StoreURL() const {
  const PlatformSettingsData& data = Record();
  // Doesn't use OfStore because there is a fourth case: a device that is neither iPhone nor
  // Android gets the web address.
  if (_isAmazonBuild) return data.store_url_amazon;
  const Device& device = Device::Current();
  return device.IsIPhone() ? data.store_url_ios : device.IsAndroid() ? data.store_url_android : data.store_url_web;
}

std::optional<std::string> PlatformSettingsManager::GetDLCVersion(int32_t currentBuildNumber) const {
  if (!Data) return std::nullopt;
  // A float holds whole numbers exactly up to 16777216, so build numbers to there compare without
  // rounding.
  const auto build = static_cast<float>(currentBuildNumber);
  std::optional<DLCBuildVersionPair> best;  // among equal ones the last
  // Takes the highest maxBuild that doesn't exceed the build, in whatever order the list comes.
  // With 100:"a", 200:"b" and 200:"c", build 150 gets "a", build 250 gets "c" and build 99 gets
  // none.
  for (const DLCBuildVersionPair& pair : BuildVersionList())
    if (pair.maxBuild <= build && (!best || pair.maxBuild >= best->maxBuild)) best = pair;
  Log::Plain(Format("BuildVersion: {0} <==requires==> DLC version: {1}",
                    {currentBuildNumber, best ? best->dlcVersion : std::string()}));
  return best ? std::optional(best->dlcVersion) : std::nullopt;
}

std::optional<std::string> PlatformSettingsManager::GetDLCEndPoint(int32_t currentBuildNumber) const {
  const std::optional<std::string> version = GetDLCVersion(currentBuildNumber);
  // The version is tested first: having one proves that Data is there, so it can be dereferenced.
  return version && Data->dlc_url ? std::optional(*Data->dlc_url + *version) : std::nullopt;
}

const std::vector<CalendarItem>& PlatformSettingsManager::GetHollowmereCalendars() const {
  return GetCalendarForGame(KettlewickGame::Hollowmere);
}

const std::vector<CalendarItem>& PlatformSettingsManager::GetCalendarForGame(KettlewickGame game) const {
  // Static, so that the reference returned for a game without a calendar stays valid.
  static const std::vector<CalendarItem> none;
  const auto& calendar = Record().settings.platformSettings.Hollowmere;
  return calendar && game == KettlewickGame::Hollowmere ? calendar->calendar : none;
}

bool PlatformSettingsManager::IsEventActiveForGame(KettlewickGame game) const {
  return std::ranges::any_of(GetCalendarForGame(game), IsActive);
}

CalendarEventType PlatformSettingsManager::GetActiveEventTypeForGame(KettlewickGame game) const {
  const std::vector<CalendarItem>& items = GetCalendarForGame(game);
  // When several items overlap, their order in the list decides, not their start times.
  const auto active = std::ranges::find_if(items, IsActive);
  if (active == items.end()) return CalendarEventType::None;
  // Any type other than the sale one counts as an event, unknown ones included.
  return active->type == KettlewickGameCalendar::EVENT_TYPE_SALE ? CalendarEventType::Bonus : CalendarEventType::Event;
}

int64_t PlatformSettingsManager::GetUnixTimeStampNow() { return DateTime::UtcNow().ToUnixSeconds(); }
