/*
 * Prepares a story's line for the box, counts the steps of typing it and turns alignment words
 * into the label's values. TypingSteps counts exactly the text it is given, so it needs the result
 * of ForDisplay and not the raw line.
 */
#include "stories/view/dialogue/story_text.h"

#include "engine/core/data/text.h"

namespace {

constexpr std::pair<std::string_view, TextAnchor> Anchors[] = {
    {"Top", TextAnchor::Top},         {"Middle", TextAnchor::Middle},  {"Bottom", TextAnchor::Bottom},
    {"Baseline", TextAnchor::Middle}, {"Midline", TextAnchor::Middle}, {"Capline", TextAnchor::Middle}};
constexpr std::pair<std::string_view, TextAlign> Aligns[] = {
    {"Left", TextAlign::Left},           {"Center", TextAlign::Center},   {"Right", TextAlign::Right},
    {"Justified", TextAlign::Justified}, {"Flush", TextAlign::Justified}, {"GeometeryCenter", TextAlign::Center}};

template <class Value, std::size_t Count>
std::optional<Value> Named(const std::pair<std::string_view, Value> (&values)[Count], std::string_view word) {
  // Words must match letter for letter, including case, so the spelling of the table keys matters.
  for (const auto& [name, value] : values)
    if (name == word) return value;
  return std::nullopt;
}

}  // namespace

// A tag has at least one character between its brackets, and no line break.
std::string StoryText::ForDisplay(std::string_view line) {
  std::string display;
  while (!line.empty()) {
    const std::size_t end = line.front() == '<' ? line.find('>', 2) : line.npos;
    // Without a line break find gives npos, the largest value, so the comparison still holds for a
    // closed tag.
    const bool isTag = end != line.npos && end < line.find('\n');
    const std::string_view piece = line.substr(0, isTag ? end + 1 : 1);
    // "<color=++ff0000>A++" becomes "<color=#ff0000>A++": outside tags the pluses stay. A piece is
    // never empty, so the loop always ends.
    display += isTag ? Replace(piece, "++", "#") : piece;
    line.remove_prefix(piece.size());
  }
  return display;
}

int32_t StoryText::TypingSteps(std::string_view display) {
  int32_t steps = 0;
  // Letters above 0xFFFF need two 16-bit units: an "a" and one such emoji make 3 steps.
  for (const char32_t letter : ToLetters(display)) steps += letter > 0xFFFF ? 2 : 1;
  return steps;
}

std::optional<TextAnchor> StoryText::Anchor(std::string_view verticalAlignment) {
  return Named(Anchors, verticalAlignment);
}
std::optional<TextAlign> StoryText::Align(std::string_view horizontalAlignment) {
  return Named(Aligns, horizontalAlignment);
}
