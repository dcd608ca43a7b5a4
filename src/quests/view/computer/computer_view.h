/*
 * Declares the panel that shows letters and to-dos as two tabs and makes the views of rows and
 * conversations. Callers work through IComputerView, while the two button methods and the private
 * helpers serve the panel itself. The scene handles are named in the description at the end of the
 * class; the list of to-dos and the running slide are state of the panel alone.
 */
#pragma once
#include "engine/motion/tween.h"
#include "engine/scene/widgets/scroll_area.h"
#include "quests/view/conversation/email_entry_task_view.h"
#include "quests/view/interfaces/i_computer_view.h"
#include "ui/buttons/button_view.h"
#include "ui/hud/hud_panel_close_view.h"
#include "ui/widgets/tab_view.h"

struct TaskInstance;

class ComputerView : public HUDPanelCloseView, public virtual IComputerView {
 public:
  Handle<IEmailView> CreateEmailView(std::shared_ptr<QuestInstance> quest) override;
  void UpdateEmailViewPositions(std::span<const Handle<IEmailView>> rows) override;
  Handle<IEmailChainView> CreateEmailChainView(std::shared_ptr<QuestInstance> quest) override;
  void ChainHolderMoveOut(Callback<> callback) override;

  void OpenEmails() override;
  void OpenToDos() override;
  void OnEmailButtonPressed();
  void OnToDoButtonPressed();
  void SetStoryBadge(bool) override {}  // the rows carry the badges
  void SetTaskBadge(bool) override {}

  void OnCreate() override;

 private:
  enum Tab : int32_t { Emails, ToDos };
  void ShowTab(Tab tab);
  void ShowToDos(std::span<const Handle<IEmailView>> rows);
  void AddToDo(const std::shared_ptr<TaskInstance>& task, const std::string& chainID);
  // An offset of exactly one panel width along x: a panel 800 wide gives {800, 0}. It is worked
  // out at each call, so it follows a change of size, and it needs _mainPanel to be set.
  Vector2 BesideTheWindow() const { return {_mainPanel->Size().x, 0}; }

  Handle<RectTransform> _mainPanel, _emailHolder, _todoEmailHolder, _emailChainHolderParent;
  Handle<Object> _emailChainHolder, _noEmails, _noToDos;
  Handle<Object> _desk;  // all that a conversation covers: hidden meanwhile, so that nothing there is pointed at
  Handle<Object> _unplacedRows;  // never shown
  Handle<ButtonView> _guidanceButton;
  Handle<ScrollArea> _scrollRect;
  Handle<TabView> _tabPanel;

  // Neither this list nor the slide below is in DESCRIBE_MORE.
  std::vector<Handle<EmailEntryTaskView>> _toDos;
  TweenRun _slide;
  DESCRIBE_MORE(HUDPanelCloseView, _mainPanel, _emailHolder, _todoEmailHolder, _emailChainHolderParent,
                _emailChainHolder, _noEmails, _noToDos, _desk, _unplacedRows, _guidanceButton, _scrollRect, _tabPanel)
};
