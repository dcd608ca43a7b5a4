/*
 * Runs the daily dig on data kept outside this controller: the seed fixes the board, DigCount says
 * how far the player has come, and a reset clears both once the day is over. A timer checks for
 * that reset and brings the entrance up to date. The board exists only after two tables have
 * loaded, and a tap on the entrance does nothing before then. The window asks here for cost, order
 * and rewards, and a reset or a close waits for its animation to end.
 */
#include "economy/controller/dig/lucky_dig_controller.h"

#include <algorithm>

#include "app/settings/application_settings.h"
#include "app/startup/view/interfaces/i_loading_ui_view.h"
#include "app/state/game_server_data.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "content/tables/database_manager.h"
#include "economy/controller/dig/lucky_dig_window_controller.h"
#include "economy/model/i_reward_manager.h"
#include "engine/core/run/every.h"
#include "quests/model/unlock_manager.h"
#include "services/model/videos/video_ad_player.h"
#include "ui/hud/input_controller.h"
#include "world/controller/coordinate_calculator.h"

namespace {
constexpr float UPDATE_FREQUENCY = 5, OverlayDelay = 0.5f;  // seconds
constexpr Vector2Int EntranceCell{41, 3};
}  // namespace

LuckyDigController::LuckyDigController(Container& container)
    : _container(container),
      _gameServerData(container.Get<GameServerData>()),
      _data(_gameServerData.GameplayData.LuckyDigData),
      _timeManager(container.Get<TimeManager>()),
      _constantsManager(container.Get<ConstantsManager>()) {}

void LuckyDigController::SetupController() {
  _container.Get<InputController>().OnMenuOpened.Add(*this, [this](ButtonIDs) { CloseWindow(); });
  // A watched video without a single dig means that the free dig is still due. This is read before
  // the reset below, which clears both the data and the debt.
  _isDigOwed = _data.HasWatchedVideo && _data.DigCount == 0;
  if (ShouldReset())
    RequestResetEverything();
  else
    LayOutBoard();
}

void LuckyDigController::SetupViews() {
  _entranceView = _container.Get<ILuckyDigEntranceView::Factory>()();
  _entranceView->SetPosition(_container.Get<CoordinateCalculator>().CoordToWorldPosition(EntranceCell, true),
                             EntranceCell);
  _entranceView->OnButtonTap.Add<&LuckyDigController::HandleEntranceTap>(*this);
  UpdateEntranceDisplayForStatus();
}

void LuckyDigController::UpdateController() {
  if (!Every(UPDATE_FREQUENCY, _timer)) return;
  if (ShouldReset()) RequestResetEverything();
  UpdateEntranceDisplayForStatus();
}

void LuckyDigController::CleanupViews() {
  if (_entranceView) _entranceView->DestroyView();
}

// --- the day

DateTime LuckyDigController::GetResetTime() const { return TimeManager::Midnight(_data.LastResetTime, 1); }
TimeSpan LuckyDigController::GetTimeUntilReset() const { return GetResetTime() - _timeManager.GetTime(); }
// A seed of -1 counts as no board at all. Otherwise the time left must have fallen below zero, so
// at the exact moment of midnight there is no reset yet.
bool LuckyDigController::ShouldReset() const { return _data.CurrentSeed == -1 || GetTimeUntilReset() < TimeSpan(); }

void LuckyDigController::ForceResetEverything() {
  Log::Plain("LuckyDigController.ForceResetEverything");
  RequestResetEverything();
}

void LuckyDigController::RequestResetEverything() {
  // During an animation the reset is queued. When it runs, the window has already lowered its
  // flag, so the second call goes straight through to ResetEverything.
  if (!_window || !_window->AnimationInProgress()) return ResetEverything();
  _window->QueueActionForAnimationEnd({*this, [this] {
                                         CloseWindow();
                                         RequestResetEverything();
                                       }});
}

void LuckyDigController::ResetEverything() {
  _isDigOwed = false;
  _data.Clear();
  _data.LastResetTime = TimeManager::Midnight(_timeManager.GetTime(), 0);
  // The range starts at 0, so a drawn seed can't be the -1 that would ask for another reset at the
  // next check.
  _data.CurrentSeed = Random::Shared().Range(0, INT32_MAX);
  LayOutBoard();
  UpdateEntranceDisplayForStatus();
  if (_window) _window->RefreshUI();
}

void LuckyDigController::LayOutBoard() {
  auto& database = _container.Get<DatabaseManager>();
  // Reads the seed when the tables are there and not when they were asked for, so a reset in
  // between is taken into account. A board from before is replaced.
  const Callback<> layOut{*this, [this] {
                            _board.emplace(_container, _data.CurrentSeed);
                            GenerateRewards();
                          }};
  // The tables load one after the other, since the board may be laid out only when both are
  // present.
  database.LuckyDiggingRewards.EnsureAssetLoaded(
      {*this, [&database, layOut] { database.RewardBundles.EnsureAssetLoaded(layOut); }});
}

void LuckyDigController::GenerateRewards() {
  _board->GenerateRewards();
  RewardsGenerated(*_board);
}

// --- digging

