#pragma once
#include <cstdint>
#include <functional>
#include <string>

#include "engine/core/run/event.h"

enum class MilestoneChecklistState : int32_t {
  Locked,
  Unlocked,   // the goal to go for now
  Completed,  // met, and its reward waits
  Collected
};

// One goal of the checklist. Only that its reward was collected is saved, by its ID.
class MilestoneChecklistNode : public Tracked {
 public:
  MilestoneChecklistNode(std::string id, std::function<bool()> isComplete, int32_t hcAmmount, std::string spriteBundle,
                         std::string spriteIDActive, std::string spriteIDInactive);

  const std::string ID;
  const std::function<bool()> IsComplete;  // asks the saved game
  const int32_t HCAmmount;
  const std::string SpriteBundle, SpriteIDActive, SpriteIDInactive;  // the second picture is for Locked

  Event<> StateChanged;  // also when it is set to what it was

  MilestoneChecklistState GetState() const { return _state; }
  void SetState(MilestoneChecklistState state);

 private:
  MilestoneChecklistState _state = MilestoneChecklistState::Locked;
};
