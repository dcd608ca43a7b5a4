/*
 * Collects the tasks that advance during a frame and turns them into notices on the next Tick,
 * once the formatter has delivered their text. Apart from that it shares one to-do popup among
 * features, which may have to wait for it.
 */
#include "quests/controller/feedback/task_feedback_controller.h"

#include <algorithm>

#include "economy/controller/reward_queue/reward_display_controller.h"
#include "economy/model/rewards/reward_item_params.h"
#include "quests/model/tasks/task_manager.h"
#include "quests/model/tasks/task_text_formatter.h"
#include "ui/hud/input_controller.h"

TaskFeedbackController::TaskFeedbackController(Container& container)
    : _container(container),
      _taskManager(container.Get<TaskManager>()),
      _taskTextFormatter(container.Get<TaskTextFormatter>()) {}

void TaskFeedbackController::SetupController() {
  // Get for what notices can't do without, Find for the input controller, which may be absent and
  // is tested before use.
  _rewardManager = &_container.Get<RewardDisplayController>();
  _inputController = _container.Find<InputController>();
  _taskManager.OnQuestRequirementObserved.Add<&TaskFeedbackController::HandleQuestObserved>(*this);
}

// --- notices

void TaskFeedbackController::HandleQuestObserved(const std::shared_ptr<TaskInstance>& task, std::string_view,
                                                 int32_t interactionCount, bool) {
  // Drops deeds done after the goal was reached. With a goal of 5, a count of 7 after a deed of 3
  // began at 4 and passes; 8 after 3 began at 5 and doesn't. The wider type keeps the subtraction
  // from overflowing.
  if (!task || int64_t{task->ObservedCount} - interactionCount >= task->EventCount) return;
  // The first deed of the frame fixes the starting count: 2 to 3 and then 3 to 4 gives one notice
  // from 2 to 4.
  if (std::ranges::none_of(_queuedTasks, [&](const auto& queued) { return queued.first == task; }))
    _queuedTasks.emplace_back(task, std::max(0, task->ObservedCount - interactionCount));
  if (_inputController) _inputController->CheckComputerAlert();
}

// Only now all deeds of the frame are counted: one tap may bring several.
void TaskFeedbackController::Tick() {
  for (const auto& [task, before] : std::exchange(_queuedTasks, {})) {
    // The copied pointer keeps the task alive until its text arrives.
    const auto show = [this, task, before](std::string text) { ShowNotice(*task, before, std::move(text)); };
    _taskTextFormatter.DescribeTask(task, nullptr, {*this, show});
  }
}

void TaskFeedbackController::ShowNotice(const TaskInstance& task, int32_t before, std::string text) {
  const auto notice = std::make_shared<RewardItemToDoParams>();
  notice->ItemID = task.UniqueID;
  notice->StartAmount = before;
  notice->AddAmount = notice->EndAmount = task.ObservedCount;
  notice->GoalAmount = task.EventCount;
  notice->LocalisedText = std::move(text);
  _rewardManager->AddReward(notice, RewardDisplayParams::DefaultParams());
}

// --- the popup

bool TaskFeedbackController::RunWithView(std::function<void(IToDoView&)> action) {
  if (_toDoView)
    action(*_toDoView);
  else if (std::exchange(_isViewLoading, true))
    _threadsWaitingOnView.push_back(std::move(action));
  else
    return true;
  return false;
}

void TaskFeedbackController::SetToDoView(Handle<IToDoView> view) {
  // Lowered for a null view as well, so the next caller is told to bring the popup.
  _isViewLoading = false;
  _toDoView = view;
  if (view) view->OnCloseRequested.Add<&TaskFeedbackController::HandleViewCloseRequested>(*this);
}

void TaskFeedbackController::HandleViewCloseRequested() {
  // With actions waiting, the popup is kept and passed on to them. The handle is tested before
  // each one, since an action may lead to its loss.
  if (_threadsWaitingOnView.empty()) _toDoView = nullptr;
  for (const auto& action : std::exchange(_threadsWaitingOnView, {}))
    if (_toDoView) action(*_toDoView);
}
