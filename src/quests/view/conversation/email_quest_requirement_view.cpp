#include "quests/view/conversation/email_quest_requirement_view.h"

#include "engine/motion/tween.h"

void EmailQuestRequirementView::Initialise(Container&) {
  _completedButton->OnButtonTap.Add(*this, [this](IButtonView&) { OnCompleteButtonPressed(); });
}

void EmailQuestRequirementView::OnStart() {
  _isStarted = true;
  AnimateFill();
}

void EmailQuestRequirementView::SetFillBarFillAmount(float fillAmount) {
  _fillAmount = fillAmount;
  if (_isStarted) AnimateFill();
}

void EmailQuestRequirementView::AnimateFill() {
  Tween::Run(*this, 1, [this](float share) { _fillBar->SetValue(share * _fillAmount); }, Ease::Linear);
}

void EmailQuestRequirementView::ToggleCompleted(bool isCompleted) {
  if (isCompleted) _completedButton->SetChildIconSprite(completedSprite);
}
