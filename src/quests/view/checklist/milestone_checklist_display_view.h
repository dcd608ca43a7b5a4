/*
 * Declares the checklist window, which makes its rows through a factory, and the installer that
 * binds this factory from a template.
 */
#pragma once
#include "quests/view/interfaces/i_milestone_checklist_display_view.h"
#include "ui/popups/popup_base_view.h"

class MilestoneChecklistDisplayView : public PopupBaseView, public virtual IMilestoneChecklistDisplayView {
 public:
  void SetupChecklist(const MilestoneChecklist& checklist) override;

 private:
  // For rows alone: SetupChecklist destroys whatever is beneath it.
  Handle<Object> _checklistParent;
  DESCRIBE_MORE(PopupBaseView, _checklistParent)
};

// Gives the window the template of its rows.
class ViewInstaller_MilestoneChecklistUI : public Installer {
 public:
  void Install(Container& container) override;

 private:
  Template _row;
  DESCRIBE(_row)
};
