/*
 * Turns taps, rubbing, dragged items and the cat's visit into rewards, opened windows or a request
 * for another behaviour. Activate subscribes the handlers, while the cat's distance is checked in
 * Update, which the owner has to keep calling. No handler switches the behaviour itself: it makes
 * the next one and passes it to OnInterruptRequested, so the owner must listen there. A dog with
 * InteractionDisabled ignores taps, rubbing and items.
 */
#include "dogs/controller/behaviours/basic_interaction_hander.h"

#include <cmath>

#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "dogs/controller/behaviours/dog_anticipation_behaviour_base.h"
#include "dogs/controller/behaviours/dog_greet_video_cat_behaviour.h"
#include "dogs/controller/behaviours/dog_petting_behaviour.h"
#include "dogs/controller/life/dog_controller.h"
#include "dogs/controller/life/dog_focus_controller.h"
#include "dogs/controller/life/dragged_item_manager.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "engine/scene/touch/touch.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "services/controller/i_video_ad_cat.h"
#include "stories/model/dog_yarn_chooser.h"
#include "ui/hud/input_controller.h"

namespace {
constexpr float VideoCatGreetDistance = 100;  // to the left or right
}

// The container, the services, the controller and its model are kept by reference and must outlive
// this object. The cat is looked up with Find because it may be absent.
BasicInteractionHander::BasicInteractionHander(Container& container, Handle<IDogBehaviour> parentBehav,
                                               DogController& dogController)
    : _container(container),
      _questManager(container.Get<InteractionEventManager>()),
      _dogFocusController(container.Get<DogFocusController>()),
      _gameLocalData(container.Get<GameLocalData>()),
      _draggedItemManager(container.Get<DraggedItemManager>()),
      _videoCatController(container.Find<IVideoAdCat>().Get()),
      _parentBehav(std::move(parentBehav)),
      _dogController(dogController),
      _dogModel(dogController.Dog()),
      _dogView(dogController.DogViewInteract()) {}

// Without a cat the last two subscriptions are left out. _videoCatInSanc then stays false, and
// that keeps Update from using the null handle.
void BasicInteractionHander::Activate() {
  _dogView->OnDogClick.Add<&BasicInteractionHander::HandleDogTappedNoLoop>(*this);
  _dogView->OnDragEvent.Add<&BasicInteractionHander::HandleDogPetting>(*this);
  _draggedItemManager.OnItemDragged.Add<&BasicInteractionHander::HandleDragging>(*this);
  if (!_videoCatController) return;
  _videoCatController->OnVideoAdCatEnterSanctuary.Add<&BasicInteractionHander::HandleCatEntered>(*this);
  _videoCatController->OnVideoAdCatLeaveSanctuary.Add<&BasicInteractionHander::HandleCatLeft>(*this);
}

// Taps

void BasicInteractionHander::HandleDogTappedNoLoop(IDogView&) {
  if (_dogModel.InteractionDisabled()) return;
  // A tap is reported for dogs in general and for this dog, whether or not it has a wish.
  _questManager.ObserveInteraction(InteractionIDs::DOG_TAP, 1);
  _questManager.ObserveInteraction(InteractionIDs::DOG_TAP_ID(_dogModel.ID), 1);
  // Set before the save, so that the saved state names this dog.
  _gameLocalData.CurrentDog = _dogModel.ID;
  _gameLocalData.SaveState(false);
  if (_dogModel.DesireActive && !_dogModel.InteractionDisabled()) FulfilDesire();  // a tutorial may have stepped in
}

// Food, toys and petting are not given here: the tap only opens the drawer or shows how to pet,
// and the player has to do the rest. A greeting is answered like waiting loyalty.
void BasicInteractionHander::FulfilDesire() {
  switch (_dogModel.CurrentDesire()) {
    case DogDesireState::WantsStory:
      return HandeOnStoryButtonPressed();
    case DogDesireState::WantsPetting:
      return _dogView->PlayPettingTutorial();
    case DogDesireState::WantsFood:
      return OpenDrawer(ButtonIDs::FOOD_INVENTORY);
    case DogDesireState::WantsToy:
      return OpenDrawer(ButtonIDs::TOY_INVENTORY);
    case DogDesireState::WantsGreeting:
    case DogDesireState::CollectLoyalty:
      HandleOnCollectLoyalty();
      _dogFocusController.UnFocusDog();
      return _dogView->OpenDogInfo();
    case DogDesireState::None:
    case DogDesireState::PlayToy:
      return;
  }
}

