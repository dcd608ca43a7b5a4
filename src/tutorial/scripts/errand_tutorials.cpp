// The first biscuits, the first purchase and the first donations, with which a new player's guided start ends.
#include "app/state/game_server_data.h"
#include "crafting/model/kitchen_recipe_manager.h"
#include "debug/controller/reset/demo_reset_controller.h"
#include "dogs/model/dog_model.h"
#include "quests/model/interaction_ids.h"
#include "services/model/notifications/push_notification_manager.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "tutorial/scripts/tutorial_factory.h"
#include "world/controller/cleanup/cleanup_master_controller.h"

using enum GuidanceTargetName;
using namespace InteractionIDs;

// Registers the chains for baking, buying and collecting donations, and then lifts the limits set
// on a new player. Baking leads to the shop, the shop to a round of care, and the donation chain
// ends in the cleanup, either directly or through the demo's reset dialog. The chains are separate
// tutorials, so they lock the dog and unlock their buttons anew instead of counting on earlier
// setups. Free kitchen hurries are shared state: the baking steps turn them on, and the completed
// hurry chain turns them off.
void TutorialFactory::BuildKitchenTutorials() {
  TutorialNode& kitchen = Tutorial("KITCHEN").LeadsTo("TUTORIAL_UNLOCK_BISCUIT");
  // Comes before the first real step, so that the avatar and the hand do not appear over an open
  // menu.
  WaitForMenus(kitchen, "WaitForMenuClosed");
  kitchen.AddStep("UnlockKitchen")
      .AddSupplies([this] {
        _supplies.GiveOnce("KITCHEN", RewardTypes::SC, "", 50);
        _supplies.EnsureWeHaveMaterials(TreatRecipeID);
      })
      .AddOnSetupAction([this] {
        _kitchen.SetFreeHurries(true);
        // The dog is locked and the button unlocked only when the avatar calls back, together with
        // the hand, and not as soon as the step is set up.
        _guide.Avatar("AVATAR_KITCHEN", [this] {
          FirstDog::Lock(_mack.Saved());
          UnlockButton(ButtonIDs::KITCHEN);
          _guide.Point({KITCHEN_DOOR});
          _guide.Help("TUTORIAL_BAKE_BISCUIT", "UnlockKitchen");
        });
      })
      .AddSimpleObserveInteractionFunc(KITCHEN_OPEN);

  // Static for the sake of the later lambdas, which name these two without capturing them. Both
  // carry the recipe's id, one for its card and one for the carousel arrow.
  static const Pointer Card{KITCHEN_RECIPE, TreatRecipeID}, Arrow{CAROUSEL_LEFT, TreatRecipeID};
  const auto isOvenOn = [this] { return _container.Get<KitchenRecipeManager>().IsInUse(); };
  // Run by the four chains below, each of which can then start with the dog locked, the button
  // unlocked and hurries free, whatever ran before it.
  const auto keepToKitchen = [this] {
    FirstDog::Lock(_mack.Saved());
    _kitchen.SetFreeHurries(true);
    UnlockButton(ButtonIDs::KITCHEN);
  };

  // A recipe that has been purchased already has nothing left to unlock, and waiting for
  // KITCHEN_UNLOCK_ANY could then hold the player up.
  Tutorial("TUTORIAL_UNLOCK_BISCUIT")
      .AddStep("UnlockBiscuit")
      .AddSkipIfFunc([this] { return _gameServerData.RecipeData.IsRecipePurchased(TreatRecipeID); })
      .AddSupplies([this] { _supplies.EnsureWeCanBuy(TreatRecipeID); })
      .AddOnSetupAction([=, this] {
        keepToKitchen();
        _guide.Point({Card, Arrow, KITCHEN_DOOR});
        _guide.Text("TUTORIAL_BAKE_BISCUIT");
      })
      .AddSimpleObserveInteractionFunc(KITCHEN_UNLOCK_ANY)
      .BuildStep()
      .LeadsTo("TUTORIAL_SELECT_BISCUIT");

  // If something is in the oven already, this chain and the cooking chain are skipped, and the
  // hurry chain finishes the batch. If the oven is off, the player goes through all of them.
  Tutorial("TUTORIAL_SELECT_BISCUIT")
      .AddStep("SelectBiscuit")
      .AddSkipIfFunc(isOvenOn)
      .AddOnSetupAction([=, this] {
        keepToKitchen();
        _guide.Point({Card, Arrow, KITCHEN_DOOR});
        _guide.Text("TUTORIAL_BAKE_BISCUIT");
      })
      .AddSimpleObserveInteractionFunc(InteractionIDs::KITCHEN_SELECT_RECIPE)
      .BuildStep()
      .LeadsTo("TUTORIAL_COOK_BISCUIT");

  Tutorial("TUTORIAL_COOK_BISCUIT")
      .AddStep("CookBiscuit")
      .AddSkipIfFunc(isOvenOn)
      .AddSupplies([this] { _supplies.EnsureWeHaveMaterials(TreatRecipeID); })
      .AddOnSetupAction([=, this] {
        keepToKitchen();
        // The pointers run backwards from the goal: the bake button, the recipe's card, the arrow
        // towards it, and last the door for a player who has left.
        _guide.Point({KITCHEN_BAKE, Card, Arrow, KITCHEN_DOOR});  // a kitchen opens with no recipe
        _guide.Help("TUTORIAL_BAKE_BISCUIT", "CookBiscuit");
      })
      .AddSimpleObserveInteractionFunc(KITCHEN_BAKE_START_ANY)
      .BuildStep()
      .LeadsTo("TUTORIAL_HURRY_BISCUIT");

  // Skipped with the oven off, since no KITCHEN_BAKE_COMPLETE_ANY would come from an empty one.
  Tutorial("TUTORIAL_HURRY_BISCUIT")
      .AddStep("HurryBiscuit")
      .AddSkipIfFunc([=] { return !isOvenOn(); })
      .AddOnSetupAction([=, this] {
        keepToKitchen();
        _guide.Point({BISCUIT_HURRY, KITCHEN_DOOR});
        _guide.Help("TUTORIAL_BAKE_BISCUIT", "HurryBiscuit");
      })
      .AddSimpleObserveInteractionFunc(KITCHEN_BAKE_COMPLETE_ANY)
      .BuildStep()
      .LeadsTo("TUTORIAL_OPEN_SHOP")
      .AddOnCompleteAction([this] {
        // Ends the free hurries that each baking step has renewed. It sits on the tutorial, after
        // BuildStep, so it belongs to the end of the chain.
        _kitchen.SetFreeHurries(false);
        _supplies.Give(RewardTypes::SC, "", 100);
      });
}

