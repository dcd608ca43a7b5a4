#include "tools/drive/keeper/career.h"

#include <ostream>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/outside/files.h"
#include "tools/drive/keeper/keeper.h"
#include "tools/drive/keeper/ledger.h"
#include "tools/drive/keeper/outages.h"
#include "tools/drive/one_run.h"
#include "tools/drive/script.h"

Career::Career(Program::Options options, std::ostream& report) : _options(std::move(options)), _report(report) {
  if (_options.DataFolder.empty()) throw InvalidOperationError("The keeper needs a data folder of its own");
  Files::SetDataFolder(_options.DataFolder);
  Log::OnLine.Add(*this, [this](const LogLine& line) {
    if (line.level != LogLevel::Plain)
      ++_complaints[(line.level == LogLevel::Error ? "Error: " : "Warning: ") + line.text];
  });
}

void Career::PlayTo(int32_t level) {
  Diary diary = Diary::Read();
  if (IsLiveWeekly && !std::exchange(diary.IsLiveWeekly, true)) diary.Write();
  for (; diary.Level() < level || (level == Diary::HighestLevel && diary.Untold > 0); diary = Diary::Read())
    PlayVisit();
  _report << '\n' << diary.Table() << "\n\n";
  if (level == Diary::HighestLevel)
    _report << Format("The last story was told on day {0}.\n\n", {Diary::DayOf(diary.Visits)});
  ReportComplaints();
}

void Career::PlayVisit() {
  constexpr int32_t SeedsForAGame = 10000;
  Program::Options options = _options;
  options.Seed = _options.Seed.value_or(1) * SeedsForAGame + Diary::Read().Visits;
  PlayOneRun(options, [&](Script& script) {
    const Ledger ledger;
    std::optional<Outages> outages;
    if (HasOutages && Diary::Read().Visits > 0)
      outages.emplace(script.Game(), *options.Seed);  // a new game needs a server
    _report << Keeper(script).LookIn() << std::endl;
    script.Do("quit");
  });
}

void Career::ReportComplaints() const {
  for (const auto& [text, count] : _complaints) _report << count << " x " << text << '\n';
}
