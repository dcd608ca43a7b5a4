// Tobin's two lessons: a chicken pupcake for Mack, and red honey biscuits for Bagel. The finished dish ends a lesson
// at whatever step.
#include "app/state/game_server_data.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "dogs/model/dog_model.h"
#include "economy/model/inventory_manager.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "tutorial/scripts/tutorial_factory.h"

using enum GuidanceTargetName;
using namespace InteractionIDs;

namespace {

// Registers two cooking lessons, one for a flavour and one for a flavour and colour together, each
// split into a baking and a feeding tutorial. Both baking tutorials begin with the same
// invitation, and both feeding tutorials use the same watcher, which records whether the intended
// dog got the dish. That record picks Tobin's last words. The ids below go into the dish's unique
// id, the supplies, the pointers and the inventory lookups, so they have to agree everywhere. The
// kitchen's guidance is renewed at each interaction while a dish is being put together.
constexpr const char *FLAVOUR_MILESTONE_ID = "Flavor", *COLOR_MILESTONE_ID = "Color";
constexpr const char *FLAVOUR_RECIPE_ID = "RECIPE_PUPCAKE_T0", *FOOD_ID = "FOOD_PUPCAKE_T0";
constexpr const char* FLAVOUR_ID = "FLAV_CHICKEN";
constexpr const char *COLOR_RECIPE_ID = "RECIPE_BISCUITS_T0", *COLOR_FOOD_ID = "FOOD_BISCUITS_T0";
constexpr const char *COLOR_FLAVOUR_ID = "FLAV_HONEY", *COLOR_ID = "COLOR_RED";

// Describes one portion, for looking a dish up in the inventory. The properties belong in it, as
// the lessons ask for this flavour and colour and not for just any food of the kind.
InventoryItem Dish(const char* food, const char* flavour, const char* color) {
  InventoryItem dish(food, 1);
  dish.SetProperty("color", color);
  dish.SetProperty("flavor", flavour);
  return dish;
}

// Any dog may have it. The deed that names the dog is reported first. Whoever gives the dogs something else meanwhile
// may have left no room for it.
TutorialStep::ObserveInteractionHandler WatchFeeding(const std::string& dish, const char* dogID, bool& isRightDog,
                                                     const TutorialStep::Action& makeRoom) {
  // Three outcomes. An id that names the dog sets the flag to true and ends the step; one that
  // names only the dish sets it to false and ends the step too; anything else makes room again and
  // waits on. Were the general id to arrive first, the right dog would count as the wrong one. The
  // flag is held by reference, so it must outlive the handler; the callers pass members of the
  // factory.
  return [=, right = FEED_ID_ID(dish, dogID), any = FEED_ID_ANY(dish), &isRightDog](std::string_view id) {
    if (id != right && id != any) return makeRoom(), false;
    isRightDog = id == right;
    return true;
  };
}

// It is reported as baked just before the player has it.
void AddWaitForDish(TutorialNode& feed) { feed.AddDelayStep("Wait for the dish", 0); }

}  // namespace

// Adds the two opening steps that the lessons share. The texts are taken by value and copied into
// the lambdas, which run after the caller's strings are gone.
void TutorialFactory::AddTobinsInvitation(TutorialNode& tutorial, std::string stepName, std::string milestone,
                                          std::string avatar, std::string text) {
  tutorial.AddStep(std::move(stepName))
      .AddOnSetupAction([=, this] {
        // Outside the sanctuary neither milestone nor avatar appears, though the step still waits
        // for an avatar to be closed.
        if (!IsInSanctuary()) return;
        UnlockMilestone(milestone);
        _guide.Avatar(avatar);
      })
      .AddSimpleObserveInteractionFunc(AVATAR_GUIDANCE_CLOSED);
  tutorial.AddStep("Go To Kitchen")
      .AddOnSetupAction([=, this] {
        _guide.Text(text);
        _kitchen.SetFreeHurries(true);
        _guide.Point({KITCHEN_DOOR});
      })
      .AddSimpleObserveInteractionFunc(KITCHEN_OPEN);
}

// Only the sanctuary is sure to know the recipes.
bool TutorialFactory::LacksInAllTiers(const InventoryItem& dish) const {
  // Elsewhere the answer is false whatever the inventory holds, so a feeding step is not skipped
  // there by mistake.
  return IsInSanctuary() && _container.Get<InventoryManager>().GetChainedItemCount(dish) == 0;
}

