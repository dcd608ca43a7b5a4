#pragma once
#include "events/core/lt_event.h"
#include "events/loginbonus/model/login_bonus_data.h"

class ControllerBase;

// A calendar of gifts: the next may be had when more than 24 hours have passed since the last. Days that aren't
// claimed by the end are lost.
class LoginBonusEvent : public LTEvent<LoginBonusTuningData, LoginBonusSaveData> {
 public:
  const std::vector<RewardBundleItem>& Rewards() const { return TuningData().Rewards; }
  int32_t DaysInReach() const;  // those that were had, and those that can still be had before the end

  bool DoShowEventBoardAlert() const override { return _state == LTEventState::Started && !SaveData().OpenedMenu; }
  void ForceEnd(Callback<> onComplete) override;
  void OnDestroy() override { DestroyMasterController(); }

 private:
  void FirstEnterState(LTEventState state, Callback<> onComplete) override;
  void AwakeState(LTEventState state) override;
  void DestroyMasterController();

  Handle<ControllerBase> _loginBonusMasterController;
  LTEventState _state = LTEventState::Initializing;  // as entered in this scene: a restored one asks for no attention
  DESCRIBE_MORE(LTEvent)
};
