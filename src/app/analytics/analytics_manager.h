#pragma once
#include <deque>
#include <optional>

#include "app/analytics/i_analytics.h"
#include "economy/model/game_currencies.h"
#include "engine/core/run/container.h"
#include "engine/outside/phone/i_analytics_service.h"

class GameServerData;
class PlatformSettingsManager;
class PlayerAccountManager;
struct ApplicationSettings;

// The one way to the analytics service. Events wait until it is ready and the player's game is loaded, with which it is
// known whether they allow it, and leave with the next one; when it doesn't start they are dropped. App-wide.
class AnalyticsManager : public Tracked, public IAnalytics {
 public:
  explicit AnalyticsManager(Container& container);

  using Parameters = IAnalyticsService::Parameters;
  void LogAnalytic(std::string_view eventName, const Parameters& data = {}) override;
  void SetItsTheFirstLoad() override { _isFirstLoad = true; }

  bool ShouldSendAnalytics() const;  // the player may refuse, and the remote settings say up to which build
  bool IsSdkInitNoLongerBusy() const { return _status.has_value(); }
  void ApplyAllowAdPersonalizationSignals(bool allow);
  void UpdateAllCurrencies();
  void UpdateCurrency(Currency currency, int64_t amount);

 private:
  struct QueuedEvent {
    std::string EventName;
    Parameters Data;
  };
  void HandleFocusChange(bool hasFocus);
  void HandleSdkStarted(IAnalyticsService::Status status);
  bool IsReady() const { return _status == IAnalyticsService::Status::Available; }
  bool IsPlayerKnown() const;
  void Send(QueuedEvent event);

  IAnalyticsService& _service;
  const ApplicationSettings& _applicationSettings;
  const PlayerAccountManager& _playerAccountManager;
  const PlatformSettingsManager& _platformSettingsManager;
  const GameServerData& _gameServerData;

  std::optional<IAnalyticsService::Status> _status;  // once the service has answered
  std::deque<QueuedEvent> _queuedEvents;
  std::string _userID;  // as the service knows it
  bool _isFirstLoad = false;
};
