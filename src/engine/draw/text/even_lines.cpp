#include "engine/draw/text/even_lines.h"

#include <algorithm>
#include <cmath>

std::vector<std::size_t> BreakEvenly(std::span<const LineStop> stops, std::size_t lines, float widest) {
  struct Way {
    float cost = INFINITY;
    std::size_t from = 0;
  };
  const float mean = stops.back().End / static_cast<float>(lines);
  // Of two lines, as bad as one that is two and a half times as wide as the other; the more there are, the less it
  // counts.
  const float interruption = 1.6f / static_cast<float>(lines * lines);
  std::vector<std::vector<Way>> ways(lines + 1, std::vector<Way>(stops.size()));  // to each stop, by lines
  ways[0][0].cost = 0;
  for (std::size_t line = 1; line <= lines; ++line)
    for (std::size_t to = line; to < stops.size(); ++to)
      for (std::size_t from = line - 1; from < to; ++from) {
        const float width = stops[to].End - stops[from].Begin;
        if (width > widest) continue;
        const float cost =
            ways[line - 1][from].cost + std::pow(width / mean - 1, 2.0f) + interruption * stops[to].Dislike;
        if (cost < ways[line][to].cost) ways[line][to] = {cost, from};
      }
  if (std::isinf(ways[lines].back().cost)) return {};
  std::vector<std::size_t> ends(lines);
  std::size_t stop = stops.size() - 1;
  for (std::size_t line = lines; line > 0; stop = ways[line--][stop].from) ends[line - 1] = stop;
  return ends;
}
