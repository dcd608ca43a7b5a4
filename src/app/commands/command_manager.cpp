/*
 * Keeps a list of named commands and runs the one that a line of text begins with. AddCommand
 * stores names in lower case and ExecuteCommand lowers the first word to match. Each entry holds a
 * handle to its owner, and Find passes over those whose owner is gone. The built-in help command
 * reads the same list.
 */
#include "app/commands/command_manager.h"

#include <algorithm>
#include <regex>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/log/log.h"

CommandManager::CommandManager() {
  AddCommand(
      *this, "help", [this](const auto& words, const auto&) { ShowHelp(words); },
      "Lists all commands.\nUsage: help [search term...]");
}

std::vector<CommandManager::Command>::const_iterator CommandManager::Find(std::string_view name) const {
  // An ended owner's command may stay in the list until the next AddCommand, so the handle is
  // checked before the name.
  return std::ranges::find_if(_commands,
                              [name](const Command& command) { return command.owner && command.name == name; });
}

void CommandManager::AddCommand(const Tracked& owner, std::string_view command, CommandDelegate func,
                                std::string_view helpMessage) {
  std::erase_if(_commands, [](const Command& known) { return !known.owner; });
  const std::string name = ToLower(command);
  if (HasCommand(name)) {
    Log::Error("Attempted to add duplicate command: " + name);
    // The newer command wins: the old one goes, and the new one is added at the end of the list.
    RemoveCommand(name);
  }
  _commands.push_back({&owner, name, std::move(func), std::string(helpMessage)});
}

void CommandManager::RemoveCommand(std::string_view command) {
  if (const auto found = Find(command); found != _commands.end()) _commands.erase(found);
}

bool CommandManager::HasCommand(std::string_view command) const { return Find(command) != _commands.end(); }

std::optional<std::string> CommandManager::TryGetHelpForCommand(std::string_view text) const {
  // Takes what stands before the first blank, "givesc" from "givesc 100", or the whole text if
  // there is none. Unlike ExecuteCommand it doesn't lower the case.
  const auto found = Find(text.substr(0, text.find(' ')));
  return found == _commands.end() ? std::nullopt : std::optional(found->help);
}

void CommandManager::ExecuteCommand(std::string_view text, const Callback<>& callback) {
  if (text.empty()) return;
  // "givesc/100" and "givesc 100" both become the words "givesc" and "100".
  const auto words = Split(Replace(text, "/", " "), " ");
  const auto found = Find(ToLower(words[0]));
  if (found == _commands.end()) throw ArgumentError("No command found for: " + words[0]);
  const CommandDelegate func = found->func;  // a command may end its own service, and itself with it
  // A command without a function is accepted and does nothing. The callback isn't called then
  // either.
  if (func) func(words, callback);
}

void CommandManager::ShowHelp(const std::vector<std::string>& words) const {
  const std::string terms = Join(std::span(words).subspan(1), " ");
  // The terms after "help" form one regular expression, blanks included, and case doesn't matter.
  // With no terms ".*" lists every command that still has its owner.
  const std::regex pattern(words.size() > 1 ? terms : ".*", std::regex::icase);
  std::string list;
  for (const Command& command : _commands)
    if (command.owner && (std::regex_search(command.name, pattern) || std::regex_search(command.help, pattern)))
      list += command.name + ":\r\n" + command.help + "\r\n\r\n";
  Log::Plain(list);
}
