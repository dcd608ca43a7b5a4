/*
 * Runs one dog from the loading of its bundle to its clean-up. The model's UnlockState decides
 * whether it appears as a crate, as a view in the room or not yet at all. Once in the room, each
 * change of behaviour passes through StartBehaviour, which ends the old one first; a finished
 * behaviour names its successor to SetBehaviour, where null means the root behaviour. Furniture
 * events, the interaction lock and the loaded view correct the dog's place and restart the root
 * behaviour. The first stories start from the one-second poll and from the crate.
 */
#include "dogs/controller/life/dog_controller.h"

#include "app/startup/startable_manager.h"
#include "content/bundles/asset_bundle_manager.h"
#include "dogs/controller/behaviours/dog_walk_behaviour.h"
#include "dogs/controller/info/dog_info_ui_controller.h"
#include "dogs/controller/life/dog_animation_controller.h"
#include "dogs/controller/life/dog_focus_controller.h"
#include "dogs/model/dog_model.h"
#include "dogs/view/interfaces/i_dog_view_factory.h"
#include "dogs/view/interfaces/i_dog_view_interact.h"
#include "dogs/view/interfaces/i_dog_view_world.h"
#include "economy/controller/currencies/main_currency_controller.h"
#include "economy/controller/reward_queue/reward_display_controller.h"
#include "engine/core/run/every.h"
#include "engine/scene/objects/object.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "stories/controller/yarn_player.h"
#include "stories/model/dog_yarn_chooser.h"
#include "ui/hud/input_controller.h"
#include "utility/values/math_extensions.h"
#include "world/controller/furniture/map_furniture_controller.h"
#include "world/model/dog_places.h"
#include "world/model/map_manager.h"
#include "world/view/interfaces/i_camera_dragger.h"

using MathExtensions::ToVector2;

namespace {

constexpr float PollInterval = 1;                    // seconds
constexpr int32_t ArrivalLevel = 0, CrateLevel = 1;  // of its first two stories

}  // namespace

// What is fetched with Find may be absent, so its users test the pointer; what is fetched with Get
// is used without a test.
DogController::DogController(Container& container, std::shared_ptr<DogModel> dogModel)
    : _container(container),
      _dogModel(std::move(dogModel)),
      _dogViewFactory(container.Get<IDogViewFactory>()),
      _questManager(container.Get<InteractionEventManager>()),
      _assetBundleManager(container.Get<AssetBundleManager>()),
      _mapManager(container.Get<MapManager>()),
      _dogPlaces(container.Get<DogPlaces>()),
      _furnitureController(container.Get<MapFurnitureController>()),
      _dogFocusController(container.Get<DogFocusController>()),
      _cameraDragger(container.Get<ICameraDragger>()),
      _inputController(container.Find<InputController>()),
      _dogYarnChooser(container.Get<DogYarnChooser>()),
      _yarnPlayer(container.Find<YarnPlayer>()),
      _mainCurrencyController(container.Find<MainCurrencyController>()) {}

const std::string& DogController::ID() const { return _dogModel->ID; }
// There is something to return only after SetupDogView, so not for a dog that is in its crate or
// hasn't arrived.
DogAnimationController& DogController::Animations() const { return *Existing(_dogAnimationController.get()); }

// Set-up

void DogController::SetupController() {
  // Views and behaviours are made only in the callback; until then their pointers are null.
  _assetBundleManager.LoadAssetBundle(ID(), {*this, [this] { HandleBundleLoaded(); }});
}

void DogController::HandleBundleLoaded() {
  DogModel& dog = *_dogModel;
  // Progress can make another story available, so each change of level or XP chooses anew.
  for (ObservableInt* progress : {&dog.Level, &dog.LevelXP})
    progress->OnValueUpdated.Add(*this, [this](int32_t, int32_t) { CheckForWaitingYarn(); });
  dog.DesireActive = true;
  if (dog.SkinNames.empty()) dog.SkinNames.emplace_back("01");
  // Comes before SetupDogView, which reads StoryInteractionAvailable to decide whether clicks are
  // passed on.
  CheckForWaitingYarn();
  // May change UnlockState, so it has to run before the state is read below.
  AdvanceAdoption();
  if (dog.IsQuestYarnCompleted(dog.Description->InfoUnlockFailsafeYarnID)) dog.UnlockAllLockedInfo();

  // A dog in the room reports that loading is complete from HandleDogViewLoaded; the others have
  // no view to wait for and report at once.
  if (dog.UnlockState == DogUnlockStates::InWorld) {
    SetupDogView();
  } else {
    if (dog.UnlockState == DogUnlockStates::InCrate) SetupCrateView();
    OnLoadingComplete();
  }
  if (dog.ShowWoofBook && dog.UnlockState == DogUnlockStates::InWorld) {  // in a crate it can't have its gift yet
    Log::Plain("OPENED BY : " + ID());
    OpenFriendship();
  }
}

