/*
 * Ties the login bonus to the event's states. AwakeState keeps a master controller only while the
 * event is Started; first entry logs the start, or completes the event once it has Ended.
 */
#include "events/loginbonus/controller/login_bonus_event.h"

#include "events/loginbonus/controller/login_bonus_master_controller.h"

void LoginBonusEvent::FirstEnterState(LTEventState state, Callback<> onComplete) {
  _state = state;
  if (state == LTEventState::Started) {
    LogEventStartAnalytic();
  } else if (state == LTEventState::Ended) {
    DestroyMasterController();
    Complete();
  }
  onComplete();
}

void LoginBonusEvent::AwakeState(LTEventState state) {
  DestroyMasterController();  // a developer's clock can go back
  if (state != LTEventState::Started) return;
  const auto master = GetContainer().Make<LoginBonusMasterController>(*this);
  _loginBonusMasterController = master.get();
  GetContainer().Get<IMasterGameController>().InitialiseChildController(*master);
}

int32_t LoginBonusEvent::DaysInReach() const {
  const LoginBonusSaveData& save = SaveData();
  const DateTime now = _timeManager->GetTime();
  const DateTime next = save.DaysCollected == 0 ? now : std::max(now, save.LastCollectTime.DateTime().AddDays(1));
  // Say 3 days are collected and the next claim opens 2.5 days before the end: 1 + 2 more fit, so
  // 6 are in reach, or fewer if the calendar is shorter.
  const int32_t toCome = next > GetEndTime() ? 0 : 1 + static_cast<int32_t>((GetEndTime() - next).TotalDays());
  return std::min(save.DaysCollected + toCome, static_cast<int32_t>(Rewards().size()));
}

void LoginBonusEvent::ForceEnd(Callback<> onComplete) {
  DestroyMasterController();
  onComplete();
}

void LoginBonusEvent::DestroyMasterController() {
  // The handle is emptied before Destroy, so a repeated call, as from ForceEnd and then OnDestroy,
  // does nothing.
  if (_loginBonusMasterController) std::exchange(_loginBonusMasterController, nullptr)->Destroy();
}