void TutorialFactory::BuildShopTutorials() {
  Tutorial("TUTORIAL_OPEN_SHOP")
      .AddStep("Open")
      .AddOnSetupAction([this] {
        UnlockButton(ButtonIDs::SHOP);
        FirstDog::Lock(_mack.Saved());
        _guide.Avatar("AVATAR_SHOP", [this] {
          _guide.Point({HUD_SHOP_BUTTON});
          _guide.Help("TUTORIAL_BUY_FROM_STORE", "Open");
        });
      })
      .AddSimpleObserveInteractionFunc(BUTTON_TAP_ID(ButtonIDs::SHOP))
      .BuildStep()
      .LeadsTo("TUTORIAL_BUY_ITEM");

  // Any purchase completes the step, not just the can that the hand points at.
  Tutorial("TUTORIAL_BUY_ITEM")
      .AddStep("Buy Item")
      .AddSupplies([this] { _supplies.EnsureWeHaveCoins("TUTORIAL_BUY_ITEM", 50); })
      .AddOnSetupAction([this] {
        UnlockButton(ButtonIDs::SHOP);
        FirstDog::Lock(_mack.Saved());
        _guide.Point({{SHOP_ITEM, "FOOD_CAN"}, SHOP_DOG_ITEMS_TAB, HUD_SHOP_BUTTON});
        _guide.Help("TUTORIAL_BUY_FROM_STORE", "Buy Item");
      })
      .AddSimpleObserveInteractionFunc(SHOP_BUY_ANY)
      .BuildStep()
      .LeadsTo("POST_KITCHEN")
      .AddOnCompleteAction([this] {
        // Given on top of the purchase, so there is a can even if the player has bought something
        // else.
        _supplies.Give(RewardTypes::Item, "FOOD_CAN", 1);
        _supplies.Give(RewardTypes::Item, "INGREDIENT_BASIC_T0", 5);
        _supplies.Give(RewardTypes::Item, "INGREDIENT_CARROT", 5);
      });

  // The id has to be the one that the buying chain leads to, or the shop would lead nowhere.
  BuildAffectionLoopNode("POST_KITCHEN");
}

