#pragma once
#include <memory>
#include <vector>

#include "engine/core/container.h"
#include "quests/model/progress/milestone_checklist_node.h"

class GameServerData;

using MilestoneChecklist = std::vector<std::shared_ptr<MilestoneChecklistNode>>;

// The seven goals of a new player, in the order in which they are to be met.
class MilestoneChecklistFactory : public Tracked {
 public:
  explicit MilestoneChecklistFactory(Container& container);

  MilestoneChecklist BuildMilestoneChecklist() const;

 private:
  GameServerData& _gameServerData;
};
