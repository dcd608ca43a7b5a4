#pragma once
#include "content/rows/rewards/random_pool_reward.h"
#include "content/rows/rewards/reward_bundle.h"
#include "shop/view/packs/bundle_pack_shop_view_small.h"

// A bundle or a lucky dip in full: with its limit, its old price and all that it holds.
class BundlePackShopView : public BundlePackShopViewSmall {
 private:
  using Thread = RandomPoolReward::RandomPoolRewardThread;

  void ShowPack() override;
  void ShowLimit() const;
  void ShowDiscount() const;
  void ShowContents();
  void ShowBundle(Maybe<const RewardBundle> bundle) const;
  void ShowPool(Maybe<const RandomPoolReward> pool) const;
  void ShowThread(const RandomPoolReward& pool, const Thread& thread) const;
  void AddSlot(Object& entry, RewardBundleItem reward) const;

  Handle<Object> _nPerCustomerText, _discount, _zurudeBoy, _limitedBadge;
  Handle<Object> _unitItemParent;
  Template _unitItem;
  Handle<Object> _rpItemParent, _txtRpDesc;  // for draws that may give nothing
  Template _rpItem;
  DESCRIBE_MORE(BundlePackShopViewSmall, _nPerCustomerText, _discount, _unitItemParent, _unitItem, _rpItemParent,
                _rpItem, _txtRpDesc, _zurudeBoy, _limitedBadge)
};
