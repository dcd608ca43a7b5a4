// The boxes are unpacked, their furniture is placed, and Mack gets to his third story.
#include "app/state/game_server_data.h"
#include "dogs/model/dog_model.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "tutorial/scripts/tutorial_factory.h"

using enum GuidanceTargetName;
using enum GuidanceType;
using namespace InteractionIDs;

// The chain runs by ID from UNBOXING over FURNITURE, POST_FURNITURE and STORY2_POST to KITCHEN.
// Any set-up here may run again after a change of scene, so progress is read from the player's
// data and not from earlier calls.
void TutorialFactory::BuildUnpackingTutorials() {
  TutorialNode& unboxing = Tutorial("UNBOXING").LeadsTo("FURNITURE").AddOnCompleteAction([this] {
    // Boxes can be left over: a player who already had the bed is done after three taps. This
    // clears the fourth and ends the watch for arriving views.
    _boxes.RemovePackingFurniture(TUTORIAL_END_ZONE);
  });
  WaitForMenus(unboxing, "Wait for menus before Unboxing");
  unboxing.AddStep("Setup Unboxing")
      .AddOnSetupAction([this] {
        // A restart puts out all four boxes again, but gifts already in the inventory are passed
        // over, so the unpacking goes on where it stopped.
        _boxes.ChangeFurnitureToUnpackables();
        _guide.Avatar("AVATAR_UNPACK", [this] { _guide.Help("TUTORIAL_TAP_FURNITURE", "Setup Unboxing"); });
        _guide.Point({UNPACKABLE_BOX});
      })
      .AddObserveInteractionFunc([this](std::string_view) { return _boxes.IsUnpacked(); });

  TutorialNode& furniture = Tutorial("FURNITURE").LeadsTo("POST_FURNITURE").AddOnCompleteAction([this] {
    _gameServerData.GameplayData.DogWalkAfterGiveToy = true;
    _guide.Avatar("AVATAR_MACK_ATTENTION");
  });
  // Skipped when a gift already stands in some room, as after a restart. Otherwise the supplies
  // make sure that there is something to place on the floor.
  furniture.AddStep("Unlock Furniture")
      .AddSkipIfFunc([this] { return _boxes.IsGiftPlaced(); })
      .AddSupplies([this] { _supplies.EnsureWeHaveFurniture(); })
      .AddOnSetupAction([this] {
        // Unlocked before the hand is set, because PointAtPiece falls back on this button while
        // the list is closed.
        UnlockButton(ButtonIDs::FURN_INVENTORY);
        _guide.PointAtPiece({FURN_INV_STUB, "0", DRAG});
        _guide.Help("TUTORIAL_ADD_FURNITURE", "Unlock Furniture");
      })
      .AddSimpleObserveInteractionFunc(PLACE_FURNITURE);
  WaitForMenus(furniture, "Close Furniture Menu");

  BuildAffectionLoopNode("POST_FURNITURE", "STORY2_POST");

  Tutorial("STORY2_POST")
      .AddStep("Wait For Story MackC1P3")
      .AddSupplies([this] { _mack.BringStory("MackC1P3"); })
      .AddOnSetupAction([this] {
        FirstDog::Release(_mack.InZone());
        _guide.Point({{DOG_VIEW_TAP, TUTORIAL_DOG}});
        _guide.Text("TUTORIAL_START_STORY");
        // The observer ignores the ID and reads the dog's record, so a story finished before a
        // restart completes the step here, without being read again.
        Report("FakeTrigger");  // so that the observer looks at once
      })
      .AddObserveInteractionFunc(
          [this](std::string_view) { return _mack.InZone() && _mack.InZone()->IsQuestYarnCompleted("MackC1P3"); })
      .BuildStep()
      .LeadsTo("KITCHEN");
}
