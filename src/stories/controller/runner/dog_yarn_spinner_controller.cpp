/*
 * Plays one requested story from loading to its end. The window arrives through HandleViewLoaded
 * and the dog through SetDogModel; whichever comes second gets past the check in
 * ChooseStoryWhenReady, which picks a table row or a script named by the request. LoadScript
 * fetches the script, and Begin sets up the commands and starts the dialogue. _stage moves from
 * Waiting to Playing, then to Told in CloseDialogue or to Failed in Fail, and CleanupViews reads
 * it to decide what is recorded.
 */
#include "stories/controller/runner/dog_yarn_spinner_controller.h"

#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "app/state/persistence_manager.h"
#include "content/bundles/asset_bundle_manager.h"
#include "content/stories/story_words.h"
#include "content/tables/database_manager.h"
#include "engine/story/story_runner.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/interaction_ids.h"
#include "stories/controller/dialogue/dog_interaction_dialogue_controller.h"
#include "stories/controller/runner/yarn_commands.h"
#include "stories/model/dog_yarn_chooser.h"
#include "ui/scenes/i_scene_loader.h"

DogYarnSpinnerController::DogYarnSpinnerController(Container& container, YarnDogListController& dogList)
    : YarnSpinnerControllerBase(container),
      _container(container),
      _yarnDogListController(dogList),
      _dogInteractionDialogueController(container.Get<DogInteractionDialogueController>()) {}

void DogYarnSpinnerController::RegisterVariableStorageTarget(std::string_view eventUniqueID,
                                                             IEventYarnSavedState& storageTarget) {
  // A target for another event is ignored, so YarnData has to be filled in before this is called.
  if (eventUniqueID == YarnData.EventUniqueID)
    _dogInteractionDialogueController.RegisterVariableStorageTarget(&storageTarget);
}

// Finding the story

void DogYarnSpinnerController::SetupController() { _container.Get<PersistenceManager>().StopSaveLoop(); }

void DogYarnSpinnerController::SetupViews() {
  _container.Get<ISceneLoader>().LoadUIAsync<IYarnSpinnerView>(
      UIScene::DogInteractionDialogueUI, "DogInteractionCanvas/DogInteractionUIView",
      {*this, [this](Handle<IYarnSpinnerView> view) { HandleViewLoaded(view); }}, true);
}

void DogYarnSpinnerController::HandleViewLoaded(Handle<IYarnSpinnerView> view) {
  if (!view) return Fail();
  _yarnSpinnerView = view;
  // LoadViews comes before ToggleViewVisible because TakeView hides the window, possibly inside
  // this call. The other way round, the window would be left hidden.
  _dogInteractionDialogueController.LoadViews();
  _dogInteractionDialogueController.ToggleViewVisible(true);
  ChooseStoryWhenReady();
}

void DogYarnSpinnerController::SetDogModel(std::shared_ptr<DogModel> dog) {
  _dog = std::move(dog);
  // A flag of its own, since a null _dog is also a valid answer and couldn't be told from no
  // answer yet.
  _isDogKnown = true;
  ChooseStoryWhenReady();
}

void DogYarnSpinnerController::ChooseStoryWhenReady() {
  // A later SetDogModel still replaces _dog but starts nothing, as the stage has left Waiting.
  if (!_yarnSpinnerView || !_isDogKnown || _stage != Stage::Waiting) return;
  // Set before anything is looked up: PlayYarn can fail within this call, and setting Playing
  // afterwards would wipe out Failed.
  _stage = Stage::Playing;
  if (YarnData.YarnID.empty()) {
    if (!_dog) return PlayYarn(nullptr, "No yarn was asked for");
    return PlayYarn(_container.Get<DogYarnChooser>().GetYarnForDog(*_dog),
                    "Unable to find next yarn for dog " + _dog->ID);
  }
  // Here YarnID serves as the file name, and NodeID both as the scene to start at and as the
  // story's ID. _currentYarn stays empty, as no row is read.
  if (!_dog && !YarnData.AssetBundleID.empty() && !YarnData.NodeID.empty())
    return LoadScript(YarnData.AssetBundleID, YarnData.YarnID, YarnData.NodeID, YarnData.NodeID);
  _container.Get<DatabaseManager>().DogYarns.GetItemAsync(
      YarnData.YarnID, {*this, [this](Maybe<const DogYarn> row) {
                          PlayYarn(row, "Specified Yarn (" + YarnData.YarnID + ") record not found");
                        }});
}

void DogYarnSpinnerController::PlayYarn(Maybe<const DogYarn> row, const std::string& warningWithout) {
  if (!row) {
    Log::Error("Attempt to play null yarn");
    Log::Warning(warningWithout);
    return Fail();
  }
  _currentYarn = row;
  // A node in the request wins over the row's own: with NodeID "B" and YarnStartNode "A" the story
  // starts at B, and with an empty NodeID at A.
  LoadScript(row->YarnBundleID, row->YarnFileName, YarnData.NodeID.empty() ? row->YarnStartNode : YarnData.NodeID,
             row->ID);
}

void DogYarnSpinnerController::LoadScript(const std::string& bundleID, const std::string& fileName, std::string node,
                                          std::string storyID) {
  // Captures copies of the names and not the caller's references, because the script may arrive
  // after those have gone.
  const auto begin = [=, this](Asset<StoryProgram> script) {
    if (script) return Begin(std::move(script), node, storyID);
    Log::Error(Format("Unable to load Yarn file {0} from Bundle {1}", {fileName, bundleID}));
    Fail();
  };
  _container.Get<AssetBundleManager>().GetAssetFromBundleAsync<StoryProgram>(bundleID, fileName, {*this, begin});
  OnLoadingComplete();
}