int32_t LuckyDigController::GetCurrentCost() const {
  const auto& constants = _constantsManager.Game;
  // Each dig made so far adds one addon, the free one included: with a cost of 10 and an addon of
  // 5, the dig after two others costs 20.
  return ToInt(constants.LuckDigCost + static_cast<double>(constants.LuckDigCostAddon) * _data.DigCount);
}

int32_t LuckyDigController::GetDigsRemainingCount() const {
  // The lower of the two limits counts: if the constant allowed 12 digs and the board held 9
  // rewards, 7 would remain after two digs.
  return std::min(_constantsManager.Game.LuckDigMaxTime, LuckyDigBoard::REWARD_COUNT) - _data.DigCount;
}

bool LuckyDigController::CanPlayVideo() const {
  // An owed dig passes before the other tests, because HasWatchedVideo is already set and would
  // refuse it.
  if (_isDigOwed) return true;
  return _container.Get<UnlockManager>().IsUnlocked("VIDEO_CAT", false) && !_data.HasWatchedVideo &&
         (_container.Get<ApplicationSettings>().FakeAdWatches() || _container.Get<VideoAdPlayer>().CanPlayAd());
}

void LuckyDigController::PlayVideo(Callback<bool> callback) {
  const auto answer = [this, callback](bool isWatched, std::string_view line) {
    Log::Plain(std::string(line));
    // A video that fails can't take back an earlier success, since the flag is only ever added to
    // here.
    _data.HasWatchedVideo |= isWatched;
    callback(isWatched);
  };
  // The debt is cleared as it is read, so it stands in for one video and no more.
  if (std::exchange(_isDigOwed, false)) return answer(true, "The video has been watched before");
  if (_container.Get<ApplicationSettings>().FakeAdWatches())
    return answer(true, "VideoWatchSuccessful (Skipped in editor)");
  const auto end = [answer](const VideoEventArgs& video) {
    answer(video.ShouldGiveReward, video.ShouldGiveReward ? "VideoWatchSuccessful" : "VideoWatchFailed");
  };
  _container.Get<VideoAdPlayer>().ShowVideo({*this, end}, "LuckyDig");
}

// DigCount is also the place in the order, so a dig must still be available when this is called;
// the window checks that before it starts one.
int32_t LuckyDigController::GetNextRewardIndex() { return GetRewardOrder().at(_data.DigCount); }

void LuckyDigController::GiveRewardForIndex(int32_t index) {
  // Needs the open window, because the reward appears at the spot where the dog is digging.
  const RewardDisplayParams outOfTheHole{.ShouldOverridePosition = true,
                                         .OverridePosition = _window->GetCurrentDigSpotPosition()};
  _container.Get<IRewardManager>().GiveReward(GetRewardForIndex(index), outOfTheHole);
  // Raising the count moves the cost and the next index on together, so whatever belongs to this
  // dig must be settled before.
  ++_data.DigCount;
  GenerateRewards();
}

// --- the entrance and the window

LuckyDigEntranceStatus LuckyDigController::GetLuckyDigEntranceStatus() const {
  using enum LuckyDigEntranceStatus;
  const auto canDig = [](const auto& dog) { return static_cast<bool>(dog->Description); };
  if (std::ranges::none_of(_gameServerData.DogData.ActiveDogs, canDig)) return Hidden;
  // After the first dig the flag depends on the digs that are left. Before it, only the video
  // counts, so the entrance hides while none can be played.
  if (_data.DigCount > 0) return HasDigAvailable() ? CurrencyFlag : Dug;
  return CanPlayVideo() ? VideoFlag : Hidden;
}

void LuckyDigController::UpdateEntranceDisplayForStatus() {
  if (_entranceView) _entranceView->SetEntranceStatus(GetLuckyDigEntranceStatus());
}

void LuckyDigController::HandleEntranceTap() {
  // The flag covers the time until the overlay has closed, when _window is still none; without it
  // a second tap would open a second window. It is set last, so a tap refused by the other tests
  // leaves it alone.
  if (_board && !_window && !std::exchange(_isOpening, true)) BehindOverlay(&LuckyDigController::OpenWindow);
}

void LuckyDigController::OpenWindow() {
  _isOpening = false;
  GenerateRewards();  // an outfit may have come from elsewhere since
  const auto window = _container.Get<LuckyDigWindowController::Factory>()();
  _window = window.get();
  window->OnCloseRequested.Add<&LuckyDigController::HandleWindowCloseRequested>(*this);
  InitialiseChildController(*window);
}

void LuckyDigController::HandleWindowCloseRequested() { BehindOverlay(&LuckyDigController::CloseWindow); }

// An opened menu calls this directly, while the window's own request comes by way of the overlay.
// During an animation it queues itself and starts over when the dig has ended.
void LuckyDigController::CloseWindow() {
  if (!_window) return;
  if (_window->AnimationInProgress()) return _window->QueueActionForAnimationEnd({*this, [this] { CloseWindow(); }});
  _window->Destroy();
}

void LuckyDigController::BehindOverlay(void (LuckyDigController::*change)()) {
  auto& overlay = _container.Get<ILoadingUIView>();
  const auto changeAndShow = [this, change, &overlay] {
    (this->*change)();
    overlay.ShowUI(false, false);
  };
  // The change and the removal of the overlay travel in one callback, so the window comes or goes
  // while the overlay still covers it.
  overlay.ShowUI(true, false, {*this, changeAndShow}, OverlayDelay);
}
