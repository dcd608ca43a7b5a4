#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/core/log/log.h"
#include "tools/drive/script.h"

// The real game for a measurement, a new player's, with the sanctuary open.
class PlayedGame {
 public:
  explicit PlayedGame(std::string server = {});  // without one it has its own, and no events
  ~PlayedGame();

  std::string Do(const std::string& line) { return _script->Do(line); }

  // All that the main thread does in a frame, up to the draw list; answers with its milliseconds.
  double RunFrame();

 private:
  const LogRecorder _quiet;
  const std::string _folder;
  std::optional<Program> _program;
  std::optional<Script> _script;
};

std::string BuildFolder();
std::string NewFolder();  // a temporary one
