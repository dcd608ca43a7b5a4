#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/lifetime.h"
#include "platform/settings/platform_settings_data.h"

enum class CalendarEventType : int32_t { Event, Bonus, None };

// Answers for this build's store what the remote settings say. Except where noted, a record must be
// there: the load sequence stops without one.
class PlatformSettingsManager {
 public:
  std::optional<PlatformSettingsData> Data;  // set by the load sequence after each fetch

  void Initialise(bool isAmazonBuild) { _isAmazonBuild = isAmazonBuild; }

  int32_t ServerVersion() const { return Record().version; }
  bool ServerVersionHasValue() const { return ServerVersion() > 0; }
  float MinVersion() const;
  float RecommendedVersion() const;
  float MaxAnalyticsBuild() const;  // 9999999 without a record
  const std::vector<DLCBuildVersionPair>& BuildVersionList() const;
  const std::string& StoreURL() const;

  std::optional<std::string> GetDLCVersion(int32_t currentBuildNumber) const;
  std::optional<std::string> GetDLCEndPoint(int32_t currentBuildNumber) const;  // base address and version, unseparated

  const std::vector<CalendarItem>& GetHollowmereCalendars() const;                         // empty without a calendar
  Maybe<const std::vector<CalendarItem>> GetCalendarForGame(std::string_view game) const;  // none for other games
  bool IsEventActiveForGame() const;
  CalendarEventType GetActiveEventTypeForGame() const;  // of the first that is active

  static int64_t GetUnixTimeStampNow();

 private:
  const PlatformSettingsData& Record() const;
  template <class Value>
  const Value& OfStore(const Value& amazon, const Value& android, const Value& ios) const;

  bool _isAmazonBuild = false;
};
