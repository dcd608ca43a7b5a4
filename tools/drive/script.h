#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "app/roof/program.h"

// Plays the game by lines such as "tap KitchenUI/Close" or "shot kitchen.png"; `help` lists them. Each
// answers with a line or a block of lines; a wrong one throws.
class Script {
 public:
  explicit Script(Program& program);
  std::string Do(const std::string& line);

 private:
  using Words = std::vector<std::string>;
  struct Command {
    std::string words, help;
    std::function<std::string(const Words&)> run;
  };
  void Add(const std::string& name, std::string words, std::string help, std::function<std::string(const Words&)> run);
  void AddTimeCommands();
  void AddTouchCommands();
  void AddLookCommands();
  void AddGameCommands();

  void RunFrame();
  void RunSeconds(double seconds);
  void EnterSanctuary();
  Vector2 PlaceOf(const std::string& pathOrPoint) const;  // on the screen, in pixels
  void Send(WindowEvent::Kind what, Vector2 at, int32_t finger = 0);

  Program& _program;
  std::map<std::string, Command> _commands;
  double _step = 1 / 60.0;
};
