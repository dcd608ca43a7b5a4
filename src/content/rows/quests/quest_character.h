#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "content/tables/database_record.h"

// Who sends an e-mail, and how their e-mails sound. The table holds the written characters; those
// made for a quest live in the saved game.
class QuestCharacter : public DatabaseRecord {
 public:
  QuestCharacter() = default;
  QuestCharacter(std::string id, int32_t seed, std::string name, std::vector<std::string> personalities,
                 std::vector<std::string> formalities, std::string favDogID, std::string favTaskType,
                 int32_t emojiLove);

  bool IsBespoke() const { return _seed == 0; }
  const std::string& Name() const { return _name; }  // a text key, or a name as it is
  const std::vector<std::string>& Personalities() const { return _personalities; }
  const std::vector<std::string>& Formalities() const { return _formalities; }
  const std::string& FavDogID() const { return _favDogID; }
  const std::string& FavTaskType() const { return _favTaskType; }
  int32_t EmojiLove() const { return _emojiLove; }  // how often each emoji of a text is shown
  int32_t Seed() const { return _seed; }
  const std::string& ImgID() const { return _imgID; }
  const std::string& AvatarData() const { return _avatarData; }
  bool HasImgIcon() const { return !_imgID.empty(); }
  bool HasAvatarData() const { return !_avatarData.empty(); }

  void AfterLoad();
  std::string ToString() const;

 private:
  std::string _characterID, _name;
  std::vector<std::string> _personalities, _formalities;
  std::string _favDogID, _favTaskType;
  int32_t _emojiLove = 0, _seed = 0;
  std::string _imgID, _avatarData;
  DESCRIBE_MORE_AS(DatabaseRecord, "CharacterID", _characterID, "_name", _name, "_personalities", _personalities,
                   "_formalities", _formalities, "_favDogID", _favDogID, "_favTaskType", _favTaskType, "_emojiLove",
                   _emojiLove, "seed", _seed, "imgID", _imgID, "avatarData", _avatarData)
};
