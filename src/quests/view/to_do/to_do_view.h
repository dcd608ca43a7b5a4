#pragma once
#include <deque>

#include "quests/view/interfaces/i_to_do_view.h"
#include "ui/buttons/button_view.h"
#include "ui/widgets/faders.h"

// Its title fades in, then the rows of all tasks that have come meanwhile appear.
// Nothing in the game uses it yet.
class ToDoView : public Component, public virtual IToDoView {
 public:
  void AddToDo(std::shared_ptr<TaskInstance> task) override;
  void DestroySelf() override { Owner().Destroy(); }

  void Initialise(Container& container) override;

 private:
  Task ShowToDos();
  void AddRow(const std::shared_ptr<TaskInstance>& task);

  Handle<ButtonView> _closeButton;
  Handle<Object> _itemHolder;
  Handle<TextFader> _titleTextFader;
  Handle<Object> _collectButtonFrame;  // hidden with its button: tasks are paid in their letters
  Handle<ButtonView> _collectButton;
  float _textFadeInTime = 0;

  std::deque<std::shared_ptr<TaskInstance>> _questItems;
  bool _isAnimating = false;
  DESCRIBE(_closeButton, _itemHolder, _titleTextFader, _collectButtonFrame, _collectButton, _textFadeInTime)
};
