/*
 * Carries out the commands of a running story. The constructor fills _operations, a table from a
 * command's name to a function of its words, and Perform looks the name up and awaits the task it
 * gets, if there is one. The operations pass their words to the dialogue box, the stage, the
 * camera, the emotes, the dog list or the player's data. The name is w[0] and arguments start at
 * w[1]; the caller has to check their number first, as DogYarnSpinnerController::RunCommmand does.
 * PlayEmote stays outside the table because it decides itself when the story goes on.
 */
#include "stories/controller/runner/yarn_commands.h"

#include "app/state/game_local_data.h"
#include "app/state/game_server_data.h"
#include "economy/controller/reward_queue/reward_display_controller.h"
#include "engine/story/i_story_variable_storage.h"
#include "stories/controller/dialogue/dog_interaction_dialogue_controller.h"
#include "stories/model/story_dog_id.h"
#include "stories/stage/controller/dog_interaction_camera_controller.h"
#include "stories/stage/controller/dog_interaction_world_controller.h"
#include "stories/stage/controller/emote_controller.h"
#include "stories/stage/controller/yarn_dog_list_controller.h"

namespace {

// Gives SetBackground a task to return when there is no camera, so the command then takes one
// frame.
Task OneFrame() { co_await NextFrame(); }

}  // namespace

// The tables are filled in the body, once the members that the operations use are set. Many
// operations capture this, so the object has to stay at one address. _camera is asked for with
// Find and may be empty, which the background commands allow for.
YarnCommands::YarnCommands(Container& container, Story story)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _story(std::move(story)),
      _box(container.Get<DogInteractionDialogueController>()),
      _world(container.Get<DogInteractionWorldController>()),
      _camera(container.Find<DogInteractionCameraController>()),
      _emotes(container.Get<EmoteController>()) {
  AddBoxCommands();
  AddDogCommands();
  AddSpriteCommands();
  AddSkeletonCommands();
  AddPeopleCommands();
  AddCameraCommands();
  AddEmoteCommands();
  AddUnlockCommands();
}

// Brings two kinds of operation under one signature. One that returns nothing is run at once and
// gives nullopt, so there is nothing to await. One that returns a Task, or an optional one as
// ShowPostIf does, has it passed on to Perform. Adding a name again replaces its earlier
// operation.
template <class Operation>
void YarnCommands::Add(std::string_view name, Operation operation) {
  _operations[name] = [operation](const Words& words) -> std::optional<Task> {
    if constexpr (std::is_void_v<decltype(operation(words))>)
      return operation(words), std::nullopt;
    else
      return operation(words);
  };
}

// An emote lets the story go on only when it has loaded, so that the next command finds it.
Task YarnCommands::Perform(Words words, Callback<> goOn) {
  if (words[0] == "PlayEmote") {
    co_await _emotes.PlayEmote(words[1], words[2], words[3], words[4], std::move(goOn));
    co_return;
  }
  // Called before the operation starts. RunCommmand passes a real callback only for a command
  // flagged to go on; for the others it calls onComplete itself after Perform has finished.
  goOn();
  // The name must be in the table, so a new command that FindStoryCommand knows needs an Add below
  // or a case of its own above.
  if (std::optional<Task> task = _operations.at(words[0])(words)) co_await std::move(*task);
}

// The box, screens and flow

void YarnCommands::AddBoxCommands() {
  Add("FadeIn", [this](const Words&) { return _box.FadeIn(); });
  Add("FadeOut", [this](const Words&) { return _box.FadeOut(); });
  Add("Fade", [this](const Words& w) { return _box.Fade(w[1], w[2], w[3]); });
  Add("HideDialogue", [this](const Words&) { return _box.HideDialogue(); });
  Add("TapToContinue", [this](const Words&) { return _box.TapToContinue(); });
  // The dog ID is put in here and isn't a word of the command, so w[4] becomes the screen's fifth
  // argument, the chapter image.
  Add("ShowTitleScreen",
      [this](const Words& w) { return _box.ShowTitleScreen(w[1], w[2], w[3], TitleBundle(), w[4]); });
  Add("ShowOutroScreen", [this](const Words& w) { return _box.ShowOutroScreen(w[1], w[2], w[3]); });
  Add("ShowFriendship", [this](const Words& w) { return _box.ShowFriendship(w[1]); });
  Add("SetDialogueBox", [this](const Words& w) { _box.SetDialogueBox(w[1], w[2]); });
  Add("SetAvatar", [this](const Words& w) { _box.SetAvatar(w[1], w[2], w[3]); });
  Add("SetFontSize", [this](const Words& w) { _box.SetFontSize(w[1]); });
  Add("SetFontSpacing", [this](const Words& w) { _box.SetFontSpacing(w[1]); });
  for (const char* name : {"SetFontAsset", "SetFontAlignment"})
    Add(name, [](const Words&) { Log::Error("Incorrect amount of data for setting font asset"); });
  Add("GiveReward", [this](const Words& w) { return GiveReward(w); });
  Add("WaitForRewards", [this](const Words&) { return WaitForRewards(); });
  Add("Wait", [this](const Words& w) { return WaitSeconds(w[1]); });
  Add("SetPortrait", [](const Words&) { Log::Warning("Portraits are no longer being used, please remove from yarn"); });
  // Runs DogYarnSpinnerController::CloseDialogue, the step that makes the story count as told. A
  // story that ends without it is treated as failed.
  Add("CloseDialogue", [this](const Words&) { return _story.Close(); });
}

