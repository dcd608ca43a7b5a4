#pragma once
#include <string>
#include <vector>

#include "engine/core/data/described.h"
#include "engine/core/values/date_time.h"

// What the keeper remembers from visit to visit, in keeper.json of the data folder. The game never reads it.
//
//   Diary diary = Diary::Read();
//   DateTime::SetUtcNow(Diary::TimeOfVisit(diary.Visits++));
struct Diary {
  static constexpr int32_t VisitsADay = 5, HighestLevel = 30;

  // Since the game began.
  struct Totals {
    double Seconds = 0, BusySeconds = 0;  // in the game; and those in which there was something to do
    int32_t Earned = 0, SpentOnCare = 0;  // coins; care is treats and toys
    int32_t Letters = 0, LettersPaid = 0, LettersAskedFor = 0;  // requests that were answered, and their coins' worth
    DESCRIBE(Seconds, BusySeconds, Earned, SpentOnCare, Letters, LettersPaid, LettersAskedFor)
  };
  struct Milestone {
    int32_t Level = 0, Visits = 0, Dogs = 0, Stories = 0;
    int32_t Materials = 0, MaterialsNeeded = 0;  // in hand, and by the pieces of furniture that aren't built yet
    Totals Until;
    DESCRIBE(Level, Visits, Dogs, Stories, Materials, MaterialsNeeded, Until)
  };

  bool IsLiveWeekly = false;  // big and small streams on one day of the week only
  int32_t Visits = 0;         // that were begun
  Totals SoFar;
  int32_t CareBudget = 0;        // what is left of half of the coins
  int32_t Untold = 0;            // stories that the dogs who live there still have to tell
  std::vector<int32_t> Stories;  // the visit in which each was told
  std::vector<Milestone> Levels;

  int32_t Level() const { return Levels.empty() ? 0 : Levels.back().Level; }

  static Diary Read();  // an empty one in a new folder
  void Write() const;

  static DateTime TimeOfVisit(int32_t index);
  static int32_t DayOf(int32_t visits) { return (visits - 1) / VisitsADay + 1; }
  std::string Table() const;         // in Markdown, a row for each level
  std::string StoriesByDay() const;  // how many were told on each day, and the longest wait for one

  DESCRIBE(IsLiveWeekly, Visits, SoFar, CareBudget, Untold, Stories, Levels)
};
