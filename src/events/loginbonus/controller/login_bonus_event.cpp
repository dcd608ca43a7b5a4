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

void LoginBonusEvent::ForceEnd(Callback<> onComplete) {
  DestroyMasterController();
  onComplete();
}

void LoginBonusEvent::DestroyMasterController() {
  if (_loginBonusMasterController) std::exchange(_loginBonusMasterController, nullptr)->Destroy();
}
