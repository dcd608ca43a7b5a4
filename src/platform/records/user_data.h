#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "platform/constants.h"
#include "platform/records/returned_data.h"
#include "platform/records/user_game.h"

// The platform's account of a player.
struct User {
  uint32_t created_on = 0;
  std::optional<std::string> email;
  bool emailVerified = false;
  std::string id;
  bool maintenance = false;
  uint32_t updated_on = 0;
  std::optional<std::string> username;

  DESCRIBE(created_on, email, emailVerified, id, maintenance, updated_on, username)
};

// What a player logs in with. The members stand in the order in which the server gets them.
struct LoginRequest {
  std::string userId;
  std::string storeUserId;
  Constants::AccountTypes socialType = Constants::AccountTypes::GUEST;
  std::optional<std::string> access_token;
  std::optional<std::string> name;
  std::optional<std::string> email;

  DESCRIBE(userId, storeUserId, socialType, access_token, name, email)
};

// One of the ways to log in to an account.
struct UserAccountStruct {
  std::string user_id;
  Constants::AccountTypes account_type{};
  std::string account_id;
  std::optional<std::string> username;

  DESCRIBE(user_id, account_type, account_id, username)
};

struct LoginData : ReturnedData {
  UserAccountStruct userAccount;
  std::string access_token;

  DESCRIBE_MORE(ReturnedData, userAccount, access_token)
};

struct SessionData : ReturnedData {
  uint32_t time = 0;
  int32_t version = 0;

  DESCRIBE_MORE(ReturnedData, time, version)
};

struct JsonData : ReturnedData {
  std::string jsonString;  // the whole reply

  void Read(std::string_view json);  // throws InvalidDataError
};

// A player's account, game record and saved game: the reply to a load or a save, and the copy that the
// client keeps. The saved game is only moved here, so it stays the text that it is.
struct UserData : ReturnedData {
  uint32_t time = 0;  // Unix seconds
  User user;
  UserGame userGame;
  int32_t serverVersion = 0;
  std::string userGameBucketsJson = "{}";
  // The saves that this game holds, by which the server knows whether it builds on the newest: the last that surely
  // arrived, then those of this device since. Each stands for all before it on its branch: "ab:40 cd:52".
  std::string history;

  void Read(std::string_view json);  // throws InvalidDataError
  std::string ToCachedJson() const;

  DESCRIBE_MORE(ReturnedData, time, user, userGame, serverVersion, history)
};

struct RecoveredUserData : ReturnedData {
  struct Entry {
    UserAccountStruct userAccount;
    User user;
    UserGame userGame;

    DESCRIBE(userAccount, user, userGame)
  };
  std::vector<Entry> users;

  DESCRIBE_MORE(ReturnedData, users)
};
