/*
 * Gives scripts functions that read and change the player's game: dogs, dog book, progress,
 * belongings and sounds. YarnFunctionLoader registers them all on a runner as lambdas that hold
 * this handler, so it must outlive the runner's use of them. A call reads its arguments as text or
 * numbers and looks its dog up afresh by ID; a missing dog gives a plain answer such as 0 or
 * false, or no change. Several changes queue a save right away. Sounds and music that were started
 * are remembered, for StopSound and for Dispose.
 */
#include "stories/model/yarn_spinner_function_handler.h"

#include <algorithm>
#include <cmath>

#include "app/audio/i_audio_interface.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/stories/story_words.h"
#include "content/tables/database_manager.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/data/enums.h"
#include "quests/model/interaction_event_manager.h"
#include "quests/model/letters/i_quest_manager.h"
#include "stories/model/story_dog_id.h"
#include "tutorial/model/i_tutorial_manager.h"

namespace {

// Compares whole names exactly, upper and lower case included; an empty list contains nothing.
bool Contains(const std::vector<std::string>& names, const std::string& name) {
  return std::ranges::count(names, name) > 0;
}

}  // namespace

// Adds functions to a runner, with the counts of the table that scripts are checked against.
class YarnSpinnerFunctionHandler::Functions {
 public:
  explicit Functions(StoryRunner& runner) : _runner(runner) {}

  // The name must be in the table of story functions, because the entry found is used at once. The
  // body may return a value for the script or nothing.
  template <class Body>
  void Add(const std::string& name, Body body) {
    _runner.AddFunction(name, FindStoryFunction(name)->ArgumentCount(), std::move(body));
  }

 private:
  StoryRunner& _runner;
};

YarnSpinnerFunctionHandler::YarnSpinnerFunctionHandler(Container& container)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _timeManager(container.Get<TimeManager>()),
      _audioInterface(container.Get<IAudioInterface>()) {}

void YarnSpinnerFunctionHandler::YarnFunctionLoader(StoryRunner& runner) {
  // This helper may go at the end of the method: it only refers to the runner, and no registered
  // lambda keeps hold of it.
  Functions functions(runner);
  AddDogFunctions(functions);
  AddDogBookFunctions(functions);
  AddProgressFunctions(functions);
  AddPlayerFunctions(functions);
  AddSoundFunctions(functions);
}

void YarnSpinnerFunctionHandler::Dispose() {
  _sounds.clear();
  // Music is stopped only if a story started some through this handler, so music from elsewhere
  // plays on. The story's own StopMusic doesn't clear the flag, so a second stop can follow here.
  if (_hasPlayedMusic) _audioInterface.StopMusic();
}

// Null for an ID that isn't among the player's dogs, so every caller tests the result.
std::shared_ptr<DogModel> YarnSpinnerFunctionHandler::Dog(const StoryValue& id) const {
  return _gameServerData.DogData.GetDog(id.AsText());
}

void YarnSpinnerFunctionHandler::QueueSave() const { _gameServerData.SaveState(false); }

// Dogs

void YarnSpinnerFunctionHandler::AddDogFunctions(Functions& functions) {
  functions.Add("GetLoyalty", [this](StoryArguments values) {
    const auto dog = Dog(values[0]);
    // A script can't tell an unknown dog from one at level 0.
    return dog ? dog->Level.Value() : 0;
  });
  functions.Add("AdoptDog", [this](StoryArguments values) { AdoptDog(values[0].AsText()); });
  functions.Add("UnlockDogItem", [this](StoryArguments values) { UnlockDogItem(values[0]); });
  functions.Add("UnlockPettingAction", [this](StoryArguments values) {
    const auto dog = Dog(values[0]);
    if (!dog) return;
    // Each call adds one more, also when the same story is played again.
    ++dog->UnlockedPettingActions;
    QueueSave();
  });
  functions.Add("IsCurrentSkin", [this](StoryArguments values) {
    const auto dog = Dog(values[0]);
    // A dog can wear several skins at once; it is enough that one of them has this name.
    return dog && Contains(dog->SkinNames, values[1].AsText());
  });
  functions.Add("IsSkinUnlocked",
                [this](StoryArguments values) { return IsSkinUnlocked(values[0], values[1].AsText()); });
  functions.Add("GetCurrentSkin", [this](StoryArguments values) {
    std::string names;
    if (const auto dog = Dog(values[0]))
      for (const std::string& name : dog->SkinNames) names += name + "|";
    return names;
  });
}

