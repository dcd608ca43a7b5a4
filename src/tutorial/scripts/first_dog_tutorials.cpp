// From the player's name to Mack's second story, after which the whole house opens.
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "dogs/controller/life/dog_controller.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "engine/core/data/text.h"
#include "profile/controller/creation/profile_master_controller.h"
#include "quests/model/interaction_ids.h"
#include "tutorial/model/i_tutorial_manager.h"
#include "tutorial/scripts/toolkit/tutorial_items.h"
#include "tutorial/scripts/tutorial_factory.h"
#include "ui/scenes/i_scene_loader.h"

using enum GuidanceTargetName;
using enum GuidanceType;
using namespace InteractionIDs;

// Registers the chains from naming the player to the first dog's second story: he arrives, is
// stroked, fed and given a toy, his loyalty is collected, the book is shown, and a second story
// ends in the main zone. Steps run later than these methods, and the saved dog may not exist yet,
// so several lambdas look him up anew and check the result. Locking and releasing him is spread
// over the chains, so a change to one must keep the pair whole. The book chains also share
// _hasSeenJourney, which lets the second skip what the first has already seen.
void TutorialFactory::BuildArrivalTutorials() {
  Tutorial("START")
      .AddStep("SetupPlayerInfo")
      .AddOnSetupAction([this] {
        // Elsewhere no profile creation is opened, but the step still ends only with
        // UPDATE_PROFILE_NAME.
        if (IsInSanctuary()) _container.Get<ProfileMasterController>().SetupProfileCreation();
      })
      .AddSimpleObserveInteractionFunc(UPDATE_PROFILE_NAME)
      .BuildStep()
      .LeadsTo("FIRST_DOG");

  Tutorial("FIRST_DOG")
      .AddStep("StartingYarn")  // a new dog starts it by himself
      .AwaitVisitor()
      .AddOnSetupAction([this] { AddFirstDog(); })
      .AddSimpleObserveInteractionFunc(YARN_FINISH_ANY)
      .AddOnCompleteAction([this] {
        // Whichever story has just finished, it is MackC1P1 that gets marked. The check is needed
        // because the dog is added by a database callback.
        if (const auto mack = _mack.Saved()) {
          mack->UnlockState = DogUnlockStates::InWorld;
          mack->SetQuestYarnCompleted("MackC1P1");
        }
      })
      .BuildStep()
      .LeadsTo("FIRST_PETTING");
}

// Adds the dog in a callback, so he may not be there yet when this returns. The callback is bound
// to the factory, whose members it uses.
void TutorialFactory::AddFirstDog() {
  const auto add = [this](Maybe<const DogDescription> row) {
    // The step can be set up again with the dog already saved. Leaving here keeps him from being
    // added twice, and also leaves the flags and the zone as they are.
    if (_mack.Saved()) return;
    const auto mack = std::make_shared<DogModel>(*row);
    _gameServerData.DogData.AddDog(mack);
    // Held back until a later chain allows it: the accessory chain or the final cleanup sets it to
    // false.
    mack->LoyaltyAccumDisabled = true;
    _gameServerData.GameplayData.DogWalkAfterGiveToy = false;
    // Stays off through the guided start; the completed donation chain sets it to true.
    _gameServerData.GameplayData.ShouldLetTheDogsOut = false;
    _boxes.SwitchToUnpackingZone();
  };
  _container.Get<DatabaseManager>().DogDescriptions.GetItemAsync(TUTORIAL_DOG, {*this, add});
}

