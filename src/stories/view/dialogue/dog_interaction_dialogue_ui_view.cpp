/*
 * Runs the dialogue screen of a story: the text box, the options, the cover, the title and the
 * effects. Its tasks advance frame by frame, and taps reach them through flags: _finishPrinting
 * ends the typing, _tapAccepted the wait after a line, and _optionIndex a choice. SkipThroughYarns
 * shortens these waits and the fades. Initialise finds the widgets, and OnCreate then connects the
 * buttons to them.
 */
#include "stories/view/dialogue/dog_interaction_dialogue_ui_view.h"

#include <algorithm>

#include "app/audio/i_audio_interface.h"
#include "app/settings/application_settings.h"
#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/answer.h"
#include "engine/core/run/clock.h"
#include "engine/core/values/random.h"
#include "engine/scene/files/theme.h"
#include "stories/view/dialogue/story_text.h"

namespace {

constexpr float PRINT_SPEED = 0.0098f;  // seconds for a step, which lasts a frame at least
constexpr float BoxSpeed = 3.3333333f, CoverSpeed = 1, CloseSpeed = 5, SkippingSpeed = 9001;  // of alpha, a second
constexpr float ArrowSeconds = 0.5f, DeafSeconds = 0.5f, HintSeconds = 1, TitleSeconds = 2.5f;
constexpr float SkippingTimeScale = 10;

// Goes towards the end by one frame's step at most and lands on it exactly, so callers may loop
// until the values are equal. From 0.95 to 1 at BoxSpeed, a frame of 0.02 s allows a step of
// 0.067, and the result is 1.
float Towards(float value, float end, float speed) {
  const float step = speed * Clock::Delta();
  return std::clamp(end, value - step, value + step);
}

}  // namespace

// --- life

void DogInteractionDialogueUIView::Initialise(Container&) {
  // The results are followed without a check, so an object that is renamed or moved in the scene
  // needs the same change here.
  const Object& root = *Owner().Find("SafeAreaFitter");
  const Object& box = *root.Find("DialogueUI/DialogueBG");
  _dialogueBox = box.Find("DialogueBox")->Get<Label>();
  _hiddenDialogueBox = box.Find("HiddenDialogueBox")->Get<Label>();
  _arrowHolder = box.Find("ArrowHolder")->Get<AlphaGroup>();
  _arrow = box.Find("ArrowHolder/Arrow")->Get<Image>();
  _dialogeBG = box.Find("Image")->Get<Image>();
  _fade = root.Find("Fade")->Get<Image>();
  _fullScreenTapButton = root.Find("FullScreenButton")->Get<ButtonView>();
  _tapToContinueButton = root.Find("TapToContinueButton")->Get<ButtonView>();
  _tapToContiueText = root.Find("TapToContinueText");
  _titleScreen = root.Find("TitleScreen")->Get<UIUnlockFader>();
  _titleText = root.Find("TitleScreen/Title")->Get<Label>();
  _partText = root.Find("TitleScreen/Part")->Get<Label>();
  _partTitleText = root.Find("TitleScreen/PartTitle")->Get<Label>();
  _chapterTitleImage = root.Find("TitleScreen/ChapterImage")->Get<Image>();
  _skipButton = root.Find("ButtonHolder/SkipButton")->Get<YarnButtonView>();
  _transformationAnim = root.Find("Transformation")->Get<ClipPlayer>();
  _gifts = root.Get<StoryGifts>();
  FindOption(_options[0], *root.Find("ButtonHolder/OptionOneButton"));
  FindOption(_options[1], *root.Find("ButtonHolder/OptionTwoButton"));
}

void DogInteractionDialogueUIView::FindOption(Option& option, const Object& button) {
  option.Button = button.Get<YarnButtonView>();
  // The player's face and the NPC's both hang under this holder, so hiding it hides either.
  option.AvatarHolder = button.Find("PlayerAvatarHolder");
  option.Paw = option.AvatarHolder->Find("Face/Paw");
  option.PlayerAvatar = option.AvatarHolder->Find("PlayerAvatar")->Get<AvatarDisplayView>();
  option.NPCAvatar = option.AvatarHolder->Find("NPCAvatar")->Get<Image>();
}

