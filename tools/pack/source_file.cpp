/*
 * Reads files that people edit and, when one doesn't parse, works out the line where the slip
 * probably is rather than where the parser gave up. ReadSource passes the text to FindDamage,
 * which follows JSON with JsonTrail and looks for an unclosed XML element by its indents. LineOf
 * and Locate turn a quoted name into a line for problems that other checks find. FindDamagedFiles
 * reads a whole folder in parallel and collects the errors that ReadSource throws.
 */
#include "source_file.h"

#include <algorithm>
#include <pugixml.hpp>

#include "bundle_rules.h"
#include "engine/core/data/json_parser.h"
#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/outside/files.h"
#include "parallel.h"

namespace {

// Also true for a lone number, word or quoted text, which JsonTrail relies on to test single
// values.
bool IsJson(std::string_view text) {
  if (text.starts_with("\uFEFF")) text.remove_prefix(3);  // editors put it there
  return JsonParser().Parse(text).error() == simdjson::SUCCESS;
}

// Follows a text as far as it is JSON.
class JsonTrail {
 public:
  // The whole walk happens here; End just reads what it left behind.
  explicit JsonTrail(std::string_view text) : _text(text) { FollowValue(); }

  // What isn't closed takes the next bracket for its own, and so on, until one doesn't fit. So the missing one is tried
  // where the indents ask for it.
  std::size_t End() const {
    // Tries the bracket at the places where a line stepped back too far, and takes the first that
    // makes the whole text valid. If "a": [ is followed by a deeper 1, and "b" then stands at the
    // indent of "a", a ] before the comma behind the 1 mends it.
    for (const auto& [place, bracket] : _outdents)
      if (IsJson(std::string(_text).insert(place, 1, bracket))) return place;
    return _end;
  }

 private:
  // Stops at the first thing that doesn't fit and leaves _end behind the last piece that did.
  bool FollowValue() {
    if (Take('{')) return FollowItems('}', [this] { return FollowText() && Take(':') && FollowValue(); });
    if (Take('[')) return FollowItems(']', [this] { return FollowValue(); });
    return FollowText() || TakeWord(Rest().find_first_of(",:]} \t\r\n"));
  }

  template <class Item>
  bool FollowItems(char bracket, const Item& followItem) {
    // Items must lie at least as deep as the first one, or one space deeper than the line with the
    // bracket if that is less. With the line at 2 and the first item at 4, least is 3, so an item
    // at 2 counts as outside.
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
    // A backslash takes the next letter with it, so \" doesn't end the text. If no quote closes
    // it, the length runs past the end and the parser refuses the word.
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
    // Works by the distance between two views, so the word has to be a piece of _text itself,
    // never a copy.
    _end = static_cast<std::size_t>(word.end() - _text.begin());
    return true;
  }

