/*
 * Holds the fixed data of one goal and its state, which starts as Locked and changes only through
 * SetState.
 */
#include "quests/model/progress/milestone_checklist_node.h"

MilestoneChecklistNode::MilestoneChecklistNode(std::string id, std::function<bool()> isComplete, int32_t hcAmmount,
                                               std::string spriteBundle, std::string spriteIDActive,
                                               std::string spriteIDInactive)
    : ID(std::move(id)),
      IsComplete(std::move(isComplete)),
      HCAmmount(hcAmmount),
      SpriteBundle(std::move(spriteBundle)),
      SpriteIDActive(std::move(spriteIDActive)),
      SpriteIDInactive(std::move(spriteIDInactive)) {}

// Stores before it raises the event, so a listener who calls GetState sees the new state.
void MilestoneChecklistNode::SetState(MilestoneChecklistState state) {
  _state = state;
  StateChanged();
}