void TutorialFactory::BuildDonationTutorials() {
  // Written first but run last, when all steps below are done.
  TutorialNode& donations = Tutorial("COLLECT_DONATIONS").AddOnCompleteAction([this] {
    Log::Plain("<color=cyan>All Tutorials Completed</color>");
    // This may return while a dialog is still open, with the cleanup left to its callback. The
    // lines below do not wait for the answer, so they must not rely on the cleanup.
    EndOfTutorialDemoReset();
    using enum ButtonIDs;
    for (const ButtonIDs button : {MILESTONECHECKLIST, LIVESTREAM, SNAPSHOT, NOTICEBOARD}) UnlockButton(button);
    // Reverses what AddFirstDog set when the first dog arrived.
    _gameServerData.GameplayData.ShouldLetTheDogsOut = true;
  });
  WaitForMenus(donations, "CollectDonationsWaitForClose");
  donations.AddStep("Explain Donations")
      .AddOnSetupAction([this] {
        UnlockButton(ButtonIDs::DONATION);
        _guide.Avatar("AVATAR_DONATIONS");
      })
      .AddSimpleObserveInteractionFunc(AVATAR_GUIDANCE_CLOSED)
      .AddOnCompleteAction([this] {
        // Done as the explanation closes, ahead of the step that points at the donations, so there
        // is something to collect.
        _supplies.EnsureWeHaveDonations();
        _supplies.GiveOnce("COLLECT_DONATIONS", RewardTypes::Item, ToyItemID, 4);
      });
  donations.AddStep("Unlock Sanctuary")
      .AddSkipIfFunc([this] {  // the box can't be emptied into a full purse, and nobody should have to waste coins
        return _gameServerData.Currencies.RemainingSCSpace() == 0;
      })
      .AddOnSetupAction([this] {
        _guide.Point({DONATION_WORLD});
        _guide.Help("TUTORIAL_COLLECT_DONATIONS", "Unlock Sanctuary");
      })
      .AddSimpleObserveInteractionFunc(COLLECT_DONATIONS);
  WaitForMenus(donations, "EndTutorialWaitForClose");
  donations.AddStep("Show Wrenna")
      .AddOnSetupAction([this] {
        UnlockButton(ButtonIDs::COMPUTER);
        _guide.Avatar("AVATAR_MILESTONECHECKLIST");
      })
      .AddSimpleObserveInteractionFunc(AVATAR_GUIDANCE_CLOSED);
  donations.AddDelayStep("Wait to enable", 2);

  // No chain shown leads here; PostFirstTutorialCleanup starts it by its id.
  WaitForMenus(Tutorial("TUTORIAL_POST_TUTORIAL"), "Post tutorial menu close");
}

// Without a demo controller the cleanup runs at once. With one, it is handed over as a callback
// and runs when the controller calls it.
void TutorialFactory::EndOfTutorialDemoReset() {
  const auto demo = _container.Find<DemoResetController>();
  if (!demo) return PostFirstTutorialCleanup();
  demo->ShowResetConfirmation(true, {*this, [this] { PostFirstTutorialCleanup(); }});
}

// All that was held back from a new player.
void TutorialFactory::PostFirstTutorialCleanup() {
  // Find is used with a check, unlike Get elsewhere, so the cleanup goes on where there is no
  // notification manager.
  if (const auto notifications = _container.Find<PushNotificationManager>()) notifications->EnableNotifications(true);
  // The saved dog is asked for, not the one in the zone, so his limits are lifted wherever he is.
  // Besides the lock, this clears the loyalty block set when he was added.
  if (const auto mack = _mack.Saved()) {
    FirstDog::Release(mack);
    mack->LoyaltyAccumDisabled = mack->PettingDisabled = false;
  }
  _gameServerData.ComputerData.RoutineQuestData.QuestsActive = true;
  if (const auto mess = _container.Find<CleanupMasterController>()) mess->EnableCleanup(true);
  _tutorialManager.StartTutorial("TUTORIAL_POST_TUTORIAL", false);
  // Last, so that the changes above are made before the state is saved.
  _gameServerData.SaveState(false);
}
