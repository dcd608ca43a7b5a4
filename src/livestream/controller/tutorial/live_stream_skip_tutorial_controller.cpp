/*
 * Puts one request of its own in front of a boss stream and bends the stream's rules while that
 * request lasts. The constructor decides once: if the lesson isn't due, nothing is touched.
 * Otherwise the setup hands the two rule values that it overwrites to the completion action, which
 * restores them, lets the timer run again and records the lesson.
 */
#include "livestream/controller/tutorial/live_stream_skip_tutorial_controller.h"

#include "app/state/game_server_data.h"
#include "livestream/model/live_stream_executor.h"
#include "livestream/model/live_stream_manager.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "tutorial/model/i_guidance_target_manager.h"

LiveStreamSkipTutorialController::LiveStreamSkipTutorialController(Container& container)
    : LiveStreamRequestScript(container), _gameServerData(container.Get<GameServerData>()) {
  if (IsDue()) InitialSetup();
}

// An old game may come to its first stream at this level: that one allows no skipping, and would never go on.
bool LiveStreamSkipTutorialController::IsDue() const {
  const LiveStreamRef& stream = _liveStreamManager.LiveStreamInstance();
  // The null check comes first, because there may be no stream to ask.
  return stream && stream->IsBoss && stream->Config.SkipEnabled &&
         _gameServerData.SanctuaryData.Level == TRIGGER_LEVEL && !_gameServerData.TutorialData.IsCompleted(TutorialID);
}

void LiveStreamSkipTutorialController::InitialSetup() {
  LiveStreamLevelConfig& config = _liveStreamManager.CurrentConfig();
  // The old values are taken out as the new ones go in: one active request and none waiting, so
  // that the lesson's card stands alone.
  const int32_t activeRequests = std::exchange(config.ActiveRequests, 1);
  const int32_t showWaiting = std::exchange(config.ShowWaiting, 0);
  _executor.TimerPaused = true;

  LiveStreamRequest request = LikeFirstRequest();
  request.ActionType = LiveStreamActionType::Feed;
  request.TargetDog = 0;
  // Two, to match the two properties set below.
  request.Complexity = 2;
  request.DelayToNext = 0;
  request.ExpectedProperties.Set("flavor", "FLAV_SALMON");
  request.ExpectedProperties.Set("color", "COLOR_YELLOW");
  // Both numbers are captured by copy, as these locals are gone when the request ends.
  AddRequestStep(0, std::move(request), [this] { Explain(); }, [=, this] { Complete(activeRequests, showWaiting); });
}

void LiveStreamSkipTutorialController::Explain() {
  _guidanceController.ShowGuidanceAvatar("LS_SKIP");
  _pointer.SetGuidanceTarget(GuidanceTargetName::LIVESTREAM_REQUEST_VIEW, GuidanceType::TAP);
}

void LiveStreamSkipTutorialController::Complete(int32_t activeRequests, int32_t showWaiting) {
  _liveStreamManager.CurrentConfig().ActiveRequests = activeRequests;
  _liveStreamManager.CurrentConfig().ShowWaiting = showWaiting;
  _executor.TimerPaused = false;
  _pointer.ClearGuidanceTargets();
  // Recorded only when the request ends; until then IsDue still counts the lesson as open.
  _gameServerData.TutorialData.CompletedTutorials.emplace_back(TutorialID);
}