void DogInteractionDialogueUIView::OnCreate() {
  SetBoxAlpha(0, 0);
  // The scene starts covered, until MoveCover, FadeScreen or a title screen uncovers it.
  _fade->SetAlpha(1);
  _fullScreenTapButton->OnButtonTap.Add<&DogInteractionDialogueUIView::FinishPrinting>(*this);
  _tapToContinueButton->OnButtonTap.Add(*this, [this](IButtonView&) { AcceptTap(); });
  _skipButton->OnYarnButtonTapDown.Add<&DogInteractionDialogueUIView::Skip>(*this);
  for (const Option& option : _options) {
    // The options share one handler, which is given the button that was tapped.
    option.Button->OnYarnButtonTapDown.Add(*this, [this](IYarnButtonView& button) { OnOptionTapped(button); });
    option.PlayerAvatar->ToggleVisible(false);
    option.PlayerAvatar->CreateAvatarIfMade();
  }
}

void DogInteractionDialogueUIView::OnStart() {
  // Skipping is for developers; for others the button is hidden and never pops in.
  if (!GetContainer().Get<ApplicationSettings>().EnableDeveloperFeatures) return _skipButton->SetVisible(false);
  _skipButton->UpdateText("Skip");
  Start(_skipButton->PopIn());
}

void DogInteractionDialogueUIView::OnDestroy() {
  // The clock's scale outlives this view, so what Skip sped up has to be set back, or whatever
  // comes next would run ten times as fast.
  if (SkipThroughYarns) Clock::SetScale(1);
}

// --- taps

void DogInteractionDialogueUIView::FinishPrinting(IButtonView&) {
  // INT32_MAX marks a line that is shown in full, so the sound is heard only for a tap that cuts
  // the typing short.
  if (_dialogueBox->VisibleLetters != INT32_MAX) PlayTap();
  // PrintTextDelayed takes up _finishPrinting after its next letter. The button then stays hidden
  // until another line is printed.
  _finishPrinting = _tapAccepted = true;
  _fullScreenTapButton->SetVisible(false);
}

void DogInteractionDialogueUIView::Skip(IYarnButtonView&) {
  // Accepting a tap as well releases a TapToContinue that is already waiting; later waits look at
  // SkipThroughYarns themselves.
  SkipThroughYarns = _tapAccepted = true;
  Clock::SetScale(SkippingTimeScale);
}

void DogInteractionDialogueUIView::PlayTap() {
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/NextLine");
}

// At SkippingSpeed a frame of 0.01 s makes a step of 90, far more than the whole range of alpha,
// so a fade is done in one step.
float DogInteractionDialogueUIView::Speed(float usual) const { return SkipThroughYarns ? SkippingSpeed : usual; }

// The tap that has finished a line mustn't take it away, too.
Task DogInteractionDialogueUIView::TapToContinue() {
  const TweenRun invitation = Tween::Fade(*_arrowHolder, 1, DeafSeconds, Ease::InCubic);
  co_await Seconds(DeafSeconds);
  // Overwrites whatever was tapped during the deaf half second. When skipping it is true from the
  // start, and the loop doesn't run.
  _tapAccepted = SkipThroughYarns;
  for (float waited = 0; !_tapAccepted; waited += Clock::Delta()) {
    // Counted from the end of the deaf time, so the hint comes about 1.5 seconds after the line is
    // done.
    if (waited >= HintSeconds) _tapToContiueText->SetActive(true);
    co_await NextFrame();
  }
  if (!SkipThroughYarns) PlayTap();
  _tapToContiueText->SetActive(false);
  // Stopped first, so that two fades don't pull at the same alpha.
  invitation.Stop();
  Tween::Fade(*_arrowHolder, 0, 0.15f);
}

// --- the box

Task DogInteractionDialogueUIView::FadeDialogue(bool fade) {
  // That tween moves the arrow's alpha, which SetBoxAlpha writes in each step below.
  _arrowFade.Stop();
  // True fades out, false in. The fade starts from the text's present alpha, so one that turns
  // back midway doesn't jump, and a box already at its end costs no frame. The full way takes 0.3
  // seconds at BoxSpeed.
  const float end = fade ? 0 : 1, speed = Speed(BoxSpeed);
  for (float alpha = _dialogueBox->Tint.a; alpha != end; co_await NextFrame()) {
    alpha = Towards(alpha, end, speed);
    SetBoxAlpha(alpha, alpha);
  }
}