  std::string_view Rest() const {
    return _text.substr(std::min(_text.find_first_not_of(" \t\r\n\uFEFF", _end), _text.size()));
  }
  // Of what comes next, if it begins a line.
  std::size_t Indent() const {
    const std::size_t next = _text.size() - Rest().size(), line = _text.substr(0, next).rfind('\n') + 1;
    // What follows on the same line gets the largest number, so it never looks like a step back.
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

// An element that isn't closed. The parser notices only at an end that doesn't fit, the indents mostly sooner: what
// comes next doesn't lie deeper.
std::size_t FindOpenElement(const std::string& text, std::size_t misfit) {
  // Cuts the text off before the end tag that doesn't fit and puts a marker there. The marker then
  // lies inside the innermost element that is still open, so its parent is the answer if the
  // indents show nothing sooner.
  const std::size_t tag = text.find_last_of("<>", misfit);  // the end's, or the last one of all
  const std::string before = text.substr(0, text[tag] == '<' ? tag : text.npos) + "<misfit/>";
  pugi::xml_document document;
  document.load_buffer(before.data(), before.size());
  // The offset is that of the element's name, one behind its "<".
  const auto placeOf = [](const pugi::xml_node& node) { return static_cast<std::size_t>(node.offset_debug()) - 1; };
  const auto lineAt = [&](std::size_t place) { return before.rfind('\n', place) + 1; };
  const pugi::xml_node next = document.find_node([&](const pugi::xml_node& node) {
    const pugi::xml_node around = node.parent();
    if (node.name() == std::string_view("misfit")) return true;
    // Children of the root aren't judged by their indent, so they may stand as far left as the
    // root does.
    if (node.type() != pugi::node_element || around == document || around == document.document_element()) return false;
    const std::size_t line = lineAt(placeOf(around)), indent = before.find_first_not_of(' ', line) - line;
    // An element at column 4 whose parent's line is also indented by 4 can't be meant to lie
    // inside it, so the parent is the open one.
    return placeOf(node) - lineAt(placeOf(node)) <= indent;
  });
  return static_cast<std::size_t>(std::max<std::ptrdiff_t>(1, next.parent().offset_debug()) - 1);
}

// The text just before a place, for people to find it in a long line.
std::string Before(std::string_view text, std::size_t place) {
  constexpr std::size_t Shown = 30;
  std::string_view line = text.substr(0, place);
  // Without a line break before it, npos + 1 is 0 and nothing is cut off.
  line.remove_prefix(line.rfind('\n') + 1);
  return line.size() <= Shown ? std::string(line) : "..." + MendText(line.substr(line.size() - Shown));
}

}  // namespace

std::optional<SourceProblem> FindDamage(const std::filesystem::path& path, const std::string& text) {
  const auto damage = [&](std::size_t place, const std::string& problem) {
    const auto line = std::count(text.begin(), text.begin() + static_cast<std::ptrdiff_t>(place), '\n') + 1;
    return SourceProblem{path.string(), static_cast<int32_t>(line), "it can't be read: " + problem};
  };
  if (path.extension() == ".json" && !IsJson(text)) {
    const std::size_t place = JsonTrail(text).End();
    return damage(place,
                  Format("a comma, quote or bracket is missing, or one too many, after {0}", {Before(text, place)}));
  }
  if (path.extension() == ".xml" || path.extension() == ".svg") {
    pugi::xml_document document;
    const auto result = document.load_buffer(text.data(), text.size());
    // An element without its "<" passes for text. Only drawings have any, such as a title.
    const auto isStray = [isDrawing = path.extension() == ".svg"](const pugi::xml_node& node) {
      return node.type() == pugi::node_pcdata &&
             (!isDrawing || std::string(node.value()).find("/>") != std::string::npos);
    };
    // Comes before the parser's own result: a lost "<" also makes a later end tag misfit, and that
    // would point to the wrong element.
    if (const pugi::xml_node stray = document.find_node(isStray))
      return damage(text.find_first_not_of(" \t\r\n", static_cast<std::size_t>(stray.offset_debug())),
                    "a < is missing, or something one too many");
    if (result.status == pugi::status_end_element_mismatch)
      return damage(FindOpenElement(text, static_cast<std::size_t>(result.offset)), "this element isn't closed");
    if (!result) return damage(static_cast<std::size_t>(result.offset), result.description());
  }
  return std::nullopt;
}

std::string ReadSource(const std::filesystem::path& path, std::optional<std::string> ifMissing) {
  auto text = Files::Read(path.string());
  // The replacement is for an absent file alone; a damaged one still throws. It is checked below
  // just like text from the disk.
  if (!text) text = std::move(ifMissing);
  if (!text) throw InvalidDataError("there is no file " + path.string());
  if (const auto damage = FindDamage(path, *text)) throw InvalidDataError(damage->ToString());
  return *std::move(text);
}

int LineOf(std::string_view file, std::string_view quoted, std::size_t& position) {
  const std::size_t found = file.find("\"" + std::string(quoted) + "\"", position);
  // When the text isn't found the position stays, and the line is that of the last find, or 1 at
  // the start of a file.
  if (found != file.npos) position = found + quoted.size();
  return 1 + static_cast<int>(std::count(file.begin(), file.begin() + static_cast<std::ptrdiff_t>(position), '\n'));
}

std::string Locate(const std::filesystem::path& path, const std::string& problem) {
  // The problem has to quote a name: from "\"Hat\": there is no ..." this takes Hat.
  const std::size_t name = problem.find('"') + 1;
  std::size_t position = 0;
  const int line = LineOf(ReadSource(path), problem.substr(name, problem.find('"', name) - name), position);
  return Format("{0}:{1}: {2}", {path.string(), line, problem});
}

std::vector<std::string> FindDamagedFiles(const std::filesystem::path& folder) {
  const std::vector<std::filesystem::path> files = FindFiles(folder, "**/*.@(json|xml|svg)");
  // One slot for each file lets the threads write without a lock and keeps the problems in the
  // order of the files. Slots left empty are removed at the end.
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
