/*
 * Stands between a running story and the dialogue window: calls go on to one view handle, some
 * with their words turned into colours, numbers or reward types on the way. LoadViews asks for the
 * view; TakeView stores it and raises OnLoadingComplete. Only ToggleViewVisible,
 * RegisterVariableStorageTarget and SetYarnCompleted check whether the view is there, so the calls
 * that show text, options or screens have to come after loading. The storage target is remembered
 * here, because it may be registered before there is a view to give it to.
 */
#include "stories/controller/dialogue/dog_interaction_dialogue_controller.h"

#include "app/state/custom_yarn_data.h"
#include "app/state/game_server_data.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/data/enums.h"
#include "stories/stage/stage_words.h"
#include "stories/view/interfaces/i_dog_interaction_dialogue_ui_view.h"
#include "stories/view/interfaces/i_yarn_event_variable_storage.h"
#include "ui/scenes/i_scene_loader.h"

DogInteractionDialogueController::DogInteractionDialogueController(Container& container)
    : _gameServerData(container.Get<GameServerData>()),
      _rewardManager(container.Get<IRewardManager>()),
      _sceneLoader(container.Get<ISceneLoader>()) {}

// --- the view and its variables

void DogInteractionDialogueController::LoadViews() {
  // DogYarnSpinnerController asks for the same scene and path through IYarnSpinnerView, and calls
  // this once it has that view.
  _sceneLoader.LoadUIAsync<IDogInteractionDialogueUIView>(UIScene::DogInteractionDialogueUI,
                                                          "DogInteractionCanvas/DogInteractionUIView",
                                                          {*this, [this](auto view) { TakeView(view); }}, true);
}

void DogInteractionDialogueController::TakeView(Handle<IDogInteractionDialogueUIView> view) {
  // Without a view the handle stays empty and OnLoadingComplete isn't raised.
  if (!view) return;
  _dogInteractionDialogueUIView = view;
  // The tapped button carries its own option index, so nothing about the options on show has to be
  // kept in this class.
  view->OnOptionTapped.Add(*this, [view](IYarnButtonView& button) { view->SelectOption(button.ButtonIndexGetter()); });
  view->ToggleViewVisible(false);
  // Hands over a target that was registered before the view came. _storageTarget is simply stored
  // again with the same value, and this time it reaches the view's storage.
  RegisterVariableStorageTarget(_storageTarget);
  // Comes last, so that listeners find the view stored and its storage target set.
  OnLoadingComplete(*this);
}

void DogInteractionDialogueController::ToggleViewVisible(bool active) {
  if (_dogInteractionDialogueUIView) _dogInteractionDialogueUIView->ToggleViewVisible(active);
}

void DogInteractionDialogueController::RegisterVariableStorageTarget(Maybe<IEventYarnSavedState> storageTarget) {
  _storageTarget = storageTarget;
  if (_dogInteractionDialogueUIView)
    _dogInteractionDialogueUIView->GetVariableStorage().RegisterVariableStorageTarget(storageTarget);
}

// Asked for while the scene goes, when the window may have gone already.
void DogInteractionDialogueController::SetYarnCompleted(const CustomYarnData& yarnData) {
  // The view's storage is told when there is a view, and otherwise the remembered target, by
  // NodeID alone. With neither, nothing is recorded.
  if (_dogInteractionDialogueUIView)
    _dogInteractionDialogueUIView->GetVariableStorage().SetYarnCompleted(yarnData);
  else if (_storageTarget)
    _storageTarget->SetCompletedPlayed(yarnData.NodeID);
}

// --- the box

Task DogInteractionDialogueController::UpdateDialogueBoxText(std::string text) {
  return _dogInteractionDialogueUIView->UpdateDialogueBoxText(std::move(text));
}

Task DogInteractionDialogueController::TapToContinue() { return _dogInteractionDialogueUIView->TapToContinue(); }

Task DogInteractionDialogueController::RunOptions(StoryOptionSet options, std::vector<std::string> lines,
                                                  Callback<int32_t> optionChooser) {
  return _dogInteractionDialogueUIView->RunOptions(std::move(options), std::move(lines), std::move(optionChooser));
}

Task DogInteractionDialogueController::HideDialogue() { return _dogInteractionDialogueUIView->FadeDialogue(true); }

Task DogInteractionDialogueController::CloseDialogueUI(Handle<DogModel> dog, Maybe<const DogYarn> currentYarn) {
  Log::Plain(
      Format("completing yarn Dog:{0} yarn:{1}", {dog ? dog->ID : "NULL", currentYarn ? currentYarn->ID : "NULL"}));
  // Needs both the dog and its story. The flag is cleared and the save asked for before the window
  // begins to close, so neither depends on the closing being finished.
  if (dog && currentYarn) {
    dog->StoryInteractionAvailable = false;
    _gameServerData.SaveState(false);
    Log::Plain("Completed Yarn " + currentYarn->ID);
  }
  co_await _dogInteractionDialogueUIView->CloseDialogueUI();
}