Task DogInteractionDialogueUIView::CloseDialogueUI() {
  _arrowFade.Stop();
  FadeButtonsOut();
  for (float alpha = _dialogueBox->Tint.a; alpha > 0; co_await NextFrame()) {
    alpha = Towards(alpha, 0, Speed(CloseSpeed));
    // The arrow and the background drop to a third of the text's alpha in the first step and fade
    // on from there: with the text at 0.9 they are at 0.3.
    SetBoxAlpha(alpha, alpha / 3);
  }
}

// This is the alpha of the arrow's image. TapToContinue fades the holder around it, so the arrow
// is seen only when both are up.
void DogInteractionDialogueUIView::SetBoxAlpha(float text, float others) {
  _dialogueBox->SetAlpha(text);
  _arrow->SetAlpha(others);
  _dialogeBG->SetAlpha(others);
}

Task DogInteractionDialogueUIView::UpdateDialogueBoxText(std::string text) {
  co_await FadeDialogue(true);
  // The text changes while the box is invisible, so the old line isn't seen to vanish.
  // PrintTextDelayed fades the box in again; after an empty text it stays out.
  _dialogueBox->SetText("");
  if (text.empty())
    Log::Warning("Attempting to PrintTextDelayed an empty string. We likely have an untranslated string");
  else
    co_await PrintTextDelayed(StoryText::ForDisplay(text));
  // Not awaited, so the caller can go on to wait for a tap. It is kept so that the next fade of
  // the box can stop it.
  _arrowFade = Tween::Fade(*_arrow, 1, ArrowSeconds);
}

// The line is laid out once; typing only shows more of its letters.
Task DogInteractionDialogueUIView::PrintTextDelayed(std::string text) {
  // Forgets a tap left over from an earlier line. When skipping, the loop below ends after its
  // first letter.
  _finishPrinting = SkipThroughYarns;
  _fullScreenTapButton->SetVisible(true);
  for (const Handle<Label>& box : {_hiddenDialogueBox, _dialogueBox}) {
    box->SetText(text);
    // No letter may show yet, or the whole line would be seen while the box fades in.
    box->VisibleLetters = 0;
  }
  co_await Seconds(PRINT_SPEED);
  co_await FadeDialogue(false);

  for (int32_t steps = StoryText::TypingSteps(text); steps > 0; --steps) {
    co_await Seconds(PRINT_SPEED);
    ++_dialogueBox->VisibleLetters;
    // Reads the flag and clears it in one go. A tap during the fade-in is kept and takes effect
    // after the first letter.
    if (std::exchange(_finishPrinting, false)) break;
  }
  // Shows the rest after a tap, and also any letters that the steps didn't reach. FinishPrinting
  // takes this value as the sign that nothing is being typed.
  _dialogueBox->VisibleLetters = INT32_MAX;
}

void DogInteractionDialogueUIView::SetDialogueBox(const std::string& bundleID, const std::string& spriteID) {
  LoadSprite(bundleID, spriteID, [this](SpriteRef sprite) { _dialogeBG->SetPicture(std::move(sprite)); });
}

void DogInteractionDialogueUIView::SetFontSize(int32_t fontSize) {
  // The two boxes hold the same text, so they must agree in size to be laid out alike.
  _dialogueBox->Size = _hiddenDialogueBox->Size = static_cast<float>(fontSize);
}

void DogInteractionDialogueUIView::SetFontAsset(const std::string& bundleID, const std::string& fontAsset) {
  // The family joins both names, so fonts of one name in two bundles stay apart: "a" and "b" give
  // "a:b". The labels change over only after the file has been added to the theme; without a file
  // they keep their font.
  const auto use = [this, family = bundleID + ":" + fontAsset](SharedBytes file) {
    if (!file) return;
    GetContainer().Get<Theme>().AddFont(family, std::move(file));
    _dialogueBox->Family = _hiddenDialogueBox->Family = family;
  };
  GetContainer().Get<AssetBundleManager>().LoadFile(bundleID, fontAsset, {*this, use});
}

