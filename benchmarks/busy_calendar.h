#pragma once
#include <string>

#include "backend/backend.h"
#include "engine/outside/temporary_folder.h"

// A back end by whose calendar all six kinds of events are on at once, which the shipped one never has.
class BusyCalendar {
 public:
  static constexpr int Kinds = 6;
  static constexpr const char* LineForAll =  // after which a player with the notice board takes part in each
      R"(load {"SanctuaryData": {"Level": {"_d": 15}}})";

  BusyCalendar();

  const std::string& Address() const { return _backend->Address(); }

 private:
  const TemporaryFolder _folder;
  std::optional<Backend> _backend;
};
