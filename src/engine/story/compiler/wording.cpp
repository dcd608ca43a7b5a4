/*
 * Helps to word messages: it measures how far apart two names are, and puts a count before a noun.
 */
#include "engine/story/compiler/wording.h"

#include <algorithm>
#include <numeric>
#include <vector>

#include "engine/core/data/text.h"

// Fills a table row by row, where row[j] is the distance from the first i letters of `a` to the
// first j of `b`. A swap looks two rows back, hence three rows: "Wiat" to "Wait" costs 1, not 2.
std::size_t EditDistance(std::string_view first, std::string_view second) {
  const std::string a = ToLower(first), b = ToLower(second);
  std::vector<std::size_t> older(b.size() + 1), last(b.size() + 1), row(b.size() + 1);
  std::iota(row.begin(), row.end(), 0);
  for (std::size_t i = 1; i <= a.size(); ++i) {
    older.swap(last);
    last.swap(row);
    row[0] = i;
    for (std::size_t j = 1; j <= b.size(); ++j) {
      row[j] = std::min({last[j] + 1, row[j - 1] + 1, last[j - 1] + (a[i - 1] != b[j - 1])});
      if (i > 1 && j > 1 && a[i - 1] == b[j - 2] && a[i - 2] == b[j - 1]) row[j] = std::min(row[j], older[j - 2] + 1);
    }
  }
  return row.back();
}

std::string Counted(std::size_t count, std::string_view thing) {
  return Format("{0} {1}{2}", {count == 0 ? "no" : ToText(count), thing, count == 1 ? "" : "s"});
}
