/*
 * Finds the bracketed marks in a shown text, and decides from such a list whether its tags match
 * up.
 */
#include "story_marks.h"

#include <set>

std::vector<std::string> MarksOf(std::string_view text) {
  constexpr std::string_view Opening = "{<[", Closing = "}>]";
  std::vector<std::string> marks;
  for (std::size_t at = 0; (at = text.find_first_of("{<[}]", at)) != text.npos;) {
    // A doubled brace is no mark. Both halves are skipped, or the second would be taken for a lone
    // one.
    if (text.substr(at).starts_with("{{") || text.substr(at).starts_with("}}")) {
      at += 2;
      continue;
    }
    const std::size_t kind = Opening.find(text[at]);
    const std::size_t end = kind == text.npos ? text.npos : text.find(Closing[kind], at);
    const std::size_t size = end == text.npos ? 1 : end - at + 1;
    marks.emplace_back(text.substr(at, size));
    at += size;
  }
  return marks;
}

bool AreTagsPaired(const std::vector<std::string>& marks) {
  std::multiset<std::string> open;
  for (const std::string& mark : marks) {
    if (mark[0] != '<' || mark.size() == 1) continue;
    // The name ends at = or >, so color=#FF0000 opens "color", which /color closes.
    const std::string name = mark.substr(1, mark.find_first_of("=>") - 1);
    if (!name.starts_with('/'))
      open.insert(name);
    else if (!open.extract(name.substr(1)))
      return false;
  }
  return open.empty();
}
