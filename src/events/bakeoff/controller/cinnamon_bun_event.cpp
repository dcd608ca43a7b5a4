/*
 * Brings a run of the bake-off into a scene, follows it by the clock and takes it out again.
 * AwakeState makes the controller for a started run; OnUpdate then calls StartEvent once and, when
 * the time is up and the player is in the sanctuary, EndEvent. That closes shop and kitchen at
 * once and leaves the rest to RunEndSteps: leaving the scene, paying, a last offer and the
 * verdict. What StartEvent adds to the HUD, the shop, the kitchen and the reward manager is undone
 * in EndEvent, CloseShopAndKitchen and LeaveScene, so a change to one side needs its match on the
 * other.
 */
#include "events/bakeoff/controller/cinnamon_bun_event.h"

#include "app/audio/audio_controller.h"
#include "app/state/game_server_data.h"
#include "content/rows/items/recipe.h"
#include "crafting/model/grocery_manager.h"
#include "dogs/model/dog_interaction_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "dogs/model/dog_model.h"
#include "economy/model/buffs/buff_manager.h"
#include "economy/model/i_reward_manager.h"
#include "economy/model/inventory_manager.h"
#include "engine/core/log/log.h"
#include "events/bakeoff/controller/cinnamon_bun_event_end_purchase_controller.h"
#include "events/bakeoff/controller/cinnamon_bun_event_master_controller.h"
#include "events/bakeoff/view/interfaces/cinnamon_bun_recipe_stub_factory.h"
#include "events/bakeoff/view/interfaces/i_left_panel_button.h"
#include "events/core/lt_event_manager.h"
#include "quests/model/letters/i_quest_manager.h"
#include "quests/model/unlock_manager.h"
#include "shop/model/shop_manager.h"
#include "ui/hud/input_controller.h"

namespace {

constexpr int32_t HudPriority = 1;
constexpr double EndPause = 0.5;  // seconds

// The handle is emptied before Destroy runs, so whatever that sets off finds no controller here
// any more; an empty handle is fine.
void Dismiss(Handle<ControllerBase>& controller) {
  if (controller) std::exchange(controller, nullptr)->Destroy();
}

}  // namespace

// --- states

void CinnamonBunEvent::FirstEnterState(LTEventState state, Callback<> onComplete) {
  if (state == LTEventState::Started) {
    BeginRun();
  } else if (state == LTEventState::Ended) {
    Dismiss(_masterController);
    ApplyFallbacks();
    GiveAllOutstandingRewards();  // now: with its completion the run leaves the saved game
    Complete();
    ShowFoodDesires(false);
  }
  onComplete();
}

void CinnamonBunEvent::AwakeState(LTEventState state) {
  Dismiss(_masterController);  // a developer's clock can go back
  if (state != LTEventState::Started) return;
  const auto master = GetContainer().Make<CinnamonBunEventMasterController>(*this);
  _masterController = master.get();
  GetContainer().Get<IMasterGameController>().InitialiseChildController(*master);
  for (const EventActionScore& row : TuningData().ActionScores)
    GetContainer().Get<DogItemManager>().AddPriorityDogItemID(row.ItemID);
  SetUpScene();
  ApplyFallbacks();
  ShowFoodDesires(true);
}

// Over a stream or a story no guide tells how it went.
bool CinnamonBunEvent::MayEndHere() const { return IsInSanctuary(); }

// Of all dogs, also those out of sight: the wish is saved with them.
void CinnamonBunEvent::ShowFoodDesires(bool areShown) const {
  for (const auto& dog : GetContainer().Get<GameServerData>().DogData.ActiveDogs)
    dog->ShouldShowEventFoodDesireDisplay = areShown;
}

void CinnamonBunEvent::OnUpdate() {
  LTEvent::OnUpdate();
  if (!IsEventActive()) return;
  const DateTime now = _timeManager->GetTime();
  // The order of the branches counts. A run that is ending isn't ended again, and one that was
  // over before the player came is started in one update and ended in a later one, so that the end
  // finds everything in place to undo.
  if (_ending) {
    // It ended by a wrong clock, and the run that goes on sells the pass itself.
    if (!FollowsClock() && now <= GetEndTime()) Dismiss(_endPurchaseController);
  } else if (!_isStarted && GetStartTime() > DateTime::MinValue()) {
    if (now > GetStartTime()) StartEvent();
  } else if (now > GetEndTime() && MayEndHere()) {
    EndEvent({});
  }
}

// --- in each scene from the start on

void CinnamonBunEvent::StartEvent() {
  SizeClaims();
  _isStarted = true;
  GetContainer().Get<IRewardManager>().RegisterRewardHandler(*this);
  AddHudButton();
  GetContainer().Get<DogInteractionManager>().OnItemGiven.Add<&CinnamonBunEvent::HandleItemGiven>(*this);
  GetContainer().Get<GameServerData>().DogData.OnDogSkinAdded.Add(
      *this, [this](const std::string&, const std::string&) { ApplyFallbacks(); });
  // Until the window has been opened in this run, the milestone stays locked and the player starts
  // with none of the delivered ingredient.
  if (!SaveData().OpenedMenu) RemoveIngredient();
  OpenShopAndKitchen();
  if (IsInSanctuary()) CheckPassOffers();
}

