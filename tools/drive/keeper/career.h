#pragma once
#include <iosfwd>
#include <limits>
#include <map>
#include <string>

#include "app/roof/program.h"
#include "engine/outside/temporary_folder.h"

// The keeper's visits, one run of the game after the other on one data folder, in which it goes on where it was.
//
//   Career(options, std::cout).PlayTo(10);
class Career : public Tracked {
 public:
  Career(Program::Options options, std::ostream& report);

  bool HasOutages = false;
  bool IsLiveWeekly = false;  // streams on one day of the week only; its data folder remembers that
  int32_t LastDay = std::numeric_limits<int32_t>::max();

  // Reports each visit, then the levels' table and what the game has complained of. At the highest level it stays until
  // the dogs have told all their stories. Throws where the keeper is stuck.
  void PlayTo(int32_t level);

 private:
  void PlayVisit();
  void ReportComplaints() const;

  Program::Options _options;
  std::optional<TemporaryFolder> _ownFolder;  // without one in the options
  std::ostream& _report;
  std::map<std::string, int32_t> _complaints;  // warnings and errors of the log, and how often each has come
};
