/*
 * Builds one row for each goal of a checklist and passes every row's collect request on as the
 * window's own event; the installer has to bind the row factory before SetupChecklist is called.
 */
#include "quests/view/checklist/milestone_checklist_display_view.h"

#include "quests/view/checklist/milestone_checklist_view.h"

void MilestoneChecklistDisplayView::SetupChecklist(const MilestoneChecklist& checklist) {
  // Clearing first makes a second call replace the rows.
  _checklistParent->DestroyChildren();
  const auto& rows = GetContainer().Get<MilestoneChecklistView::Factory>();
  for (const auto& node : checklist)
    rows.Create(*_checklistParent, node).OnCollectRequested.Add(*this, [this](MilestoneChecklistNode& collected) {
      OnCollectRequested(collected);
    });
}

void ViewInstaller_MilestoneChecklistUI::Install(Container& container) {
  MilestoneChecklistView::Factory::Bind(container, _row);
}
