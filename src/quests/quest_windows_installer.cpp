/*
 * Registers the quest windows in three independent steps: a feedback controller bound in the
 * scene, two windows added to the HUD under their button ids, and the component types of the
 * views. Only the second step needs HudFeatures to be obtainable from the container at the moment
 * of the call.
 */
#include "quests/quest_windows_installer.h"

#include "engine/scene/files/component_types.h"
#include "quests/controller/checklist/milestone_checklist_display_controller.h"
#include "quests/controller/computer/computer_controller.h"
#include "quests/controller/feedback/task_feedback_controller.h"
#include "quests/view/checklist/milestone_checklist_display_view.h"
#include "quests/view/checklist/milestone_checklist_hud_button_factory.h"
#include "quests/view/checklist/milestone_checklist_hud_button_view.h"
#include "quests/view/checklist/milestone_checklist_view.h"
#include "quests/view/computer/computer_view.h"
#include "quests/view/computer/email_view.h"
#include "quests/view/computer/view_installer_computer_ui.h"
#include "quests/view/conversation/email_chain_view.h"
#include "quests/view/conversation/email_entry_task_view.h"
#include "quests/view/conversation/email_entry_view.h"
#include "quests/view/conversation/email_quest_requirement_view.h"
#include "quests/view/to_do/to_do_view.h"
#include "quests/view/unlocks/new_unlock_view.h"
#include "quests/view/unlocks/popup_info_unlock_views.h"
#include "quests/view/unlocks/unlock_view.h"
#include "ui/hud/hud_features.h"

// Kept apart from the windows, so a scene without a HUD can have it too.
void InstallTaskFeedback(Container& scene) { scene.Bind<TaskFeedbackController>(); }

void InstallQuestWindows(Container& scene) {
  scene.Get<HudFeatures>().AddWindow<ComputerController>(ButtonIDs::COMPUTER);
  // The checklist's HUD button is put up only while this same id is active in the ButtonManager,
  // so the two ids must stay equal.
  scene.Get<HudFeatures>().AddWindow<MilestoneChecklistDisplayController>(ButtonIDs::MILESTONECHECKLIST);
}

void AddQuestWindowComponents() {
  ComponentTypes::Add<ViewInstaller_ComputerUI, ComputerView, EmailView, SenderPortrait, ToDoView>();
  ComponentTypes::Add<EmailChainView, EmailEntryView, EmailEntryTaskView, EmailQuestRequirementView>();
  // The installer is listed with the views it serves: it binds the row factory that
  // MilestoneChecklistDisplayView asks its container for.
  ComponentTypes::Add<ViewInstaller_MilestoneChecklistUI, MilestoneChecklistDisplayView, MilestoneChecklistView,
                      MilestoneChecklistHUDButtonFactory, MilestoneChecklistHUDButtonView>();
  ComponentTypes::Add<PopupInfoUnlockCoinCapView, PopupInfoUnlockKitchenItemsView, PopupInfoUnlockShopItemsView,
                      PopupInfoUnlockWorkshopItemsView, PopupInfoUnlockItemsView, NewUnlockView, UnlockView>();
}
