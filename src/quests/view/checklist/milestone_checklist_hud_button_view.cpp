/*
 * Passes taps on as OnButtonClicked and shows the attention icon while the checklist has a reward
 * ready to collect.
 */
#include "quests/view/checklist/milestone_checklist_hud_button_view.h"

#include "quests/model/progress/milestone_checklist_manager.h"

void MilestoneChecklistHUDButtonView::OnCreate() {
  _buttonView->OnButtonTap.Add(*this, [this](IButtonView&) { OnButtonClicked(); });
  auto& checklist = GetContainer().Get<MilestoneChecklistManager>();
  checklist.OnReadyToCollectStateChanged.Add(*this, [this](bool isReady) { _attentionIcon->SetActive(isReady); });
  // Sets the icon for the present state, as the event says nothing until it next fires.
  _attentionIcon->SetActive(checklist.ReadyToCollect());
}