void DogInteractionDialogueUIView::SetFontAlignment(const std::string& verticalAlignment,
                                                    const std::string& horizontalAlignment) {
  const std::optional<TextAnchor> anchor = StoryText::Anchor(verticalAlignment);
  const std::optional<TextAlign> align = StoryText::Align(horizontalAlignment);
  // Both words must be known; if one isn't, neither setting changes.
  if (!anchor || !align) return;
  _dialogueBox->Anchor = *anchor;
  _dialogueBox->Align = *align;
}

// Calls ifThere only with a sprite that was found. For a missing one nothing happens here, and the
// picture shown before remains.
void DogInteractionDialogueUIView::LoadSprite(const std::string& bundleID, const std::string& spriteID,
                                              std::function<void(SpriteRef)> ifThere) {
  const auto take = [ifThere = std::move(ifThere)](Asset<Sprite> sprite) {
    if (sprite) ifThere(std::move(sprite));
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(bundleID, spriteID, {*this, take});
}

// --- options

// The chooser may offer the next options inside its call, so all of this choice is over by then.
Task DogInteractionDialogueUIView::RunOptions(StoryOptionSet optionsCollection, std::vector<std::string> lines,
                                              Callback<int32_t> optionChooser) {
  ShowButtons(lines);
  // A tap on it hides it in FinishPrinting, but after a line that was typed to its end it is still
  // there.
  _fullScreenTapButton->SetVisible(false);
  while (_optionIndex == NoOption) {
    // Skipping picks an option at random, and the loop ends without waiting a frame. If Skip is
    // tapped during the wait, this happens on the next frame.
    if (SkipThroughYarns)
      _optionIndex = Random::Shared().Range(0, static_cast<int32_t>(optionsCollection.Options.size()));
    else
      co_await NextFrame();
  }
  FadeButtonsOut();
  Start(FadeDialogue(true));
  // The usual 0.3 seconds are just what the box needs to fade out at BoxSpeed, as that fade is
  // started and not awaited.
  co_await Seconds(SkipThroughYarns ? 0.05f : 0.3f);
  // The exchange puts NoOption back before the chooser runs. Otherwise a RunOptions begun inside
  // the call would find this answer and end at once.
  optionChooser(std::exchange(_optionIndex, NoOption));
}

void DogInteractionDialogueUIView::ShowButtons(const std::vector<std::string>& lines) {
  auto option = _options.begin();
  // The index counts lines and the iterator counts buttons. A line "Skip" gets no button but keeps
  // its number: of "Skip", "Yes", "No" the first button shows "Yes" with index 1 and the second
  // "No" with index 2. Lines beyond the last button aren't shown.
  for (int32_t index = 0; index < std::ssize(lines) && option != _options.end(); ++index) {
    if (lines[index] == "Skip") continue;
    YarnButtonView& button = *(option++)->Button;
    button.SetButtonOptionIndex(index);
    button.UpdateText(lines[index]);
    Start(button.PopIn());
  }
  // Buttons without a line are hidden together with their faces, so nothing of an earlier choice
  // remains.
  for (; option != _options.end(); ++option) {
    option->Button->SetVisible(false);
    option->PlayerAvatar->ToggleVisible(false);
    option->NPCAvatar->SetEnabled(false);
    option->AvatarHolder->SetActive(false);
  }
}

void DogInteractionDialogueUIView::FadeButtonsOut() {
  // Started and not awaited; the callers have their own wait.
  for (const Option& option : _options) Start(option.Button->Fade(false));
}

// Both faces lie in one frame, so the newer one takes the other's place.
void DogInteractionDialogueUIView::SetAvatar(const std::string& bundleID, const std::string& spriteID,
                                             const std::string& buttonID) {
  // Buttons are numbered from 1, so "1" means _options[0]. Text that isn't a number becomes 0 and
  // is ignored like any other number out of range.
  const int32_t number = ParseInt(buttonID).value_or(0);
  if (number < 1 || number > std::ssize(_options)) return;
  // Holds a copy of the option, since the portrait may arrive after this method has returned. An
  // empty portrait stands for the player's own face. It is moved away only after the last test of
  // it.
  const auto show = [option = _options[number - 1]](SpriteRef portrait) {
    option.Paw->SetActive(!portrait);
    option.PlayerAvatar->ToggleVisible(!portrait);
    option.NPCAvatar->SetEnabled(static_cast<bool>(portrait));
    option.NPCAvatar->SetPicture(std::move(portrait));
    option.AvatarHolder->SetActive(true);
  };
  // The player's face needs no loading and is shown at once. A portrait that can't be found leaves
  // the frame as it was.
  if (ToLower(bundleID) == "player")
    show({});
  else
    LoadSprite(bundleID, spriteID, show);
}

// --- the cover

Task DogInteractionDialogueUIView::MoveCover(float alpha) {
  // Takes a second for the full way at CoverSpeed. The speed is asked for in each frame, so a Skip
  // in the middle finishes it at once.
  for (float now = _fade->Tint.a; now != alpha; co_await NextFrame())
    _fade->SetAlpha(now = Towards(now, alpha, Speed(CoverSpeed)));
}

Task DogInteractionDialogueUIView::FadeScreen(Color colour, float fadeAlpha, float fadeTime) {
  // Takes the new colour but keeps the cover's present alpha, so it doesn't jump; the alpha inside
  // the given colour is ignored.
  _fade->Tint = colour.WithAlpha(_fade->Tint.a);
  co_await Tween::Fade(*_fade, std::clamp(fadeAlpha, 0.f, 1.f), SkipThroughYarns ? 0.01f : fadeTime);
}

// --- screens and effects

Task DogInteractionDialogueUIView::ShowTitleScreen(std::string title, std::string part, std::string partTitle,
                                                   std::string dogID, std::string chapterImageString) {
  // Underscores stand for spaces in the three texts: "The_Long_Walk" is shown as "The Long Walk".
  _titleText->SetText(Replace(title, "_", " "));
  _partText->SetText(Replace(part, "_", " "));
  _partTitleText->SetText(Replace(partTitle, "_", " "));
  const Answer<Asset<Sprite>> picture;
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(dogID, chapterImageString, picture);
  // The title waits for its picture, so it doesn't change before the player's eyes. If there is
  // none, the image keeps what it had.
  co_await picture.Arrival();
  if (*picture) _chapterTitleImage->ShowInstead(*picture);

  Object& screen = _titleScreen->Owner();
  screen.ForEachInChildren<Graphic>([](Graphic& element) { element.SetAlpha(1); });  // an earlier title has faded
  screen.SetActive(true);
  // The cover goes in one step, in the same frame in which the title appears.
  _fade->SetAlpha(0);
  co_await Seconds(TitleSeconds);
  co_await _titleScreen->FadeAnimation(true);
  // Switched off only after the fade has ended, or the fade wouldn't be seen.
  screen.SetActive(false);
}

Task DogInteractionDialogueUIView::ShowOutroScreen(std::string, std::string, std::string) { co_await NextFrame(); }

Task DogInteractionDialogueUIView::ShowFriendship(Handle<DogModel>) {
  Log::Error("this method should no longer be used");
  co_await NextFrame();
}

Task DogInteractionDialogueUIView::ShowRewardAnimation(RewardTypes type, std::string rewardID, int32_t amount) {
  // Hands on the task of the gifts itself, so whoever awaits this waits for the reward's whole
  // animation.
  return _gifts->ShowReward(type, std::move(rewardID), amount);
}

Task DogInteractionDialogueUIView::Transform(std::string step, std::string clip) {
  const float length = _transformationAnim->Length(clip);
  Log::Plain(Format("#TRANSFORMATION# performing {0}. Length: {1}", {step, length}));
  _transformationAnim->Play(clip);
  GetContainer().Get<IAudioInterface>().PlayOneShot("event:/SFX/UI/SmallSparkles");
  // Waits as long as the clip lasts, so the story goes on when the change is over. The step is
  // only written to the log.
  co_await Seconds(length);
}