void TutorialFactory::BuildCareTutorials() {
  // The wish for petting is set with the step and cleared when the tutorial completes, so it does
  // not linger into the feeding.
  Tutorial("FIRST_PETTING")
      .AddStep("WaitForPetting")
      .AddSupplies([this] { FirstDog::AllowStroke(_mack.Saved()); })
      .AddOnSetupAction([this] {
        SetDesire(_mack.Saved(), DogDesireState::WantsPetting);
        _guide.Avatar("AVATAR_PET_MACK", [this] {
          _guide.Help("TUTORIAL_PET_MACK", "WaitForPetting");
          _guide.Point({{DOG_VIEW_RUB, RUB}});
        });
      })
      .AddSimpleObserveInteractionFunc(PET_ANY)
      .BuildStep()
      .LeadsTo("FIRST_FEEDING")
      .AddOnCompleteAction([this] { SetDesire(_mack.Saved(), DogDesireState::None); });

  // Food, the dog's readiness to eat and his place in view are all seen to here, as lacking one of
  // them could leave the player with a request he cannot fulfil.
  Tutorial("FIRST_FEEDING")
      .AddStep("Wait For Feeding")
      .AddSupplies([this] {
        _supplies.EnsureWeHaveFood();
        FirstDog::AllowMeal(_mack.Saved());
        _mack.BringIntoView();
      })
      .AddOnSetupAction([this] {
        UnlockButton(ButtonIDs::FOOD_INVENTORY);
        _guide.Avatar("AVATAR_FEED_MACK", [this] {
          // The food itself comes first and the button that opens its drawer second, so the hand
          // has a target whether the drawer is open or closed.
          _guide.Point({{SOME_INV_STUB, "Food", DRAG}, HUD_FOOD_INV});
          _guide.Help("TUTORIAL_FEED_MACK", "Wait For Feeding");
        });
      })
      .AddSimpleObserveInteractionFunc(FEED_ANY_ANY)
      .BuildStep()
      .LeadsTo("FIRST_TOY");

  // Used by both toy steps, so the second does not depend on the supplies of the first.
  const auto bringToyAndDog = [this] {
    EnsureWeHaveAToy();
    _mack.BringIntoView();
  };
  // Two steps in one tutorial: opening the toy drawer completes the first, and only giving a toy
  // completes the second and leads on.
  TutorialNode& toy = Tutorial("FIRST_TOY").LeadsTo("COLLECT_LOYALTY1");
  toy.AddStep("UnlockToys")
      .AddSupplies(bringToyAndDog)
      .AddOnSetupAction([this] {
        UnlockButton(ButtonIDs::TOY_INVENTORY);
        _guide.Point({HUD_TOY_INV});
        _guide.Help("TUTORIAL_TOY_MACK", "UnlockToys");
      })
      .AddSimpleObserveInteractionFunc(TOY_INV_OPENED);
  toy.AddStep("Wait for Toy")
      .AddSupplies(bringToyAndDog)
      .AddOnSetupAction([this] {
        _guide.Point({{SOME_INV_STUB, "Toy", DRAG}, HUD_TOY_INV});
        _guide.Help("TUTORIAL_TOY_MACK", "Wait for Toy");
      })
      .AddSimpleObserveInteractionFunc(ITEM_ANY_ANY);

  Tutorial("COLLECT_LOYALTY1")
      .AddStep("TriggerCollection")
      .AddOnSetupAction([this] {
        // Collecting needs him free. He is released before his loyalty is boosted and before the
        // hand points at him.
        FirstDog::Release(_mack.InZone());
        _mack.BoostLoyaltyCollectionForDog(TUTORIAL_DOG, false);
        _guide.Avatar("AVATAR_COLLECT_LOYALTY", [this] {
          _guide.Point({{DOG_VIEW_TAP, TUTORIAL_DOG}});
          _guide.Text("TUTORIAL_COLLECT_LOYALTY");
        });
      })
      .AddSimpleObserveInteractionFunc(COLLECT_LOYALTY)
      .BuildStep()
      .LeadsTo("WOOFBOOK");
}

