#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "app/startup/full_screen_loading_ui_controller.h"
#include "dogs/controller/life/dog_controller.h"
#include "ui/hud/hud_dogs.h"
#include "utility/observable/observable_list.h"

class GameLocalData;
class GameServerData;
struct ICameraDragger;

// The dogs of the zone on the screen, one controller each. It follows the saved list as dogs come and go.
//
//   if (const auto mack = _dogListController.GetDogController("DOG001")) mack->WalkToCoord({4, 6});
class DogListController : public ControllerBase, public IHudDogs {
 public:
  explicit DogListController(Container& container);

  ObservableList<std::shared_ptr<DogController>> CurrentDogs;  // in the order in which they came

  Event<> OnLoadingComplete;  // once: every dog that was there at the start can be seen

  // Null when there is none.
  Handle<DogController> GetDogController(const DogModel& dog) const;
  Handle<DogController> GetDogController(std::string_view dogID) const;
  Handle<DogController> GetClosestDog(Vector2 target) const;             // of those that have moved in, by their feet
  Handle<DogController> GetClosestDogInteraction(Vector2 target) const;  // by where items are given to them
  bool IsDogOnScreen(std::string_view dogID) const;

  void EnableInteractions(bool isEnabled) override;  // when not, touches pass through all dogs
  void CloseAnyDogUI() override;
  void CheckForStartDogZoom();
  void ShowSomebody(ICameraDragger& camera) const;  // unless a dog is in sight: one that wants something, if any does
  void ClearAllDogs();

  void SetControllerFactory(DogController::Factory factory);  // for dogs from now on; an empty one: the scene's
  void ResetControllerFactory() { SetControllerFactory({}); }

 protected:
  void SetupController() override;

 private:
  void PlaceNewDog(DogModel& dog) const;
  void AddDogController(const std::shared_ptr<DogModel>& dog);
  void RemoveDogController(const std::shared_ptr<DogModel>& dog);
  void HandleDogLoaded(const DogModel& dog);
  void DogController_OnDogFocused(DogController& focusedController, bool isFocused);
  using PlaceFor = Vector2 (*)(const IDogViewInteract&, Vector2 target);
  Handle<DogController> GetClosest(Vector2 target, PlaceFor placeOf) const;

  GameServerData& _gameServerData;
  GameLocalData& _gameLocalData;
  const DogController::Factory& _defaultDogControllerFactory;
  DogController::Factory _dogControllerFactory;
  const DogFocusController& _dogFocusController;
  FullScreenLoadingUIController _loadingUI;

  std::vector<const DogModel*> _awaitedDogs;
  bool _lockInteractions = false;
};
