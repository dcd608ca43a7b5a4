/*
 * Runs typed lines through CommandManager and keeps them in a history. The panel is opened by a
 * command or, with developer features on, by a key; OnUpdate turns keys into running a line or
 * stepping through history. Initialise must come before OnCreate, which uses the command manager
 * and the key setting.
 */
#include "debug/view/console/debug_console_view.h"

#include "app/commands/command_manager.h"
#include "app/settings/application_settings.h"

void DebugConsoleView::Initialise(Container& container) {
  _commandManager = &container.Get<CommandManager>();
  _hearsKeys = container.Get<ApplicationSettings>().EnableDeveloperFeatures;
}

void DebugConsoleView::OnCreate() {
  SetShow(false);
  const auto open = [this](const auto&, const Callback<>& onComplete) {
    SetShow(true);
    onComplete();
  };
  _commandManager->AddCommand(*this, "opencommandwindow", open, "shows the command window");
  textInput->Submitted.Add(*this, [this](const std::string&) { SelectInput(); });
  if (_hearsKeys) Frame::Add(Step::Input, *this, [this] { HandleEscape(); });
}

void DebugConsoleView::SetShow(bool isShown) {
  toDisable->SetActive(isShown);
  SelectInput();
}

void DebugConsoleView::SelectInput() {
  if (IsPanelShown()) textInput->Focus();
}

// As it goes down, also out of the line, and before anybody can take it for the back key.
void DebugConsoleView::HandleEscape() {
  if (!IsPanelShown() || !Touches::IsDown("Escape")) return;
  Touches::UseUp("Escape");
  SetShow(false);
}

void DebugConsoleView::OnUpdate() {
  if (!_hearsKeys) return;
  // Remembers whether a field was selected at the press, so that a Q typed into a field which is
  // left before the release doesn't toggle the panel.
  if (Touches::WentDown("Q")) _isQTyped = static_cast<bool>(Touches::Selected());
  if (Touches::WentUp("Q") && !_isQTyped && !Touches::Selected()) SetShow(!IsPanelShown());
  if (!IsPanelShown()) return;
  if (Touches::WentUp("Return") || Touches::WentUp("Keypad Enter")) ExecuteCommand();
  if (Touches::WentUp("Up")) PrevCommand();
  if (Touches::WentUp("Down")) NextCommand();
}

void DebugConsoleView::ExecuteCommand() {
  const std::string line = textInput->Text();
  if (line.empty()) return;
  // Goes in behind the empty line, which stays at index 0. After "a" and then "b" the history is
  // "", "b", "a".
  history.insert(history.begin() + 1, line);
  // Back to the empty line, which clears the field; the text was copied above for that reason.
  ShowHistory(0);
  SelectInput();
  // Scheduled before the command runs, so it also happens when the command throws.
  Frame::Tasks().After(*this, RealSeconds(0.1),
                       [this] { SelectInput(); });  // a window that it opens may take the focus
  try {
    _commandManager->ExecuteCommand(line);
  } catch (const std::exception& error) {
    Log::Error(error.what());
    if (const auto help = _commandManager->TryGetHelpForCommand(line)) Log::Error(*help);
  }
}

void DebugConsoleView::ShowHistory(std::size_t position) {
  // Wraps at both ends, and history is never empty. With three entries, Up from 0 gives 1, the
  // newest, while Down from 0 gives (0 + 2) % 3 = 2, the oldest.
  historyPos = position % history.size();
  textInput->SetText(history[historyPos]);
}