void CinnamonBunEvent::AddHudButton() {
  const auto create = [this](auto, auto created) {
    _leftPanelButton = GetContainer().Get<ILeftPanelButton::Factory>()();
    _leftPanelButton->OnClick.Add<&CinnamonBunEvent::ShowEventPanel>(*this);
    created(_leftPanelButton);
  };
  GetContainer().Get<IExtensibleHUDSectionData>().AddElement(UniqueID(), {*this, create}, HudPriority);
}

void CinnamonBunEvent::RemoveIngredient() const {
  auto& inventory = GetContainer().Get<InventoryManager>();
  inventory.RemoveItems(inventory.GetItems(_deliveryIngredientID));
}

// Has to bear being called twice: LeaveScene of a run that ends calls it again on the next run, to
// put back what both share.
void CinnamonBunEvent::OpenShopAndKitchen() {
  Container& scene = GetContainer();
  if (SaveData().OpenedMenu) scene.Get<UnlockManager>().UnlockMilestoneTemp(_milestoneUnlockedByEvent);
  _shopOverrides.LoadFromTuningData(TuningData());
  if (auto& shop = scene.Get<ShopManager>(); shop.SetupComplete()) shop.LoadOverrides(_shopOverrides, false);
  // Goes after each change of the milestone, here as in ShowEventPanel and CloseShopAndKitchen.
  scene.Get<GroceryManager>().ForceUpdate();

  const auto cards = scene.Find<IRecipeStubFactory>();
  // A scene without recipe cards is done here, so steps that don't concern them belong above.
  if (!cards) return;
  for (const std::string& recipeID : _unlockedRecipeIDs) {
    cards->UnsubscribeRecipeFromFactory(recipeID);  // of a run that is just ending
    cards->SubscribeRecipeToFactory(recipeID, std::bind_front(&CinnamonBunEvent::CreateRecipeCard, this));
  }
}

IRecipeStub& CinnamonBunEvent::CreateRecipeCard(const Recipe& recipe, Object& parent) const {
  ICinnamonBunRecipeStub& card = GetContainer().Get<CinnamonBunRecipeStubFactory>()(parent);
  const std::vector<EventActionScore>& rows = TuningData().ActionScores;
  const auto found = std::ranges::find(rows, recipe.Outcome, &EventActionScore::ItemID);
  // An outcome without a row gets a default EventActionScore, so its card still appears.
  const EventActionScore row = found == rows.end() ? EventActionScore() : *found;
  Log::Plain(Format("Found Score:{0} for {1}", {row.ToString(), recipe.ID}));
  card.SetCustomValues(row.Score);
  return card;
}

// Each is seen once, on an arrival, and the second only after the first.
void CinnamonBunEvent::CheckPassOffers() {
  const CinnamonBunSaveData& save = SaveData();
  const DateTime now = _timeManager->GetTime(), joined = save.PlayerStartEventTime;
  // HighestCompletedNode counts from 0, so below 1 means that fewer than two tiers are reached.
  if (ZurudePassPurchased() || HighestCompletedNode() < 1 || now >= GetEndTime()) return;
  if (!save.PassPopupMiddleEvent) {
    // The middle lies between the player's own joining and the end: who joins on day 2 of a run
    // that ends on day 10 gets the offer from day 6 on.
    if (now - joined < GetEndTime() - now) return;
    // The mark is set when the offer is shown, not when it is asked for, so one that can't be
    // shown now may come up again on a later arrival.
    ShowEndEventPurchase("EVENTENDPASSPURCHASEMIDDLE", {}, {*this, [this] { SaveData().PassPopupMiddleEvent = true; }});
  } else if (!save.PassPopupEndEvent && now >= GetEndTime().AddDays(-1)) {
    ShowEndEventPurchase("EVENTENDPASSPURCHASEONEDAYLEFT", {},
                         {*this, [this] { SaveData().PassPopupEndEvent = true; }});
  }
}

// --- windows

void CinnamonBunEvent::ShowEventPanel() {
  Container& scene = GetContainer();
  scene.Get<AudioController>().PlayOneShot("event:/SFX/UI/EventItemOpen");
  if (!_isStarted || _ending) return;
  // Later scenes unlock the milestone in OpenShopAndKitchen by the saved OpenedMenu; for the first
  // opening it has to happen here, before the window comes up.
  if (!SaveData().OpenedMenu) {
    scene.Get<UnlockManager>().UnlockMilestoneTemp(_milestoneUnlockedByEvent);
    scene.Get<GroceryManager>().ForceUpdate();
  }
  if (const auto router = scene.Find<InputController>())
    router->TriggerButton(ButtonIDs::NOTICEBOARD, {.SubMenu = UniqueID()});
}

