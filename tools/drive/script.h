#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "app/roof/program.h"

class Object;
class Script;

// What follows a line's first word. A word that isn't what is asked for throws.
struct Words : std::vector<std::string> {
  double Number(std::size_t index) const;
  double Number(std::size_t index, double whenLeftOut) const { return index < size() ? Number(index) : whenLeftOut; }
  int32_t Int(std::size_t index) const;
  bool IsOn(std::size_t index) const;         // "on" or "off"
  std::string From(std::size_t index) const;  // the rest of the line
};

// Plays the game by lines such as "tap KitchenUI/Close" or "shot kitchen.png"; `help` lists them. Each
// answers with a line or a block of lines; a wrong one throws. A feature adds its own in a file of lines/:
//
//   void AddDogLines(Script& script) {
//     script.Add("feed", "DOG [FOOD]", "fills its bowl", [](const Words& words) { ... });  // answers "ok", or its text
//   }
//   const Script::Lines dogLines(AddDogLines);
class Script : public Tracked {
 public:
  struct Lines {
    explicit Lines(void (*add)(Script&));
  };

  explicit Script(Program& program);
  virtual ~Script() = default;
  std::string Do(const std::string& line);

  template <class Run>
  void Add(const std::string& name, std::string words, std::string help, Run run) {
    if constexpr (std::is_void_v<std::invoke_result_t<Run, const Words&>>)
      AddLine(name, {std::move(words), std::move(help), [run](const Words& given) { return run(given), "ok"; }});
    else
      AddLine(name, {std::move(words), std::move(help), std::move(run)});
  }

  // For lines to work with.
  Program& Game() const { return _program; }
  double Step() const { return _step; }  // seconds of a frame
  void SetStep(double seconds) { _step = seconds; }
  virtual void RunFrame();
  void RunSeconds(double seconds);
  static Object& FindShown(const std::string& path);
  static Rect BoundsOf(const Object& object);  // on the screen, in pixels
  static Vector2 PlaceOf(const Object& object) { return BoundsOf(object).Center(); }
  static Vector2 PlaceOf(const std::string& pathOrPoint);

  // The lines that would play this run again.
  const std::vector<std::string>& History() const { return _history; }
  void Remember(const std::string& line) { _history.push_back(line); }

  // Throws when the game has logged an exception that no `expect` has asked for; at the end also for one that
  // hasn't come.
  void CheckExceptions(bool isEnd = false);

 private:
  struct Line {
    std::string words, help;
    std::function<std::string(const Words&)> run;
  };
  void AddLine(const std::string& name, Line line);
  std::string Help() const;
  void HandleException(const std::string& text);

  Program& _program;
  std::map<std::string, Line> _lines;
  double _step = 1 / 60.0;
  uint64_t _frames = 0;
  std::map<std::string, bool> _expected;  // a part of the text, and whether it has come
  std::vector<std::string> _unexpected, _history;
};
