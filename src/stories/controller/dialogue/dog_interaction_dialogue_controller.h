#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "app/controllers/controller_base.h"
#include "engine/story/i_story_presenter.h"
#include "stories/model/i_event_yarn_saved_state.h"

class DogModel;
class GameServerData;
class IRewardManager;
class ISceneLoader;
struct CustomYarnData;
struct DogYarn;
struct IDogInteractionDialogueUIView;

// Shows a story's lines, options and screens, and pays its rewards. Arguments are the words of commands.
//
//   _dialogue.LoadViews();
//   co_await _dialogue.UpdateDialogueBoxText("The bowl was empty again.");
class DogInteractionDialogueController : public ControllerBase {
 public:
  explicit DogInteractionDialogueController(Container& container);

  void LoadViews();  // inside the call when the window is open already
  Event<DogInteractionDialogueController&> OnLoadingComplete;

  // These may come before the view.
  void ToggleViewVisible(bool active);
  void RegisterVariableStorageTarget(Maybe<IEventYarnSavedState> storageTarget);
  void SetYarnCompleted(const CustomYarnData& yarnData);

  Task UpdateDialogueBoxText(std::string text);
  Task TapToContinue();
  Task RunOptions(StoryOptionSet options, std::vector<std::string> lines, Callback<int32_t> optionChooser);
  Task HideDialogue();
  Task CloseDialogueUI(Handle<DogModel> dog, Maybe<const DogYarn> currentYarn);  // an event's story has neither

  Task FadeIn();
  Task FadeOut();
  Task Fade(std::string colour, std::string alpha, std::string time);

  Task ShowTitleScreen(std::string title, std::string part, std::string partTitle, std::string dogID,
                       std::string chapterImageString);
  Task ShowOutroScreen(std::string title, std::string part, std::string partTitle);
  Task ShowFriendship(std::string dogID);
  Task GiveReward(std::string rewardType, std::string rewardID, std::string rewardCount);
  Task PerformTransformationStart();
  Task PerformTransformationEnd();
  Task PerformAnimation(std::string animationID);

  void SetDialogueBox(const std::string& bundleID, const std::string& spriteID);
  void SetAvatar(const std::string& bundleID, const std::string& spriteID, const std::string& buttonID);
  void SetFontSize(const std::string& size);
  void SetFontAsset(const std::string& bundleID, const std::string& fontAsset);
  void SetFontAlignment(const std::string& verticalAlignment, const std::string& horizontalAlignment);
  void SetFontSpacing(const std::string&) {}  // the box has one spacing

 private:
  void TakeView(Handle<IDogInteractionDialogueUIView> view);

  GameServerData& _gameServerData;
  IRewardManager& _rewardManager;
  ISceneLoader& _sceneLoader;
  Handle<IDogInteractionDialogueUIView> _dogInteractionDialogueUIView;
  Maybe<IEventYarnSavedState> _storageTarget;
};