void DogController::CheckForWaitingYarn() {
  _dogYarn = _dogYarnChooser.GetYarnForDog(*_dogModel);
  _dogModel->StoryInteractionAvailable = static_cast<bool>(_dogYarn);
}

// One step for each time that the sanctuary opens.
void DogController::AdvanceAdoption() {
  DogUnlockStates& state = _dogModel->UnlockState;
  const std::size_t stories = _dogModel->CompletedQuestYarns.size();
  // The else keeps it to one step: an Unlocked dog with two finished stories becomes InCrate now,
  // and InWorld only on the next call. With one finished story a dog InCrate stays there.
  if (state == DogUnlockStates::InCrate && stories > 1)
    state = DogUnlockStates::InWorld;
  else if (state == DogUnlockStates::Unlocked && stories > 0)
    state = DogUnlockStates::InCrate;
}

void DogController::SetupCrateView() {
  // EnableInteractions calls this again to replace the crate, which then gets its place and its
  // touchable state afresh.
  if (_dogCrateView) _dogCrateView->DestroySelf();
  _dogPlaces.PlaceCrate(*_dogModel);
  _dogCrateView = _dogViewFactory.CreateDogCrateView(*_dogModel);
  _dogCrateView->SetTouchable(!_lockInteractions);
  _dogCrateView->OnStoryRequested.Add(*this, [this](DogModel&) { PlayFirstYarnOfLevel(CrateLevel); });
  _dogCrateView->OnMoveRequested.Add(*this, [this](Vector2 position) { _cameraDragger.MoveToPoint(position); });
}

void DogController::SetupDogView() {
  IDogView& view = *_dogViewFactory.CreateDogView(*_dogModel);
  // One object is used through two interfaces: _dogView for touch and animation, _dogViewWorld for
  // its place in the room.
  _dogView = &dynamic_cast<IDogViewInteract&>(view);
  _dogViewWorld = dynamic_cast<IDogViewWorld*>(&view);
  // The lock may have been set before there was a view, so a new view takes it over here.
  _dogView->SetTouchable(!_lockInteractions);
  // Must exist before the first behaviour starts, since behaviours animate the dog through
  // Animations().
  _dogAnimationController = _container.Make<DogAnimationController>(*_dogView);
  InitialiseChildController(*_dogAnimationController);
  SetBehaviour(nullptr);

  _dogView->OnMoveToDogRequested.Add(*this,
                                     [this] { _cameraDragger.MoveToPoint(_dogView->GetTransform().Position()); });
  view.OnLoadingComplete.Add<&DogController::HandleDogViewLoaded>(*this);
  view.OnWardrobeRequested.Add<&DogController::OpenWardrobe>(*this);
  view.OnDetailsRequested.Add<&DogController::OpenDetails>(*this);
  view.OnFriendshipRequested.Add<&DogController::OpenFriendship>(*this);
  view.OnInfoRequested.Add<&DogController::OpenInfo>(*this);
  if (!_dogModel->StoryInteractionAvailable) view.OnDogClick.Add(*this, [this](IDogView&) { OnDogClicked(*this); });

  _furnitureController.OnFurnitureViewArrived.Add<&DogController::HandleFurnitureViewArrived>(*this);
  _furnitureController.OnFurnitureMoved.Add<&DogController::HandleFurnitureTakenAway>(*this);
  _furnitureController.OnFurnitureGone.Add<&DogController::HandleFurnitureTakenAway>(*this);
  // Serves a seat whose view is there already; for a later one HandleFurnitureViewArrived does the
  // same.
  ShowOnSeat();
}

// A dog that has never stood anywhere has the cell (0, 0). In a full room all stay where they are.
void DogController::HandleDogViewLoaded() {
  const Vector2Int cell = _dogModel->CurrentGridPosition();
  if (cell == Vector2Int() || !_mapManager.IsValidDogPositionOnCachedMap(cell, *_dogModel))
    _dogPlaces.GetFreeSpot({*this, [this](Vector2Int freeCell) {
                              // Here too (0, 0) stands for no cell: the dog keeps its position and
                              // its behaviour.
                              if (freeCell == Vector2Int()) return;
                              _dogModel->SetGridPosition(ToVector2(freeCell));
                              // The running behaviour began at the old cell, so it is replaced by
                              // a fresh root behaviour.
                              SetBehaviour(nullptr);
                            }});
  if (_dogModel->HasPlayItem()) _dogView->SetAnimationItem(_dogModel->CurrentPlayItem().InventoryItem);
  OnLoadingComplete();
}

