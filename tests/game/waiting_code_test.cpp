#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <map>
#include <set>
#include <sstream>

// A component that the game's scenes don't hold yet says so in the line above its class, so that whoever reads it
// knows.
namespace {

namespace fs = std::filesystem;

const std::string Sentence = "// Nothing in the game uses it yet.\n";

using Words = std::set<std::string, std::less<>>;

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

std::string Without(std::string_view commentBegin, std::string_view commentEnd, std::string text) {
  for (std::size_t begin = 0; (begin = text.find(commentBegin, begin)) != std::string::npos;)
    text.erase(begin, text.find(commentEnd, begin) - begin);
  return text;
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
  std::map<std::string, Words> templates;
  std::vector<Words> open;
  for (const auto& [path, text] : TextsBelow("assets/templates", {".xml"})) {
    const std::string name = fs::path(path).stem();
    Words words = WordsIn(Without("<!--", "-->", text));
    if (path.find("/bundles/") != std::string::npos || namedInCode.contains(name)) open.push_back(words);
    templates[name] = std::move(words);
  }
  for (const auto& [path, text] : TextsBelow("assets/scenes", {".xml"}))
    if (!path.ends_with("/WidgetsScene.xml") && !path.ends_with("/WoofBookUI.xml"))
      open.push_back(WordsIn(Without("<!--", "-->", text)));
  Words named;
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
    for (const auto& [path, text] : texts) {
      const std::string code = Without("//", "\n", text);
      _words[path] = WordsIn(code);
      FindClasses(path, text);
      FindComponents(path, code);
      std::istringstream lines(code);
      for (std::string line; std::getline(lines, line);) FindLiterals(line);
    }
  }

  Words Literals;
  std::map<std::string, std::string> Components;  // with the file that makes them known to scene files
  bool SaysThatItWaits(const std::string& name) const { return _classes.at(name).SaysThatItWaits; }
  bool IsClass(const std::string& name) const { return _classes.contains(name); }

  // By code that doesn't wait itself.
  bool IsUsed(const std::string& name) const {
    const std::string own = _classes.at(name).File;
    return std::ranges::any_of(_words, [&](const auto& file) {
      const std::string header = fs::path(file.first).replace_extension(".h");
      return header != own && file.first != Components.at(name) && file.second.contains(name) &&
             !_waitingHeaders.contains(header);
    });
  }

 private:
  struct Class {
    std::string File;
    bool SaysThatItWaits;
  };

  void FindClasses(const std::string& path, const std::string& text) {
    for (std::size_t begin = 0; (begin = text.find("\nclass ", begin)) != std::string::npos;) {
      const std::size_t name = begin + 7, end = text.find_first_not_of(WordLetters, name);
      const bool isDeclared = text[text.find('\n', name) - 1] == ';';
      const bool waits = text.substr(0, begin + 1).ends_with(Sentence);
      if (!isDeclared) _classes.emplace(text.substr(name, end - name), Class{path, waits});
      if (waits) _waitingHeaders.insert(path);
      begin = end;
    }
  }

  void FindLiterals(const std::string& line) {
    for (std::size_t begin = 0, end; (begin = line.find('"', begin)) != std::string::npos; begin = end + 1) {
      end = line.find('"', begin + 1);
      if (end == std::string::npos) return;
      Literals.insert(line.substr(begin + 1, end - begin - 1));
    }
  }

  void FindComponents(const std::string& path, const std::string& code) {
    constexpr std::string_view Call = "ComponentTypes::Add<";
    if (!path.ends_with(".cpp") || path.starts_with("src/debug/")) return;
    for (std::size_t begin = 0; (begin = code.find(Call, begin)) != std::string::npos; begin += Call.size())
      for (const std::string& name :
           WordsIn(code.substr(begin + Call.size(), code.find(">()", begin) - begin - Call.size())))
        Components[name] = path;
  }

  static constexpr std::string_view WordLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_";
  std::map<std::string, Words> _words;
  std::map<std::string, Class> _classes;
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
    EXPECT_EQ(sources.SaysThatItWaits(name), !isUsed)
        << name
        << (isUsed ? " is used by now: take the sentence away" : " is in no scene: say above the class\n" + Sentence);
  }
  EXPECT_GT(waiting, 0);
}

}  // namespace
