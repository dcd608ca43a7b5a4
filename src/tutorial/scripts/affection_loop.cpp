// A round of care that several chains end with: stroke, feed and play with the first dog, then collect his loyalty.
#include "dogs/model/dog_model.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "tutorial/scripts/tutorial_factory.h"

using enum GuidanceTargetName;
using namespace InteractionIDs;

void TutorialFactory::BuildAffectionLoopNode(std::string nodeID, std::string nextTutorial) {
  TutorialNode& loop = Tutorial(std::move(nodeID)).LeadsTo(nextTutorial);
  WaitForMenus(loop, "Wait For Menus to close");
  loop.AddStep("Wait for Affection Loop")
      .AddOnSetupAction([this] { SetupAffectionLoopWatcher(); })
      .AddObserveInteractionFunc([this](std::string_view id) { return AffectionLoopWatcher(id); });
  loop.AddStep("Wait for Loyalty Collection")
      .AddOnSetupAction([this] {
        _mack.BoostLoyaltyCollectionForDog(TUTORIAL_DOG, true);
        _guide.Point({{DOG_VIEW_TAP, TUTORIAL_DOG}});  // he walks off with his toy
        _guide.Text("TUTORIAL_COLLECT_LOYALTY");
      })
      .AddSimpleObserveInteractionFunc(COLLECT_LOYALTY)
      .AddOnCompleteAction([this, goesOn = !nextTutorial.empty()] {
        if (goesOn) FirstDog::Lock(_mack.InZone());
      });
}

void TutorialFactory::SetupAffectionLoopWatcher() {
  _affectionPetAction = _affectionFeedAction = _affectionToyAction = false;
  FirstDog::Release(_mack.InZone());
  if (const auto mack = _mack.InZone()) mack->ResetDesiresForTutorial();
  _mack.BringIntoView();
  _guide.LeadToDogs();
  _supplies.EnsureWeHaveFood();
  EnsureWeHaveAToy();
  AffectionLoopWatcher("");
}

// The three may come in any order, and from any dog; the first that is missing is asked for.
bool TutorialFactory::AffectionLoopWatcher(std::string_view interactionID) {
  _affectionPetAction |= interactionID == PET_ANY;
  _affectionFeedAction |= interactionID == FEED_ANY_ANY;
  _affectionToyAction |= interactionID == ITEM_ANY_ANY;

  using enum DogDesireState;
  const auto [desire, text] = !_affectionPetAction    ? std::pair{WantsPetting, "TUTORIAL_PET_MACK"}
                              : !_affectionFeedAction ? std::pair{WantsFood, "TUTORIAL_FEED_MACK"}
                              : !_affectionToyAction  ? std::pair{WantsToy, "TUTORIAL_TOY_MACK"}
                                                      : std::pair{None, ""};
  if (desire != None) _guide.Text(text);
  if (const auto mack = _mack.InZone()) {
    mack->SetTutorialForcedDesire(desire);
    mack->RemoveDogTutorialLoyalty();  // nothing is to be collected before the last step
  }
  return desire == None;
}
