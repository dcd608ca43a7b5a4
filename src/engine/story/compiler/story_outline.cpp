/*
 * Turns a script's text into a tree of lines by their indentation. Each line loses its comment,
 * and a stack of open levels tells which list it joins. Problems are collected rather than thrown,
 * so one pass reports them for the whole file.
 */
#include "engine/story/compiler/story_outline.h"

#include <algorithm>

#include "engine/core/data/text.h"

namespace {

constexpr std::string_view ByteOrderMark = "\xEF\xBB\xBF";
constexpr std::size_t MostLevels = 50;

// A comment begins with a # that stands by itself, outside of quotes. One that is never closed is none: 5" of snow.
std::string_view WithoutComment(std::string_view line) {
  if (Trim(line).starts_with('#')) return {};
  bool isQuoted = false;
  std::size_t quotedSign = line.npos;
  for (std::size_t i = 0; i < line.size(); ++i) {
    if (line[i] == '\\') {
      ++i;
    } else if (line[i] == '"') {
      isQuoted = !isQuoted;
      quotedSign = line.npos;
    } else if (line.substr(i).starts_with(" # ")) {
      if (!isQuoted) return line.substr(0, i);
      // Kept in case the quote never closes. In `5" of snow # melts` the line is cut here after
      // all; in `"a # b"` the closing quote forgets it.
      quotedSign = std::min(quotedSign, i);
    }
  }
  return line.substr(0, quotedSign);
}

}  // namespace

std::vector<StoryOutline> ReadOutline(const StorySource& source, std::vector<SourceProblem>& problems) {
  struct Level {
    std::size_t indent;
    std::vector<StoryOutline>* lines;
  };
  std::vector<StoryOutline> top;
  std::vector<Level> open{{0, &top}};
  std::string_view rest = source.Text;
  if (rest.starts_with(ByteOrderMark)) rest.remove_prefix(ByteOrderMark.size());
  for (int32_t number = 1; !rest.empty(); ++number) {
    const std::string_view line = rest.substr(0, rest.find('\n')), text = Trim(WithoutComment(line));
    rest.remove_prefix(std::min(line.size() + 1, rest.size()));
    if (text.empty()) continue;
    const auto report = [&](const char* problem) { problems.push_back({source.File, number, problem}); };
    if (!IsWholeText(text)) report("this line has broken letters: save the file as UTF-8");

    std::size_t indent = line.find_first_not_of(' ');
    if (line[indent] == '\t') {
      report("this line is indented with a tab: use blanks");
      // Counts as a neighbour of the line above, or as its child at the top level, so the tree can
      // still be built.
      indent = std::max<std::size_t>(open.back().indent, 1);
    }
    if (indent > open.back().indent && open.size() > MostLevels) {
      report("this line is indented too deep: move a part into a scene of its own");
      continue;
    }
    // The pointer to `Under` stays good because a list only grows after the levels below it are
    // closed.
    if (indent > open.back().indent && !open.back().lines->empty())
      open.push_back({indent, &open.back().lines->back().Under});
    while (open.size() > 1 && indent <= open[open.size() - 2].indent) open.pop_back();
    // After lines at 0 and 4, one at 2 is reported but still joins those at 4.
    if (indent != open.back().indent) report("this line isn't indented like any line above it");
    open.back().lines->push_back({text, number});
  }
  return top;
}