void TutorialFactory::BuildFlavourTutorials() {
  // The same dish id is used for the baking report and later for the feeding, so both lessons'
  // halves speak of the same pupcake.
  const std::string dish = FOOD_UNIQUE_ID(FOOD_ID, FLAVOUR_ID, ""), baked = KITCHEN_BAKE_COMPLETE_TREATID(dish);
  // Called at setup and again on each interaction, since the player may pick another recipe or
  // ingredient in between.
  const auto gate = [this] { _kitchen.ToggleColorFlavorGuidanceIDs(FLAVOUR_ID, "", FLAVOUR_RECIPE_ID); };
  static const Pointer Card{KITCHEN_RECIPE, FLAVOUR_RECIPE_ID}, Arrow{CAROUSEL_LEFT, FLAVOUR_RECIPE_ID};

  // The baked report can complete this tutorial from any of its steps, so the feeding must not
  // rely on all of them having run.
  TutorialNode& bake = Tutorial("FLAVOURS").AddForceCompleteInteraction(baked).LeadsTo("FLAVOURS_FEED");
  bake.AddOnCompleteAction([this] {
    _kitchen.Open();
    _guide.Avatar("AVATAR_TOBIN_FEED_FLAVOR");
  });
  AddTobinsInvitation(bake, "Tobin Show Flavours", FLAVOUR_MILESTONE_ID, "AVATAR_TOBIN_BAKE_FLAVOR",
                      "TUTORIAL_BAKE_FLAVOR");
  // The handler renews the guidance before it compares the id: the comma runs gate first and
  // returns only the comparison.
  bake.AddStep("Show Flavour Popup")
      .AddSupplies([this] {
        _supplies.EnsureWeCanBuy(FLAVOUR_RECIPE_ID);
        _supplies.EnsureWeHaveHC(1);
        _supplies.EnsureWeHaveMaterials(FLAVOUR_RECIPE_ID);
        _supplies.EnsureWeHaveItem(FLAVOUR_ID, 1);
      })
      .AddOnSetupAction([=, this] {
        _guide.Text("TUTORIAL_BAKE_FLAVOR");
        // Baking is held back while the player has yet to open the flavours.
        _kitchen.SetBakeButton(false);
        gate();
        _guide.Point({BISCUIT_HURRY, KITCHEN_FLAVOUR, Card, Arrow, KITCHEN_DOOR});
      })
      .AddObserveInteractionFunc([=](std::string_view id) { return gate(), id == KITCHEN_SELECT_FLAVOURS; });
  bake.AddStep("Tobin Explain Flavours")
      .AddOnSetupAction([this] { _guide.Avatar("AVATAR_TOBIN_EXPLAIN_FLAVOR"); })
      .AddSimpleObserveInteractionFunc(AVATAR_GUIDANCE_CLOSED);
  // Ends with the finished dish and not with the start of baking, so hurrying the oven is part of
  // this step; that is why BISCUIT_HURRY leads the pointers.
  bake.AddStep("Select flavour")
      .AddOnSetupAction([this] {
        _guide.Text("TUTORIAL_BAKE_FLAVOR");
        _kitchen.SetBakeButton(false);
        _guide.Point({BISCUIT_HURRY,
                      KITCHEN_BAKE,
                      {KITCHEN_INGREDIENT, FLAVOUR_ID},
                      KITCHEN_FLAVOUR,
                      Card,
                      Arrow,
                      KITCHEN_DOOR});
      })
      .AddObserveInteractionFunc([=](std::string_view id) { return gate(), id == baked; });

  // Serves twice: as a supply before the feeding and, inside the watcher, after any other deed, in
  // case the dog has been fed something else.
  const auto makeRoom = [this] { FirstDog::AllowMeal(_mack.Saved()); };
  TutorialNode& feed = Tutorial("FLAVOURS_FEED");
  // The order matters. The skip test of the feeding step counts the dish, and asked before it has
  // reached the inventory it would find none and pass the feeding over.
  AddWaitForDish(feed);
  WaitForMenus(feed, "Feed Flavour ensure menus closed");
  // With no such dish left in the sanctuary the step is skipped, as the player could not fulfil
  // it.
  feed.AddStep("Feed Mack Flavor")
      .AddSkipIfFunc([this] { return LacksInAllTiers(Dish(FOOD_ID, FLAVOUR_ID, "")); })
      .AddSupplies(makeRoom)
      .AddOnSetupAction([this] {
        _mack.BringIntoView();
        _guide.LeadToDogs();
        _guide.Help("TUTORIAL_FEED_FLAVOR", "Feed Mack Flavor");
      })
      .AddObserveInteractionFunc(WatchFeeding(dish, TUTORIAL_DOG, _flavorFedMackFood, makeRoom));
  feed.AddStep("Tobin Response")
      .AddOnSetupAction(
          [this] { _guide.Avatar(_flavorFedMackFood ? "AVATAR_TOBIN_END_FLAVOR" : "AVATAR_TOBIN_END_BAD_FLAVOR"); })
      .AddSimpleObserveInteractionFunc(AVATAR_GUIDANCE_CLOSED);
}

