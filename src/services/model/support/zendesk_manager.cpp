/*
 * Fills a map with functions that each produce one text about the player, the game or the device
 * when called. Some values are copied at setup and others are read through references at the time
 * of the call, so what the references point to must still exist then.
 */
#include "services/model/support/zendesk_manager.h"

#include "app/settings/application_settings.h"
#include "engine/core/data/text.h"
#include "platform/accounts/account_information_instance.h"
#include "platform/records/user_game.h"

namespace {

std::string TextOr(const std::optional<std::string>& text, const char* otherwise) {
  return text && !text->empty() ? *text : otherwise;
}

}  // namespace

ZendeskManager::ZendeskManager(Container& container) : _applicationSettings(container.Get<ApplicationSettings>()) {}

void ZendeskManager::InitialiseZendeskMenuActions(Maybe<const UserGame> userGame,
                                                  const std::optional<AccountInformationInstance>& accountInfo,
                                                  int32_t iOSBuildNumber, int32_t androidVersionCode) {
  // The id is copied now, so the user's record isn't needed later. Without a user it is 0.
  GetFields["userID"] = [id = userGame ? userGame->id : 0] { return ToText(id); };
  GetFields["userName"] = [&accountInfo] { return TextOr(accountInfo ? accountInfo->ProfileName : "", "unknown"); };
  GetFields["userEmail"] = [&accountInfo] {
    return TextOr(accountInfo ? accountInfo->ProfileEmail : "", "unknown@hollowmere.example");
  };
  GetFields["gameName"] = [] { return "Hollowmere Dog Game"; };
  // The build numbers are copied and the settings referenced. Version 1.4 with build 210 reads
  // "1.4 (210)".
  GetFields["gameVersion"] = [=, &settings = _applicationSettings] {
    return Format("{0} ({1})", {settings.Version, Device::Current().IsIPhone() ? iOSBuildNumber : androidVersionCode});
  };
  GetFields["deviceInfo"] = [] { return Device::Current().Model + ' ' + Device::Current().OperatingSystem; };
}
