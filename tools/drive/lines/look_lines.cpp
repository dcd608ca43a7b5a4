/*
 * Lets a driving script see the game: as a picture, as a tree of shown objects, as the text of one
 * label or as log lines. The commands that make a file return its path, the others return text.
 * Only the log keeps state between calls: a listener gathers lines from registration on, and the
 * command empties the list when it tells them.
 */
#include <sstream>
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"
#include "engine/draw/picture.h"
#include "engine/outside/files.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/objects/scene.h"
#include "tools/drive/script.h"
#include "tools/drive/side_by_side.h"

namespace {

void PrintTree(std::ostringstream& out, const Object& object, int depth) {
  // An inactive object hides its whole subtree, because the children are visited only after this
  // test.
  if (!object.IsActiveSelf()) return;
  out << '\n' << std::string(static_cast<std::size_t>(2 * depth), ' ') << object.Name;
  if (const Handle<Label> label = object.Get<Label>()) out << " \"" << label->Text() << '"';
  for (const Object* child : object.Children()) PrintTree(out, *child, depth + 1);
}

std::string Names(LogLevel level) {
  // Indexed by the value of LogLevel, so the order has to follow the enum, and a new level needs a
  // prefix here.
  constexpr const char* names[] = {"", "warning: ", "error: ", "exception: "};
  return names[static_cast<std::size_t>(level)];
}

std::vector<Picture> ReadPictures(const std::vector<std::string>& files) {
  std::vector<Picture> pictures;
  for (const std::string& file : files) {
    const std::optional<std::string> bytes = Files::Read(file);
    if (!bytes) throw InvalidOperationError("There is no " + file);
    pictures.push_back(Picture::Decode(*bytes));
  }
  return pictures;
}

void AddLookLines(Script& script) {
  script.Add("shot", "FILE.png", "a picture of the screen", [&script](const Words& words) {
    Display::Draw();
    Files::Write(words.From(0), script.Game().GetWindow().Capture().ToPng());
    return words.From(0);
  });
  script.Add("sheet", "FILE.png PICTURE.png...", "a picture of these pictures, side by side", [](const Words& words) {
    // The first word is the target and the rest are sources. They are all read first, so a missing
    // source throws before the target is written.
    Files::Write(words[0], SideBySide(ReadPictures({words.begin() + 1, words.end()})).ToPng());
    return words[0];
  });
  script.Add("tree", "[PATH]", "the objects that are shown, with their texts", [](const Words& words) {
    std::ostringstream out;
    if (!words.empty())
      PrintTree(out, Script::FindShown(words[0]), 0);
    else
      for (const Scene* scene : Scenes::All()) {
        out << "\n-- " << scene->Name();
        for (const Object* root : scene->Roots()) PrintTree(out, *root, 0);
      }
    // Each entry begins with a line break, so the first character is dropped. With nothing shown
    // the size is 0 and substr starts at 0, where a start at 1 would throw.
    return out.str().substr(std::min<std::size_t>(out.str().size(), 1));
  });
  script.Add("text", "PATH", "what a label says", [](const Words& words) -> std::string {
    const Handle<Label> label = Script::FindShown(words[0]).GetInChildren<Label>();
    if (!label) throw InvalidOperationError(words[0] + " has no text");
    return label->Text();
  });
  struct Lines : Tracked {
    std::vector<LogLine> all;
  };
  const auto lines = std::make_shared<Lines>();
  // The command's closure keeps the list alive through the shared pointer; the listener has a bare
  // pointer and names the list as its owner.
  Log::OnLine.Add(*lines, [lines = lines.get()](const LogLine& line) { lines->all.push_back(line); });
  script.Add("log", "", "what the game has logged since the last time", [lines](const Words&) {
    std::string text;
    // The exchange takes the gathered lines and leaves an empty list, so no line is told twice.
    for (const LogLine& line : std::exchange(lines->all, {}))
      text += (text.empty() ? "" : "\n") + Names(line.level) + line.text;
    return text;
  });
}

const Script::Lines lookLines(AddLookLines);

}  // namespace