std::string YarnCommands::TitleBundle() const {
  // A story without a dog uses CurrentDog, and an empty ID when that has no value either.
  return _story.DogID.empty() ? _container.Get<GameLocalData>().CurrentDog.Value().value_or("") : _story.DogID;
}

// Takes the words by value, so that the coroutine owns them across its waits. The reward is given
// only after the box has been hidden.
Task YarnCommands::GiveReward(Words words) {
  co_await _box.HideDialogue();
  co_await _box.GiveReward(words[1], words[2], words[3]);
}

Task YarnCommands::WaitForRewards() {
  co_await Seconds(1);
  co_await _container.Get<RewardDisplayController>().WaitForRewardsCoroutine();
}

Task YarnCommands::WaitSeconds(std::string seconds) {
  // A word that isn't a number is logged and the wait left out, so the story isn't held up by it.
  if (const auto time = ParseFloat(seconds))
    co_await Seconds(*time);
  else
    Log::Error("Unabled to parse wait time: '" + seconds + "'");
}

// Dogs

void YarnCommands::AddDogCommands() {
  // The lambdas that capture dogs by reference are bound to the list itself and not to this local
  // name, so they still work after the method returns. The list has to outlive them.
  YarnDogListController& dogs = _story.Dogs;
  Add("AddDog", [this](const Words& w) { return AddDog(w[1]); });
  Add("Move", [&dogs](const Words& w) { return dogs.MoveDog(w[1], w[2], w[3]); });
  Add("SetPosition", [&dogs](const Words& w) { dogs.SetDogPosition(w[1], w[2]); });
  Add("SetDogScale", [&dogs](const Words& w) { return dogs.ScaleDog(w[1], w[2], w[3]); });
  Add("FlipDog", [&dogs](const Words& w) { dogs.FlipDog(w[1], w[2]); });
  Add("OrderDog", [&dogs](const Words& w) { dogs.OrderDog(w[1], w[2]); });
  Add("SetAnimation", [&dogs](const Words& w) { dogs.SetAnimationOnDog(w[1], w[2]); });
  Add("QueueAnimation", [&dogs](const Words& w) { dogs.QueueDogAnimation(w[1], w[2]); });
  Add("SetDogSkin", [&dogs](const Words& w) { dogs.SetDogSkin(w[1], w[2]); });
  Add("SetDogSkinDefault", [&dogs](const Words& w) { dogs.SetSkinDefault(w[1]); });
  // w[2] names a story variable, whose value is read when the command runs: if $coat holds "red",
  // "ReplaceDogSkin rex $coat" gives rex the skin "red".
  Add("ReplaceDogSkin",
      [this](const Words& w) { _story.Dogs.ReplaceDogSkin(w[1], _story.Variables.GetValue(w[2]).AsText()); });
  Add("GiveToy", [&dogs](const Words& w) {
    // The old toy is removed first, so the new one takes its place and isn't added to it.
    dogs.RemoveToy(w[1]);
    dogs.GiveToy(w[1], w[2]);
  });
  Add("RemoveToy", [&dogs](const Words& w) {
    // A bare "RemoveToy" has a size of 1 and no w[1] to read, so it stops here.
    if (w.size() < 2) return Log::Error("Incorrect amount of data for RemoveToy");
    dogs.RemoveToy(w[1]);
  });
  Add("Transformation", [this](const Words& w) { return Transformation(w[1], w[2]); });
}

Task YarnCommands::AddDog(std::string dogID) {
  co_await _story.Dogs.AddDog(dogID);
  // Waits for the dog to be added, since there is nothing to order before that. Each dog added
  // this way starts at "1" until an OrderDog command changes it.
  _story.Dogs.OrderDog(dogID, "1");
}

