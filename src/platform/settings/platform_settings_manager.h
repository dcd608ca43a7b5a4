#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "platform/kettlewick_game.h"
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

  std::optional<std::string> GetDLCVersion(int32_t currentBuildNumber) const;   // none without a record, as the next
  std::optional<std::string> GetDLCEndPoint(int32_t currentBuildNumber) const;  // base address and version, unseparated

  // Empty without a calendar. Of the maker's games only this one has any here.
  const std::vector<CalendarItem>& GetHollowmereCalendars() const;
  const std::vector<CalendarItem>& GetCalendarForGame(KettlewickGame game) const;
  bool IsEventActiveForGame(KettlewickGame game) const;
  CalendarEventType GetActiveEventTypeForGame(KettlewickGame game) const;  // of the first that is active

  static int64_t GetUnixTimeStampNow();

 private:
  const PlatformSettingsData& Record() const;
  template <class Value>
  const Value& OfStore(const Value& amazon, const Value& android, const Value& ios) const;

  bool _isAmazonBuild = false;
};
