#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/run/task.h"
#include "shop/model/shop_pack_instance.h"
#include "shop/view/window/shop_section.h"

class ShopManager;

// The packs on offer of some kinds of reward, the highest priority first.
class BundleItemSection : public ShopSection {
 public:
  bool RestrictPackGroup = false;
  std::string PackGroup;

  void ForceRefresh();

  void Initialise(Container& container) override;
  void OnStart() override;

 private:
  using Packs = std::multimap<int32_t, ShopPackInstance, std::greater<>>;  // by priority; equal ones as they came

  // One filling. The views that are still on their way end with it.
  struct Filling : Tracked {
    int32_t Awaited = 0;
    std::vector<int32_t> Arrived;  // their places
  };

  void BeginFilling();
  Task Fill();
  Packs GatherPacks() const;
  bool Lists(const ShopPackDefinition& pack) const;
  void RequestView(const ShopPackInstance& pack, int32_t place);
  void PlaceView(Object& view, int32_t place);

  std::vector<RewardTypes> _rewardTypes;
  Maybe<ShopManager> _shopManager;
  std::unique_ptr<Filling> _filling;
  TaskRun _fill;
  DESCRIBE_MORE(ShopSection, _rewardTypes, RestrictPackGroup, PackGroup)
};