void TutorialFactory::BuildWoofBookTutorials() {
  // Built once and captured by value, because the steps compare ids with it after this method has
  // ended.
  const std::string journey = BUTTON_TAP_WOOFBOOK_SUBMENU("WOOF_BOOK_DETAIL_FRIENDSHIP");
  // The window alone is not enough: the dog must also be saved, and his ShowWoofBook must be
  // false. With no dog the answer is no.
  const auto isOnHisJourney = [this] {  // after a start the game itself may have opened it
    const auto mack = _mack.Saved();
    return _container.Get<ISceneLoader>().IsUILoaded(UIScene::WoofBookDetailUI) && mack && !mack->ShowWoofBook;
  };
  TutorialNode& book = Tutorial("WOOFBOOK").LeadsTo("SELECT_MACK").AddOnCompleteAction([] {
    Log::Plain("#Tutorial# Completing tutorial Step");
  });
  book.AddDelayStep("Wait for phone avatar", 2);
  book.AddStep("Show Avatar With Phone")
      .AddOnSetupAction([this] { _guide.Avatar("AVATAR_WOOFBOOK"); })
      .AddSimpleObserveInteractionFunc(AVATAR_GUIDANCE_CLOSED);
  // The single equals sign in the skip test is meant: the answer is kept for the next tutorial as
  // well as returned.
  book.AddStep("OpenWoofbook")
      .AddSkipIfFunc([=, this] { return _hasSeenJourney = isOnHisJourney(); })
      .AddOnSetupAction([this] {
        FirstDog::Lock(_mack.Saved());
        UnlockButton(ButtonIDs::WOOF_BOOK);
        _guide.Point({WOOFBOOK_JOURNEY, CLOSE_DOG_INV, HUD_WOOFBOOK_BUTTON});
        _guide.Help("TUTORIAL_FILL_WOOFBOOK", "OpenWoofbook");
      })
      .AddObserveInteractionFunc([=, this](std::string_view id) {
        // Set anew at each interaction, so the one that ends the step decides. Opening the book by
        // its button leaves it false, and SELECT_MACK still asks for the journey; tapping the
        // journey directly makes it true, and that step is skipped.
        _hasSeenJourney = EqualsIgnoreCase(id, journey);
        return _hasSeenJourney || EqualsIgnoreCase(id, BUTTON_TAP_WOOFBOOK);
      });

  // The window is asked as well as the flag, in case the journey has been opened since the flag
  // was set.
  TutorialNode& select = Tutorial("SELECT_MACK").LeadsTo("COLLECT_LOYALTY2");
  select.AddStep("SelectMack")
      .AddSkipIfFunc([=, this] { return _hasSeenJourney || isOnHisJourney(); })
      .AddOnSetupAction([this] {
        FirstDog::Lock(_mack.Saved());
        _guide.Point({WOOFBOOK_JOURNEY, WOOFBOOK_SELECT_FIRST, CLOSE_DOG_INV, HUD_WOOFBOOK_BUTTON});
        _guide.Avatar("AVATAR_WOOFBOOK_SANC_SCORE");
        _guide.Help("TUTORIAL_FILL_WOOFBOOK", "SelectMack");
      })
      .AddSimpleObserveInteractionFunc(journey);
  select.AddStep("Show Loyalty Collection Avatar")
      .AddOnSetupAction([this] { _guide.Avatar("AVATAR_COLLECT_LOYALTY2"); })
      .AddSimpleObserveInteractionFunc(AVATAR_GUIDANCE_CLOSED);
  // The next chain points at the dog himself, so the book has to be closed first.
  WaitForMenus(select, "Wait for close");
}

