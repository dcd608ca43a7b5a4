/*
 * Moves an index along the checklist past the goals that are met, and works out from their states
 * whether a reward waits. Setup makes that pass once before it listens for interaction events;
 * each event then repeats it, whatever its ID or count. Index and states are not saved but rebuilt
 * from the goals' conditions and the saved list of collected rewards.
 */
#include "quests/model/progress/milestone_checklist_manager.h"

#include <algorithm>

#include "app/state/game_server_data.h"
#include "quests/model/interaction_event_manager.h"
#include "ui/hud/button_manager.h"

using enum MilestoneChecklistState;

MilestoneChecklistManager::MilestoneChecklistManager(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _factory(container.Get<MilestoneChecklistFactory>()),
      _eventManager(container.Get<InteractionEventManager>()),
      _buttonManager(container.Get<ButtonManager>()) {}

void MilestoneChecklistManager::Setup() {
  _checklist = _factory.BuildMilestoneChecklist();
  _currentNodeIndex = 0;
  if (_gameServerData.TutorialData.IsShownRound()) _buttonManager.UnlockButton(ButtonIDs::MILESTONECHECKLIST, true);
  // A goal is unlocked only when the one before it is passed, so the list relies on its first goal
  // being met at once.
  PassMetGoals();
  UpdateReadyState();
  _eventManager.OnEventObserved.Add<&MilestoneChecklistManager::HandleEventObserved>(*this);
  _setupComplete = true;
  OnSetupComplete();
}

void MilestoneChecklistManager::Cleanup() {
  _eventManager.OnEventObserved.Remove<&MilestoneChecklistManager::HandleEventObserved>(*this);
}

void MilestoneChecklistManager::HandleEventObserved(std::string_view, int32_t) {
  PassMetGoals();
  UpdateReadyState();
}

void MilestoneChecklistManager::PassMetGoals() {
  while (_currentNodeIndex < _checklist.size() && _checklist[_currentNodeIndex]->IsComplete()) {
    // The index moves on before SetState raises its event, so a listener to the last goal already
    // finds ChecklistComplete true.
    MilestoneChecklistNode& met = *_checklist[_currentNodeIndex++];
    met.SetState(IsCollected(met) ? Collected : Completed);
    if (_currentNodeIndex < _checklist.size()) _checklist[_currentNodeIndex]->SetState(Unlocked);
  }
}

void MilestoneChecklistManager::UpdateReadyState() {
  const bool isReady = std::ranges::any_of(
      _checklist, [this](const auto& node) { return node->GetState() == Completed && !IsCollected(*node); });
  // The new value is stored before the event, which is raised only on a change.
  if (std::exchange(_readyToCollect, isReady) != isReady) OnReadyToCollectStateChanged(isReady);
}

bool MilestoneChecklistManager::ChecklistComplete() const {
  return !_checklist.empty() && _currentNodeIndex == _checklist.size();
}

bool MilestoneChecklistManager::IsChecklistCollected() const {
  // all_of is true for an empty list; the flag keeps the answer false until the list is built.
  return _setupComplete && std::ranges::all_of(_checklist, [this](const auto& node) { return IsCollected(*node); });
}

bool MilestoneChecklistManager::IsCollected(const MilestoneChecklistNode& node) const {
  return std::ranges::count(_gameServerData.CollectedMilestoneChecklistRewards, node.ID) > 0;
}