void TutorialFactory::BuildColorTutorials() {
  const std::string dish = COLOR_FOOD_UNIQUE_ID(COLOR_FOOD_ID, COLOR_FLAVOUR_ID, COLOR_ID);
  // Two reports are needed here: the first step ends when the dish goes into the oven, the next
  // when it comes out.
  const std::string inOven = KITCHEN_BAKE_START_TREATID(dish), baked = KITCHEN_BAKE_COMPLETE_TREATID(dish);
  const auto gate = [this] { _kitchen.ToggleColorFlavorGuidanceIDs(COLOR_FLAVOUR_ID, COLOR_ID, COLOR_RECIPE_ID); };

  TutorialNode& bake = Tutorial("COLORS").AddForceCompleteInteraction(baked).LeadsTo("COLORS_FEED");
  bake.AddOnCompleteAction([this] {
    // The kitchen may be closed at this point, since the report can come at any step.
    _kitchen.Open();
    _guide.Text("TUTORIAL_FEED_COLOR");
  });
  AddTobinsInvitation(bake, "Tobin Show Colors", COLOR_MILESTONE_ID, "AVATAR_TOBIN_BAKE_COLOR", "TUTORIAL_BAKE_COLOR");
  // Only a dish with this recipe, flavour and colour ends the step, because its id is built from
  // all three. Baking something else leaves the lesson where it is.
  bake.AddStep("Select Food Properties and bake")
      .AddSupplies([this] {
        _supplies.EnsureWeHaveHC(1);
        _supplies.EnsureWeHaveMaterials(COLOR_RECIPE_ID);
        _supplies.EnsureWeHaveItem(COLOR_FLAVOUR_ID, 1);
        _supplies.EnsureWeHaveItem(COLOR_ID, 1);
      })
      .AddOnSetupAction([=, this] {
        _guide.Text("TUTORIAL_BAKE_COLOR");
        gate();
        // Listed backwards from the finish: the oven, the colour and the flavour, each behind the
        // button that leads to it, then the recipe and the door.
        _guide.Point({BISCUIT_HURRY,
                      KITCHEN_BAKE,
                      {KITCHEN_INGREDIENT, COLOR_ID},
                      KITCHEN_COLOR,
                      {KITCHEN_INGREDIENT, COLOR_FLAVOUR_ID},
                      KITCHEN_FLAVOUR,
                      {KITCHEN_RECIPE, COLOR_RECIPE_ID},
                      {CAROUSEL_LEFT, COLOR_RECIPE_ID},
                      KITCHEN_DOOR});
      })
      .AddObserveInteractionFunc([=](std::string_view id) { return gate(), id == inOven; });
  // If the dish has left the oven before this step begins, there is nothing to speed up and the
  // step is skipped.
  bake.AddStep("Speedup color baking")
      .AddSkipIfFunc([this] { return !_container.Get<KitchenRecipeManager>().IsInUse(); })
      .AddOnSetupAction([this] {
        _kitchen.SetFreeHurries(true);
        _guide.Point({BISCUIT_HURRY, KITCHEN_BAKE, KITCHEN_DOOR});
      })
      .AddSimpleObserveInteractionFunc(baked);

  const InventoryItem biscuit = Dish(COLOR_FOOD_ID, COLOR_FLAVOUR_ID, COLOR_ID);
  // Covers both dogs, as the player may give the biscuit to either and the step accepts that.
  const auto makeRoom = [this] {
    for (const char* dog : {SECOND_DOG, TUTORIAL_DOG}) FirstDog::AllowMeal(_gameServerData.DogData.GetDog(dog).get());
  };
  TutorialNode& feed = Tutorial("COLORS_FEED");
  AddWaitForDish(feed);
  WaitForMenus(feed, "Feed Color ensure menus closed");
  // Tobin speaks only if the biscuit itself is there. This test holds in any zone, unlike the one
  // for the feeding, which applies in the sanctuary alone.
  feed.AddStep("Tobin Guidance Color")
      .AddSkipIfFunc([=, this] { return _gameServerData.Inventory.GetItemCount(biscuit) == 0; })
      .AddOnSetupAction([this] { _guide.Avatar("AVATAR_TOBIN_FEED_COLOR"); })
      .AddSimpleObserveInteractionFunc(AVATAR_GUIDANCE_CLOSED);
  feed.AddStep("Feed Mack Color")
      .AddSkipIfFunc([=, this] { return LacksInAllTiers(biscuit); })
      .AddSupplies(makeRoom)
      .AddOnSetupAction([this] {
        // Looked up when the step is set up, so the zone is his current one; a dog who is not
        // found gives an empty zone.
        const auto bagel = _gameServerData.DogData.GetDog(SECOND_DOG);  // unlike Mack he may live in the garden
        _guide.LeadToDogs(bagel ? bagel->CurrentZone : "");
        _guide.Help("TUTORIAL_FEED_COLOR", "Feed Mack Color");
      })
      .AddObserveInteractionFunc(WatchFeeding(dish, SECOND_DOG, _colorFedMackFood, makeRoom));
  // Which avatar appears depends on what the watcher wrote: true for Bagel, false for another dog.
  feed.AddStep("Tobin Response")
      .AddOnSetupAction(
          [this] { _guide.Avatar(_colorFedMackFood ? "AVATAR_TOBIN_END_COLOR" : "AVATAR_TOBIN_END_BAD_COLOR"); })
      .AddSimpleObserveInteractionFunc(AVATAR_GUIDANCE_CLOSED);
}