// A story that was cut off is played again, and may have adopted the dog already.
void YarnSpinnerFunctionHandler::AdoptDog(const std::string& dogID) {
  // Whether the dog is there already is tested when its row arrives, not when it is asked for, so
  // two requests under way together add it once. The story may have moved on by then: a function
  // called right after AdoptDog may still find no dog.
  const auto adopt = [this](Maybe<const DogDescription> description) {
    if (description && !Dog(description->ID)) _gameServerData.DogData.AddDog(std::make_shared<DogModel>(*description));
    QueueSave();
  };
  _container.Get<DatabaseManager>().DogDescriptions.GetItemAsync(dogID, {*this, adopt});
}

void YarnSpinnerFunctionHandler::UnlockDogItem(const StoryValue& dogID) const {
  const auto dog = Dog(dogID);
  if (!dog) return Log::Error("Dog: " + dogID.AsText() + " not found");
  // A count, not a list of items: calling twice unlocks two.
  ++dog->UnlockedItems;
  QueueSave();
}

bool YarnSpinnerFunctionHandler::IsSkinUnlocked(const StoryValue& dogID, const std::string& skinID) const {
  const auto dog = Dog(dogID);
  if (!dog) {
    Log::Warning("incorrect dog ID");
    return false;
  }
  for (const std::string& name : dog->UnlockedSkins) Log::Plain(name);
  const bool isUnlocked = Contains(dog->UnlockedSkins, skinID);
  // Both outcomes are logged as warnings, so the level of this message says nothing about the
  // answer.
  Log::Warning(isUnlocked ? "unlocked skins exist" : "skin not in dog unlocked skins");
  return isUnlocked;
}

// The dog book and posts. Unlike the commands of these names, they don't look at what the player has already.

void YarnSpinnerFunctionHandler::AddDogBookFunctions(Functions& functions) {
  // The pointer to a member lets one body serve all these functions. It is copied into the
  // registered lambda, while the reference to the helper is used only during registration.
  const auto addFact = [&](const std::string& name, UnlockStages DogModel::* fact) {
    functions.Add(name, [this, fact](StoryArguments values) { UnlockFact(values[0], fact); });
  };
  addFact("UnlockDogBreed", &DogModel::UnlockedBreed);
  addFact("UnlockDogPersonality", &DogModel::UnlockedPersonality);
  addFact("UnlockDogDescription", &DogModel::UnlockedDescription);
  addFact("UnlockDogCoat", &DogModel::UnlockedDogCoat);
  addFact("UnlockDogSex", &DogModel::UnlockedSex);
  addFact("UnlockDogAdoption", &DogModel::UnlockedAdoption);
  functions.Add("UnlockDogFav", [this](StoryArguments values) { UnlockDogFav(values[0], values[1].AsText()); });
  functions.Add("UnlockStoryElement", [this](StoryArguments values) {
    // The ID joins dog and post: DOG001 and P1 give DOG001_P1. IsBlogPostUnlocked builds the same
    // text, so the two must change together. A repeated call adds a second entry.
    _gameServerData.ProfileData.UnlockedStories.push_back(
        {.ID = values[0].AsText() + "_" + values[1].AsText(), .CreationTime = _timeManager.GetTime()});
    QueueSave();
  });
  functions.Add("IsBlogPostUnlocked",
                [this](StoryArguments values) { return IsBlogPostUnlocked(values[0], values[1].AsText()); });
}

void YarnSpinnerFunctionHandler::UnlockFact(const StoryValue& dogID, UnlockStages DogModel::* fact) const {
  // The check only looks for "DOG" somewhere in the word, so the dog still has to be looked up
  // afterwards.
  if (!CheckStoryDogID(dogID.AsText())) return;
  // The stage becomes Hidden whatever it was before. No save is queued here, so the change waits
  // for one made elsewhere.
  if (const auto dog = Dog(dogID)) (*dog).*fact = UnlockStages::Hidden;
}

void YarnSpinnerFunctionHandler::UnlockDogFav(const StoryValue& dogID, const std::string& favID) const {
  if (!CheckStoryDogID(dogID.AsText())) return;
  const auto dog = Dog(dogID);
  if (!dog) return Log::Plain("#YARN# dogModel is null for: " + dogID.AsText());
  dog->SetUnlockStageForFavID(favID, UnlockStages::Hidden);
}

bool YarnSpinnerFunctionHandler::IsBlogPostUnlocked(const StoryValue& dogID, const std::string& postID) const {
  // The dog must be the player's: without it the answer is false, even if an entry with this ID is
  // stored.
  if (Dog(dogID)) return _gameServerData.ProfileData.IsStoryElementAdded(dogID.AsText() + "_" + postID);
  Log::Warning("dog not found with ID: " + dogID.AsText());
  return false;
}

