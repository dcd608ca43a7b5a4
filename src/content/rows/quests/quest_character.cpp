/*
 * Builds quest characters from their parts, gives loaded ones an ID where they lack it, and
 * describes them as text.
 */
#include "content/rows/quests/quest_character.h"

#include "engine/core/data/text.h"

// Leaves _imgID and _avatarData empty, so HasImgIcon and HasAvatarData are false for a character
// made here.
QuestCharacter::QuestCharacter(std::string id, int32_t seed, std::string name, std::vector<std::string> personalities,
                               std::vector<std::string> formalities, std::string favDogID, std::string favTaskType,
                               int32_t emojiLove)
    : DatabaseRecord(std::move(id)),
      _name(std::move(name)),
      _personalities(std::move(personalities)),
      _formalities(std::move(formalities)),
      _favDogID(std::move(favDogID)),
      _favTaskType(std::move(favTaskType)),
      _emojiLove(emojiLove),
      _seed(seed) {}

void QuestCharacter::AfterLoad() {
  // An ID already there wins, then the CharacterID column, then the seed: 42 gives "ch_42". Blanks
  // count as empty in both tests, but _characterID is copied untrimmed.
  if (Trim(ID).empty()) ID = Trim(_characterID).empty() ? "ch_" + ToText(_seed) : _characterID;
}

std::string QuestCharacter::ToString() const {
  return Format("ID: {0}, Personalities: {1}, Formalities: {2}\r\nSeed: {3} ",
                {ID, Join(_personalities, ","), Join(_formalities, ","), _seed});
}
