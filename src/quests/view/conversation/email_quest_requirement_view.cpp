/*
 * Shows a task in a letter's row: ShowProgress turns it into an amount, a count and a tick, and
 * the bar then fills from empty.
 */
#include "quests/view/conversation/email_quest_requirement_view.h"

#include "engine/core/data/text.h"
#include "engine/motion/tween.h"
#include "quests/model/tasks/task_instance.h"

void EmailQuestRequirementView::Initialise(Container&) {
  _completedButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnCompleteButtonPressed(); });
}

void EmailQuestRequirementView::OnStart() {
  _isStarted = true;
  AnimateFill();
}

void EmailQuestRequirementView::SetFillBarFillAmount(float fillAmount) {
  _fillAmount = fillAmount;
  // Before OnStart the amount is only stored; OnStart then plays the first fill.
  if (_isStarted) AnimateFill();
}

void EmailQuestRequirementView::ShowProgress(const TaskInstance& task) {
  const bool isMet = task.IsRequirementsMet();
  SetFillBarFillAmount(isMet ? 1 : static_cast<float>(task.ObservedCount) / static_cast<float>(task.EventCount));
  _count->SetText(Format("{0}/{1}", {task.ObservedCount, task.EventCount}));
  EnableCheckmark(isMet);
}

void EmailQuestRequirementView::AnimateFill() {
  // The step reads _fillAmount anew, so a changed amount also steers a fill that is running. For 2
  // of 5 it is 0.4, and half-way the bar stands at 0.2.
  Tween::Run(*this, 1, [this](float share) { _fillBar->SetValue(share * _fillAmount); }, Ease::Linear);
}

void EmailQuestRequirementView::ToggleCompleted(bool isCompleted) {
  if (isCompleted) _completedButton->SetChildIconSprite(completedSprite);
}
