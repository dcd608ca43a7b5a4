/*
 * Chooses one active pack for each rotation group whenever the rotation time has run out, and
 * marks one of the chosen packs to pop up. RotatingBundles maps a group to its pick, and a slot
 * once filled stays so until the next turn clears it. CheckBundleRotation only writes the mark
 * into BundlePopState; DisplayRotatingPopupPack, called from the set-up, announces it.
 */
#include <algorithm>

#include "app/state/game_local_data.h"
#include "app/time/time_manager.h"
#include "content/tables/constants_manager.h"
#include "engine/core/log/log.h"
#include "engine/core/values/random.h"
#include "shop/model/shop_manager.h"

namespace {

template <class T>
const T& Draw(const std::vector<T>& choices) {
  // The list must not be empty. The result points into it, so it must not outlive the list.
  return choices[Random().Next(static_cast<int32_t>(choices.size()))];
}

}  // namespace

TimeSpan ShopManager::GetBundleRotationTimerRemaining() const {
  // Negative once the time is over. After a refresh at 12:00 with 3600 seconds, 12:20 gives 40
  // minutes and 13:00 gives zero, which isn't due yet.
  return _shopData.LastRotatingBundleRefresh.DateTime().AddSeconds(_constantsManager.Shop.BundleRotationTime) -
         _timeManager.GetTime();
}

// Without the rows there would be nothing to pick until the next turn.
bool ShopManager::IsRotationDue() const {
  return _catalogue.IsLoaded() && GetBundleRotationTimerRemaining() < TimeSpan();
}

bool ShopManager::IsItsTurn(const ShopPackDefinition& pack) const {
  return pack.RotationGroup < 1 || _shopData.RotatingBundles.GetValue(ToText(pack.RotationGroup)) == pack.ID;
}

void ShopManager::CheckBundleRotation() {
  if (!IsRotationDue()) return;
  _shopData.LastRotatingBundleRefresh = _timeManager.GetTime();
  _shopData.RotatingPackSeed = Random().Next();
  // Cleared before the draw, because TrySelectRotatingPack leaves a filled slot as it is.
  _shopData.RotatingBundles.Clear();
  Log::Plain("ShopManager reset rotating packs.");
  PickRotatingPacks();
  if (_shopData.RotatingBundles.Count() > 0) _hasNewStuff = true;
  // Old marks go first, or one on a pack still active would stop TryStartRotatingPopupPack.
  RemoveRotatingPopupPacks();
  TryStartRotatingPopupPack();
}

void ShopManager::PickRotatingPacks() {
  using Group = std::vector<const ShopPackDefinition*>;
  std::vector<Group> groups;  // in the order of their first members
  // Kept in a variable because the groups hold pointers to rows that these instances own.
  const std::vector<ShopPackInstance> candidates = GetAvailablePackData(RewardTypes::Bundle, "rotation");
  for (const ShopPackInstance& candidate : candidates) {
    const ShopPackDefinition& row = *candidate.Definition;
    if (row.RotationGroup < 1) continue;
    // Packs of groups 2, 1, 2 become two lists, the first with two packs. Reading known[0] works
    // because a new list gets its first pack at once.
    const auto group =
        std::ranges::find(groups, row.RotationGroup, [](const Group& known) { return known[0]->RotationGroup; });
    (group == groups.end() ? groups.emplace_back() : *group).push_back(&row);
  }
  for (const Group& group : groups) TrySelectRotatingPack(*Draw(group));
}

void ShopManager::TrySelectRotatingPack(const ShopPackDefinition& row) {
  const std::string group = ToText(row.RotationGroup);
  if (_shopData.RotatingBundles.ContainsKey(group)) return;
  _shopData.RotatingBundles.AddKeyValue(group, row.ID);
  Log::Plain("ShopManager selected rotating pack for group " + group + ": " + row.ID);
}

void ShopManager::RemoveRotatingPopupPacks() {
  if (!HasRows("RemoveRotatingPopupPack()")) return;
  for (const Pack* pack : _catalogue.Live())
    if (pack->Row->RotationGroup > 0) _shopData.BundlePopState.RemoveByKey(pack->Row->ID);
}

// Not beside another offer.
void ShopManager::TryStartRotatingPopupPack() {
  // Any entry of an active pack counts here, whatever its state.
  for (const auto& [id, state] : _shopData.BundlePopState)
    if (IsActive(id)) return;
  std::vector<std::string> picks;
  for (const auto& [group, id] : _shopData.RotatingBundles) picks.push_back(id);
  if (!picks.empty()) _shopData.BundlePopState.SetValue(Draw(picks), 1);
}

void ShopManager::DisplayRotatingPopupPack() {
  // The flag is set even if nothing is shown below, so later calls return here while it stands.
  if (std::exchange(_gameLocalData.HasShownRotatingPackPopup, true)) return;
  for (const SerializableKeyIntPair& offer : _shopData.BundlePopState) {
    const auto isItsPick = [&offer](const auto& pick) { return pick.V == offer.K; };
    // The handler gets its own copy of the id, which stays valid if it changes BundlePopState.
    if (offer.V == 1 && IsActive(offer.K) && std::ranges::any_of(_shopData.RotatingBundles, isItsPick))
      return OnRotatingPopupDisplay(std::string(offer.K));
  }
}