Task YarnCommands::Transformation(std::string dogID, std::string skinID) {
  Log::Plain("#TRANSFORMATION# Performing transformation");
  co_await _box.PerformTransformationStart();
  // The skin changes between the two halves of the effect: after the start has been awaited and
  // before the end begins.
  _story.Dogs.SetDogSkin(dogID, skinID);
  co_await _box.PerformTransformationEnd();
  Log::Plain("#TRANSFORMATION# finishing transformation");
}

// The other actors, and the stage itself

void YarnCommands::AddSpriteCommands() {
  // Here and in the groups below, an operation that returns its call's task can keep the story
  // waiting until that is done. One that only makes the call is over as soon as the call returns.
  Add("AddSprite", [this](const Words& w) { return _world.AddSprite(w[1], w[2], w[3], w[4], w[5], w[6]); });
  Add("MoveSprite", [this](const Words& w) { return _world.MoveSprite(w[1], w[2], w[3]); });
  Add("ScaleSprite", [this](const Words& w) { return _world.ScaleSprite(w[1], w[2], w[3]); });
  Add("FadeSprite", [this](const Words& w) { return _world.FadeSprite(w[1], w[2], w[3]); });
  Add("RemoveSprite", [this](const Words& w) { return _world.RemoveSprite(w[1]); });
  Add("FlipSprite", [this](const Words& w) { _world.FlipSprite(w[1]); });
  Add("OrderSprite", [this](const Words& w) { _world.OrderSprite(w[1], w[2]); });
  Add("SetSpriteMaterial", [this](const Words& w) { _world.SetSpriteMaterial(w[1], w[2], w[3]); });
}

void YarnCommands::AddSkeletonCommands() {
  Add("AddSpine", [this](const Words& w) { return _world.AddSpine(w[1], w[2], w[3], w[4], w[5]); });
  Add("MoveSpine", [this](const Words& w) { return _world.MoveSpine(w[1], w[2], w[3]); });
  Add("ScaleSpine", [this](const Words& w) { return _world.ScaleSpine(w[1], w[2], w[3]); });
  Add("MoveScaleSpine", [this](const Words& w) { return _world.MoveScaleSpine(w[1], w[2], w[3], w[4]); });
  Add("AnimateSpine", [this](const Words& w) { return _world.AnimateSpine(w[1], w[2], w[3]); });
  Add("RemoveSpine", [this](const Words& w) { return _world.RemoveSpine(w[1]); });
  Add("FlipSpine", [this](const Words& w) { _world.FlipSpine(w[1]); });
  Add("OrderSpine", [this](const Words& w) { _world.OrderSpine(w[1], w[2]); });
  Add("SetSpineSkin", [this](const Words& w) { _world.SetSpineSkin(w[1], w[2]); });
}

void YarnCommands::AddPeopleCommands() {
  Add("AddNPC", [this](const Words& w) { return _world.AddNPC(w[1], w[2], w[3], w[4]); });
  // Unlike RemoveSprite and RemoveSpine, this gives nothing to wait for.
  Add("RemoveNPC", [this](const Words& w) { _world.RemoveNPC(w[1]); });
  Add("MoveNPC", [this](const Words& w) { return _world.PositionNPC(w[1], w[2], w[3]); });
  Add("ScaleNPC", [this](const Words& w) { return _world.ScaleNPC(w[1], w[2], w[3]); });
  Add("SetNPCPose", [this](const Words& w) { return _world.SetNPCPose(w[1], w[2]); });
  Add("OrderNPC", [this](const Words& w) { _world.OrderNPC(w[1], w[2]); });
  Add("FlipNPC", [this](const Words& w) { _world.FlipNPC(w[1]); });
}

void YarnCommands::AddCameraCommands() {
  Add("Shake", [this](const Words&) { return _camera->Shake(); });
  // The camera takes the first two words in the opposite order, here and in Zoom: "Zoom a b c"
  // becomes Zoom(b, a, c).
  Add("Swipe", [this](const Words& w) { return _camera->Swipe(w[2], w[1]); });
  Add("Zoom", [this](const Words& w) { return _camera->Zoom(w[2], w[1], w[3]); });
  Add("SetBackground", [this](const Words& w) { return _camera ? _camera->SetBackground(w[1], w[2]) : OneFrame(); });
  Add("SetBackgroundPosition", [this](const Words& w) {
    if (_camera) _camera->SetBackgroundPosition(w[1]);
  });
  Add("SetDefaultBackground", [this](const Words&) {
    if (_camera) _camera->SetDefaultBackground();
  });
  // Handled by the world and not the camera, so it doesn't depend on _camera.
  Add("FadeLight", [this](const Words& w) { return _world.FadeLight(w[1], w[2]); });
}