// Stories, quests and tutorials

void YarnSpinnerFunctionHandler::AddProgressFunctions(Functions& functions) {
  functions.Add("SetQuestYarnCompleted",
                [this](StoryArguments values) { SetQuestYarnCompleted(values[0], values[1].AsText()); });
  functions.Add("IsQuestYarnCompleted",
                [this](StoryArguments values) { return IsQuestYarnCompleted(values[0], values[1].AsText()); });
  functions.Add("UnlockYarn", [this](StoryArguments values) {
    std::vector<std::string>& unlocked = _gameServerData.UnlockedYarns;
    // Keeps each name in the list once. IsYarnLocked is simply absence from this list, so a story
    // that was never unlocked counts as locked.
    if (!Contains(unlocked, values[0].AsText())) unlocked.push_back(values[0].AsText());
  });
  functions.Add("LockYarn",
                [this](StoryArguments values) { std::erase(_gameServerData.UnlockedYarns, values[0].AsText()); });
  functions.Add("IsYarnLocked",
                [this](StoryArguments values) { return !Contains(_gameServerData.UnlockedYarns, values[0].AsText()); });
  functions.Add("GetVariable",
                [this](StoryArguments values) { return _gameServerData.YarnVariables.GetValue(values[0].AsText()); });
  functions.Add("SetVariable", [this](StoryArguments values) {
    // Only whole numbers are stored, so a script doesn't get a fraction back from GetVariable.
    _gameServerData.YarnVariables.SetValue(values[0].AsText(), ToInt(values[1].AsNumber()));
  });
  functions.Add("ObserveQuestEvent", [this](StoryArguments values) {
    // This service, like those for quests and tutorials below, is fetched when a script calls for
    // it, so a story that doesn't use it doesn't need it.
    _container.Get<InteractionEventManager>().ObserveQuestEvent(values[0].AsText());
  });
  functions.Add("AddQuest", [this](StoryArguments values) {
    _container.Get<IQuestManager>().LoadBespokeQuest(values[0].AsText());
  });
  functions.Add("StartTutorial", [this](StoryArguments values) {
    _container.Get<ITutorialManager>().StartTutorial(values[0].AsText(), false);
  });
  functions.Add("IsSpriteInScene", [](StoryArguments) { return true; });
  functions.Add("ChooseRandomString", [](StoryArguments values) {
    // The size is passed as the upper bound, so Range must exclude it: three values need an index
    // from 0 to 2. Without values the answer is an empty text.
    return values.empty() ? "" : values[Random::Shared().Range(0, static_cast<int32_t>(values.size()))].AsText();
  });
  functions.Add("Debug",
                [](StoryArguments values) { Log::Plain("#YARN# <color=cyan>" + values[0].AsText() + "</color>"); });
}

void YarnSpinnerFunctionHandler::SetQuestYarnCompleted(const StoryValue& dogID, const std::string& yarnID) const {
  const auto dog = Dog(dogID);
  if (!dog) return Log::Error(Format("SetQuestYarnCompleted() Unable to find dog {0}", {dogID.AsText()}));
  dog->SetQuestYarnCompleted(yarnID);
  QueueSave();
}

bool YarnSpinnerFunctionHandler::IsQuestYarnCompleted(const StoryValue& dogID, const std::string& yarnID) const {
  if (const auto dog = Dog(dogID)) return dog->IsQuestYarnCompleted(yarnID);
  // An unknown dog is logged as an error and counts as not having completed the story.
  Log::Error(Format("IsQuestYarnCompleted() Unable to find dog {0}", {dogID.AsText()}));
  return false;
}

// The player's name, place and belongings

