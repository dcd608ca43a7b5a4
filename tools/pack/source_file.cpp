#include "source_file.h"

#include <algorithm>
#include <pugixml.hpp>
#include <regex>

#include "bundle_rules.h"
#include "engine/core/data/json_parser.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/outside/files.h"
#include "parallel.h"

namespace {

bool IsJson(std::string_view text) {
  if (text.starts_with("\uFEFF")) text.remove_prefix(3);  // editors put it there
  return JsonParser().Parse(text).error() == simdjson::SUCCESS;
}

// Follows a text as far as it is JSON.
class JsonTrail {
 public:
  explicit JsonTrail(std::string_view text) : _text(text) { FollowValue(); }

  // What isn't closed takes the next bracket for its own, and so on, until one doesn't fit. So the missing one is tried
  // where the indents ask for it.
  std::size_t End() const {
    for (const auto& [place, bracket] : _outdents)
      if (IsJson(std::string(_text).insert(place, 1, bracket))) return place;
    return _end;
  }

 private:
  bool FollowValue() {
    if (Take('{')) return FollowItems('}', [this] { return FollowText() && Take(':') && FollowValue(); });
    if (Take('[')) return FollowItems(']', [this] { return FollowValue(); });
    return FollowText() || TakeWord(Rest().find_first_of(",:]} \t\r\n"));
  }

  template <class Item>
  bool FollowItems(char bracket, const Item& followItem) {
    const std::size_t least = std::min(Indent(), IndentOfLine() + 1);
    if (Take(bracket)) return true;
    do {
      if (Indent() < least) _outdents.emplace_back(_end - 1, bracket);  // before the comma
      if (!followItem()) return false;
    } while (Take(','));
    return Take(bracket);
  }

  bool FollowText() {
    const std::string_view rest = Rest();
    std::size_t quote = 1;
    while (quote < rest.size() && rest[quote] != '"') quote += rest[quote] == '\\' ? 2 : 1;
    return rest.starts_with('"') && TakeWord(quote + 1);
  }

  bool TakeWord(std::size_t length) {
    const std::string_view word = Rest().substr(0, length);
    return IsJson(word) && Take(word);
  }
  bool Take(char letter) { return Rest().starts_with(letter) && Take(Rest().substr(0, 1)); }
  bool Take(std::string_view word) {
    _end = static_cast<std::size_t>(word.end() - _text.begin());
    return true;
  }

  std::string_view Rest() const {
    return _text.substr(std::min(_text.find_first_not_of(" \t\r\n\uFEFF", _end), _text.size()));
  }
  // Of what comes next, if it begins a line.
  std::size_t Indent() const {
    const std::size_t next = _text.size() - Rest().size(), line = _text.substr(0, next).rfind('\n') + 1;
    return line > _end ? next - line : _text.npos;
  }
  std::size_t IndentOfLine() const {
    const std::size_t line = _text.substr(0, _end).rfind('\n') + 1;
    return _text.find_first_not_of(' ', line) - line;
  }

  std::string_view _text;
  std::size_t _end = 0;
  std::vector<std::pair<std::size_t, char>> _outdents;
};

// An element that isn't closed: the parser notices only at the end of the one around it.
std::size_t FindOpenElement(const std::string& text) {
  static const std::regex tag(R"re(<!--[^]*?-->|<(/?)(\w+)(?:"[^"]*"|[^"<>])*?(/?)>)re");
  std::vector<std::smatch> open;
  for (std::sregex_iterator match(text.begin(), text.end(), tag), end; match != end; ++match) {
    const bool isEnd = (*match)[1].length() > 0, isWhole = (*match)[2].length() == 0 || (*match)[3].length() > 0;
    if (!isEnd && !isWhole) open.push_back(*match);
    if (!isEnd) continue;
    if (open.empty() || open.back()[2] != (*match)[2]) break;
    open.pop_back();
  }
  return open.empty() ? 0 : static_cast<std::size_t>(open.back().position());
}

// The text just before a place, for people to find it in a long line.
std::string Before(std::string_view text, std::size_t place) {
  constexpr std::size_t Shown = 30;
  std::string_view line = text.substr(0, place);
  line.remove_prefix(line.rfind('\n') + 1);
  return line.size() <= Shown ? std::string(line) : "..." + MendText(line.substr(line.size() - Shown));
}

}  // namespace

std::optional<StoryProblem> FindDamage(const std::filesystem::path& path, const std::string& text) {
  const auto damage = [&](std::size_t place, const std::string& problem) {
    const auto line = std::count(text.begin(), text.begin() + static_cast<std::ptrdiff_t>(place), '\n') + 1;
    return StoryProblem{path.string(), static_cast<int32_t>(line), "it can't be read: " + problem};
  };
  if (path.extension() == ".json" && !IsJson(text)) {
    const std::size_t place = JsonTrail(text).End();
    return damage(place,
                  Format("a comma, quote or bracket is missing, or one too many, after {0}", {Before(text, place)}));
  }
  if (path.extension() == ".xml") {
    pugi::xml_document document;
    const auto result = document.load_buffer(text.data(), text.size());
    if (result.status == pugi::status_end_element_mismatch)
      return damage(FindOpenElement(text), "this element isn't closed");
    if (!result) return damage(static_cast<std::size_t>(result.offset), result.description());
  }
  return std::nullopt;
}

std::string ReadSource(const std::filesystem::path& path, std::optional<std::string> ifMissing) {
  auto text = Files::Read(path.string());
  if (!text) text = std::move(ifMissing);
  if (!text) throw InvalidDataError("there is no file " + path.string());
  if (const auto damage = FindDamage(path, *text)) throw InvalidDataError(damage->ToString());
  return *std::move(text);
}

std::vector<std::string> FindDamagedFiles(const std::filesystem::path& folder) {
  const std::vector<std::filesystem::path> files = FindFiles(folder, "**/*.@(json|xml)");
  std::vector<std::string> problems(files.size());
  ForEachInParallel(files.size(), [&](std::size_t i) {
    try {
      ReadSource(files[i]);
    } catch (const InvalidDataError& error) {
      problems[i] = error.what();
    }
  });
  std::erase(problems, "");
  return problems;
}
