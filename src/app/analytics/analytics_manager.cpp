/*
 * Queues permitted events and empties the queue, oldest first, from within LogAnalytic once the
 * service is available and the player is known. An empty _status means that the service hasn't
 * answered, and events pile up; any value but Available makes each later call clear the queue.
 * User properties bypass the queue, so those set too early are lost.
 */
#include "app/analytics/analytics_manager.h"

#include <algorithm>
#include <array>

#include "app/analytics/analytics_event.h"
#include "app/settings/application_settings.h"
#include "app/settings/device_manager.h"
#include "app/state/game_server_data.h"
#include "app/time/game_runtime_manager.h"
#include "engine/core/data/enums.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "platform/accounts/player_account_manager.h"
#include "platform/settings/platform_settings_manager.h"

namespace {

// The way of a new player into the game, which is counted a second time by itself.
bool IsTrackedInFirstLoad(std::string_view eventName) {
  using namespace AnalyticsEvent;
  static constexpr std::array<std::string_view, 10> events = {StartupLoadPlatformSettings,
                                                              StartupManifestDownloaded,
                                                              StartupNewGameCreated,
                                                              StartupLoggedIn,
                                                              StartupShowGDPR,
                                                              StartupAcceptGDPR,
                                                              StartupDataValidated,
                                                              StartupSceneLoaded,
                                                              StartupDataLoaded,
                                                              StartupComplete};
  return std::ranges::count(events, eventName) > 0;
}

}  // namespace

AnalyticsManager::AnalyticsManager(Container& container)
    : _service(container.Get<IAnalyticsService>()),
      _applicationSettings(container.Get<ApplicationSettings>()),
      _playerAccountManager(container.Get<PlayerAccountManager>()),
      _platformSettingsManager(container.Get<PlatformSettingsManager>()),
      _gameServerData(container.Get<GameServerData>()) {
  container.Get<GameRuntimeManager>().OnAppFocusChange.Add<&AnalyticsManager::HandleFocusChange>(*this);
  // All members are initialised before this body runs, so an answer that arrives during Start
  // already finds _status and the queue usable.
  _service.Start({*this, [this](IAnalyticsService::Status status) { HandleSdkStarted(status); }});
}

void AnalyticsManager::HandleSdkStarted(IAnalyticsService::Status status) {
  _status = status;
  if (IsReady()) return;
  Log::Error("Analytics can't start: " + NameOf(status));
  _queuedEvents.clear();
}

void AnalyticsManager::HandleFocusChange(bool hasFocus) {
  // This goes through LogAnalytic, so losing focus can also send what has been waiting.
  if (!hasFocus) LogAnalytic(AnalyticsEvent::GamePaused);
}

bool AnalyticsManager::ShouldSendAnalytics() const {
  // The limit is inclusive: with a maximum of 120, build 120 still sends and 121 doesn't.
  return _playerAccountManager.AllowDataSharing() && !DeviceManager::IsAmazon() &&
         static_cast<float>(_applicationSettings.BuildNumber()) <= _platformSettingsManager.MaxAnalyticsBuild();
}

bool AnalyticsManager::IsPlayerKnown() const {
  return _gameServerData.DataValid && _playerAccountManager.UserGameData();
}

void AnalyticsManager::LogAnalytic(std::string_view eventName, const Parameters& data) {
  // Clearing, not just returning, keeps events gathered before a refusal from leaving later.
  if (!ShouldSendAnalytics() || (_status && !IsReady())) return _queuedEvents.clear();
  _queuedEvents.push_back({std::string(eventName), data});
  if (!IsReady() || !IsPlayerKnown()) return;
  // The exchange empties the member first, so an event logged during Send would join a fresh queue
  // and not disturb this loop.
  for (QueuedEvent& event : std::exchange(_queuedEvents, {})) Send(std::move(event));
}

void AnalyticsManager::Send(QueuedEvent event) {
  // Set before the event, so that it is logged under the account current at sending, not at
  // queuing.
  if (const std::string userID = _playerAccountManager.AccountID(); userID != _userID)
    _service.SetUserId(_userID = userID);

  std::vector<std::string> items;
  // Must precede the extract, which removes the entry. VideoWatched with SpecialEventName=Sale and
  // Tag=a is printed as "Sale (Sale,Tag=a)" and sent as Sale with Tag alone.
  for (const auto& [name, value] : event.Data) items.push_back(name == "SpecialEventName" ? value : name + "=" + value);
  if (const auto special = event.Data.extract("SpecialEventName")) event.EventName = special.mapped();
  Log::Plain("Logging analytic event: " + event.EventName + " (" + Join(items, ",") + ")");
  _service.LogEvent(event.EventName, event.Data);
  // Tests the name after any renaming, and the flag at sending: a StartupLoggedIn queued before
  // SetItsTheFirstLoad still goes out as fl_StartupLoggedIn too if it leaves afterwards.
  if (_isFirstLoad && IsTrackedInFirstLoad(event.EventName)) _service.LogEvent("fl_" + event.EventName, event.Data);
}

void AnalyticsManager::ApplyAllowAdPersonalizationSignals(bool allow) {
  // Doesn't ask ShouldSendAnalytics, so the choice is passed on even while events are held back.
  if (IsReady() && !DeviceManager::IsAmazon())
    _service.SetUserProperty(std::string(IAnalyticsService::AllowAdPersonalizationSignals), allow ? "true" : "false");
}

void AnalyticsManager::UpdateAllCurrencies() {
  if (!ShouldSendAnalytics()) return;
  for (const Currency currency : {Currency::HC, Currency::SC})
    UpdateCurrency(currency, _gameServerData.GetCurrency(currency));
}

void AnalyticsManager::UpdateCurrency(Currency currency, int64_t amount) {
  // The currency's own name is the property: 250 HC sets "HC" to "250".
  if (IsReady()) _service.SetUserProperty(NameOf(currency), ToText(amount));
}
