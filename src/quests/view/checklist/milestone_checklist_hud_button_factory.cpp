/*
 * Puts the checklist's button into the HUD column once and takes it out when the checklist is
 * collected. It first waits for the checklist manager's setup, then tries to add the button at
 * once and again at each change of the active buttons.
 */
#include "quests/view/checklist/milestone_checklist_hud_button_factory.h"

#include "quests/model/progress/milestone_checklist_manager.h"
#include "quests/view/checklist/milestone_checklist_hud_button_view.h"
#include "ui/hud/button_manager.h"

namespace {

// Adding and removing both go by this id, so they must share it.
constexpr const char* ElementID = "MilestoneHUD";
constexpr int32_t Priority = 10;

}  // namespace

void MilestoneChecklistHUDButtonFactory::Initialise(Container& container) {
  _milestoneChecklistManager = &container.Get<MilestoneChecklistManager>();
  _extensibleHUDSectionData = &container.Get<IExtensibleHUDSectionData>();
  _buttonManager = &container.Get<ButtonManager>();
  // If setup is already over, its event can't be waited for, so the handler is called directly.
  if (_milestoneChecklistManager->SetupComplete()) return HandleSetupComplete();
  _milestoneChecklistManager->OnSetupComplete.Add<&MilestoneChecklistHUDButtonFactory::HandleSetupComplete>(*this);
}

void MilestoneChecklistHUDButtonFactory::HandleSetupComplete() {
  MilestoneChecklistManager& checklist = *_milestoneChecklistManager;
  checklist.OnSetupComplete.Remove<&MilestoneChecklistHUDButtonFactory::HandleSetupComplete>(*this);
  checklist.OnReadyToCollectStateChanged.Add<&MilestoneChecklistHUDButtonFactory::HandleReadyStateChanged>(*this);
  _buttonManager->OnActiveButtonsChanged.Add(*this, [this](ButtonIDs) { AddButtonIfDue(); });
  AddButtonIfDue();
}

void MilestoneChecklistHUDButtonFactory::AddButtonIfDue() {
  // The exchange stands last so that _isAdded is set only once the other two tests let the button
  // through; placed earlier, a try made too soon would block all later ones. It is not reset, so a
  // removed button does not return.
  if (_milestoneChecklistManager->IsChecklistCollected() ||
      !_buttonManager->IsButtonActive(ButtonIDs::MILESTONECHECKLIST) || std::exchange(_isAdded, true))
    return;
  // The HUD section supplies the column and receives the finished view through created.
  const auto create = [this](Handle<Object> column, Callback<Handle<IExtensibleHUDElement>> created) {
    Object& button = milestoneChecklistHUDPrefab.Copy(*column);
    button.Name = ElementID;
    const auto view = button.Get<MilestoneChecklistHUDButtonView>();
    view->OnButtonClicked.Add(*this, [this] { OnMilestoneClicked(); });
    created(view.Get());
  };
  _extensibleHUDSectionData->AddElement(ElementID, {*this, create}, Priority);
}

void MilestoneChecklistHUDButtonFactory::HandleReadyStateChanged(bool) {
  // The ready flag is ignored, since it also changes while goals are still open.
  if (_milestoneChecklistManager->IsChecklistCollected()) _extensibleHUDSectionData->RemoveElement(ElementID);
}
