#pragma once
#include <functional>

#include "app/state/custom_yarn_data.h"
#include "content/bundles/asset_bundle.h"
#include "stories/controller/runner/yarn_spinner_controller_base.h"

class DogInteractionDialogueController;
class DogModel;
class YarnCommands;
class YarnDogListController;
struct DogYarn;
struct IEventYarnSavedState;

// Plays the story of one request on the stage. It begins when the dialogue window is there and it has been told the
// story's dog, or that there is none, in either order. It asks to be closed after "CloseDialogue", and only such a
// story is recorded as told, when the controller ends.
class DogYarnSpinnerController : public YarnSpinnerControllerBase {
 public:
  using Factory = std::function<std::shared_ptr<DogYarnSpinnerController>(YarnDogListController&)>;
  DogYarnSpinnerController(Container& container, YarnDogListController& dogList);

  CustomYarnData YarnData;  // set before it is set up

  void SetDogModel(std::shared_ptr<DogModel> dog);
  void LoadYarnFileWithoutDog() { SetDogModel(nullptr); }
  void RegisterVariableStorageTarget(std::string_view eventUniqueID, IEventYarnSavedState& storageTarget);

  Event<> OnLoadingComplete;  // the script has been asked for
  Event<> OnStoryFailed;      // it can't begin or can't go on; the reason is logged

 protected:
  void SetupController() override;
  void SetupViews() override;
  void CleanupViews() override;

  Task RunLine(StoryLine line, const IStoryLineProvider* provider, Callback<> onComplete) override;
  Task RunOptions(StoryOptionSet options, std::vector<std::string> texts, Callback<int32_t> chooser) override;
  Task RunCommmand(StoryCommand command, Callback<> onComplete) override;
  void HandleDialogueEnded() override;

 private:
  enum class Stage { Waiting, Playing, Told, Failed };

  void HandleViewLoaded(Handle<IYarnSpinnerView> view);
  void ChooseStoryWhenReady();
  void PlayYarn(Maybe<const DogYarn> row, const std::string& warningWithout);
  void LoadScript(const std::string& bundleID, const std::string& fileName, std::string node, std::string storyID);
  void Begin(Asset<StoryProgram> script, const std::string& node, const std::string& storyID);
  Task CloseDialogue();
  void Fail();
  void SetQuestYarnCompleted() const;

  Container& _container;
  YarnDogListController& _yarnDogListController;
  DogInteractionDialogueController& _dogInteractionDialogueController;
  std::shared_ptr<YarnCommands> _commands;  // with the window

  Stage _stage = Stage::Waiting;
  bool _isDogKnown = false;
  std::shared_ptr<DogModel> _dog;
  Maybe<const DogYarn> _currentYarn;  // none for a story that only the request names
};
