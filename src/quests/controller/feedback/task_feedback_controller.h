#pragma once
#include <deque>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "app/controllers/controller_base.h"
#include "quests/view/interfaces/i_to_do_view.h"

class InputController;
class RewardDisplayController;
class TaskManager;
class TaskTextFormatter;
struct TaskInstance;

// Lets a notice slide in whenever a deed brings a task nearer to its goal: one for each task and frame at most.
class TaskFeedbackController : public ControllerBase {
 public:
  explicit TaskFeedbackController(Container& container);

  void Tick();

  // For a feature that wants the popup with the list of tasks. True tells it to bring the popup (SetToDoView), and
  // to ask again then; actions that come meanwhile wait until the popup would close.
  bool RunWithView(std::function<void(IToDoView&)> action);
  void SetToDoView(Handle<IToDoView> view);

 private:
  void SetupController() override;
  void CleanupViews() override { _toDoView = nullptr; }

  void HandleQuestObserved(const std::shared_ptr<TaskInstance>& task, std::string_view interactionID,
                           int32_t interactionCount, bool isComplete);
  void ShowNotice(const TaskInstance& task, int32_t before, std::string text);
  void HandleViewCloseRequested();

  Container& _container;
  TaskManager& _taskManager;
  TaskTextFormatter& _taskTextFormatter;
  Maybe<RewardDisplayController> _rewardManager;
  Maybe<InputController> _inputController;

  // Of this frame, with their counts before it.
  std::vector<std::pair<std::shared_ptr<TaskInstance>, int32_t>> _queuedTasks;

  Handle<IToDoView> _toDoView;
  std::deque<std::function<void(IToDoView&)>> _threadsWaitingOnView;
  bool _isViewLoading = false;
};
