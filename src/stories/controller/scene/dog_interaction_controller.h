#pragma once
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "app/controllers/controller_base.h"
#include "app/startup/full_screen_loading_ui_controller.h"
#include "app/state/custom_yarn_data.h"

class DogYarnSpinnerController;
class GameLocalData;
class ISceneLoader;
class YarnDogListController;
struct DogDescription;
struct IDogInteractionView;
struct IEventYarnSavedState;

// The root of the stories' scene: takes the request that YarnPlayer has left, has it played, and leads back to the
// sanctuary, also when it can't be played. An event says where its stories keep their variables, at any time:
//
//   if (const auto stage = scene.Find<DogInteractionController>()) stage->RegisterVariableStorageTarget(id, state);
class DogInteractionController : public ControllerBase {
 public:
  explicit DogInteractionController(Container& container);

  // Only the event whose story is played counts. Its state must outlast the scene.
  void RegisterVariableStorageTarget(std::string uniqueEventID, IEventYarnSavedState& storageTarget);
  const CustomYarnData& YarnData() const { return _yarnData; }

  Event<> OnLoadingComplete;  // not for a story that can't be found: the screen stays covered

 protected:
  void SetupController() override;
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void TakeRequest();
  void SetupViewsDogFreeYarn() const;
  void HandleDogDescription(Maybe<const DogDescription> description) const;
  void HandleStoryTold();
  void HandleStoryFailed();
  void ReturnToSanctuary();

  Container& _container;
  GameLocalData& _gameLocalData;
  ISceneLoader& _sceneLoader;
  YarnDogListController& _yarnDogListController;
  FullScreenLoadingUIController _loadingUI;
  Handle<IDogInteractionView> _dogView;

  CustomYarnData _yarnData;
  std::shared_ptr<DogYarnSpinnerController> _dogYarnSpinnerController;
  std::vector<std::pair<std::string, IEventYarnSavedState*>> _eventStorageTargets;  // until there is a runner
};
