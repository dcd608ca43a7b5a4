/*
 * Registers the event on the notice board and, in the sanctuary with a claim due, opens the claim
 * window. SetupViews begins a visit, whose turn leads through BeginClaim and an optional guidance
 * to ShowEventUI. The window's events then come back to CollectReward and HandleCloseUI.
 */
#include "events/loginbonus/controller/login_bonus_master_controller.h"

#include "app/audio/audio_controller.h"
#include "app/state/game_server_data.h"
#include "economy/model/i_reward_manager.h"
#include "events/loginbonus/controller/login_bonus_event.h"
#include "events/loginbonus/controller/login_bonus_panel_view_controller.h"
#include "events/loginbonus/controller/login_bonus_view_controller.h"
#include "events/noticeboard/controller/i_notice_board_controller.h"
#include "tutorial/controller/guidance/guidance_controller.h"
#include "ui/scenes/i_scene_loader.h"

LoginBonusMasterController::LoginBonusMasterController(Container& container, LoginBonusEvent& event)
    : _container(container), _event(event), _noticeBoard(container.Get<INoticeBoardController>()) {}

void LoginBonusMasterController::SetupController() {
  const auto createStub = [this](auto created) { created(_container.Get<INoticeBoardStubView::Factory>()()); };
  const auto createWindow = [this](auto created) { created(_container.Make<LoginBonusPanelViewController>(_event)); };
  _noticeBoard.RegisterEvent(_event.UniqueID(), _event.Priority, {*this, createStub}, {*this, createWindow},
                             [this] { return _event.DoShowEventBoardAlert(); });
}

void LoginBonusMasterController::SetupViews() {
  if (_container.Get<ISceneLoader>().IsInSanctuary() && IsClaimDue())
    _visit.Begin(_container.Get<Visitors>(), {*this, [this] { BeginClaim(); }}, Visitors::Turn::Awaited);
}

void LoginBonusMasterController::BeginClaim() {
  const LoginBonusTuningData& tuning = _event.TuningData();
  const int32_t day = _event.SaveData().DaysCollected;
  // The day isn't counted yet here. With 7 rewards, 6 collected means the last claim is next, so
  // its guidance follows; 1 to 5 get none.
  if (day > 0) return ShowEventUI(day + 1 == std::ssize(tuning.Rewards) ? tuning.AfterLastGuidanceID : "");

  // The guidance ID is copied into the callback, which may run after this method has returned.
  const Callback<> show(*this, [this, after = tuning.AfterFirstGuidanceID] { ShowEventUI(after); });
  tuning.StartGuidanceID.empty()
      ? show()
      : _container.Get<GuidanceController>().ShowGuidanceAvatar(tuning.StartGuidanceID, show);
}

bool LoginBonusMasterController::IsClaimDue() const {
  const LoginBonusSaveData& save = _event.SaveData();
  if (save.DaysCollected < 0 || save.DaysCollected >= std::ssize(_event.Rewards())) return false;
  // The first gift needs no wait. After that exactly 24 hours is still too soon: collected at
  // 10:00, the next is due just after 10:00 the day after.
  return save.DaysCollected == 0 ||
         save.LastCollectTime.DateTime() < _container.Get<TimeManager>().GetTime().AddDays(-1);
}

void LoginBonusMasterController::ShowEventUI(std::string afterCollectGuidanceID) {
  _container.Get<AudioController>().PlayOneShot("event:/SFX/UI/EventItemOpen");
  const auto window = _container.Make<LoginBonusViewController>(_event);
  // The handle and the handlers must be in place before the window is initialised: if its view
  // fails to load it asks to close, and HandleCloseUI uses the handle.
  _viewController = window.get();
  window->GuidanceID = std::move(afterCollectGuidanceID);
  window->OnCloseRequested.Add<&LoginBonusMasterController::HandleCloseUI>(*this);
  window->OnCollectRewardRequested.Add<&LoginBonusMasterController::CollectReward>(*this);
  InitialiseChildController(*window);
  // This also ends the alert on the notice board tab.
  _event.SaveData().OpenedMenu = true;
}

void LoginBonusMasterController::HandleCloseUI() {
  std::exchange(_viewController, nullptr)->Destroy();
  _visit.End();
}

// The day counts here and now: a reward may report itself late, never, or once for each thing in it.
void LoginBonusMasterController::CollectReward() {
  LoginBonusSaveData& save = _event.SaveData();
  // Taken before the count goes up, so it names the reward being claimed: with 2 days collected it
  // is index 2, the third gift.
  const int32_t index = save.DaysCollected;
  if (index >= std::ssize(_event.Rewards())) return;
  _event.LogEventMilestoneAnalytic(index);
  ++save.DaysCollected;
  save.LastCollectTime = _container.Get<TimeManager>().GetTime();
  _container.Get<IRewardManager>().GiveReward(_event.Rewards()[index],
                                              _viewController->GetRewardDisplayParamsForIndex(index));
  // Saved after both the count and the gift, so that the saved state is taken with both steps
  // done.
  _container.Get<GameServerData>().SaveState(false);
  if (save.DaysCollected == std::ssize(_event.Rewards())) _event.LogEventCompleteAnalytic();
}

void LoginBonusMasterController::CleanupController() {
  _noticeBoard.DeregisterEvent(_event.UniqueID());
  // The controller may be destroyed while the window is still open, without HandleCloseUI having
  // ended the visit.
  _visit.End();
}
