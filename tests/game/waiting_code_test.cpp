/*
 * Reads the sources, templates and scenes as plain text and checks that the waiting sentence
 * stands above exactly those component classes that nothing uses. Sources gathers classes,
 * registered components, string literals and the words of each file; NamedInScenes takes the
 * literals and follows template names from file to file. The test then compares, for each
 * component, what the comment claims with what the two found. The folders are relative paths, so
 * it has to run from the folder that holds src, tools and assets.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <map>
#include <set>
#include <sstream>

#include "engine/core/data/text.h"

// A component that the game's scenes don't hold yet says so in the line above its class, so that whoever reads it
// knows.
namespace {

namespace fs = std::filesystem;

// The line break belongs to the text: Sentence + "class " then matches only where the class
// follows on the very next line.
const std::string Sentence = "// Nothing in the game uses it yet.\n";

using Words = std::set<std::string, std::less<>>;

// Splits at whatever can't be part of an identifier, so "Handle<My_View>" gives Handle and
// My_View. The added space closes a word that ends the text.
Words WordsIn(const std::string& text) {
  Words words;
  std::string word;
  for (const char letter : text + ' ') {
    if (std::isalnum(static_cast<unsigned char>(letter)) || letter == '_') {
      word += letter;
    } else if (!word.empty()) {
      words.insert(std::exchange(word, {}));
    }
  }
  return words;
}

// Cuts from the opening mark up to the closing one, which stays: after "//" the line break
// survives and lines remain apart, and a left-over "-->" holds no word. Without a closing mark
// everything to the end goes.
std::string Without(std::string_view commentBegin, std::string_view commentEnd, std::string text) {
  for (std::size_t begin = 0; (begin = text.find(commentBegin, begin)) != std::string::npos;)
    text.erase(begin, text.find(commentEnd, begin) - begin);
  return text;
}

// The search goes on at the closing mark, not behind it, so one line break can end a part and
// begin the next, as with two classes on successive lines. A part that is never closed runs to the
// end of the text and is the last.
std::vector<std::string> Between(const std::string& begin, const std::string& end, const std::string& text) {
  std::vector<std::string> parts;
  for (std::size_t at = text.find(begin); at != std::string::npos; at = text.find(begin, at)) {
    const std::size_t start = at + begin.size();
    at = text.find(end, start);
    parts.push_back(text.substr(start, at - start));
  }
  return parts;
}

std::map<std::string, std::string> TextsBelow(const fs::path& folder, const std::set<std::string>& endings) {
  std::map<std::string, std::string> texts;
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    if (!endings.contains(entry.path().extension())) continue;
    std::ostringstream text;
    text << std::ifstream(entry.path()).rdbuf();
    texts[entry.path().generic_string()] = text.str();
  }
  return texts;
}

// What the files of the game's scenes name, with the templates in them and in the content. Two scenes are only there
// to be looked at: the widgets' gallery and the older dog book.
Words NamedInScenes(const Words& namedInCode) {
  // Starts from the texts that are surely in use and works through them as a stack; templates that
  // no open text names stay out.
  std::map<std::string, Words> templates;
  std::vector<Words> open;
  for (const auto& [path, text] : TextsBelow("assets/templates", {".xml"})) {
    const std::string name = fs::path(path).stem();
    Words words = WordsIn(Without("<!--", "-->", text));
    // A template counts from the start if it lies in a bundle or if a string in the code is equal
    // to its file name without the ending.
    if (path.find("/bundles/") != std::string::npos || namedInCode.contains(name)) open.push_back(words);
    templates[name] = std::move(words);
  }
  for (const auto& [path, text] : TextsBelow("assets/scenes", {".xml"}))
    if (!path.ends_with("/WidgetsScene.xml") && !path.ends_with("/WoofBookUI.xml"))
      open.push_back(WordsIn(Without("<!--", "-->", text)));
  Words named;
  // A template is opened when its name turns up for the first time. As insert succeeds once for
  // each word, templates that name each other can't keep this going.
  while (!open.empty()) {
    const Words words = std::move(open.back());
    open.pop_back();
    for (const std::string& word : words)
      if (named.insert(word).second && templates.contains(word)) open.push_back(templates[word]);
  }
  return named;
}

class Sources {
 public:
  Sources() {
    std::map<std::string, std::string> texts = TextsBelow("src", {".h", ".cpp"});
    texts.merge(TextsBelow("tools/pack", {".cpp"}));
    for (const auto& [path, text] : texts) Read(path, text);
  }

  Words Literals;
  Words Waiting;                                  // classes that say so
  std::map<std::string, std::string> Components;  // with the file that makes them known to scene files
  bool IsClass(const std::string& name) const { return _classes.contains(name); }

  // By code that doesn't wait itself.
  bool IsUsed(const std::string& name) const {
    // Three places don't count as use: the class's own header with the .cpp beside it, the file
    // that registers it, and files whose header holds a waiting class. Both at() calls throw for
    // an unknown name, so ask IsClass first and pass a registered component.
    return std::ranges::any_of(_words, [&](const auto& file) {
      const std::string header = fs::path(file.first).replace_extension(".h");
      return header != _classes.at(name) && file.first != Components.at(name) && file.second.contains(name) &&
             !_waitingHeaders.contains(header);
    });
  }

 private:
  void Read(const std::string& path, const std::string& text) {
    const auto nameIn = [](const std::string& line) { return line.substr(0, line.find_first_of(" ;")); };
    // Takes classes that begin a line and skips forward declarations, which end in a semicolon.
    // "Door : public Component {" is cut to "Door".
    for (const std::string& line : Between("\nclass ", "\n", text))
      if (!line.ends_with(';')) _classes.emplace(nameIn(line), path);
    for (const std::string& line : Between(Sentence + "class ", "\n", text)) {
      Waiting.insert(nameIn(line));
      _waitingHeaders.insert(path);
    }
    // Comments go only now, since the sentence looked for above is itself a comment. From here on
    // a name in a comment is no use of the class.
    const std::string code = Without("//", "\n", text);
    _words[path] = WordsIn(code);
    for (const std::string& line : Split(code, "\n")) {
      // Split at the quotes, a line has its strings at the odd places: Load("a", "b") has a at 1
      // and b at 3. The bound leaves out a string that isn't closed on its line.
      const std::vector<std::string> parts = Split(line, "\"");
      for (std::size_t i = 1; i + 1 < parts.size(); i += 2) Literals.insert(parts[i]);
    }
    if (!path.ends_with(".cpp") || path.starts_with("src/debug/")) return;
    for (const std::string& list : Between("ComponentTypes::Add<", ">()", code))
      for (const std::string& name : WordsIn(list)) Components[name] = path;
  }

  std::map<std::string, Words> _words;
  std::map<std::string, std::string> _classes;  // with the file that holds them
  Words _waitingHeaders;
};

TEST(WaitingCodeTest, SaysThatNothingUsesIt) {
  const Sources sources;
  const Words named = NamedInScenes(sources.Literals);
  int32_t waiting = 0;
  for (const auto& component : sources.Components) {
    const std::string& name = component.first;
    if (!sources.IsClass(name) || name.ends_with("Show")) continue;  // those are the gallery's own
    const bool isUsed = named.contains(name) || sources.IsUsed(name);
    waiting += !isUsed;
    EXPECT_EQ(sources.Waiting.contains(name), !isUsed)
        << name
        << (isUsed ? " is used by now: take the sentence away" : " is in no scene: say above the class\n" + Sentence);
  }
  // With no components found the loop would pass without checking anything; this asks for at least
  // one that waits.
  EXPECT_GT(waiting, 0);
}

}  // namespace
