#pragma once
#include <string>
#include <vector>

#include "engine/scene/widgets/text_field.h"

class CommandManager;

// A line in which developers type commands; what these answer stands in the log. Q opens it, and so does the command
// "opencommandwindow". Up and Down go through the lines of before.
class DebugConsoleView : public Component {
 public:
  void SetShow(bool isShown);
  void ExecuteCommand();
  void PrevCommand() { ShowHistory(historyPos + 1); }
  void NextCommand() { ShowHistory(historyPos + history.size() - 1); }

  void Initialise(Container& container) override;
  void OnCreate() override;
  void OnUpdate() override;

 private:
  bool IsPanelShown() const { return toDisable->IsActiveSelf(); }
  void HandleEscape();
  void SelectInput();
  void ShowHistory(std::size_t position);

  Handle<Object> toDisable;  // the panel
  Handle<TextField> textInput;
  Maybe<CommandManager> _commandManager;
  bool _hearsKeys = false;
  bool _isQTyped = false;                // it went down in a field, which may have been left since
  std::vector<std::string> history{""};  // the empty line, then the newest
  std::size_t historyPos = 0;
  DESCRIBE(toDisable, textInput)
  CALLABLE(&DebugConsoleView::SetShow)
};