void BasicInteractionHander::HandeOnStoryButtonPressed() {
  const auto yarn = _container.Get<DogYarnChooser>().GetYarnForDog(_dogModel);
  // A dog without a story reports no story tap and goes on with what it does.
  if (!yarn) return Log::Plain(Format("Attempted to find yarn for {0}, but none found", {_dogModel.ToString()}));
  _questManager.ObserveInteraction(InteractionIDs::BUTTON_TAP_DOG_STORY, 1);
  _questManager.ObserveInteraction(InteractionIDs::BUTTON_TAP_DOG_STORY_ID(_dogModel.ID), 1);
  _dogController.PlayYarn(yarn);
}

void BasicInteractionHander::OpenDrawer(ButtonIDs drawer) {
  _container.Get<InputController>().TriggerButtonIfClosed(drawer);
  _dogView->OpenDogInfo();
}

void BasicInteractionHander::HandleOnCollectLoyalty() {
  // The fill is a share of the level's limit. With a fill of 0.4, a limit of 50 and 15 to claim,
  // the animation runs from 20 to 35.
  const auto limit = static_cast<float>(_dogModel.CurrentLevelXPLimit()), xp = _dogModel.HeartFill() * limit;
  _dogView->PlayLoyaltyCollectionAnimation(xp, xp + _dogModel.AccumulatedLoyaltyToClaim, limit);
  // Comes after the animation has its numbers, since claiming may change the values they are made
  // from, and before the save, which has to include it.
  _dogModel.ClaimLoyalty();
  _questManager.ObserveInteraction(InteractionIDs::COLLECT_LOYALTY, 1);
  _questManager.ObserveInteraction(InteractionIDs::COLLECT_LOYALTY_ID(_dogModel.ID), 1);
  _container.Get<GameServerData>().SaveState(false);
}

// What interrupts the dog

void BasicInteractionHander::HandleDogPetting(IDogView&, const Touch& touch) {
  // Only the first finger pets. PettingDisabled stops this alone; taps and items still work.
  if (touch.Finger > 0 || _dogModel.InteractionDisabled() || _dogModel.PettingDisabled) return;
  OnInterruptRequested(_container.Get<DogPettingBehaviour::Factory>()());
}

void BasicInteractionHander::HandleDragging(const InventoryItem&, const DogItem&, Vector2 position, Handle<DogModel>) {
  // An item at exactly the radius is still too far away.
  if (_dogModel.InteractionDisabled() || Distance(_dogView->GetInteractPos(), position) >= AnticipationRadius) return;
  const auto anticipation = _container.Get<DogAnticipationBehaviourBase::Factory>()();
  // The way back must be set before the request: the listener may activate the behaviour at once,
  // and that one exits immediately if the drag is already over.
  anticipation->SetReturnTo(Parent());
  OnInterruptRequested(anticipation);
}

void BasicInteractionHander::Update() {
  // One greeting for each life of this object: the cat's leaving does not reset
  // _hasGreetedVideoCat.
  if (!_videoCatInSanc || _hasGreetedVideoCat) return;
  // Height does not count: a cat at x 250 and a dog at x 180 are 70 apart and greet.
  const float apart = _videoCatController->GetCatPosition().x - _dogView->GetTransform().Position().x;
  if (std::abs(apart) >= VideoCatGreetDistance) return;
  // Set before the request, so that the next Update does not ask again.
  _hasGreetedVideoCat = true;
  const auto greeting = _container.Get<DogGreetVideoCatBehaviour::Factory>()();
  greeting->SetReturnTo(Parent());
  OnInterruptRequested(greeting);
}
