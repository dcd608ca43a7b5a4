/*
 * Fills a section with the packs on offer, spread over several frames. Fill gathers them by
 * priority, asks for a view of each listed pack, waits until all requests are answered and then
 * reports that loading is complete. Each run owns a Filling; a forced refresh replaces it, so late
 * views of the old run can't disturb the new one's count.
 */
#include "shop/view/window/bundle_item_section.h"

#include <algorithm>

#include "shop/model/shop_manager.h"
#include "shop/view/packs/dynamic_shop_pack_view_factory.h"

void BundleItemSection::Initialise(Container& container) {
  ShopSection::Initialise(container);
  _shopManager = &container.Get<ShopManager>();
  _shopManager->OnForceRefresh.Add<&BundleItemSection::ForceRefresh>(*this);
}

void BundleItemSection::OnStart() { BeginFilling(); }

void BundleItemSection::ForceRefresh() {
  if (_filling) BeginFilling();  // else its tab hasn't been shown yet
}

void BundleItemSection::BeginFilling() {
  // Replacing the old Filling first cuts off its callbacks before the entries are cleared.
  _filling = std::make_unique<Filling>();
  _spawnIn->DestroyChildren();
  _fill.Stop();
  _fill = Start(Fill());
}

Task BundleItemSection::Fill() {
  const Packs packs = GatherPacks();
  _header->SetActive(false);
  int32_t created = 0;
  for (const auto& [priority, pack] : packs) {
    if (Lists(*pack.Definition)) {
      RequestView(pack, created++);
      SetShown(true);
      co_await NextFrame();
    }
    co_await NextFrame();
  }
  while (_filling->Awaited > 0) co_await NextFrame();
  LoadingComplete = true;
  SetShown(created > 0);
}

BundleItemSection::Packs BundleItemSection::GatherPacks() const {
  Packs packs;
  for (const RewardTypes type : _rewardTypes) {
    const bool mayRotate = type == RewardTypes::RandomPool || type == RewardTypes::Bundle;
    // Checked before the packs are read, so that IsItsTurn is asked about an up-to-date rotation.
    if (mayRotate) _shopManager->CheckBundleRotation();
    const std::string group = mayRotate && RestrictPackGroup ? PackGroup : "";
    for (const ShopPackInstance& pack : _shopManager->GetAvailablePackData(type, group))
      if (!mayRotate || _shopManager->IsItsTurn(*pack.Definition)) packs.emplace(pack.Definition->OrderPriority, pack);
    if (type == RewardTypes::SC) _shopManager->UpdateCurrencyBundles();
  }
  return packs;
}

bool BundleItemSection::Lists(const ShopPackDefinition& pack) const {
  return pack.PopupType == 0 && (!RestrictPackGroup || pack.PackGroup == PackGroup);
}

void BundleItemSection::RequestView(const ShopPackInstance& pack, int32_t place) {
  ++_filling->Awaited;
  const auto arrive = [this, place](const Handle<IShopPackView>& view) {
    // A view that couldn't be made counts as answered too, or Fill would wait for it forever.
    --_filling->Awaited;
    if (view) PlaceView(view->GetTransform(), place);
  };
  auto& factory = GetContainer().Get<DynamicShopPackViewFactory>();
  factory.CreateView(pack.Definition->InShopPrefabID, pack, *_spawnIn, {*_filling, arrive});
}

// A template that had to be loaded may come after one that was asked for later.
void BundleItemSection::PlaceView(Object& view, int32_t place) {
  std::vector<int32_t>& arrived = _filling->Arrived;
  // Arrived holds the places of the views already here in rising order, so the point of insertion
  // is also the sibling index. With places 0 and 2 here, place 1 goes in at index 1, between them.
  const auto inserted = arrived.insert(std::ranges::upper_bound(arrived, place), place);
  view.SetSiblingIndex(static_cast<int32_t>(inserted - arrived.begin()));
}
