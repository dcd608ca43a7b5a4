// The workshop, placing what it has made, Mack's wardrobe, and the certificate at the end of the checklist.
#include "app/state/game_server_data.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "dogs/model/dog_model.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "tutorial/scripts/tutorial_factory.h"
#include "ui/i_popup_controller.h"
#include "ui/scenes/i_scene_loader.h"

using enum GuidanceTargetName;
using enum GuidanceType;
using namespace InteractionIDs;

// Registers the chains that teach a player to craft, to place furniture and to dress a dog, and
// the one that ends with the certificate. The Build methods only describe steps; the lambdas they
// hand over run later, so whatever these use must outlive the build. Chains are joined by string
// ids, so an id in LeadsTo has to match the one a chain is built under. Calls before BuildStep
// shape the step, those after it the whole tutorial. The workshop steps share one switch,
// IsSkipFree, which the end of the hurry chain turns off again.
void TutorialFactory::BuildWorkshopTutorials() {
  Tutorial("CRAFTING")
      .AddStep("Unlock Crafting")
      .AddSupplies([this] { _supplies.EnsureWeHaveMaterials(); })
      .AddOnSetupAction([this] {
        // Outside the sanctuary nothing is unlocked or pointed at, yet the step still waits for
        // the workshop button.
        if (!IsInSanctuary()) return;
        SetWorkshopHurriesFree(true);
        UnlockButton(ButtonIDs::TOYDESK);
        UnlockButton(ButtonIDs::WORKSHOP);
        _guide.Avatar("AVATAR_WORKSHOP", [this] {
          _guide.Point({WORKSHOP_DOOR});
          _guide.Text("TUTORIAL_CREATE_FURNITURE");
        });
      })
      .AddSimpleObserveInteractionFunc(BUTTON_TAP_ID(ButtonIDs::WORKSHOP))
      .BuildStep()
      .LeadsTo("TUTORIAL_UNLOCK_CRAFTING")
      .AddOnCompleteAction([] { Log::Plain("#Tutorial# sofa isn't unlocked"); });

  const auto isBenchInUse = [this] { return _container.Get<WorkshopRecipeManager>().IsInUse(); };
  // Static, so that the lambdas below can use it without a capture after this method has returned.
  static const Pointer Plan{WORKSHOP_RECIPE, WORKSHOP_RECIPE_ID};
  // Shared by the four chains below. It makes hurries free again at each setup, so no chain relies
  // on an earlier one having done so. Pointers are listed from the goal back to the way in.
  const auto showWay = [this](std::initializer_list<Pointer> pointers) {
    SetWorkshopHurriesFree(true);
    _guide.Point(pointers);
    _guide.Text("TUTORIAL_CREATE_FURNITURE");
  };

  Tutorial("TUTORIAL_UNLOCK_CRAFTING")
      .AddStep("UnlockBluePrint")
      .AddSkipIfFunc([this] { return _gameServerData.RecipeData.IsRecipePurchased(WORKSHOP_RECIPE_ID); })
      .AddSupplies([this] { _supplies.EnsureWeCanBuy(WORKSHOP_RECIPE_ID); })
      .AddOnSetupAction([=] {
        Log::Plain("#Tutorial# Setting up unlock");
        showWay({Plan, WORKSHOP_DOOR});
      })
      .AddSimpleObserveInteractionFunc(WORKSHOP_UNLOCK_ANY)
      .BuildStep()
      .LeadsTo("TUTORIAL_SELECT_CRAFTING");

  // A bench in use means that a recipe is already being made. This chain and the next are then
  // passed over, and the hurry chain takes up from there.
  Tutorial("TUTORIAL_SELECT_CRAFTING")
      .AddStep("SelectBluePrint")
      .AddSkipIfFunc(isBenchInUse)
      .AddOnSetupAction([=] {
        Log::Plain("#Tutorial# Setting up Select");
        showWay({Plan, WORKSHOP_DOOR});
      })
      .AddSimpleObserveInteractionFunc(InteractionIDs::WORKSHOP_SELECT_RECIPE)
      .BuildStep()
      .LeadsTo("TUTORIAL_CRAFTING_CRAFT");

  Tutorial("TUTORIAL_CRAFTING_CRAFT")
      .AddStep("Craft")
      .AddSkipIfFunc(isBenchInUse)
      .AddSupplies([this] {
        _supplies.EnsureWeHaveMaterials(WORKSHOP_RECIPE_ID);
        _supplies.EnsureWeHaveCoins("TUTORIAL_CRAFTING_CRAFT", 5);
      })
      .AddOnSetupAction([=, this] {
        showWay({WORKSHOP_CRAFT, Plan, WORKSHOP_DOOR});  // a workshop opens with no plan
        _gameServerData.TutorialData.FreeSpeedupInteraction = TutorialData::FreeAdSpeedupInteractions::WorkShopCrafting;
      })
      .AddSimpleObserveInteractionFunc(WORKSHOP_CRAFT_START_ANY)
      .BuildStep()
      .LeadsTo("TUTORIAL_CRAFTING_HURRY")
      .AddOnCompleteAction([] { Log::Plain("Crafted a bed"); });

  // The test is turned round here, as an idle bench has nothing to hurry: once the piece is
  // finished, IsInUse is false and the step is skipped.
  Tutorial("TUTORIAL_CRAFTING_HURRY")
      .AddStep("Hurry Crafting")
      .AddSkipIfFunc([=] { return !isBenchInUse(); })
      .AddOnSetupAction([=] { showWay({WORKSHOP_HURRY, WORKSHOP_DOOR}); })
      .AddSimpleObserveInteractionFunc(WORKSHOP_CRAFT_ANY)
      .BuildStep()
      .AddOnCompleteAction([this] {
        // Takes back what showWay has switched on; without this, later crafting would stay free to
        // hurry.
        SetWorkshopHurriesFree(false);
        _guide.Avatar("AVATAR_WORKSHOP_MATERIALS");
      });
}

