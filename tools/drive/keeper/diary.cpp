/*
 * Keeps the keeper's memory as JSON in the data folder and turns it into the tables of the report.
 * Visits are numbered from 1 in Stories and Levels, and DayOf expects such numbers, while
 * TimeOfVisit takes an index from 0.
 */
#include "tools/drive/keeper/diary.h"

#include <algorithm>

#include "engine/core/data/json.h"
#include "engine/core/data/text.h"
#include "engine/outside/files.h"

namespace {

std::string Path() { return Files::DataFolder() + "/keeper.json"; }

}  // namespace

Diary Diary::Read() {
  Diary diary;
  if (const auto json = Files::Read(Path())) ReadJson(*json, diary);
  return diary;
}

void Diary::Write() const { Files::Write(Path(), WriteJson(*this)); }

// Every three hours from ten in the morning, which is when a new data folder begins.
DateTime Diary::TimeOfVisit(int32_t index) {
  constexpr int32_t HoursApart = 3;
  const int32_t day = index / VisitsADay;
  // Index 7 is day 1 and the third visit in it, so 2 * 3 = 6 hours are added to 9:00 on 13 May.
  return DateTime(2026, 5, 12, 9, 0, 0, DateTimeKind::Utc).AddDays(day).AddHours(index % VisitsADay * HoursApart);
}

// The coins of a day are those since the latest level that lies a day back or more.
std::string Diary::Table() const {
  std::string table =
      "| sanctuary level | reached on day | minutes of play so far | of which busy | dogs | stories told | coins a day "
      "| of which treats and toys | materials in hand | and still needed | a letter pays | and asks for |\n"
      "| ---: | ---: | ---: | ---: | ---: | ---: | ---: | ---: | ---: | ---: | ---: | ---: |";
  for (const Milestone& now : Levels) {
    Milestone before;
    for (const Milestone& earlier : Levels)
      if (earlier.Visits + VisitsADay <= now.Visits) before = earlier;
    // At least a day's visits, or an early level would look too rich: 600 coins by visit 3 are 600
    // * 5 / 5 a day, not 600 * 5 / 3.
    const int32_t visits = std::max(now.Visits - before.Visits, VisitsADay);
    const auto daily = [&](int32_t Totals::* coins) {
      return (now.Until.*coins - before.Until.*coins) * VisitsADay / visits;
    };
    // The 1 prevents a division by zero when no letter was answered in between.
    const int32_t letters = std::max(now.Until.Letters - before.Until.Letters, 1);
    const auto each = [&](int32_t Totals::* coins) { return (now.Until.*coins - before.Until.*coins) / letters; };
    table += Format("\n| {0} | {1} | {2:0} | {3:0} | {4} | {5} | {6} | {7} | {8} | {9} | {10} | {11} |",
                    {now.Level, DayOf(now.Visits), now.Until.Seconds / 60, now.Until.BusySeconds / 60, now.Dogs,
                     now.Stories, daily(&Totals::Earned), daily(&Totals::SpentOnCare), now.Materials,
                     now.MaterialsNeeded, each(&Totals::LettersPaid), each(&Totals::LettersAskedFor)});
  }
  return table;
}

// The first fortnight tells several a day.
std::string Diary::StoriesByDay() const {
  constexpr int32_t FirstFortnight = 13 * VisitsADay;
  std::vector<int32_t> days(DayOf(Visits));
  int32_t longest = 0, last = FirstFortnight;
  for (const int32_t visit : Stories) {
    ++days[DayOf(visit) - 1];
    // Stories up to visit 65, the end of day 13, give no positive wait. Those of visits 60, 70 and
    // 78 give -5, 5 and 8, so 8 is the longest.
    longest = std::max(longest, visit - last);
    last = std::max(last, visit);
  }
  std::string text = "New stories on each day:";
  for (const int32_t count : days) text += Format(" {0}", {count});
  return text + Format("\nThe longest wait for one from day 14 on: {0} visits", {longest});
}
