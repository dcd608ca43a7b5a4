#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>

#include "engine/core/run/container.h"
#include "engine/core/values/date_time.h"

class GameServerData;
class StoryValue;

enum class TimeOfDay : int32_t { Night, Dawn, Noon, Dusk };  // six hours each, from midnight

// When dogs expect somebody, as times of the day.
namespace TimeModel {

constexpr TimeSpan MorningInteractionTime(6 * TimeSpan::TicksPerHour);
constexpr TimeSpan MiddayInteractionTime(12 * TimeSpan::TicksPerHour);
constexpr TimeSpan EveningInteractionTime(18 * TimeSpan::TicksPerHour);

}  // namespace TimeModel

// The game's clock, by which all its rules go and all stored times are: the device's time, plus an
// offset with which developers move the whole game ahead. The offset is saved with the game.
class TimeManager : public Tracked {
 public:
  void Initialise(Container& container);  // without a saved game there is no offset

  DateTime GetTime() const;           // UTC
  DateTime GetLocalisedTime() const;  // for what depends on the player's time of day
  TimeSpan GetCheatedTime() const;
  void CheatTime(TimeSpan span);  // throws, and changes nothing, when that leads outside the dates that can be stored

  static TimeOfDay GetTimeOfDay(DateTime time);
  bool IsTimeOfDay(TimeOfDay timeOfDay) const { return GetTimeOfDay(GetLocalisedTime()) == timeOfDay; }
  bool IsTimeOfDay(std::string_view name) const;                             // in any case
  StoryValue IsTimeOfDayFromYarn(std::span<const StoryValue> values) const;  // the same, for a story
  TimeSpan GetRemainingTimeUntil(DateTime expiry) const;                     // never below zero
  DateTime GetNextInteractionTime() const;                                   // local

  void InitialiseGameStartTime() { _gameStartTime = GetTime(); }
  DateTime GetGameStartTime() const { return _gameStartTime; }

  static DateTime Midnight(DateTime date, int32_t daysAhead);  // keeps what is below a millisecond
  static DateTime DateTimeAtTime(DateTime date, int32_t daysAhead, int32_t hours, int32_t minutes);

  static int64_t GetUnixTimeStampNow();  // of the device, without the offset
  static int64_t GetUnixTimeStampFromUTCDateTime(DateTime dateTime);
  static DateTime GetDateTimeFromUnixTimestamp(int64_t seconds);

  static std::string GetTimeString(TimeSpan span, bool includeSeconds);          // "02:03", "1:02:03:04"
  static std::string GetFriendlyTimeString(TimeSpan span, bool includeSeconds);  // "1d2h3m"
  static std::string GetEventCountdownTimeString(TimeSpan span);                 // "2 Days", then "05:03:09"

 private:
  Maybe<GameServerData> _gameServerData;
  DateTime _gameStartTime;
};
