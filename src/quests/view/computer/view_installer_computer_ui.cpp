/*
 * Binds the factories through which the computer's views are made, each with its template, so it
 * has to run before a view asks the container for one.
 */
#include "quests/view/computer/view_installer_computer_ui.h"

#include "quests/view/computer/email_view.h"
#include "quests/view/conversation/email_chain_view.h"
#include "quests/view/conversation/email_entry_task_view.h"
#include "quests/view/conversation/email_entry_view.h"
#include "quests/view/conversation/email_quest_requirement_view.h"
#include "ui/widgets/widget_templates.h"

void ViewInstaller_ComputerUI::Install(Container& container) {
  EmailView::Factory::Bind(container, EmailViewPrefab);
  EmailChainView::Factory::Bind(container, EmaiChainViewPrefab);
  EmailEntryView::Factory::Bind(container, EmailEntryViewPrefab);
  // These two bindings also take the installer's own object, unlike the three above.
  BindTemplateFactory<EmailQuestRequirementView>(container, EmailQuestRequirementViewPrefab, Owner());
  BindTemplateFactory<EmailEntryTaskView>(container, EmailEntryTaskViewPrefab, Owner());
}