void YarnSpinnerFunctionHandler::AddPlayerFunctions(Functions& functions) {
  functions.Add("GetMotto", [this](StoryArguments) { return _gameServerData.ProfileData.PlayerMotto; });
  // The sanctuary's name is the one kept in PlayerName.
  functions.Add("GetSanctuaryName", [this](StoryArguments) { return _gameServerData.ProfileData.PlayerName; });
  functions.Add("IsTimeOfDay", [this](StoryArguments values) { return _timeManager.IsTimeOfDayFromYarn(values); });
  // Reads through CurrentZoneActual, whereas SetCurrentZone writes the field CurrentZone itself.
  functions.Add("GetCurrentZone", [this](StoryArguments) { return _gameServerData.ZoneData.CurrentZoneActual(); });
  functions.Add("SetCurrentZone",
                [this](StoryArguments values) { _gameServerData.ZoneData.CurrentZone = values[0].AsText(); });
  functions.Add("IsItemInInventory", [this](StoryArguments values) {
    return _gameServerData.Inventory.GetItemCount(values[0].AsText()) > 0;
  });
  functions.Add("IncrementInventory",
                [this](StoryArguments values) { return IncrementInventory(values[0].AsText(), values[1].AsNumber()); });
  functions.Add("GetHC", [this](StoryArguments) { return _gameServerData.Currencies.HardCurrency(); });
  functions.Add("GetSC", [this](StoryArguments) { return _gameServerData.Currencies.SoftCurrency(); });
  functions.Add("IncrementHC", [this](StoryArguments values) { return IncrementHC(values[0].AsNumber()); });
  functions.Add("GiveReward", [this](StoryArguments values) { GiveReward(values); });
}

// In spite of its name it only tells whether the player has that many.
bool YarnSpinnerFunctionHandler::IncrementInventory(const std::string& itemID, double count) const {
  // The count is rounded down: 2.9 asks for 2, so two items are enough. The inventory itself stays
  // as it is.
  if (_gameServerData.Inventory.GetItemCount(itemID) < std::floor(count)) return false;
  QueueSave();
  return true;
}

bool YarnSpinnerFunctionHandler::IncrementHC(double amount) const {
  // Rounds down for negative amounts as well, so -2.5 takes 3: a player with 2 is refused, one
  // with 3 is left with 0.
  const int32_t change = ToInt(std::floor(amount));
  // Added in 64 bits so that the test can't overflow when a large balance meets a large change.
  // False tells the script that nothing was taken.
  if (int64_t{_gameServerData.Currencies.HardCurrency()} + change < 0) return false;
  _gameServerData.Currencies.IncrementHC(change);
  QueueSave();
  return true;
}

void YarnSpinnerFunctionHandler::GiveReward(StoryArguments values) {
  // Type, item ID and count are required; a fourth value, if there is one, names a dog for the
  // display.
  if (values.size() < 3)
    return Log::Error(Format("Missing Yarn GiveReward Parameters ({0}/3 parameters))", {values.size()}));
  const std::string typeName = values[0].AsText(), itemID = values[1].AsText();
  const auto type = ParseEnum<RewardTypes>(typeName);
  // A type that isn't one of RewardTypes ends the call here: nothing is given and OnRewardHandler
  // isn't raised.
  if (!type) return Log::Warning("Yarn attempted to give Unknown RewardType:" + typeName + " (" + itemID + ")");
  RewardDisplayParams display = RewardDisplayParams::None();
  if (values.size() > 3) display.SetDogID(values[3].AsText());
  _container.Get<IRewardManager>().GiveReward(*type, itemID, ToInt(values[2].AsNumber()), display);
  // Raised after the reward manager has been called, and without the count.
  OnRewardHandler(*type, itemID);
}

// Sounds

void YarnSpinnerFunctionHandler::AddSoundFunctions(Functions& functions) {
  functions.Add("PlaySound", [this](StoryArguments values) { return PlaySound(values[0].AsText()); });
  // Nothing is kept of a one-shot sound, so StopSound can't reach it.
  functions.Add("PlayOneShotSound", [this](StoryArguments values) { _audioInterface.PlayOneShot(values[0].AsText()); });
  functions.Add("StopSound", [this](StoryArguments values) { StopSound(ToInt(values[0].AsNumber())); });
  functions.Add("PlayMusic", [this](StoryArguments values) {
    _audioInterface.PlayMusic(values[0].AsText());
    _hasPlayedMusic = true;
  });
  functions.Add("StopMusic", [this](StoryArguments) { _audioInterface.StopMusic(); });
}

int32_t YarnSpinnerFunctionHandler::PlaySound(const std::string& path) {
  _sounds.push_back(_audioInterface.PlayEvent(path, true));
  // The size after adding serves as the sound's number: the first gets 1, the second 2, and 0
  // never names one.
  return static_cast<int32_t>(_sounds.size());
}

void YarnSpinnerFunctionHandler::StopSound(int32_t number) {
  // Number 2 stops the entry at index 1. An empty value takes its place instead of the entry being
  // erased, so later sounds keep their numbers and a second stop doesn't pass the old one again.
  // Other numbers, and any number after Dispose has cleared the list, are ignored.
  if (number >= 1 && number <= std::ssize(_sounds)) _audioInterface.StopEvent(std::exchange(_sounds[number - 1], {}));
}
