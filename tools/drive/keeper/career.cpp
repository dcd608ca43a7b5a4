/*
 * Plays one run of the game after the other until a level or a last day is reached, then prints
 * the tables and the log's complaints. The runs are tied together by the diary in the data folder:
 * the keeper of each run changes that file, so it is read anew before each decision.
 */
#include "tools/drive/keeper/career.h"

#include <ostream>

#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/outside/files.h"
#include "tools/drive/keeper/keeper.h"
#include "tools/drive/keeper/ledger.h"
#include "tools/drive/keeper/outages.h"
#include "tools/drive/one_run.h"
#include "tools/drive/script.h"

Career::Career(Program::Options options, std::ostream& report) : _options(std::move(options)), _report(report) {
  if (_options.DataFolder.empty()) _options.DataFolder = _ownFolder.emplace().Path;
  Files::SetDataFolder(_options.DataFolder);
  Log::OnLine.Add(*this, [this](const LogLine& line) {
    if (line.level != LogLevel::Plain)
      ++_complaints[(line.level == LogLevel::Error ? "Error: " : "Warning: ") + line.text];
  });
}

void Career::PlayTo(int32_t level) {
  Diary diary = Diary::Read();
  // Once written, the habit stays with the folder: a later career without the flag doesn't clear
  // it.
  if (IsLiveWeekly && !std::exchange(diary.IsLiveWeekly, true)) diary.Write();
  const auto isOver = [&] {
    const bool isThere = diary.Level() >= level && (level < Diary::HighestLevel || diary.Untold == 0);
    // This is the day of the next visit. With LastDay 2 and 10 visits behind it, (11 - 1) / 5 + 1
    // = 3, so it ends.
    return isThere || Diary::DayOf(diary.Visits + 1) > LastDay;
  };
  for (; !isOver(); diary = Diary::Read()) PlayVisit();
  _report << '\n' << diary.Table() << "\n\n" << diary.StoriesByDay() << "\n\n";
  if (level == Diary::HighestLevel && diary.Untold == 0)
    _report << Format("The last story was told on day {0}.\n\n", {Diary::DayOf(diary.Visits)});
  ReportComplaints();
}

void Career::PlayVisit() {
  const int32_t visits = Diary::Read().Visits;
  PlayOneRun(_options, visits, [&](Script& script) {
    const Ledger ledger;
    std::optional<Outages> outages;
    if (HasOutages && visits > 0)  // a new game needs a server
      outages.emplace(script.Game(), *script.Game().GetOptions().Seed);
    _report << Keeper(script).LookIn() << std::endl;
    script.Do("quit");
  });
}

void Career::ReportComplaints() const {
  for (const auto& [text, count] : _complaints) _report << count << " x " << text << '\n';
}
