#include "script.h"

#include <sstream>

#include "app/commands/command_manager.h"
#include "app/startup/game_load_manager.h"
#include "app/startup/startable_manager.h"
#include "app/state/game_server_data.h"
#include "engine/core/date_time.h"
#include "engine/core/document.h"
#include "engine/core/errors.h"
#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/outside/files.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/display.h"
#include "engine/scene/drawing/label.h"
#include "engine/scene/drawing/sprite_view.h"
#include "engine/scene/layout/rect_transform.h"
#include "engine/scene/objects/scene.h"
#include "engine/scene/touch/touch.h"
#include "engine/sound/sounds.h"

namespace {

Object& FindShown(const std::string& path) {
  const Handle<Object> object = Scenes::FindObject(path);
  if (!object) throw InvalidOperationError("There is no " + path);
  if (!object->IsActive()) throw InvalidOperationError(path + " is hidden");
  return *object;
}

double ReadNumber(const std::string& word) {
  const auto number = ParseDouble(word);
  if (!number) throw InvalidOperationError(word + " is no number");
  return *number;
}

void PrintTree(std::ostringstream& out, const Object& object, int depth) {
  if (!object.IsActiveSelf()) return;
  out << '\n' << std::string(static_cast<std::size_t>(2 * depth), ' ') << object.Name;
  if (const Handle<Label> label = object.Get<Label>()) out << " \"" << label->Text() << '"';
  for (const Object* child : object.Children()) PrintTree(out, *child, depth + 1);
}

std::string Names(LogLevel level) {
  constexpr const char* names[] = {"", "warning: ", "error: ", "exception: "};
  return names[static_cast<std::size_t>(level)];
}

}  // namespace

Script::Script(Program& program) : _program(program) {
  DateTime::SetUtcNow(DateTime::UtcNow());  // from here on it moves with the frames
  AddTimeCommands();
  AddTouchCommands();
  AddLookCommands();
  AddGameCommands();
  Add("help", "", "these lines", [this](const Words&) {
    std::string help;
    for (const auto& [name, command] : _commands)
      help += (help.empty() ? "" : "\n") + name + " " + command.words + ": " + command.help;
    return help;
  });
}

void Script::Add(const std::string& name, std::string words, std::string help,
                 std::function<std::string(const Words&)> run) {
  _commands[name] = {std::move(words), std::move(help), std::move(run)};
}

std::string Script::Do(const std::string& line) {
  Words words = Split(line, " ", false);
  const auto command = _commands.find(words[0]);
  if (command == _commands.end()) throw InvalidOperationError("There is no such line; try help");
  words.erase(words.begin());
  const Words wanted = Split(command->second.words, " ", false);
  const auto least =
      static_cast<std::size_t>(std::ranges::count_if(wanted, [](const std::string& word) { return word[0] != '['; }));
  if (words.size() < least)
    throw InvalidOperationError("It is written: " + command->first + " " + command->second.words);
  return command->second.run(words);
}

// --- time

void Script::RunFrame() {
  DateTime::SetUtcNow(DateTime::UtcNow() + TimeSpan::FromSeconds(_step));
  _program.RunFrame(_step);
}

void Script::RunSeconds(double seconds) {
  for (double passed = 0; passed < seconds && !_program.IsOver(); passed += _step) RunFrame();
}

void Script::AddTimeCommands() {
  Add("frames", "N", "runs N frames", [this](const Words& words) {
    for (int i = ToInt(ReadNumber(words[0])); i > 0 && !_program.IsOver(); --i) RunFrame();
    return std::string("ok");
  });
  Add("seconds", "S", "runs the frames of S seconds", [this](const Words& words) {
    RunSeconds(ReadNumber(words[0]));
    return std::string("ok");
  });
  Add("step", "MS", "how long a frame lasts", [this](const Words& words) {
    _step = ReadNumber(words[0]) / 1000;
    return std::string("ok");
  });
  Add("clock", "+SECONDS|DATE", "moves the device's clock; a date is written 2026-01-11T21:30 and means local time",
      [this](const Words& words) {
        const DateTime now = DateTime::UtcNow();
        DateTime::SetUtcNow(words[0][0] == '+' ? now + TimeSpan::FromSeconds(ReadNumber(words[0].substr(1)))
                                               : DateTime::Parse(words[0]).ToUniversalTime());
        RunFrame();
        return DateTime::Now().ToString("s");
      });
  Add("until", "PATH [S]", "runs frames until the object is shown, for S seconds at most (10)",
      [this](const Words& words) {
        const double longest = words.size() > 1 ? ReadNumber(words[1]) : 10;
        for (double passed = 0; passed <= longest; passed += _step) {
          const Handle<Object> object = Scenes::FindObject(words[0]);
          if (object && object->IsActive()) return Format("after {0:0.00} s", {passed});
          RunFrame();
        }
        throw InvalidOperationError(words[0] + " hasn't come");
      });
}

