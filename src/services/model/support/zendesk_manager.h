#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <optional>
#include <string>

#include "engine/core/run/container.h"

struct AccountInformationInstance;
struct ApplicationSettings;
struct UserGame;

// What a ticket can say about the player, the game and the device. Each scene has one; only the sanctuary fills it.
//
//   _helpCentre.AddHiddenField(id, _zendeskManager.GetFields.at("gameVersion")());
class ZendeskManager {
 public:
  explicit ZendeskManager(Container& container);

  // "userID", "userName", "userEmail", "gameName", "gameVersion" and "deviceInfo", each as it is when it is asked.
  std::map<std::string, std::function<std::string()>> GetFields;

  // The account information has to outlive the getters, as that of the PlayerAccountManager does.
  void InitialiseZendeskMenuActions(Maybe<const UserGame> userGame,
                                    const std::optional<AccountInformationInstance>& accountInfo,
                                    int32_t iOSBuildNumber, int32_t androidVersionCode);

 private:
  const ApplicationSettings& _applicationSettings;
};
