/*
 * Moves a task row's bar from where it stands to the newest amount, and writes the count when it
 * arrives. SetFillBarFillAmount stores the numbers, and both the animation and the count read them
 * from there.
 */
#include "quests/view/requirement/quest_requirement_view.h"

#include <algorithm>

#include "content/texts/shown_number.h"
#include "engine/core/run/clock.h"
#include "ui/widgets/widget_templates.h"

void QuestRequirementView::Initialise(Container&) {
  if (_completedButton) _completedButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnCompleteButtonPressed(); });
}

void QuestRequirementView::OnStart() {
  _isStarted = true;
  Start(AnimateFill());
}

void QuestRequirementView::SetFillBarFillAmount(int32_t start, int32_t max, bool instant) {
  _start = start;
  _max = max;
  if (instant) {
    _bar->SetValue(FillAmount());
    ShowCount();
  }
  // Before OnStart nothing runs: after an instant 2/5 and then 3/5 the bar waits at 0.4, and
  // OnStart moves it to 0.6.
  if (_isStarted) Start(AnimateFill());
}

// Where two run at once, the later one writes last.
Task QuestRequirementView::AnimateFill() {
  const float begin = _bar->Value(), end = FillAmount();
  for (float timer = 0; timer <= 1;) {
    timer += Clock::Delta();
    _bar->SetValue(Lerp(begin, end, timer));
    co_await NextFrame();
  }
  ShowCount();
}

float QuestRequirementView::FillAmount() const {
  // A maximum of 0 counts as 1, so nothing is divided by zero; 7 of 5 is held at 1.
  return std::clamp(static_cast<float>(_start) / static_cast<float>(std::max(_max, 1)), 0.f, 1.f);
}

void QuestRequirementView::ShowCount() const { _traceCount->SetText(ShownNumber(_start) + "/" + ShownNumber(_max)); }

void QuestRequirementView::ToggleCompleted(bool isCompleted) {
  if (isCompleted && _completedButton) _completedButton->SetChildIconSprite(completedSprite);
}

void ViewInstaller_QuestRequirement::Install(Container& scene) {
  BindTemplateFactory<QuestRequirementView>(scene, _row, Owner());
}
