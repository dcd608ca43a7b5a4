#pragma once
#include <cstddef>
#include <span>
#include <vector>

// A place where a line of a paragraph may end; the first is the paragraph's beginning, the last its end.
struct LineStop {
  std::size_t Letter;  // with which the next line would begin
  float End, Begin;    // how far it is from the paragraph's beginning: before the blanks at this place, and behind them
  float Dislike = 0;   // of a line that ends here: 0 after a sentence, 1 in its midst
};

// Breaks a paragraph into that many lines of like widths, where a reader would pause if that costs little, so that no
// last word stands alone. Returns the stops at which the lines end; none when a line would be too wide.
std::vector<std::size_t> BreakEvenly(std::span<const LineStop> stops, std::size_t lines, float widest);
