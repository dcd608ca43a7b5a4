#pragma once
#include <optional>

#include "engine/core/run/container.h"
#include "engine/core/values/random.h"
#include "events/jigsaw/model/i_raffle_display_data_provider.h"
#include "events/jigsaw/model/raffle_data.h"

class IRewardManager;
class ShopManager;
struct IManipulateEventCurrency;

// Sells tickets for coupons, and draws and pays their prizes. While it is active the packs of its big prizes are on
// sale, and it notices prizes that come by other ways.
//
//   if (const auto ticket = _raffle.PurchaseRaffleTicket()) Show(ticket->Rewards);
class RaffleManager : public Tracked, public IRaffleDisplayDataProvider {
 public:
  struct Ticket {
    std::vector<RewardBundleItem> Rewards;  // paid already, and not shown; a pool's are several
    bool IsRepeatable = false;
  };

  explicit RaffleManager(Container& container);

  const RaffleTuningData& TuningData() const { return _masterData.TuningData; }
  RaffleSaveData& SaveData() const { return _masterData.SaveData; }
  TimeSpan RaffleStartDelay() const { return TuningData().RaffleStartDelayTimeSpan(); }
  bool RaffleDisabled() const { return TuningData().Disabled; }
  bool ShouldShowRaffleAttention() const;

  void Activate(bool firstOpen);  // the first time forgets earlier purchases of its packs
  void Deactivate();

  // None, and no charge, with too few coupons or nothing left to win.
  std::optional<Ticket> PurchaseRaffleTicket() { return PurchaseRaffleTicket(TuningData().CouponCost); }
  std::optional<Ticket> PurchaseRaffleTicket(int32_t coupons);

  int32_t GetItemCount() const override { return static_cast<int32_t>(TuningData().Items.size()); }
  RewardBundleItem GetItem(int32_t index) const override;
  bool GetItemSoldout(int32_t index) const override;
  float GetRaffleCost(int32_t raffleCount) const override;
  bool CanAffordRaffle(int32_t raffleCount) const override;

 private:
  bool HasPackInShop(const RaffleItem& item) const;
  std::optional<int32_t> PullItem();
  Ticket Win(int32_t index);
  void HandleReward(const RewardBundleItem& reward);
  void IncrementAndUpdateSoldout(int32_t index);

  Container& _container;
  RaffleMasterData& _masterData;
  IRewardManager& _rewardManager;
  IManipulateEventCurrency& _coupons;
  ShopManager& _shopManager;
  Random _random;
  bool _active = false;
};