// Every frame

void DogController::UpdateController() {
  if (Every(PollInterval, _updateTimer)) {
    _dogModel->PollForDesireChange();
    // Also the way back in after Arrive has given up its turn: as long as the dog is due, the next
    // poll asks again.
    if (IsTimeToArrive())
      _arrival.Begin(_container.Get<Visitors>(), {*this, [this] { Arrive(); }}, Visitors::Turn::Awaited);
  }
  if (_behaviour) _behaviour->Update();
  if (_dogView && _mainCurrencyController)
    _mainCurrencyController->CheckBubbleWithUI(ID(), _dogView->GetThoughtBubble());
}

// The story leaves the scene, so the rewards that came with the dog are seen first.
bool DogController::IsTimeToArrive() const {
  // The first finished story makes the list non-empty, which ends the asking even while the state
  // is still Unlocked.
  if (_dogModel->UnlockState != DogUnlockStates::Unlocked || !_dogModel->CompletedQuestYarns.empty()) return false;
  return _container.Get<StartableManager>().IsGameStarted() && _container.Get<RewardDisplayController>().IsIdle();
}

// Its turn may come long after it was asked for. Whoever can't use it asks again.
void DogController::Arrive() {
  // The conditions are tested again because they may have changed during the wait. The turn is
  // given back here only if no story starts.
  if (!IsTimeToArrive() || !PlayFirstYarnOfLevel(ArrivalLevel)) _arrival.End();
}

// Behaviours

void DogController::SetBehaviour(std::shared_ptr<IDogBehaviour> newBehaviour) {
  // Also the listener for OnBehaviourComplete, whose argument is the behaviour to follow.
  StartBehaviour(newBehaviour ? std::move(newBehaviour) : _container.Get<IRootBehaviour::Factory>()(), {});
}

// It may end inside Activate, so all who want to know listen before.
void DogController::StartBehaviour(std::shared_ptr<IDogBehaviour> behaviour, Callback<> onEnded) {
  EndBehaviour();
  // Stored before Activate, so that a behaviour which completes inside it is found and cleaned up
  // by EndBehaviour. The local pointer keeps it alive until Activate returns, even if _behaviour
  // has been replaced by then.
  _behaviour = behaviour;
  behaviour->OnBehaviourComplete.Add<&DogController::SetBehaviour>(*this);
  if (onEnded) behaviour->OnBehaviourComplete.Add(*this, [onEnded = std::move(onEnded)](const auto&) { onEnded(); });
  behaviour->Activate(*this);
}

void DogController::EndBehaviour() {
  // Emptied before Cleanup, so a nested call finds nothing left to end.
  const std::shared_ptr<IDogBehaviour> behaviour = std::exchange(_behaviour, nullptr);
  if (!behaviour) return;
  // Whatever Cleanup sets off can then start no successor. It also means that a walk replaced by
  // another behaviour doesn't call its onEnded.
  behaviour->OnBehaviourComplete.Clear();
  behaviour->Cleanup();
}

void DogController::WalkToCoord(Vector2Int coordPosition, Callback<> onEnded) {
  const auto walk = _container.Get<DogWalkBehaviour::Factory>()();
  // The goal has to be set first, as StartBehaviour activates the walk at once.
  walk->SetParams(ToVector2(coordPosition), DogModel::WalkSpeed, nullptr);
  StartBehaviour(walk, std::move(onEnded));
}

void DogController::WalkToFurniture(std::shared_ptr<FurnitureLocation> furniture, int32_t spot, Callback<> onEnded) {
  const auto walk = _container.Get<DogWalkBehaviour::Factory>()();
  walk->SetParams(std::move(furniture), spot, DogModel::WalkSpeed, nullptr);
  StartBehaviour(walk, std::move(onEnded));
}

// Seats

void DogController::ShowOnSeat() {
  if (!_dogModel->IsOnFurniture()) return;
  // The piece may be missing from the map or have no view yet; the dog is then left as it is.
  const auto piece = _mapManager.GetFurnitureOnCachedMap(_dogModel->FurnitureInstanceID);
  if (const auto view = piece ? _furnitureController.GetFurnitureView(*piece) : nullptr)
    _dogViewWorld->SetPositionOnFurniture(piece.get(), view, _dogModel->FurnitureSpot);
}