// --- the cover

Task DogInteractionDialogueController::FadeIn() { return _dogInteractionDialogueUIView->FadeIn(); }
Task DogInteractionDialogueController::FadeOut() { return _dogInteractionDialogueUIView->FadeOut(); }

Task DogInteractionDialogueController::Fade(std::string colour, std::string alpha, std::string time) {
  const std::optional<Color> cover = StageWords::Colour(colour);
  // A colour word that can't be read ends the command here, with the screen untouched and no error
  // to stop the story.
  if (!cover) co_return;
  const float fadeAlpha = StageWords::Number(alpha);
  // The alpha is passed twice, inside the colour and on its own: with an alpha of 0.5 and a time
  // of 2, FadeScreen gets the cover at alpha 0.5, then 0.5, then 2.
  co_await _dogInteractionDialogueUIView->FadeScreen(cover->WithAlpha(fadeAlpha), fadeAlpha, StageWords::Number(time));
}

// --- screens and gifts

Task DogInteractionDialogueController::ShowTitleScreen(std::string title, std::string part, std::string partTitle,
                                                       std::string dogID, std::string chapterImageString) {
  return _dogInteractionDialogueUIView->ShowTitleScreen(title, part, partTitle, dogID, chapterImageString);
}

Task DogInteractionDialogueController::ShowOutroScreen(std::string title, std::string part, std::string partTitle) {
  return _dogInteractionDialogueUIView->ShowOutroScreen(title, part, partTitle);
}

Task DogInteractionDialogueController::ShowFriendship(std::string dogID) {
  // An ID without a dog shows nothing. The shared pointer lives in this coroutine until the wait
  // is over, which keeps the model alive while the view works with a bare pointer to it.
  if (const std::shared_ptr<DogModel> dog = _gameServerData.DogData.GetDog(dogID))
    co_await _dogInteractionDialogueUIView->ShowFriendship(dog.get());
}

Task DogInteractionDialogueController::GiveReward(std::string rewardType, std::string rewardID,
                                                  std::string rewardCount) {
  // A type that can't be read becomes Unknown, and both calls below still run with it.
  const RewardTypes type = ParseEnum<RewardTypes>(rewardType, EnumReading::Exact, true).value_or(RewardTypes::Unknown);
  const int32_t count = StageWords::Whole(rewardCount);
  // The reward is given before its animation is awaited, so the player has it even if the scene
  // goes in the middle of the animation.
  _rewardManager.GiveReward(type, rewardID, count, RewardDisplayParams::None());
  co_await _dogInteractionDialogueUIView->ShowRewardAnimation(type, rewardID, count);
}

Task DogInteractionDialogueController::PerformTransformationStart() {
  return _dogInteractionDialogueUIView->PerformTransformationStart();
}

Task DogInteractionDialogueController::PerformTransformationEnd() {
  return _dogInteractionDialogueUIView->PerformTransformationEnd();
}

Task DogInteractionDialogueController::PerformAnimation(std::string animationID) {
  return _dogInteractionDialogueUIView->PerformAnimation(std::move(animationID));
}

// --- the look

void DogInteractionDialogueController::SetDialogueBox(const std::string& bundleID, const std::string& spriteID) {
  _dogInteractionDialogueUIView->SetDialogueBox(bundleID, spriteID);
}

void DogInteractionDialogueController::SetAvatar(const std::string& bundleID, const std::string& spriteID,
                                                 const std::string& buttonID) {
  _dogInteractionDialogueUIView->SetAvatar(bundleID, spriteID, buttonID);
}

void DogInteractionDialogueController::SetFontSize(const std::string& size) {
  _dogInteractionDialogueUIView->SetFontSize(StageWords::Whole(size));
}

void DogInteractionDialogueController::SetFontAsset(const std::string& bundleID, const std::string& fontAsset) {
  _dogInteractionDialogueUIView->SetFontAsset(bundleID, fontAsset);
}

void DogInteractionDialogueController::SetFontAlignment(const std::string& verticalAlignment,
                                                        const std::string& horizontalAlignment) {
  // An empty vertical word leaves both alignments as they are, even when a horizontal one is
  // given.
  if (!verticalAlignment.empty())
    _dogInteractionDialogueUIView->SetFontAlignment(verticalAlignment, horizontalAlignment);
}
