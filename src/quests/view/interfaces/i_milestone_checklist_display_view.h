#pragma once
#include "quests/model/progress/milestone_checklist_factory.h"
#include "ui/i_view.h"

// The checklist's window. Its rows follow their goals by themselves.
struct IMilestoneChecklistDisplayView : virtual IView, virtual ICloseRequester {
  Event<MilestoneChecklistNode&> OnCollectRequested;  // only for one whose reward waits

  virtual void SetupChecklist(const MilestoneChecklist& checklist) = 0;
};
