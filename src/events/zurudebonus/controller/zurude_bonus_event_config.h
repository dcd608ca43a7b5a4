#pragma once
#include "engine/scene/objects/scene.h"
#include "events/common/model/i_provide_event_currency.h"
#include "events/core/lt_event.h"
#include "events/zurudebonus/model/i_claimable_rewards_model.h"
#include "events/zurudebonus/model/zurude_bonus_data.h"
#include "shop/model/events/shop_event_overrides.h"

class CommandManager;
struct ICloseRequester;

// The bonus weekend: packs bring points, and points buy the rungs of a ladder, each once. It isn't on the notice board:
// its window opens from the shop's banner, and by itself when a purchase has passed a price.
class ZurudeBonusEventConfig : public LTEvent<ZurudeBonusEventTuningData, ZurudeBonusEventSaveData>,
                               public IClaimableRewardsModel,
                               public IProvideEventCurrency {
 public:
  bool SubtractSpentPoints = false;

  float EventCurrency() const override { return static_cast<float>(Points()); }

  std::vector<std::unique_ptr<IClaimableReward>> GetClaimableItems() const override;
  int32_t GetClaimableItemCount() const override { return static_cast<int32_t>(TuningData().Rewards.size()); }
  bool IsClaimableItemSoldout(int32_t index) const { return SaveData().PurchasedRewards.at(index); }
  bool CanPurchaseClaimableItem(int32_t index) const;
  bool TryPurchaseClaimableItem(int32_t index) override;

  bool DoShowEventBoardAlert() const override { return false; }
  void ForceEnd(Callback<> onComplete) override { onComplete(); }
  void OnDisable() override { RemoveCommand(); }

 private:
  void FirstEnterState(LTEventState, Callback<> onComplete) override { onComplete(); }
  void AwakeState(LTEventState state) override;
  void JoinShop();
  void LeaveShop();
  void AddCommand();
  void RemoveCommand();

  int32_t Points() const;
  void AddPoints(int32_t points);
  void HandleBundleGiven(const ShopPackDefinition& pack);
  bool CheckIfTokensWillMakeItemClaimable(int32_t tokens) const;
  void ClaimReward(int32_t index);

  Task OpenClaimPanelLater();
  void OpenClaimPanel();
  void TakeClaimPanel(const Handle<ICloseRequester>& view, const Handle<Scene>& scene);
  void CloseClaimPanel();

  float _secondsBeforePanelOpen = 1;

  ShopEventOverrides _shopOverrides;
  bool _isInShop = false;                  // what another run has set there is not for this one to undo
  Handle<CommandManager> _commandManager;  // while it has the command
  TaskRun _scheduledOpening;
  bool _sceneOpen = false;  // from the wish for it until it has gone
  Handle<Scene> _scene;
  DESCRIBE_MORE(LTEvent, SubtractSpentPoints, _secondsBeforePanelOpen)
};