// Const although it changes something, because the flag lives in the recipe manager and not in the
// factory.
void TutorialFactory::SetWorkshopHurriesFree(bool isFree) const {
  _container.Get<WorkshopRecipeManager>().IsSkipFree = isFree;
}

void TutorialFactory::BuildBedTutorials() {
  Tutorial("TUTORIAL_ADD_FURNITURE_BED")
      .AddStep("Open Furniture for bed")
      .AddOnSetupAction([this] {
        _guide.Point({HUD_FURNITURE_INV});
        _guide.Text("TUTORIAL_ADD_FURNITURE");
      })
      .AddSimpleObserveInteractionFunc(FURNITURE_INV_OPENED)
      .BuildStep()
      .LeadsTo("TUTORIAL_PLACE_FURNITURE_BED");

  // The accessories button is unlocked by the step itself, as its action is added before
  // BuildStep.
  Tutorial("TUTORIAL_PLACE_FURNITURE_BED")
      .AddStep("Place bed")
      .AddSupplies([this] { _supplies.EnsureWeHaveFurniture(); })
      .AddOnSetupAction([this] {
        _guide.PointAtPiece({FURN_INV_STUB, DRAG});
        _guide.Text("TUTORIAL_ADD_FURNITURE");
      })
      .AddSimpleObserveInteractionFunc(PLACE_FURNITURE)
      .AddOnCompleteAction([this] { UnlockButton(ButtonIDs::ACCESSORIES); })
      .BuildStep()
      .LeadsTo("POST_CRAFTING");

  // Defines the chain that the bed tutorial leads to, so both must use the same id. The round of
  // stroking, feeding and playing is the one that also follows the first purchase.
  BuildAffectionLoopNode("POST_CRAFTING");
}

// Three chains lead to the wardrobe, and all skip on the same test, so a player who gets there by
// another way passes whatever is left of them.
void TutorialFactory::BuildDressingTutorials() {
  static const Pointer OnHisCard{WOOFBOOK_WARDROBE, TUTORIAL_DOG};
  const auto showWay = [this](std::initializer_list<Pointer> pointers) {
    _guide.Point(pointers);
    _guide.Text("TUTORIAL_DRESS_MACK");
  };
  const auto isDressing = [this] {  // the book has a short way there, and so has each dog
    return _container.Get<ISceneLoader>().IsUILoaded(UIScene::AccessoryUI);
  };

  Tutorial("ACCESSORY")
      .AddStep("Dress Mack")
      .AddSkipIfFunc(isDressing)
      .AddOnSetupAction([=, this] {
        // Loyalty was switched off when this dog was added; from here on he may gather it again.
        if (const auto mack = _mack.Saved()) mack->LoyaltyAccumDisabled = false;
        UnlockButton(ButtonIDs::ACCESSORIES);
        showWay({HUD_WOOFBOOK_BUTTON});  // the story has left the book open
      })
      .AddSimpleObserveInteractionFunc(BUTTON_TAP_ID(ButtonIDs::WOOF_BOOK))
      .BuildStep()
      .LeadsTo("TUTORIAL_SELECT_MACK_2");

  // If the book has been closed meanwhile, the last pointer still leads back to it; the first two
  // are targets inside the book.
  Tutorial("TUTORIAL_SELECT_MACK_2")
      .AddStep("Select Mack")
      .AddSkipIfFunc(isDressing)
      .AddOnSetupAction([=] { showWay({OnHisCard, WOOFBOOK_SELECT_FIRST, HUD_WOOFBOOK_BUTTON}); })
      .AddSimpleObserveInteractionFunc(BUTTON_TAP_DOG_SUMMARY)
      .BuildStep()
      .LeadsTo("TUTORIAL_SELECT_WARDROBE");

  Tutorial("TUTORIAL_SELECT_WARDROBE")
      .AddStep("Press Wardrobe")
      .AddSkipIfFunc(isDressing)
      .AddOnSetupAction([=] { showWay({WOOFBOOK_WARDROBE, OnHisCard, WOOFBOOK_SELECT_FIRST, HUD_WOOFBOOK_BUTTON}); })
      .AddSimpleObserveInteractionFunc(BUTTON_TAP_ID(ButtonIDs::ACCESSORIES));
}

// The certificate waits until the avatar is closed, so the two do not cover each other.
void TutorialFactory::BuildChecklistTutorial() {
  Tutorial("TUTORIAL_MILESTONECHECKLIST")
      .AddStep("OpenChecklist")
      .AddOnSetupAction([this] { _guide.Avatar("AVATAR_MILESTONECHECKLIST_COMPLETE"); })
      .AddSimpleObserveInteractionFunc(AVATAR_GUIDANCE_CLOSED)
      .AddOnCompleteAction([this] { _container.Get<IPopupController>().ShowCerificate(); });
}
