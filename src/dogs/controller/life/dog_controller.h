#pragma once
#include <functional>
#include <memory>
#include <string>

#include "app/controllers/controller_base.h"
#include "dogs/controller/behaviours/i_dog_behaviour.h"
#include "dogs/controller/book/woof_book_pages.h"
#include "engine/core/run/callback.h"
#include "engine/core/values/values.h"
#include "ui/popups/popup_visit.h"

class AssetBundleManager;
class DogAnimationController;
class DogFocusController;
class DogModel;
class DogPlaces;
class DogYarnChooser;
class FurnitureLocation;
class InputController;
class InteractionEventManager;
class MainCurrencyController;
class MapFurnitureController;
class MapManager;
class YarnPlayer;
struct DogYarn;
struct ICameraDragger;
struct IDogCrateView;
struct IDogViewFactory;
struct IDogViewInteract;
struct IDogViewWorld;

// One dog in the zone on the screen. Shows it as far as it has come (not yet, in its crate, or moved in), starts its
// stories, and once it has moved in runs one behaviour at a time. A scene without stories or windows does without.
//
//   controller.WalkToFurniture(sofa, 0, {*this, [this] { Praise(); }});
class DogController : public ControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<DogController>(std::shared_ptr<DogModel>)>;

  DogController(Container& container, std::shared_ptr<DogModel> dogModel);

  DogModel& Dog() const { return *_dogModel; }
  std::shared_ptr<DogModel> SharedDog() const { return _dogModel; }
  const std::string& ID() const;
  // These are there once it has moved in and its content has loaded.
  const Handle<IDogViewInteract>& DogViewInteract() const { return _dogView; }
  const Handle<IDogViewWorld>& DogViewWorld() const { return _dogViewWorld; }
  DogAnimationController& Animations() const;
  const std::shared_ptr<IDogBehaviour>& Behaviour() const { return _behaviour; }
  float BegunStroke = 0;  // how far the player had rubbed it when the hand was lifted

  void SetBehaviour(std::shared_ptr<IDogBehaviour> newBehaviour);  // null: it goes back to its own life
  // They call back when the walk has ended, wherever that is.
  void WalkToCoord(Vector2Int coordPosition, Callback<> onEnded = {});
  void WalkToFurniture(std::shared_ptr<FurnitureLocation> furniture, int32_t spot, Callback<> onEnded = {});
  void ShowOnSeat();  // where its model says it sits; if the piece isn't to be seen yet, as soon as it is

  bool PlayYarn(Maybe<const DogYarn> dogYarn, Callback<> onFadeAction = {});  // false while another is under way

  void OpenWardrobe() const { OpenBook(WoofBookPages::Wardrobe); }
  void OpenDetails() const { OpenBook(WoofBookPages::Profile); }
  void OpenFriendship() const { OpenBook(WoofBookPages::Friendship); }
  void OpenInfo(DogModel& dog);

  void EnableInteractions(bool isEnabled);  // when not, touches pass through the dog, its bubble and its crate
  void EnablePathDebugging(bool) {}

  Event<> OnLoadingComplete;
  Event<DogController&> OnDogClicked;

  // A closer look at this dog, or at another one. Nothing in the game uses it yet.
  void ZoomToDog() {}
  void LockForFocus(bool isLocked) { _lockFocusing = isLocked; }
  void CloseInteractionFocus();
  void HandleCloseDogFocus();
  Event<DogController&, bool> OnDogZoomed;

  void UpdateController() override;

 protected:
  void SetupController() override;
  void CleanupController() override;
  void CleanupViews() override;

 private:
  void HandleBundleLoaded();
  void CheckForWaitingYarn();
  void AdvanceAdoption();
  void SetupDogView();
  void SetupCrateView();
  void HandleDogViewLoaded();
  bool PlayFirstYarnOfLevel(int32_t level);
  void OpenBook(const std::string& page) const;

  void StartBehaviour(std::shared_ptr<IDogBehaviour> behaviour, Callback<> onEnded);
  void EndBehaviour();

  bool IsTimeToArrive() const;
  void Arrive();
  void HandleFurnitureViewArrived(const FurnitureLocation& piece);
  void HandleFurnitureTakenAway(const FurnitureLocation& piece);
  void StepAside();

  Container& _container;
  const std::shared_ptr<DogModel> _dogModel;
  IDogViewFactory& _dogViewFactory;
  InteractionEventManager& _questManager;
  AssetBundleManager& _assetBundleManager;
  MapManager& _mapManager;
  DogPlaces& _dogPlaces;
  MapFurnitureController& _furnitureController;
  DogFocusController& _dogFocusController;
  ICameraDragger& _cameraDragger;
  Maybe<InputController> _inputController;
  DogYarnChooser& _dogYarnChooser;
  Maybe<YarnPlayer> _yarnPlayer;
  Maybe<MainCurrencyController> _mainCurrencyController;

  Handle<IDogCrateView> _dogCrateView;
  Handle<IDogViewInteract> _dogView;
  Handle<IDogViewWorld> _dogViewWorld;  // the same
  std::shared_ptr<DogAnimationController> _dogAnimationController;
  std::shared_ptr<IDogBehaviour> _behaviour;
  Maybe<const DogYarn> _dogYarn;  // that was last found waiting, or started
  bool _dogFocused = false, _lockFocusing = false, _lockInteractions = false;
  PopupVisit _arrival;       // its first story comes unasked
  float _updateTimer = 100;  // seconds since the last look at its wishes: the first is due at once
};
