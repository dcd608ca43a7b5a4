#pragma once
#include <memory>
#include <optional>
#include <string>

#include "engine/core/log/log.h"
#include "tools/drive/script.h"

// The real game for a measurement, a new player's, with the sanctuary open.
class PlayedGame {
 public:
  // Without a server it has its own, with these kinds of events.
  explicit PlayedGame(std::string server = {}, std::vector<std::string> events = {});

  std::string Do(const std::string& line);

  // All that the main thread does in a frame, up to the draw list; answers with its milliseconds.
  double RunFrame();
  // The longest frame of a line, with what the line itself does, such as a touch.
  double LongestFrameOf(const std::string& line);

 private:
  struct TimedScript final : Script {
    using Script::Script;
    void RunFrame() override;
    double Last = 0, Longest = 0, LastEnd = 0;
  };

  const LogRecorder _quiet;
  std::optional<Program> _program;
  std::optional<TimedScript> _script;
};

std::string BuildFolder();
