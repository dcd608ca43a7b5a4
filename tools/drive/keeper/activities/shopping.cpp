/*
 * Turns a list of items and counts into purchases in the shop, and works out beforehand what is
 * missing and what it costs. Buy goes by what is owned and not by the taps it made, so a tap
 * without effect is simply made again, within a limit.
 */
#include "tools/drive/keeper/activities/shopping.h"

#include <algorithm>

#include "content/rows/items/dog_item.h"
#include "content/rows/items/recipe.h"
#include "crafting/model/grocery_manager.h"

using namespace Sight;

Visit::Counts Shopping::MissingFor(const Recipe& recipe, int32_t times) {
  Visit::Counts list;
  for (const auto& [id, count] : recipe.Ingredients)
    if (count * times > Visit::Owned(id)) list[id] = count * times - Visit::Owned(id);
  return list;
}

std::optional<int32_t> Shopping::PriceOf(const Visit::Counts& list) {
  const auto& shelves = Find<GroceryManager>()->GetUnlockedDogItems();
  int32_t price = 0;
  for (const auto& [id, count] : list) {
    const auto item = std::ranges::find(shelves, id, &DogItem::ID);
    // One item that isn't on the shelves leaves the whole list without a price, while an empty
    // list costs 0.
    if (item == shelves.end()) return std::nullopt;
    price += count * (*item)->DefaultCostSC;
  }
  return price;
}

bool Shopping::OpenShelves() {
  constexpr double UntilTheyAreFilled = 2;
  if (!_visit.Tap("ShopButton") || !_visit.Tap("DogItemsTab")) return false;
  _visit.Pause(UntilTheyAreFilled);
  return IsPlayable();  // a new dog may have come
}

bool Shopping::Buy(const Visit::Counts& list) {
  constexpr double BetweenTaps = 0.4;
  if (list.empty()) return true;
  if (!OpenShelves()) return false;
  bool hasAll = true;
  for (const auto& [id, count] : list) {
    // Fixed before the first tap, because the owned number grows with each purchase.
    const int32_t wanted = Visit::Owned(id) + count;
    const auto isMissing = [&] { return Visit::Owned(id) < wanted && PriceOf({{id, 1}}) <= Visit::Coins(); };
    // A tap on a list that still swings back buys nothing.
    for (int32_t taps = 0; taps < 2 * count && IsPlayable() && isMissing(); ++taps)
      if (!_visit.Tap("Entries/" + InventoryItem(id, 1).ToString() + "/BuyButton", BetweenTaps)) break;
    // Falling short of one item doesn't keep the others from being bought.
    hasAll &= Visit::Owned(id) >= wanted;
  }
  // CloseWindows has to stand first: the other way round, a missing item would leave the shop
  // open.
  return _visit.CloseWindows() && hasAll;
}

bool FreeThings::Do() {
  if (!Find<GroceryManager>()->IsFreeItemCollectable() || !_visit.IsFirstTime("take the shop's present")) return false;
  if (Shopping(_visit).OpenShelves()) _visit.Tap("TakeButton");
  return true;
}
