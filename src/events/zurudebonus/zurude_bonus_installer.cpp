/*
 * Makes the event's components known by type and defines its two installers. The controller
 * installer names the interfaces that go with the config, and the view installer binds the factory
 * for reward stubs.
 */
#include "events/zurudebonus/zurude_bonus_installer.h"

#include "engine/scene/files/component_types.h"
#include "events/common/event_installer.h"
#include "events/common/view/event_view_installer.h"
#include "events/zurudebonus/controller/zurude_bonus_event_config.h"
#include "events/zurudebonus/view/claimable_rewards_view.h"
#include "events/zurudebonus/view/zurude_bonus_ui_view.h"

class ControllerInstaller_ZurudeBonusEvent
    : public EventInstaller<ZurudeBonusEventConfig, IClaimableRewardsModel, IProvideEventCurrency,
                            IEventScheduleDataAccess, IRemainingTimeProvider, IProvideEventContract> {};

class ViewInstaller_ZurudeBonusEvent : public EventViewInstaller {
 public:
  // ClaimableRewardsView takes this factory from its container for each reward in OnCreate, so it
  // must be bound before that view is created.
  void Install(Container& scene) override { BindViewFactory<ClaimableRewardStub>(scene, _rung); }

 private:
  Template _rung;
  DESCRIBE(_rung)
};

void AddZurudeBonusComponents() {
  ComponentTypes::Add<ControllerInstaller_ZurudeBonusEvent, ViewInstaller_ZurudeBonusEvent>();
  ComponentTypes::Add<ZurudeBonusEventConfig, ZurudeBonusUIView, ClaimableRewardsView, ClaimableRewardStub>();
}
