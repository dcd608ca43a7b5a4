/*
 * Prepares a stream over several calls and then starts it. Do picks the kind of stream, packs a
 * bag that fits its slots, reserves the contents and buys what the shop has. Only when all of it
 * is owned does it fill the slots on the screen. When something is still missing it returns false
 * with the reservation in place, so that other activities get their turn, and the next call works
 * everything out anew.
 */
#include "tools/drive/keeper/activities/streaming.h"

#include <algorithm>

#include "content/rows/items/dog_item.h"
#include "content/rows/items/recipe.h"
#include "crafting/model/grocery_manager.h"
#include "dogs/model/dog_item_manager.h"
#include "engine/core/data/text.h"
#include "livestream/model/live_stream_level_manager.h"
#include "livestream/model/live_stream_power_level_manager.h"
#include "tools/drive/keeper/activities/baking.h"
#include "tools/drive/keeper/activities/shopping.h"

using namespace Sight;

namespace {

// Of different shapes as far as they go, and otherwise in their order.
std::vector<std::string> Choose(std::vector<std::string> items, int32_t slots) {
  // For two slots and the items A, B and C, of which A and B are round and C is square, the choice
  // is A and C. With a third slot B follows. Items without a shape count as repeats, and too few
  // items give a shorter list.
  std::vector<std::string> shapes;
  std::vector<std::string> chosen, others;
  for (std::string& id : items) {
    // Looked up before the next line moves the ID away.
    const std::string& shape = Find<DogItemManager>()->GetItem(id)->Category;
    (shape.empty() || std::ranges::count(shapes, shape) > 0 ? others : chosen).push_back(std::move(id));
    shapes.push_back(shape);
  }
  chosen.insert(chosen.end(), others.begin(), others.end());
  chosen.resize(std::min<std::size_t>(chosen.size(), slots));
  return chosen;
}

}  // namespace

bool Streaming::Do() {
  const auto levels = Find<LiveStreamLevelManager>();
  const bool isBoss = IsReadyForBoss();
  // At level 4 the deed is called "stream for level 5", so the one after a rise in level is a deed
  // of its own.
  const std::string deed = isBoss ? Format("stream for level {0}", {Visit::Game().SanctuaryData.Level + 1}) : "stream";
  const bool isDue = _visit.IsDayForStreams() && (isBoss || _visit.IsLastOfDay());
  // Cleared before the first return, so that a reservation from an earlier call doesn't stay when
  // no stream is due.
  _visit.Reserved.clear();
  if (!isDue || _visit.HasDone(deed)) return false;
  const auto streams = isBoss ? std::vector{levels->GetAvailableBossLevel()} : levels->GetAvailableGrindLevels();
  const auto bag = streams.empty() ? std::nullopt : Pack(*streams.front());
  if (!bag) return false;

  _visit.Reserved = bag->All;
  if (Provide(*bag)) return true;
  // Provide also returns false when it can't buy what is missing, so that alone doesn't mean that
  // the bag is full.
  if (std::ranges::any_of(bag->All, [](const auto& item) { return Visit::Owned(item.first) < item.second; }))
    return false;
  _visit.Say("pack to " + deed);
  const bool isPacked = _visit.Tap("LiveStreamButton") && _visit.Tap(isBoss ? "BossCard/Go" : "GrindCard/Tea") &&
                        FillSlots("Treats", bag->Treats) && FillSlots("Toys", bag->Toys);
  // The deed is named only after the start button was tapped. An attempt that gets stuck while
  // packing is thus not taken for a stream.
  if (isPacked && _visit.Hand.TapIfReachable("StartButton")) _visit.Say(deed);
  return true;
}

bool Streaming::IsReadyForBoss() const {
  const auto levels = Find<LiveStreamLevelManager>();
  return levels->HasAvailableBossLevel() && Find<LiveStreamPowerLevelManager>()->CalculateTotalPowerLevel() >=
                                                levels->GetCurrentRecommendedScoreRange().IntendedLevel;
}

std::optional<Streaming::Bag> Streaming::Pack(const LiveStreamDataInstance& stream) {
  std::vector<std::string> treats, toys;
  // The order matters to Choose: among equal shapes own recipes go before tins, and cheap toys
  // before dear ones.
  for (const Recipe* recipe : Baking::OwnRecipes()) treats.push_back(recipe->Outcome);
  treats.emplace_back(Shopping::Tin);
  // The list is a copy, so sorting it leaves the one of the shop as it was.
  auto shelf = Find<GroceryManager>()->GetUnlockedToys();
  std::ranges::sort(shelf, {}, &DogItem::DefaultCostSC);
  for (const DogItem* toy : shelf) toys.push_back(toy->ID);

  const LiveStreamLevelConfig& rules = stream.Config;
  Bag bag{.Treats = Choose(treats, rules.FoodSlots), .Toys = Choose(toys, rules.ToySlots)};
  // Each slot needs an item of its own, so a stream with three slots for toys is given up when
  // only two are unlocked.
  if (std::ssize(bag.Treats) < rules.FoodSlots || std::ssize(bag.Toys) < rules.ToySlots) return std::nullopt;
  for (const std::string& id : bag.Treats) bag.All[id] = rules.ItemsRequiredPerFoodSlot;
  for (const std::string& id : bag.Toys) bag.All[id] = rules.ItemsRequiredPerToySlot;
  return bag;
}

// True when it went shopping, which it does once the oven's part is there.
bool Streaming::Provide(const Bag& bag) {
  Visit::Counts missing;
  for (const auto& [id, count] : bag.All)
    if (Visit::Owned(id) < count) missing[id] = count - Visit::Owned(id);
  // A single missing item that the shop doesn't sell leaves this empty, and then nothing is bought
  // yet. The coins must also cover the whole list, not just a part of it.
  const auto price = Shopping::PriceOf(missing);
  if (missing.empty() || !price || *price > Visit::Coins()) return false;
  _visit.Say("shop for a stream");
  _visit.PayForCare([&] { Shopping(_visit).Buy(missing); });
  return true;
}

bool Streaming::FillSlots(const std::string& row, const std::vector<std::string>& items) {
  // Slots count from 0, so the first treat goes to Treats/Row/Slot0. Each needs two taps, one on
  // the slot and one on the item in the picker.
  for (std::size_t slot = 0; slot < items.size(); ++slot)
    if (!_visit.Tap(Format("{0}/Row/Slot{1}", {row, slot})) ||
        !_visit.Tap("Picker/List/Viewport/Content/" + items[slot]))
      return false;
  return true;
}
