/*
 * Adds the line that starts and ends a film. The handler keeps the film between calls, and ends
 * the old one before a new one begins.
 */
#include <optional>

#include "tools/drive/film.h"

namespace {

void AddFilmLines(Script& script) {
  const auto film = std::make_shared<std::optional<Film>>();
  script.Add("film", "FOLDER|off", "from now on: a strip of pictures for each touch, the sound, and a diary of both",
             [&script, film](const Words& words) {
               film->reset();
               if (words[0] != "off") film->emplace(script, words.From(0));
             });
}
const Script::Lines filmLines(AddFilmLines);

}  // namespace