// --- touch

Vector2 Script::PlaceOf(const std::string& pathOrPoint) const {
  const auto numbers = Split(pathOrPoint, ",");
  if (numbers.size() == 2 && ParseDouble(numbers[0]) && ParseDouble(numbers[1]))
    return {static_cast<float>(*ParseDouble(numbers[0])), static_cast<float>(*ParseDouble(numbers[1]))};
  const Object& object = FindShown(pathOrPoint);
  Vector2 middle = object.Position();
  if (const RectTransform* rect = object.GetRect())
    middle = rect->WorldBounds().Center();
  else if (const Handle<SpriteView> sprite = object.Get<SpriteView>())
    middle = object.ToWorld(sprite->LocalBounds().Center());
  return Camera::Main()->View().WorldToScreen(middle);
}

void Script::Send(WindowEvent::Kind what, Vector2 at, int32_t finger) {
  _program.Take({.What = what, .Finger = finger, .Position = at});
}

void Script::AddTouchCommands() {
  using enum WindowEvent::Kind;
  const auto fingerOf = [](const Words& words) { return words.size() > 1 ? ToInt(ReadNumber(words[1])) : 0; };
  Add("tap", "PATH|X,Y", "a short touch", [this](const Words& words) {
    const Vector2 at = PlaceOf(words[0]);
    Send(PointerMove, at);
    Send(PointerDown, at);
    const Handle<Object> hit = Touches::All().back().Hit;
    const std::string answer = hit ? "touched " + hit->Path() : "touched nothing";
    RunFrame();
    Send(PointerUp, at);
    RunFrame();
    return answer;
  });
  Add("drag", "FROM TO [S]", "from one place to another in S seconds (0.3)", [this](const Words& words) {
    const Vector2 from = PlaceOf(words[0]), to = PlaceOf(words[1]);
    const double seconds = words.size() > 2 ? ReadNumber(words[2]) : 0.3;
    Send(PointerDown, from);
    for (double passed = 0; passed < seconds; passed += _step) {
      Send(PointerMove, Lerp(from, to, static_cast<float>(passed / seconds)));
      RunFrame();
    }
    Send(PointerMove, to);
    RunFrame();
    Send(PointerUp, to);
    RunFrame();
    return std::string("ok");
  });
  for (const auto& [name, what] :
       {std::pair{"press", PointerDown}, std::pair{"move", PointerMove}, std::pair{"release", PointerUp}})
    Add(name, "PATH|X,Y [FINGER]", "one event of a finger; two fingers make a pinch",
        [this, what = what, fingerOf](const Words& words) {
          Send(what, PlaceOf(words[0]), fingerOf(words));
          RunFrame();
          return std::string("ok");
        });
  Add("wheel", "N", "the mouse wheel, over the middle of the screen", [this](const Words& words) {
    const Vector2Int size = Display::Size();
    _program.Take({.What = Wheel,
                   .Position = {static_cast<float>(size.x) / 2, static_cast<float>(size.y) / 2},
                   .Wheel = static_cast<float>(ReadNumber(words[0]))});
    RunFrame();
    return std::string("ok");
  });
  Add("key", "NAME", "presses a key; Escape is the back key", [this](const Words& words) {
    _program.Take({.What = KeyDown, .Text = words[0]});
    RunFrame();
    _program.Take({.What = KeyUp, .Text = words[0]});
    RunFrame();
    return std::string("ok");
  });
  Add("type", "TEXT", "types into the selected field", [this](const Words& words) {
    _program.Take({.What = Text, .Text = Join(words, " ")});
    RunFrame();
    return std::string("ok");
  });
  Add("focus", "on|off", "as if the player changed to another app and back", [this](const Words& words) {
    _program.Take({.What = words[0] == "off" ? FocusLost : Focus});
    _program.Take({.What = words[0] == "off" ? Pause : Resume});
    RunFrame();
    return std::string("ok");
  });
}

