/*
 * The window of a story: it shows the typed line, up to two option buttons, the cover and the
 * title, and passes gifts on to StoryGifts. Work that takes time comes back as a Task for the
 * caller to await, while settings such as font and sprite return at once. Player input arrives as
 * plain state: a press raises _tapAccepted, and SelectOption stores _optionIndex.
 */
#pragma once
#include <array>

#include "engine/motion/clip_player.h"
#include "engine/motion/tween.h"
#include "engine/scene/drawing/image.h"
#include "engine/scene/drawing/label.h"
#include "profile/view/faces/avatar_display_view.h"
#include "stories/view/dialogue/story_gifts.h"
#include "stories/view/dialogue/yarn_button_view.h"
#include "stories/view/interfaces/i_dog_interaction_dialogue_ui_view.h"
#include "stories/view/interfaces/i_yarn_event_variable_storage.h"
#include "ui/animated/ui_unlock_fader.h"

// The window of the story scene. A tap while a line is typed shows all of it; a later one, anywhere, goes on. Its
// tasks are for those who end with the scene.
class DogInteractionDialogueUIView : public Component,
                                     public virtual IDogInteractionDialogueUIView,
                                     public IPressHandler {
 public:
  bool SkipThroughYarns = false;  // for developers: ten times as fast, without taps, and choices at random

  void ToggleViewVisible(bool visible) override { Owner().SetActive(visible); }
  // The handle is dereferenced unchecked, so it has to be filled before the first call.
  IYarnEventVariableStorage& GetVariableStorage() const override { return *_variableStorage; }
  void DestroySelf() override { Owner().Destroy(); }

  Task FadeDialogue(bool fade) override;
  // The tasks here take their strings by value: a coroutine can outlive the expression that called
  // it, and a reference parameter could then dangle.
  Task UpdateDialogueBoxText(std::string text) override;
  Task TapToContinue() override;
  Task CloseDialogueUI() override;
  void SetDialogueBox(const std::string& bundleID, const std::string& spriteID) override;
  void SetFontSize(int32_t fontSize) override;
  void SetFontAsset(const std::string& bundleID, const std::string& fontAsset) override;
  void SetFontAlignment(const std::string& verticalAlignment, const std::string& horizontalAlignment) override;

  Task RunOptions(StoryOptionSet optionsCollection, std::vector<std::string> lines,
                  Callback<int32_t> optionChooser) override;
  // This only stores the choice and resumes nothing itself. Passing -1 would count as no choice,
  // since that is the value of NoOption.
  void SelectOption(int32_t optionIndex) override { _optionIndex = optionIndex; }
  void SetAvatar(const std::string& bundleID, const std::string& spriteID, const std::string& buttonID) override;

  // The number is the alpha of the cover, not of the scene: 0 uncovers the stage and 1 hides it.
  Task FadeIn() override { return MoveCover(0); }
  Task FadeOut() override { return MoveCover(1); }
  Task FadeScreen(Color colour, float fadeAlpha, float fadeTime) override;

  Task ShowTitleScreen(std::string title, std::string part, std::string partTitle, std::string dogID,
                       std::string chapterImageString) override;
  Task ShowOutroScreen(std::string title, std::string part, std::string partTitle) override;
  Task ShowFriendship(Handle<DogModel> dog) override;
  Task ShowRewardAnimation(RewardTypes type, std::string rewardID, int32_t amount) override;
  // This hands back the task of StoryGifts itself, so awaiting it lasts exactly as long as
  // ShowUnlock does.
  Task PerformAnimation(std::string animationID) override { return _gifts->ShowUnlock(std::move(animationID)); }
  Task PerformTransformationStart() override { return Transform("start", "YarnTransformationStart"); }
  Task PerformTransformationEnd() override { return Transform("end", "YarnTransformationEnd"); }

  // The flag holds one tap and no count: two taps before it is read and cleared are the same as
  // one.
  void AcceptTap() { _tapAccepted = true; }  // also for buttons, which keep their presses to themselves

  void Initialise(Container& container) override;
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  // It has to lie outside the places of a list, as 0 is already the first option.
  static constexpr int32_t NoOption = -1;
  // One answer button with what belongs to it. It has two kinds of face because the bundle
  // "player" means the player's own avatar, while others are named by a sprite.
  struct Option {
    Handle<YarnButtonView> Button;
    Handle<Object> AvatarHolder, Paw;
    Handle<AvatarDisplayView> PlayerAvatar;
    Handle<Image> NPCAvatar;
  };

  void FindOption(Option& option, const Object& button);
  void OnPress(Touch&) override { AcceptTap(); }
  void FinishPrinting(IButtonView&);
  void PlayTap();
  void Skip(IYarnButtonView&);

  Task PrintTextDelayed(std::string text);
  void SetBoxAlpha(float text, float others);
  void ShowButtons(const std::vector<std::string>& lines);
  void FadeButtonsOut();
  Task MoveCover(float alpha);
  Task Transform(std::string step, std::string clip);
  float Speed(float usual) const;
  void LoadSprite(const std::string& bundleID, const std::string& spriteID, std::function<void(SpriteRef)> ifThere);

  Handle<IYarnEventVariableStorage> _variableStorage;
  Handle<Label> _dialogueBox, _hiddenDialogueBox;
  Handle<Image> _arrow, _dialogeBG, _fade;
  Handle<AlphaGroup> _arrowHolder;  // shows the arrow only while a tap is awaited
  Handle<ButtonView> _fullScreenTapButton, _tapToContinueButton;
  Handle<Object> _tapToContiueText;
  Handle<UIUnlockFader> _titleScreen;
  Handle<Label> _titleText, _partText, _partTitleText;
  Handle<Image> _chapterTitleImage;
  Handle<YarnButtonView> _skipButton;
  Handle<ClipPlayer> _transformationAnim;
  Handle<StoryGifts> _gifts;
  // A place in this array isn't the option's index in the story. With the options "Skip", "Yes"
  // and "No", the two buttons stand for 1 and 2, so the index has to be read from the button.
  std::array<Option, 2> _options;

  TweenRun _arrowFade;
  int32_t _optionIndex = NoOption;
  bool _finishPrinting = false, _tapAccepted = false;

  DESCRIBE(_variableStorage)
  CALLABLE(&DogInteractionDialogueUIView::AcceptTap)
};
