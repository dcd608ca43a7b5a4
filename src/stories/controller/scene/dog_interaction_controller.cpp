/*
 * Runs the scene in which one story is told. SetupController takes the request out of the local
 * data and builds the runner around it; SetupViews, which needs that runner, looks up the dog and
 * hands the runner either a model or a story without a dog. The runner then reports through its
 * events, and both a told and a failed story end in ReturnToSanctuary.
 */
#include "stories/controller/scene/dog_interaction_controller.h"

#include "app/settings/application_settings.h"
#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "content/tables/database_manager.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "stories/controller/runner/dog_yarn_spinner_controller.h"
#include "stories/model/broken_stories.h"
#include "stories/stage/controller/yarn_dog_list_controller.h"
#include "stories/view/interfaces/i_dog_interaction_view.h"
#include "ui/scenes/i_scene_loader.h"

DogInteractionController::DogInteractionController(Container& container)
    : _container(container),
      _gameLocalData(container.Get<GameLocalData>()),
      _sceneLoader(container.Get<ISceneLoader>()),
      _yarnDogListController(container.Get<YarnDogListController>()),
      _loadingUI(container),
      _dogView(&container.Get<IDogInteractionView>()) {}

void DogInteractionController::RegisterVariableStorageTarget(std::string uniqueEventID,
                                                             IEventYarnSavedState& storageTarget) {
  Log::Plain("Register YarnStorage " + uniqueEventID +
             ". controller = " + (_dogYarnSpinnerController ? "Valid" : "NULL"));
  // Targets that come before SetupController has made the runner wait in a list of plain pointers,
  // and are handed over there.
  if (_dogYarnSpinnerController)
    _dogYarnSpinnerController->RegisterVariableStorageTarget(uniqueEventID, storageTarget);
  else
    _eventStorageTargets.emplace_back(std::move(uniqueEventID), &storageTarget);
}

void DogInteractionController::SetupController() {
  InitialiseChildController(_yarnDogListController);
  // The request must be taken before the runner is set up, since the runner gets a copy of it in
  // YarnData.
  TakeRequest();
  _dogYarnSpinnerController = _container.Get<DogYarnSpinnerController::Factory>()(_yarnDogListController);
  DogYarnSpinnerController& runner = *_dogYarnSpinnerController;
  runner.YarnData = _yarnData;
  runner.OnCloseRequested.Add<&DogInteractionController::HandleStoryTold>(*this);
  runner.OnStoryFailed.Add<&DogInteractionController::HandleStoryFailed>(*this);
  runner.OnLoadingComplete.Add(*this, [this] { OnLoadingComplete(); });
  // The request and the handlers are in place by now, so whatever the runner raises during its own
  // set-up is heard.
  InitialiseChildController(runner);
  // The exchange empties the waiting list, and its result lives until the loop ends. Later targets
  // go straight to the runner.
  for (const auto& [eventID, target] : std::exchange(_eventStorageTargets, {}))
    runner.RegisterVariableStorageTarget(eventID, *target);
}

void DogInteractionController::TakeRequest() {
  if (!_gameLocalData.DataValid) _gameLocalData.LoadState();
  // Taking the request out and saving the emptied field at once means that it is played once: a
  // later load of the local data doesn't find it again.
  _yarnData = std::exchange(_gameLocalData.Yarn, {});
  _gameLocalData.SaveState(false);
  Log::Plain(Format("DIC.SetupController (Yarn) for {0}", {_yarnData.ToString()}));
}

void DogInteractionController::SetupViews() {
  Log::Plain("DIC.SetupViews for " + _yarnData.DogID + "-" + _yarnData.YarnID);
  if (_dogView && _container.Get<ApplicationSettings>().EnableDeveloperFeatures)
    _dogView->SetStoryDebug(_yarnData.DogID + _yarnData.YarnID);
  if (_yarnData.DogID.empty()) return SetupViewsDogFreeYarn();
  _container.Get<DatabaseManager>().DogDescriptions.GetItemAsync(
      _yarnData.DogID, {*this, [this](Maybe<const DogDescription> row) { HandleDogDescription(row); }});
}

void DogInteractionController::SetupViewsDogFreeYarn() const { _dogYarnSpinnerController->LoadYarnFileWithoutDog(); }

// A dog that isn't the player's gets a model for this story alone.
void DogInteractionController::HandleDogDescription(Maybe<const DogDescription> description) const {
  // A dog without a row doesn't stop the story, which is then loaded as one without a dog.
  if (!description) {
    Log::Warning(Format("DogInteractionController Unable to load DogId:{0}", {_yarnData.DogID}));
    return SetupViewsDogFreeYarn();
  }
  Log::Plain(Format("Loaded DogDescription:{0}", {description->ToString()}));
  std::shared_ptr<DogModel> dog = _container.Get<GameServerData>().DogData.GetDog(description->ID);
  if (!dog) {
    Log::Warning(Format("Dog not listed in ActiveDogs when loading DogID:{0}", {_yarnData.DogID}));
    dog = std::make_shared<DogModel>(*description);
  }
  // Set in both cases, so a dog that the player already has also gets the row just loaded.
  dog->Description = description;
  _dogYarnSpinnerController->SetDogModel(std::move(dog));
}

// Tutorials hear of the end here, while the story isn't recorded yet: that follows when the scene goes.
void DogInteractionController::HandleStoryTold() {
  auto& interactions = _container.Get<InteractionEventManager>();
  interactions.ObserveInteraction(InteractionIDs::YARN_FINISH_ID(_yarnData.YarnID), 1);
  interactions.ObserveInteraction(InteractionIDs::YARN_FINISH_ANY, 1);
  ReturnToSanctuary();
}

// The request is recorded as broken before leaving, so YarnPlayer refuses it when the sanctuary
// asks again. No finish is reported to the interactions.
void DogInteractionController::HandleStoryFailed() {
  _container.Get<BrokenStories>().Add(_yarnData);
  ReturnToSanctuary();
}

void DogInteractionController::ReturnToSanctuary() {
  // The scene is loaded from the callback, so the change happens behind the covered screen.
  _loadingUI.ShowUI(true, false, {*this, [this] { _sceneLoader.LoadSceneAsync("GameScene"); }});
}

void DogInteractionController::CleanupViews() {
  Log::Plain("Cleanup!");
  // The exchange clears the handle while passing the view on, so nothing here can use it once its
  // unloading has begun.
  _sceneLoader.UnloadUIAsync(UIScene::DogInteractionDialogueUI, std::exchange(_dogView, nullptr));
}
