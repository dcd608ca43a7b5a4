#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "content/rows/quests/quest_character.h"
#include "engine/core/run/callback.h"
#include "engine/core/run/container.h"

class NameManager;
class QuestTextDataBlob;

// Makes up the sender of a request, the same for one seed. Their manner is that of a text for the task, so they
// always have something to say.
//
//   _generator.Generate(seed, type.InteractionID, task.DogID, {*this, [this](auto sender) { Write(sender); }});
class QuestCharacterGenerator : public Tracked {
 public:
  using Answer = Callback<std::shared_ptr<QuestCharacter>>;  // null without a text for the task, or without names

  explicit QuestCharacterGenerator(Container& container);
  explicit QuestCharacterGenerator(QuestTextDataBlob& blob) : _blob(blob) {}  // all its senders have one name

  void LoadTexts(Callback<bool> onLoaded);  // tells whether there are names
  // The answer comes right after the last draw from the shared generator.
  void Generate(int32_t seed, std::string taskType, std::string favDogID, Answer callback);

 private:
  std::shared_ptr<QuestCharacter> Draw(int32_t seed, const std::string& name, const std::string& taskType,
                                       const std::string& favDogID) const;

  QuestTextDataBlob& _blob;
  Maybe<NameManager> _nameManager;
};