void YarnCommands::AddEmoteCommands() {
  // PlayEmote is missing from this group because Perform handles it before looking at the table.
  Add("ScaleEmote", [this](const Words& w) { return _emotes.ScaleEmote(w[1], w[2], w[3]); });
  Add("StopEmote", [this](const Words& w) { _emotes.StopEmote(w[1]); });
  Add("FlipEmote", [this](const Words& w) { _emotes.FlipEmote(w[1]); });
}

// The dog book and posts. Unlike the functions of these names, they leave alone what the player has already.

void YarnCommands::AddUnlockCommands() {
  // Adds a command that unlocks one fact about a dog and then plays the WOOFBOOK animation, which
  // plays even if UnlockFact changed nothing. The error text is kept as a view for as long as the
  // table lives, so it has to be a literal or something that lasts as long.
  const auto addFact = [this](std::string_view name, UnlockStages DogModel::* fact, std::string_view error = {}) {
    Add(name, [this, fact, error](const Words& w) {
      UnlockFact(w[1], fact, error);
      return _box.PerformAnimation("WOOFBOOK");
    });
  };
  addFact("UnlockDogBreed", &DogModel::UnlockedBreed, "_gameServerData.DogData.ActiveDogs.GetDog({0}) is null");
  addFact("UnlockDogPersonality", &DogModel::UnlockedPersonality, "{0} is not unlocked");
  addFact("UnlockDogCoat", &DogModel::UnlockedDogCoat);
  addFact("UnlockDogSex", &DogModel::UnlockedSex);
  addFact("UnlockDogDescription", &DogModel::UnlockedDescription);
  Add("UnlockDogFav", [this](const Words& w) {
    UnlockDogFav(w[1], w[2]);
    return _box.PerformAnimation("WOOFBOOK");
  });

  // As with dogs above, the lambdas are bound to the profile object itself. Their [&] also
  // captures this, which ShowPostIf needs.
  PlayerProfileData& profile = _gameServerData.ProfileData;
  // The result says whether the element is new, and decides whether the POST animation plays. The
  // Silent commands make the same call and drop the result.
  Add("UnlockStoryElement", [&](const Words& w) { return ShowPostIf(profile.UnlockStoryElement(w[1], w[2])); });
  Add("UnlockStoryElementSilent", [&](const Words& w) { profile.UnlockStoryElement(w[1], w[2]); });
  Add("UnlockEventStory", [&](const Words& w) { return ShowPostIf(profile.UnlockEventStoryElement(w[1], w[2])); });
  Add("UnlockEventStorySilent", [&](const Words& w) { profile.UnlockEventStoryElement(w[1], w[2]); });
}

// The pointer to member picks which fact to change, so the five commands share this code.
void YarnCommands::UnlockFact(const std::string& dogID, UnlockStages DogModel::* fact,
                              std::string_view errorWithoutDog) const {
  if (!CheckStoryDogID(dogID)) return;
  const auto dog = _gameServerData.DogData.GetDog(dogID);
  // Only breed and personality come with a message. For coat, sex and description a missing dog is
  // passed over in silence.
  if (!dog && !errorWithoutDog.empty()) Log::Error(Format(errorWithoutDog, {dogID}));
  // Displayed stays as it is and any other stage becomes Hidden, so running the command again
  // changes nothing more.
  if (dog && (*dog).*fact != UnlockStages::Displayed) (*dog).*fact = UnlockStages::Hidden;
}

void YarnCommands::UnlockDogFav(const std::string& dogID, const std::string& favID) const {
  if (!CheckStoryDogID(dogID)) return;
  const auto dog = _gameServerData.DogData.GetDog(dogID);
  if (!dog) return Log::Plain("#YARN# dogModel is null for: " + dogID);
  // The same rule as in UnlockFact, but the stage is reached by favID through a getter and a
  // setter.
  if (dog->GetUnlockStageForFavID(favID) != UnlockStages::Displayed)
    dog->SetUnlockStageForFavID(favID, UnlockStages::Hidden);
}

std::optional<Task> YarnCommands::ShowPostIf(bool isNew) const {
  // With nullopt Perform has nothing to await, so an element the player has already plays no
  // animation and causes no delay.
  if (!isNew) return std::nullopt;
  return _box.PerformAnimation("POST");
}
