#pragma once
#include "engine/motion/state_machine.h"
#include "world/view/interfaces/i_zone_action_spot_collect_views.h"
#include "world/view/spots/zone_action_spot_view.h"

class GameServerData;
class TimeManager;

// The donation box with its pile of coins and their count. After a day without a collection it asks for one.
class ZoneActionSpotDonationCollectView : public ZoneActionSpotView, public virtual IZoneActionSpotDonationCollectView {
 public:
  void SetZoneActionSpot(const ZoneActionSpot& spot, Callback<> onComplete) override;
  void PlayCollectAnimation() override;
  bool CheckIfCanMultiply() const override { return _canMultiply; }

  void Initialise(Container& container) override;
  void OnStart() override { UpdateUI(); }
  void OnUpdate() override;

 private:
  void HandleButtonsChanged() override {}  // its controller shows and hides all of it
  void UpdateUI();
  std::string_view PileFor(int32_t coins) const;

  Maybe<const GameServerData> _gameServerData;
  Maybe<TimeManager> _timeManager;
  Handle<Label> _coinText;
  Handle<StateMachine> _coinAnimCtrller;
  float _timer = 0;
  bool _canMultiply = false;
  DESCRIBE_MORE(ZoneActionSpotView, _coinText, _coinAnimCtrller)
};
