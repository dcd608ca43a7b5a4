#include "quests/model/progress/milestone_checklist_factory.h"

#include "app/state/game_server_data.h"

namespace {

constexpr int32_t GemsForAGoal = 5;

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
  const GameServerData& game = _gameServerData;
  const auto always = [] { return true; };
  const auto hasDog = [&game](std::string_view id) {
    return [&game, id] { return game.DogData.ActiveDogs.HasDog(id); };
  };
  const auto hasLearnt = [&game](std::string_view id) {
    return [&game, id] { return game.TutorialData.IsCompleted(id); };
  };
  return {Goal("OPENCHECKLIST", always, "Icon_Milestone_Wrenna_Checklist"),
          DogGoal("DOG2", hasDog("DOG006"), "dog001", "Mack_Icon"),
          Goal("HOSTLIVESTREAM", hasLearnt("TUTORIAL_LIVESTREAM_IN_GAME"), "Icon_Milestone_Wrenna_Livetsream"),
          Goal("MAKEFURNITURE", hasLearnt("TUTORIAL_CRAFTING_HURRY"), "Icon_Milestone_Wrenna_Workshop"),
          DogGoal("DOG3", hasDog("DOG002"), "dog006", "Bagel_Icon"),
          Goal("BAKEFLAVOR", hasLearnt("FLAVOURS_FEED"), "Icon_Milestone_Tobin_Flavor"),
          Goal("BAKECOLOR", hasLearnt("COLORS_FEED"), "Icon_Milestone_Tobin_Color")};
}