// A side road that no tutorial takes; a story may.
void TutorialFactory::BuildDetailTutorials() {
  // Builds one chain for one detail. The pointer to member says which of the dog's UnlockStages
  // fields decides on skipping; stage and target are captured by value, as the parameters are gone
  // when the lambdas run.
  const auto detail = [this](const char* id, const char* stepName, GuidanceTargetName target, std::string_view tap,
                             UnlockStages DogModel::* stage, const char* next) {
    // With &DogModel::UnlockedSex, for example, the step is skipped once that field is Displayed
    // and the dog is in the zone. If he is not there, the step is not skipped.
    Tutorial(id)
        .AddStep(stepName)
        .AddSkipIfFunc([this, stage] { return _mack.InZone() && (*_mack.InZone()).*stage == UnlockStages::Displayed; })
        .AddOnSetupAction([this, target] {
          _guide.Text("TUTORIAL_FILL_WOOFBOOK");
          _guide.Point({target, WOOFBOOK_SELECT_FIRST, HUD_WOOFBOOK_BUTTON});
        })
        .AddSimpleObserveInteractionFunc(tap)
        .BuildStep()
        .LeadsTo(next);
  };
  // The four run in the order sex, adoption, coat, breed. The last leads to COLLECT_LOYALTY2,
  // where SELECT_MACK also arrives, so both roads join there.
  detail("TUTORIAL_FILL_SEX", "FillSex", DETAIL_SEX, BUTTON_TAP_DOG_SEX, &DogModel::UnlockedSex, "TUTORIAL_FILL_ADOPT");
  detail("TUTORIAL_FILL_ADOPT", "Fill Adopt", DETAIL_ADOPT_DATE, BUTTON_TAP_DOG_ADOPT, &DogModel::UnlockedAdoption,
         "TUTORIAL_FILL_COAT");
  detail("TUTORIAL_FILL_COAT", "Fill Coat", DETAIL_COAT, BUTTON_TAP_DOG_COAT, &DogModel::UnlockedDogCoat,
         "TUTORIAL_FILL_BREED");
  detail("TUTORIAL_FILL_BREED", "Fill Breed", DETAIL_BREED, BUTTON_TAP_DOG_BREED, &DogModel::UnlockedBreed,
         "COLLECT_LOYALTY2");
}

void TutorialFactory::BuildSecondStoryTutorials() {
  TutorialNode& loyalty = Tutorial("COLLECT_LOYALTY2").LeadsTo("START_NEXT_STORY");
  loyalty.AddStep("TriggerCollection")
      .AddSkipIfFunc([this] {  // the game has ended during the next step: his level is full, and its story waits
        return _mack.InZone() && _mack.InZone()->GetWaitingYarn();
      })
      .AddOnSetupAction([this] {
        // Undoes the lock of the book chains, which would otherwise still hold him while he is to
        // be tapped.
        FirstDog::Release(_mack.InZone());
        _mack.BoostLoyaltyCollectionForDog(TUTORIAL_DOG, true);
        _guide.Point({{DOG_VIEW_TAP, TUTORIAL_DOG}});
        _guide.Window("WINDOW_DOG_LOYALTY");
        _guide.Text("TUTORIAL_COLLECT_LOYALTY");
      })
      .AddSimpleObserveInteractionFunc(COLLECT_LOYALTY);
  // He is locked for the length of the pause and released at its end. Keep the two together, since
  // the story chain that follows does not release him.
  loyalty.AddDelayStep("Show Guidance after delay", 1.5f)
      .AddOnSetupAction([this] { FirstDog::Lock(_mack.InZone()); })
      .AddOnCompleteAction([this] { FirstDog::Release(_mack.InZone()); });

  // A story already completed is not asked for again, as after a restart between its end and the
  // next chain.
  Tutorial("START_NEXT_STORY")
      .AddStep("Click Mack for story")
      .AddSkipIfFunc([this] { return _mack.Saved() && _mack.Saved()->IsQuestYarnCompleted("MackC1P2"); })
      .AddSupplies([this] { _mack.BringStory("MackC1P2"); })
      .AddOnSetupAction([this] {
        // Without a controller there is nothing to point at, and the text alone has to guide the
        // player.
        if (const auto mack = _mack.Controller()) _guide.PointAt(mack->DogViewInteract().Get());
        _guide.Help("TUTORIAL_START_STORY", "Click Mack for story");
      })
      .AddSimpleObserveInteractionFunc(YARN_FINISH_ANY)
      .BuildStep()
      .LeadsTo("SWITCH_ZONE");

  // No interaction is observed here, so the step completes its own tutorial. The zone is switched
  // first, because completing leads on to OPEN_PROFILE.
  Tutorial("SWITCH_ZONE")
      .AddStep("Switch to main zone")
      .AddOnSetupAction([this] {
        _boxes.SwitchToMainZone();
        _tutorialManager.ForceCompleteTutorial("SWITCH_ZONE");
      })
      .BuildStep()
      .LeadsTo("OPEN_PROFILE");
}
