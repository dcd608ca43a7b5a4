/*
 * Makes a quest character from a seed in three steps: load the texts, get a name, draw the traits.
 * The answer comes through the callback, and is null when the names fail to load or no body suits
 * the task type.
 */
#include "quests/model/generation/quest_character_generator.h"

#include "content/tables/database_manager.h"
#include "content/texts/name_manager.h"
#include "utility/collections/list_extensions.h"

QuestCharacterGenerator::QuestCharacterGenerator(Container& container)
    : _blob(container.Get<DatabaseManager>().QuestTextDataBlob), _nameManager(&container.Get<NameManager>()) {}

void QuestCharacterGenerator::LoadTexts(Callback<bool> onLoaded) {
  // Without a name manager there is nothing more to load, so this counts as success and Generate
  // falls back to a fixed name.
  const auto loadNames = [=, this] { _nameManager ? _nameManager->LoadTwitterNames(onLoaded) : onLoaded(true); };
  _blob.EnsureAssetLoaded({*this, loadNames});
}

void QuestCharacterGenerator::Generate(int32_t seed, std::string taskType, std::string favDogID, Answer callback) {
  const auto draw = [=, this](const std::string& name) { callback(Draw(seed, name, taskType, favDogID)); };
  const auto name = [=, this](bool hasNames) {
    if (!hasNames) return callback(nullptr);
    _nameManager ? _nameManager->GetTwitterNameFromSeed(seed, {*this, draw}) : draw("Joe Blogs");
  };
  LoadTexts({*this, name});
}

std::shared_ptr<QuestCharacter> QuestCharacterGenerator::Draw(int32_t seed, const std::string& name,
                                                              const std::string& taskType,
                                                              const std::string& favDogID) const {
  auto bodies = _blob.GetBodiesForTaskType(taskType);
  // Bodies without a personality or formality go first, so the draws below have something to
  // choose from.
  std::erase_if(bodies, [](const auto* body) { return body->Personalities.empty() || body->Formalities.empty(); });
  // Seeded right before the draws, after the waiting is over. Their order is part of the result: a
  // draw added in between would change the later traits for the same seed.
  Random::Shared().Seed(seed);
  const auto body = ListExtensions::RandomItem(bodies);
  if (!body) return nullptr;
  const std::vector personalities{ListExtensions::RandomItem(body->Personalities)};
  const std::vector formalities{ListExtensions::RandomItem(body->Formalities)};
  const int32_t emojiLove = Random::Shared().Range(0, 3);
  // The ID follows from the seed: 42 gives "ch_42", so equal seeds share an ID.
  return std::make_shared<QuestCharacter>("ch_" + ToText(seed), seed, name, personalities, formalities, favDogID,
                                          taskType, emojiLove);
}
