#pragma once
#include "events/core/lt_event.h"
#include "events/noticeboard/controller/i_notice_board_controller.h"
#include "platform/platform_server.h"

// An event whose goals are values of the server's public counters. It is on the notice board while it runs, and its
// end pays, unseen, what was reached and not claimed. The values aren't saved: they are 0 until they are read.
//
//   class FundraiserEvent : public PublicGoalsEvent<FundraiserEventTuningData, FundraiserEventSaveData> { ... };
template <class TTuning, class TSave>
class PublicGoalsEvent : public LTEvent<TTuning, TSave> {
 public:
  // Those of its own run, also when the next has begun. Calls back in every case. Offline, or when the server fails,
  // the values stay as they were last read.
  void UpdateGoalValues(Callback<> onComplete) {
    const auto take = [this, onComplete](const PublicCountersListData& reply) {
      if (!reply.HasErrors())
        for (const auto& [name, counter] : reply.counters) TakeCounter(counter);
      _areValuesRead |= !reply.HasErrors() && !reply.counters.empty();  // offline there are none
      onComplete();
    };
    this->GetContainer().template Get<PlatformServer>().PublicCountersCheckAll({*this, take}, this->GetStartTime());
  }

  bool DoShowEventBoardAlert() const override {
    return this->GetEventState() == LTEventState::Started &&
           (!this->SaveData().FirstOpenComplete || IsRewardAwaitingClaim());
  }
  void ForceEnd(Callback<> onComplete) override { onComplete(); }

 protected:
  virtual void OnStarted() = 0;  // once in each scene
  virtual std::shared_ptr<NoticeBoardWindowController> CreateEventWindowController() = 0;
  virtual void TakeCounter(const PublicCounter& counter) = 0;
  virtual bool IsRewardAwaitingClaim() const = 0;
  virtual void CollectOutstandingGoals() = 0;

 private:
  void FirstEnterState(LTEventState, Callback<> onComplete) override { onComplete(); }
  void AwakeState(LTEventState state) override {
    if (state == LTEventState::Started && !std::exchange(_hasStarted, true)) {  // a developer's clock can go back
      Register();
      OnStarted();
    }
    if (state == LTEventState::Ended) UpdateGoalValues({*this, [this] { Finish(); }});
  }

  void Register() {
    const auto createStub = [this](auto created) {
      created(this->GetContainer().template Get<INoticeBoardStubView::Factory>()());
    };
    const auto createWindow = [this](auto created) { created(CreateEventWindowController()); };
    NoticeBoard().RegisterEvent(this->UniqueID(), this->Priority, {*this, createStub}, {*this, createWindow},
                                [self = Handle(this)] { return self && self->DoShowEventBoardAlert(); });
  }

  // Who comes back without a network is paid on a later visit: until then nobody knows what was reached.
  void Finish() {
    NoticeBoard().DeregisterEvent(this->UniqueID());
    if (!_areValuesRead) return;
    CollectOutstandingGoals();
    this->Complete();
  }

  INoticeBoardController& NoticeBoard() const { return this->GetContainer().template Get<INoticeBoardController>(); }

  bool _hasStarted = false, _areValuesRead = false;
};