void DogYarnSpinnerController::Begin(Asset<StoryProgram> script, const std::string& node, const std::string& storyID) {
  // Checked before the program and commands are set up, so a wrong node leaves nothing half
  // started.
  if (!script->FindScene(node)) {
    Log::Error(Format("The yarn {0} has no scene {1}", {storyID, node}));
    return Fail();
  }
  SetYarnProgram(std::move(script));
  // DogID is the given dog's, or else the one in the row, or else empty; YarnCommands then falls
  // back on the current dog for title screens.
  _commands = _container.Make<YarnCommands>(
      YarnCommands::Story{.Dogs = _yarnDogListController,
                          .Variables = _yarnSpinnerView->DialogueRunnerInstance().GetVariableStorage(),
                          .DogID = _dog           ? _dog->ID
                                   : _currentYarn ? _currentYarn->DogID
                                                  : "",
                          .Close = [this] { return CloseDialogue(); }});
  // Has to follow the making of _commands, which RunCommmand uses as soon as the story reaches a
  // command.
  StartDialogue(node);
  _container.Get<InteractionEventManager>().ObserveInteraction(InteractionIDs::YARN_STARTED_ID(storyID), 1);
}

// Playing it

Task DogYarnSpinnerController::RunLine(StoryLine line, const IStoryLineProvider* provider, Callback<> onComplete) {
  co_await _dogInteractionDialogueController.FadeIn();
  const std::string text = provider->GetLocalisedTextForLine(line);
  // A missing text is only a warning, and the line still runs to its end.
  if (text.empty()) Log::Warning("Unable to find localisation string for line " + line.ID);
  if (text == StoryProgram::Pause)
    co_await _dogInteractionDialogueController.TapToContinue();
  else
    co_await _dogInteractionDialogueController.UpdateDialogueBoxText(text);
  onComplete();
}

Task DogYarnSpinnerController::RunOptions(StoryOptionSet options, std::vector<std::string> texts,
                                          Callback<int32_t> chooser) {
  return _dogInteractionDialogueController.RunOptions(std::move(options), std::move(texts), std::move(chooser));
}

Task DogYarnSpinnerController::RunCommmand(StoryCommand command, Callback<> onComplete) {
  co_await NextFrame();
  std::vector<std::string> words = Split(command.Text, " ", false);
  // The first word is the command's name. An unknown one goes to the base class together with
  // onComplete, so this method returns without calling it.
  const auto known = words.empty() ? nullptr : FindStoryCommand(words[0]);
  if (!known) {
    co_await YarnSpinnerControllerBase::RunCommmand(std::move(command), std::move(onComplete));
    co_return;
  }
  // The count includes the name: "Wait 2" has a size of 2.
  if (known->Accepts(words.size())) {
    // When a command has a flag it is the last word. If true, Perform gets onComplete and calls it
    // early, so the story runs on beside the command. A word that can't be read counts as false,
    // and the story waits.
    const bool goesOn = known->HasFlag() && ParseBool(words.back()).value_or(false);
    co_await _commands->Perform(std::move(words), goesOn ? onComplete : nullptr);
  } else {
    // A wrong count skips the command but not the story, which goes on below.
    Log::Error(known->GetWrongCountError(command.Text));
  }
  onComplete();  // the story has gone on already, if it wasn't to wait: only its first call counts
}

// Its end

Task DogYarnSpinnerController::CloseDialogue() {
  co_await _dogInteractionDialogueController.CloseDialogueUI(_dog.get(), _currentYarn);
  co_await RealSeconds(1);
  // The story can have ended during the waits above, for instance when this command wasn't waited
  // for, and HandleDialogueEnded has then set Failed. That must not turn into Told.
  if (_stage != Stage::Playing) co_return;
  _stage = Stage::Told;
  BubbleUpOnCloseRequested();
}

void DogYarnSpinnerController::HandleDialogueEnded() {
  if (_stage != Stage::Playing) return;
  Log::Error("The yarn has ended without CloseDialogue: " + YarnData.ToString());
  Fail();
}

void DogYarnSpinnerController::Fail() {
  // Set before the event, so that a listener that ends the scene at once has CleanupViews see
  // Failed.
  _stage = Stage::Failed;
  OnStoryFailed();
}

// A restart ends the scene in the middle of the story; whoever asked for it says whether the game is still saved.
void DogYarnSpinnerController::CleanupViews() {
  if (_stage == Stage::Told || _stage == Stage::Failed) _container.Get<PersistenceManager>().StartSaveLoop();
  // Comes before the view check, so that a told story is recorded even when the window has gone
  // and the throw skips the rest.
  if (_stage == Stage::Told) SetQuestYarnCompleted();
  if (!_yarnSpinnerView) throw InvalidOperationError("View is null");
  if (_stage == Stage::Told) LogCompletion();
  _yarnSpinnerView->DialogueRunnerInstance().Stop();
}

void DogYarnSpinnerController::SetQuestYarnCompleted() const {
  if (!YarnData.EventUniqueID.empty()) return _dogInteractionDialogueController.SetYarnCompleted(YarnData);
  GameServerData& game = _container.Get<GameServerData>();
  // The dog is looked up by FocusOnDog and not taken from _dog. Without that dog or a row, nothing
  // is marked or saved.
  const auto dog = game.DogData.GetDog(_container.Get<GameLocalData>().FocusOnDog);
  if (!dog) return Log::Plain("#Yarn# Dog is null");
  if (!_currentYarn) return Log::Plain("#Yarn# Yarn is null");
  dog->SetQuestYarnCompleted(_currentYarn->ID);
  game.SaveState(false);
}