void DogController::HandleFurnitureViewArrived(const FurnitureLocation& piece) {
  if (piece.InstanceID == _dogModel->FurnitureInstanceID) ShowOnSeat();
}

void DogController::HandleFurnitureTakenAway(const FurnitureLocation& piece) {
  // A dog on the piece has to get off, whether the piece was moved or removed. One that was only
  // heading for it drops the walk and stays where it is.
  if (piece.InstanceID == _dogModel->FurnitureInstanceID)
    StepAside();
  else if (piece.InstanceID == _dogModel->DestinationFurnitureInstanceID)
    SetBehaviour(nullptr);
}

void DogController::StepAside() {
  const Vector2 from = _dogModel->CurrentPosition();
  // Without a free cell the dog stays at its old position, now on the floor: to equals from, and
  // the view is placed directly.
  const std::optional<Vector2Int> room = _dogPlaces.FindRoomFor(*_dogModel);
  const Vector2 to = room ? ToVector2(*room) : from;
  _dogModel->SetGridPosition(to);
  if (to == from) _dogViewWorld->SetGridPosition(_dogModel->CurrentGridPosition());  // the model tells of no change
  SetBehaviour(nullptr);
}

// Stories and windows

bool DogController::PlayFirstYarnOfLevel(int32_t level) {
  const std::vector<const DogYarn*> yarns = _dogModel->GetAllStoryYarnsForLevel(level);
  // WouldPlay is asked first because PlayYarn overwrites _dogYarn even when nothing starts. Only
  // the first story of the level is tried; with none, or without a player, the result is false.
  return !yarns.empty() && _yarnPlayer && _yarnPlayer->WouldPlay(yarns.front()->ID, ID()) && PlayYarn(yarns.front());
}

bool DogController::PlayYarn(Maybe<const DogYarn> dogYarn, Callback<> onFadeAction) {
  _dogYarn = dogYarn;
  return _yarnPlayer && _yarnPlayer->PlayYarn(dogYarn ? dogYarn->ID : "", ID(), std::move(onFadeAction));
}

void DogController::OpenBook(const std::string& page) const {
  if (_inputController) _inputController->TriggerButton(ButtonIDs::WOOF_BOOK, {page, page, ID()});
}

void DogController::OpenInfo(DogModel& dog) {
  // Looked up at each request; without a card controller the request has no effect.
  if (const auto info = _container.Find<DogInfoUIController>()) info->ShowInfo(dog);
}

// While the dogs are locked the player moves furniture, maybe to where one of them stands.
void DogController::EnableInteractions(bool isEnabled) {
  // Goes on only when the lock changes. Locking an unlocked dog stores true and gets false back,
  // which differs from true; a second lock gets true back and returns.
  if (std::exchange(_lockInteractions, !isEnabled) == !isEnabled) return;
  // The crate is built anew on locking and on unlocking, which also places it again.
  if (_dogCrateView) SetupCrateView();
  if (!_dogView) return;
  _dogView->SetTouchable(isEnabled);
  // Locking stops a busy dog by putting it back to the root behaviour.
  if (!isEnabled && _dogModel->Busy) SetBehaviour(nullptr);
  // A moving dog is left to its walk; only a standing one is tested against the changed room.
  const bool isStanding = _dogModel->Velocity() == Vector2();
  if (isEnabled && isStanding &&
      !_mapManager.IsValidDogPositionOnCachedMap(_dogModel->CurrentGridPosition(), *_dogModel))
    StepAside();
}

void DogController::CloseInteractionFocus() {
  if (_dogFocused) HandleCloseDogFocus();
}

void DogController::HandleCloseDogFocus() {
  _questManager.ObserveInteraction(InteractionIDs::DOG_CLOSE_BUTTON, 1);
  // The dog counts as focused until the zoom has ended. Focus and flag are cleared before
  // OnDogZoomed, so its listeners find the focus already released.
  _dogView->UnFocus({*this, [this] {
                       Log::Plain("finished zooming out");
                       _dogFocusController.UnFocusDog();
                       _dogFocused = false;
                       OnDogZoomed(*this, false);
                     }});
}

// The end

void DogController::CleanupViews() {
  if (_dogCrateView) _dogCrateView->DestroySelf();
  if (_dogView) _dogView->DestroySelf();
}

// Gives the running behaviour its Cleanup and drops its listeners, so that it can't start another
// one on a dog that is going.
void DogController::CleanupController() { EndBehaviour(); }
