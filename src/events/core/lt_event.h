#pragma once
#include "app/analytics/analytics_manager.h"
#include "app/time/stored_dates.h"
#include "app/time/tick_manager.h"
#include "app/time/time_manager.h"
#include "engine/core/log/errors.h"
#include "events/core/i_event_data_access.h"
#include "events/core/self_serializing_lt_event.h"

// An event that follows the game's clock through its states. One may be skipped: what is restored after its end only
// enters Ended. Whoever overrides Initialise or OnUpdate calls this one's.
//
//   class LoginBonusEvent : public LTEvent<LoginBonusTuningData, LoginBonusSaveData> { ... DESCRIBE_MORE(LTEvent) };
template <class TTuning, class UServer>
class LTEvent : public SelfSerializingLTEvent<TTuning, UServer>,
                public IEventSharedDataAccess<TTuning, UServer>,
                public IEventScheduleDataAccess,
                public IProvideEventContract {
  using Base = SelfSerializingLTEvent<TTuning, UServer>;

 public:
  int32_t Priority = 0;  // on the notice board; higher ones come first

  TTuning& TuningData() const override { return *this->_tuningData; }
  UServer& SaveData() const override { return *this->_serverData; }
  LTEventState GetEventState() const override { return _currentState; }
  TimeSpan GetRemainingTime() const override { return GetEndTime() - _timeManager->GetTime(); }
  DateTime GetStartTime() const override { return this->_startTime; }
  DateTime GetEndTime() const override { return this->_endTime; }
  std::string EventContractName() const override { return this->UniqueID(); }

  void LogEventStartAnalytic() const { LogAnalytic("LTEvent_Start", {}); }
  void LogEventActionAnalytic(std::string actionName, AnalyticsManager::Parameters properties = {}) const {
    AddParameter(properties, "action", std::move(actionName));
    LogAnalytic("LTEvent_Action", std::move(properties));
  }
  void LogEventMilestoneAnalytic(int32_t milestoneNumber) const {
    LogAnalytic("LTEvent_Milestone", {{"milestone", std::to_string(milestoneNumber)}});
  }
  void LogEventCompleteAnalytic() const { LogAnalytic("LTEvent_Complete", {}); }

  void Initialise(Container& container) override {
    Base::Initialise(container);
    _timeManager = &container.Get<TimeManager>();
    _analyticsManager = &container.Get<AnalyticsManager>();
    container.Get<TickManager>().OnClockSetBack.Add<&LTEvent::FollowClockBack>(*this);
  }
  void LoadFromServerData(std::string_view data, Callback<> onComplete) override {
    Base::LoadFromServerData(data, {});
    FollowClockBack(_timeManager->GetTime());
    LTEventState& saved = SaveData().CurrentState;
    if (saved == LTEventState::Ended && _timeManager->GetTime() <= GetEndTime())
      saved = GetIntendedState();  // a wrong clock had ended it
    _currentState = saved;
    onComplete();
  }
  void OnUpdate() override { CheckState(); }

 protected:
  // What is done once in a run; calls back exactly once, maybe later. Until then a save has the state before.
  virtual void FirstEnterState(LTEventState state, Callback<> onComplete) = 0;
  // What is needed whenever the event is in this state: after its first entry, and in every later scene.
  virtual void AwakeState(LTEventState state) = 0;
  // An event that tells of its end may wait for a scene where that is heard.
  virtual bool MayEndHere() const { return true; }

  void OnActivate(Callback<> onComplete) override {
    if (!CheckState()) {
      if (_currentState == LTEventState::Initializing)
        this->FlagFatalError();
      else
        AwakeState(_currentState);
    }
    onComplete();
  }

  Maybe<TimeManager> _timeManager;

 private:
  void FollowClockBack(DateTime now) {  // all its dates have been
    StoredDates::FollowClockBack(SaveData(), now, TimeSpan::MaxValue());
  }

  bool CheckState() {  // whether it has changed
    if (!this->FollowsClock()) return false;
    const LTEventState state = GetIntendedState();
    if (std::exchange(_currentState, state) == state) return false;
    FirstEnterState(state, GenStateChangedCallback(state));
    return true;
  }
  LTEventState GetIntendedState() const {
    const DateTime now = _timeManager->GetTime();
    if (now > GetEndTime()) return MayEndHere() ? LTEventState::Ended : _currentState;
    return now > GetStartTime() ? LTEventState::Started : LTEventState::PreStarted;
  }
  Callback<> GenStateChangedCallback(LTEventState state) {
    return {*this, [this, state] {
              SaveData().CurrentState = state;
              AwakeState(state);
            }};
  }

  static void AddParameter(AnalyticsManager::Parameters& parameters, std::string key, std::string value) {
    if (!parameters.emplace(key, std::move(value)).second) throw ArgumentError("The parameter is taken.", key);
  }
  void LogAnalytic(std::string_view name, AnalyticsManager::Parameters parameters) const {
    AddParameter(parameters, "scheduleID", this->UniqueID());
    AddParameter(parameters, "ltEventType", this->ConfigID());
    _analyticsManager->LogAnalytic(name, parameters);
  }

  Maybe<AnalyticsManager> _analyticsManager;
  LTEventState _currentState = LTEventState::Initializing;
  DESCRIBE(Priority)
};
