#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/run/container.h"
#include "quests/model/progress/milestone_checklist_node.h"

class GameServerData;

using MilestoneChecklist = std::vector<std::shared_ptr<MilestoneChecklistNode>>;

// The seven goals of a new player, in the order in which they are to be met.
class MilestoneChecklistFactory : public Tracked {
 public:
  explicit MilestoneChecklistFactory(Container& container);

  MilestoneChecklist BuildMilestoneChecklist() const;  // its goals ask this factory, which is to outlive them

  bool OpenChecklistCompleteFunc() const { return true; }
  bool Dog2CompleteFunc() const { return HasDog("DOG006"); }
  bool HostLivestreamCompleteFunc() const { return HasLearnt("TUTORIAL_LIVESTREAM_IN_GAME"); }
  bool MakeFurnitureCompleteFunc() const { return HasLearnt("TUTORIAL_CRAFTING_HURRY"); }
  bool Dog3CompleteFunc() const { return HasDog("DOG002"); }
  bool BakeFlavorCompleteFunc() const { return HasLearnt("FLAVOURS_FEED"); }
  bool BakeColorCompleteFunc() const { return HasLearnt("COLORS_FEED"); }

 private:
  bool HasDog(std::string_view dogID) const;
  bool HasLearnt(std::string_view tutorialID) const;

  GameServerData& _gameServerData;
};
