#pragma once
#include <cstdint>
#include <string_view>

#include "engine/core/run/container.h"
#include "engine/core/run/event.h"
#include "quests/model/progress/milestone_checklist_factory.h"

class ButtonManager;
class InteractionEventManager;

// Follows the player through the checklist, one goal after the other, by looking again after every deed. Its window
// pays a goal, adds it to CollectedMilestoneChecklistRewards and sets it to Collected.
//
//   _checklistManager.OnReadyToCollectStateChanged.Add<&MilestoneHUDView::ShowMark>(*this);
//   for (const auto& node : _checklistManager.Checklist()) AddRow(node);
class MilestoneChecklistManager : public Tracked {
 public:
  explicit MilestoneChecklistManager(Container& container);

  Event<> OnSetupComplete;
  Event<bool> OnReadyToCollectStateChanged;

  void Setup();
  void Cleanup();
  bool SetupComplete() const { return _setupComplete; }

  const MilestoneChecklist& Checklist() const { return _checklist; }  // empty before the set-up
  bool ReadyToCollect() const { return _readyToCollect; }             // as of the last deed
  bool ChecklistComplete() const;                                     // all goals are met
  bool IsChecklistCollected() const;                                  // and paid

 private:
  void HandleEventObserved(std::string_view eventID, int32_t eventCount);
  void PassMetGoals();
  void UpdateReadyState();
  bool IsCollected(const MilestoneChecklistNode& node) const;

  GameServerData& _gameServerData;
  MilestoneChecklistFactory& _factory;
  InteractionEventManager& _eventManager;
  ButtonManager& _buttonManager;
  MilestoneChecklist _checklist;
  std::size_t _currentNodeIndex = 0;  // behind the last when all are met
  bool _setupComplete = false, _readyToCollect = false;
};