// --- looking

void Script::AddLookCommands() {
  Add("shot", "FILE.png", "a picture of the screen", [this](const Words& words) {
    Display::Draw();
    Files::Write(words[0], _program.GetWindow().Capture().ToPng());
    return words[0];
  });
  Add("tree", "[PATH]", "the objects that are shown, with their texts", [](const Words& words) {
    std::ostringstream out;
    if (!words.empty())
      PrintTree(out, FindShown(words[0]), 0);
    else
      for (const Scene* scene : Scenes::All()) {
        out << "\n-- " << scene->Name();
        for (const Object* root : scene->Roots()) PrintTree(out, *root, 0);
      }
    return out.str().substr(std::min<std::size_t>(out.str().size(), 1));
  });
  Add("text", "PATH", "what a label says", [](const Words& words) -> std::string {
    const Handle<Label> label = FindShown(words[0]).GetInChildren<Label>();
    if (!label) throw InvalidOperationError(words[0] + " has no text");
    return label->Text();
  });
  struct Lines : Tracked {
    std::vector<LogLine> all;
  };
  const auto lines = std::make_shared<Lines>();
  Log::OnLine.Add(*lines, [lines = lines.get()](const LogLine& line) { lines->all.push_back(line); });
  Add("log", "", "what the game has logged since the last time", [lines](const Words&) {
    std::string text;
    for (const LogLine& line : std::exchange(lines->all, {}))
      text += (text.empty() ? "" : "\n") + Names(line.level) + line.text;
    return text;
  });
}

// --- the game itself

void Script::EnterSanctuary() {
  constexpr double Longest = 30;
  const auto isOpen = [] {
    if (Scenes::IsChanging() || Scenes::Current().Name() != "GameScene") return false;
    return Scenes::Current().GetContainer().Get<StartableManager>().IsGameStarted();
  };
  for (double passed = 0; !isOpen(); passed += _step) {
    if (passed > Longest) throw InvalidOperationError("It didn't open");
    const Handle<Object> terms = Scenes::FindObject("LoginUIView/Content/Window/Terms/GDPRButton");
    if (terms && terms->IsActive())
      Do("tap LoginUIView/Content/Window/Terms/GDPRButton");
    else
      RunFrame();
  }
  RunSeconds(1);  // until the circle is open
}

void Script::AddGameCommands() {
  Add("enter", "", "plays on until the sanctuary is open; a new player accepts the terms", [this](const Words&) {
    EnterSanctuary();
    return std::string("ok");
  });
  Add("command", "LINE", "a line of the game's own console", [](const Words& words) {
    Scenes::App().Get<CommandManager>().ExecuteCommand(Join(words, " "));
    return std::string("ok");
  });
  Add("state", "[BUCKET]", "the saved game as it stands, or a part of it: ZoneData", [](const Words& words) {
    const Document state = Document::Parse(Scenes::App().Get<GameServerData>().ToJson());
    return (words.empty() ? state : state[words[0]]).ToJson();
  });
  Add("sounds", "", "what can be heard now", [](const Words&) {
    std::string text;
    for (const Sounds::Heard& sound : Scenes::App().Get<Sounds>().WhatSounds())
      text += Format("{0}{1} ({2}, {3:0.00})", {text.empty() ? "" : "\n", sound.Path, sound.Sample, sound.Loudness});
    return text;
  });
  Add("restart", "", "begins anew in the title, as after an error", [this](const Words&) {
    Scenes::App().Get<GameLoadManager>().Restart();
    RunFrame();
    return std::string("ok");
  });
  Add("logout", "", "as from the settings window", [this](const Words&) {
    Scenes::App().Get<GameLoadManager>().Logout();
    RunFrame();
    return std::string("ok");
  });
  Add("server", "on|off", "the back end inside the process", [this](const Words& words) {
    _program.SetBackendRunning(words[0] == "on");
    return std::string("ok");
  });
  Add("quit", "", "closes the window", [this](const Words&) {
    for (_program.Quit(); !_program.IsOver();) RunFrame();
    return std::string("bye");
  });
}
