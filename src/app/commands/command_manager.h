#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/run/callback.h"

// Does what a command line says, whose words it gets, the command's own first; then it calls onComplete,
// for which whoever chains commands waits.
using CommandDelegate = std::function<void(const std::vector<std::string>& words, const Callback<>& onComplete)>;

// The commands that e-mails, the developer console and scripted runs give as text:
//
//   _commandManager.AddCommand(*this, "givesc", [this](auto& words, auto& onComplete) { ... }, "usage: givesc <n>");
//   _commandManager.ExecuteCommand("givesc 100");
//
// A command ends with its owner, if it isn't removed before. A slash is as good as a blank.
class CommandManager : public Tracked {
 public:
  CommandManager();

  void AddCommand(const Tracked& owner, std::string_view command, CommandDelegate func,
                  std::string_view helpMessage = {});
  void RemoveCommand(std::string_view command);  // here and below: in lower case
  bool HasCommand(std::string_view command) const;
  std::optional<std::string> TryGetHelpForCommand(std::string_view text) const;

  // Throws an ArgumentError when nobody knows the command.
  void ExecuteCommand(std::string_view text, const Callback<>& callback = {});

 private:
  struct Command {
    Handle<const Tracked> owner;
    std::string name;
    CommandDelegate func;
    std::string help;
  };
  std::vector<Command>::const_iterator Find(std::string_view name) const;
  void ShowHelp(const std::vector<std::string>& words) const;

  std::vector<Command> _commands;  // in the order in which they came
};