void CinnamonBunEvent::ShowEndEventPurchase(std::string messageKey, Callback<> onClosed, Callback<> onShown) {
  Dismiss(_endPurchaseController);
  // Where the pass can't be bought the offer counts as closed at once, without onShown; at the end
  // of the run the verdict hangs on this call.
  if (!ZurudePassPurchase::IsPossibleIn(GetContainer())) return onClosed();
  const auto offer = GetContainer().Make<CinnamonBunEventEndPurchaseController>(*this, std::move(messageKey));
  _endPurchaseController = offer.get();
  offer->OnShown.Add(*this, [onShown] { onShown(); });
  offer->OnCloseRequested.Add(*this, [this, onClosed] {
    Dismiss(_endPurchaseController);
    onClosed();
  });
  // Comes after both handlers are added, so that nothing raised from here on is missed.
  GetContainer().Get<IMasterGameController>().InitialiseChildController(*offer);
}

// --- the end

void CinnamonBunEvent::ForceEnd(Callback<> onComplete) {
  Dismiss(_masterController);
  EndEvent(std::move(onComplete));
}

void CinnamonBunEvent::EndEvent(Callback<> onComplete) {
  _ending = true;
  CloseStartPopup();
  Dismiss(_endPurchaseController);
  // From here on, what RunEndSteps pays no longer comes back to this event as a reward handler.
  GetContainer().Get<IRewardManager>().DeregisterRewardHandler(*this);
  CloseShopAndKitchen();  // at once: the pause would sell what the next step takes away
  Start(RunEndSteps(std::move(onComplete)));
}

// Takes onComplete by value, since a reference might not outlive the pauses. Each path calls it or
// hands it on.
Task CinnamonBunEvent::RunEndSteps(Callback<> onComplete) {
  co_await RealSeconds(EndPause);
  LeaveScene();
  co_await RealSeconds(EndPause);
  if (!IsEventActive()) {  // the saved game has been replaced, and is owed nothing
    onComplete();
    co_return;
  }
  GiveAllOutstandingRewards();
  // The offer is for players without the pass who have reached at least two tiers; the verdict
  // comes either way, at once or when the offer closes.
  if (ZurudePassPurchased() || HighestCompletedNode() < 1)
    ShowVerdict(onComplete);
  else
    ShowEndEventPurchase("EVENTENDPASSPURCHASE", {*this, [this, onComplete] { ShowVerdict(onComplete); }});
}

void CinnamonBunEvent::LeaveScene() {
  Container& scene = GetContainer();
  scene.Get<IExtensibleHUDSectionData>().RemoveElement(UniqueID());
  scene.Get<BuffManager>().StopAllBuffsOfType(_buffToEnd);
  scene.Get<DogInteractionManager>().OnItemGiven.Remove<&CinnamonBunEvent::HandleItemGiven>(*this);
  RemoveIngredient();
  if (auto& quests = scene.Get<IQuestManager>(); quests.GetPreloadedQuestByID(FirstQuestID))
    quests.DeleteQuest(FirstQuestID, true);

  // For a player who was away the next run has begun meanwhile, with the same packs and recipes.
  for (const Handle<LTEventBase>& event : scene.Get<LTEventManager>().CurrentLTEvents)
    if (auto* next = dynamic_cast<CinnamonBunEvent*>(event.Get()); next && next->_isStarted && !next->_ending) {
      // CloseShopAndKitchen has taken the shared milestone, overrides and cards from the next run
      // as well. The ending run skips itself in this loop, as its _ending is set.
      next->OpenShopAndKitchen();
      next->ShowFoodDesires(true);
    }
}

void CinnamonBunEvent::CloseShopAndKitchen() {
  Container& scene = GetContainer();
  const auto router = scene.Find<InputController>();
  if (router && router->GetControllerIfOpen(ButtonIDs::KITCHEN)) router->CloseAllMenus();  // it shows the old recipes
  scene.Get<UnlockManager>().LockTempMilestone(_milestoneUnlockedByEvent);
  scene.Get<ShopManager>().UnloadOverrides(_shopOverrides);
  scene.Get<GroceryManager>().ForceUpdate();
  if (const auto cards = scene.Find<IRecipeStubFactory>())
    for (const std::string& recipeID : _unlockedRecipeIDs) cards->UnsubscribeRecipeFromFactory(recipeID);
}

void CinnamonBunEvent::ShowVerdict(const Callback<>& onComplete) {
  // A tie goes to the player: 500 points against Tobin's 500 win.
  LetGuideSpeak(EventPoints() < TobinCurrentScore() ? AvatarLose : AvatarWin, onComplete, Visitors::Turn::Soon);
}

// Leaving a scene isn't the end of a run: nothing is paid here, and only the controllers and the
// popup go.
void CinnamonBunEvent::OnDestroy() {
  Dismiss(_masterController);
  Dismiss(_endPurchaseController);
  CloseStartPopup();
}
