#pragma once
#include <optional>

#include "app/controllers/controller_base.h"
#include "economy/model/dig/lucky_dig_board.h"
#include "economy/view/interfaces/i_lucky_dig_views.h"
#include "engine/core/run/callback.h"
#include "engine/core/values/date_time.h"

class ConstantsManager;
class GameServerData;
class LuckyDigWindowController;
class TimeManager;
struct LuckyDigData;

// The daily dig: one for a video, then a few more for ever more gems, until midnight brings fresh ground. It keeps the
// day and the entrance, opens the window and pays what is found.
class LuckyDigController : public ControllerBase {
 public:
  explicit LuckyDigController(Container& container);

  Event<const LuckyDigBoard&> RewardsGenerated;

  int32_t GetCurrentCost() const;  // in gems
  bool HasDigAvailable() const { return GetDigsRemainingCount() > 0; }
  int32_t GetDigsRemainingCount() const;
  DateTime GetResetTime() const;
  TimeSpan GetTimeUntilReset() const;

  bool CanPlayVideo() const;
  void PlayVideo(Callback<bool> callback);  // true: it has earned the free dig

  // Once the rewards are generated, as they are whenever the window is open.
  const LuckyDigBoard::Order& GetRewardOrder() { return _board.value().GetRewardOrder(); }
  int32_t GetNextRewardIndex();
  const RewardBundleItem& GetRewardForIndex(int32_t index) const { return _board.value().Reward(index); }
  void GiveRewardForIndex(int32_t index);

  void RequestResetEverything();  // a dig that is under way ends first
  void ForceResetEverything();
  LuckyDigEntranceStatus GetLuckyDigEntranceStatus() const;
  void UpdateEntranceDisplayForStatus();

  void UpdateController() override;

 protected:
  void SetupController() override;
  void SetupViews() override;
  void CleanupViews() override;

 private:
  bool ShouldReset() const;
  void ResetEverything();
  void LayOutBoard();
  void GenerateRewards();
  void HandleEntranceTap();
  void OpenWindow();
  void HandleWindowCloseRequested();
  void CloseWindow();
  void BehindOverlay(void (LuckyDigController::*change)());

  Container& _container;
  GameServerData& _gameServerData;
  LuckyDigData& _data;
  TimeManager& _timeManager;
  const ConstantsManager& _constantsManager;
  std::optional<LuckyDigBoard> _board;  // none until the tables are there
  Handle<ILuckyDigEntranceView> _entranceView;
  Handle<LuckyDigWindowController> _window;
  bool _isOpening = false;  // the overlay is closing before it
  bool _isDigOwed = false;  // for a video that was watched before the game was cut off
  float _timer = 0;
};
