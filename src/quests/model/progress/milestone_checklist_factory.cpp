/*
 * Turns a fixed table into goal nodes, each pairing an ID and pictures with a condition on the
 * saved game. The conditions are bound member functions, so building the list evaluates none of
 * them; a node asks afresh each time its IsComplete is called. Apart from the first, which is met
 * from the start, they come down to owning a dog or having completed a tutorial.
 */
#include "quests/model/progress/milestone_checklist_factory.h"

#include "app/state/game_server_data.h"

namespace {

constexpr int32_t GemsForAGoal = 5;

// One icon name gives both pictures: "Icon_Milestone_Tobin_Color" is paired with
// "Icon_Milestone_Tobin_Color_Dark".
auto Goal(std::string id, std::function<bool()> isComplete, const std::string& icon) {
  return std::make_shared<MilestoneChecklistNode>(std::move(id), std::move(isComplete), GemsForAGoal,
                                                  "milestonechecklist", icon, icon + "_Dark");
}

// It shows the dog who brings the newcomer.
auto DogGoal(std::string id, std::function<bool()> isComplete, std::string bundle, const std::string& icon) {
  return std::make_shared<MilestoneChecklistNode>(std::move(id), std::move(isComplete), GemsForAGoal, std::move(bundle),
                                                  icon, icon + "_Silhouette");
}

}  // namespace

MilestoneChecklistFactory::MilestoneChecklistFactory(Container& container)
    : _gameServerData(container.Get<GameServerData>()) {}

MilestoneChecklist MilestoneChecklistFactory::BuildMilestoneChecklist() const {
  using Self = MilestoneChecklistFactory;
  const auto ask = [this](bool (Self::*isMet)() const) { return std::bind_front(isMet, this); };
  // The order is the order of play: the manager stops at the first unmet goal, so one met early
  // waits for those before it. The IDs are what the save records as collected, so a renamed goal
  // would count as unpaid.
  return {Goal("OPENCHECKLIST", ask(&Self::OpenChecklistCompleteFunc), "Icon_Milestone_Wrenna_Checklist"),
          DogGoal("DOG2", ask(&Self::Dog2CompleteFunc), "dog001", "Mack_Icon"),
          Goal("HOSTLIVESTREAM", ask(&Self::HostLivestreamCompleteFunc), "Icon_Milestone_Wrenna_Livetsream"),
          Goal("MAKEFURNITURE", ask(&Self::MakeFurnitureCompleteFunc), "Icon_Milestone_Wrenna_Workshop"),
          DogGoal("DOG3", ask(&Self::Dog3CompleteFunc), "dog006", "Bagel_Icon"),
          Goal("BAKEFLAVOR", ask(&Self::BakeFlavorCompleteFunc), "Icon_Milestone_Tobin_Flavor"),
          Goal("BAKECOLOR", ask(&Self::BakeColorCompleteFunc), "Icon_Milestone_Tobin_Color")};
}

bool MilestoneChecklistFactory::HasDog(std::string_view dogID) const {
  return _gameServerData.DogData.ActiveDogs.HasDog(dogID);
}

bool MilestoneChecklistFactory::HasLearnt(std::string_view tutorialID) const {
  return _gameServerData.TutorialData.IsCompleted(tutorialID);
}
