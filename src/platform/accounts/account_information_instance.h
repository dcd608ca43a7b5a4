#pragma once
#include <optional>
#include <string>

#include "engine/core/data/described.h"
#include "engine/outside/crypto.h"
#include "platform/constants.h"
#include "platform/records/user_game.h"

// The player's account on this device, as it stands in the account file.
struct AccountInformationInstance {
  std::string UserID = Crypto::NewGuid();  // the record's own
  std::string AccountID;                   // the platform's, or the one to log in with
  std::optional<UserGame> GameUserData;
  std::optional<std::string> AccessToken;  // never in the file, nor in the log
  Constants::AccountTypes AccountType = Constants::AccountTypes::GUEST;
  std::optional<std::string> ProfileName;
  std::optional<std::string> ProfileEmail;
  std::optional<std::string> ProfileImageURL;
  std::string Check;  // in the file: a digest of what logs in, as a single changed digit would begin a new game

  std::string NewCheck() const {
    return Crypto::Md5(UserID + " " + AccountID + " " + std::to_string(static_cast<int32_t>(AccountType)));
  }

  DESCRIBE(UserID, AccountID, GameUserData, AccessToken, AccountType, ProfileName, ProfileEmail, ProfileImageURL, Check)
};
