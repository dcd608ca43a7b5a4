#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "content/rows/rewards/reward_types.h"
#include "engine/core/values/values.h"
#include "engine/story/i_story_presenter.h"
#include "stories/view/interfaces/i_yarn_button_view.h"

class DogModel;
struct IYarnEventVariableStorage;

// All of a story that lies before the stage: the box with its lines, the options, the title, the cover and gifts.
struct IDogInteractionDialogueUIView : virtual IView {
  Event<IYarnButtonView&> OnOptionTapped;  // to be answered with SelectOption

  virtual void ToggleViewVisible(bool visible) = 0;
  virtual IYarnEventVariableStorage& GetVariableStorage() const = 0;

  // The box. A line ends when all of it is typed; it doesn't wait for a tap.
  virtual Task FadeDialogue(bool fade) = 0;  // true: out
  virtual Task UpdateDialogueBoxText(std::string text) = 0;
  virtual Task TapToContinue() = 0;
  virtual Task CloseDialogueUI() = 0;
  virtual void SetDialogueBox(const std::string& bundleID, const std::string& spriteID) = 0;
  virtual void SetFontSize(int32_t fontSize) = 0;
  virtual void SetFontAsset(const std::string& bundleID, const std::string& fontAsset) = 0;
  virtual void SetFontAlignment(const std::string& verticalAlignment, const std::string& horizontalAlignment) = 0;

  // Options: the first two that aren't "Skip" get a button. The bundle "player" is the player's own face.
  virtual Task RunOptions(StoryOptionSet optionsCollection, std::vector<std::string> lines,
                          Callback<int32_t> optionChooser) = 0;
  virtual void SelectOption(int32_t optionIndex) = 0;
  virtual void SetAvatar(const std::string& bundleID, const std::string& spriteID, const std::string& buttonID) = 0;

  // The cover, with which every story begins.
  virtual Task FadeIn() = 0;  // lifts it
  virtual Task FadeOut() = 0;
  virtual Task FadeScreen(Color colour, float fadeAlpha, float fadeTime) = 0;

  // Screens and effects.
  virtual Task ShowTitleScreen(std::string title, std::string part, std::string partTitle, std::string dogID,
                               std::string chapterImageString) = 0;
  virtual Task ShowOutroScreen(std::string title, std::string part, std::string partTitle) = 0;  // shows nothing
  virtual Task ShowFriendship(Handle<DogModel> dog) = 0;                                         // nor does this
  virtual Task ShowRewardAnimation(RewardTypes type, std::string rewardID, int32_t amount) = 0;
  virtual Task PerformAnimation(std::string animationID) = 0;  // "WOOFBOOK" or "POST"
  virtual Task PerformTransformationStart() = 0;               // at its end the stage is hidden
  virtual Task PerformTransformationEnd() = 0;
};
