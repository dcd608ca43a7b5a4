/*
 * Collects tasks while the title fades in, then adds a row for each, waits three seconds and asks
 * to be closed. _isAnimating marks the time in which new tasks join the running batch.
 */
#include "quests/view/to_do/to_do_view.h"

#include "engine/core/log/log.h"
#include "engine/motion/tween.h"
#include "quests/model/tasks/task_instance.h"
#include "quests/model/tasks/task_text_formatter.h"
#include "quests/view/requirement/quest_requirement_view.h"

void ToDoView::Initialise(Container&) {
  _closeButton->OnButtonTap.Add(*this, [this](IButtonView&) {
    Log::Plain("RewardUI request to close in view");
    OnCloseRequested();
  });
}

void ToDoView::AddToDo(std::shared_ptr<TaskInstance> task) {
  _questItems.push_back(std::move(task));
  // Only the first task of a batch starts the sequence; one that comes during the fade just waits
  // in the queue.
  if (!std::exchange(_isAnimating, true)) Start(ShowToDos());
}

Task ToDoView::ShowToDos() {
  co_await Tween::To(*_titleTextFader, &TextFader::Alpha, &TextFader::SetAlpha, 1.f, _textFadeInTime, Ease::OutCubic);
  // The queue is emptied before the rows are built, so the loop runs over a list of its own.
  for (const auto& task : std::exchange(_questItems, {})) AddRow(task);
  _isAnimating = false;
  co_await Seconds(3);
  OnCloseRequested();
}

void ToDoView::AddRow(const std::shared_ptr<TaskInstance>& task) {
  const Handle<QuestRequirementView> row = GetContainer().Get<QuestRequirementView::Factory>()();
  if (!row) return;
  GetContainer().Get<TaskTextFormatter>().DescribeTask(task, nullptr,
                                                       {*row, [row](std::string text) { row->SetText(text); }});
  row->SetParent(*_itemHolder);
  row->SetFillBarFillAmount(task->ObservedCount, task->EventCount, false);
  row->EnableCheckmark(task->IsRequirementsMet());
}
