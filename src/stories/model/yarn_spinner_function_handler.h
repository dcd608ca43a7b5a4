#pragma once
#include <memory>
#include <string>
#include <vector>

#include "dogs/model/fav_unlock_stages.h"
#include "engine/core/run/container.h"
#include "engine/sound/sound_instance.h"
#include "engine/story/story_runner.h"
#include "stories/model/i_yarn_function_loader.h"

class DogModel;
class GameServerData;
class TimeManager;
struct IAudioInterface;

// Carries out the functions of content/stories/story_words.h on the saved game. A dog that isn't there is no error for
// the story. The loops and the music that a story has begun end with its scene.
class YarnSpinnerFunctionHandler : public Tracked, public IYarnFunctionLoader, public IDisposable {
 public:
  explicit YarnSpinnerFunctionHandler(Container& container);

  void YarnFunctionLoader(StoryRunner& runner) override;
  void Dispose() override;

 private:
  class Functions;
  void AddDogFunctions(Functions& functions);
  void AddDogBookFunctions(Functions& functions);
  void AddProgressFunctions(Functions& functions);
  void AddPlayerFunctions(Functions& functions);
  void AddSoundFunctions(Functions& functions);

  std::shared_ptr<DogModel> Dog(const StoryValue& id) const;  // null unless it is active
  void QueueSave() const;

  void AdoptDog(const std::string& dogID);
  void UnlockDogItem(const StoryValue& dogID) const;
  bool IsSkinUnlocked(const StoryValue& dogID, const std::string& skinID) const;
  void UnlockFact(const StoryValue& dogID, UnlockStages DogModel::* fact) const;
  void UnlockDogFav(const StoryValue& dogID, const std::string& favID) const;
  bool IsBlogPostUnlocked(const StoryValue& dogID, const std::string& postID) const;
  void SetQuestYarnCompleted(const StoryValue& dogID, const std::string& yarnID) const;
  bool IsQuestYarnCompleted(const StoryValue& dogID, const std::string& yarnID) const;
  bool IncrementInventory(const std::string& itemID, double count) const;
  bool IncrementHC(double amount) const;
  void GiveReward(StoryArguments values);
  int32_t PlaySound(const std::string& path);
  void StopSound(int32_t number);

  Container& _container;
  GameServerData& _gameServerData;
  TimeManager& _timeManager;
  IAudioInterface& _audioInterface;

  std::vector<SoundInstance> _sounds;  // a story knows each by its place, counted from 1
  bool _hasPlayedMusic = false;
};
