#pragma once
#include <algorithm>
#include <concepts>
#include <cstdint>
#include <ranges>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"
#include "engine/core/run/lifetime.h"
#include "engine/core/values/random.h"

// What is often done with a list of any kind, and what the game's shared generator draws from one:
//
//   const std::string title = ListExtensions::RandomItem(titles);
//   if (const auto dog = ListExtensions::RandomItem(dogs.GetAllItemsSynchronous())) Greet(*dog);
namespace ListExtensions {

// An item, or what stands for none: T() or, in a list of plain pointers, an empty Maybe.
template <class T>
struct ItemOrNone : std::type_identity<T> {};
template <class T>
struct ItemOrNone<T*> : std::type_identity<Maybe<T>> {};
template <std::ranges::forward_range List>
using ItemOf = typename ItemOrNone<std::ranges::range_value_t<List>>::type;

template <std::ranges::forward_range List>
int32_t CountOf(List&& list) {
  return static_cast<int32_t>(std::ranges::distance(list));
}
template <std::ranges::forward_range List>
decltype(auto) ItemAt(List&& list, int32_t index) {
  return *std::ranges::next(std::ranges::begin(list), index);
}

// Removes an item and gives it back.
template <std::ranges::forward_range List>
std::ranges::range_value_t<List> Pop(List& list, int32_t index) {
  if (index < 0 || index >= CountOf(list)) throw OutOfRangeError("index");
  std::ranges::range_value_t<List> item = std::move(ItemAt(list, index));
  if constexpr (requires { list.RemoveAt(index); })
    list.RemoveAt(index);
  else
    list.erase(std::ranges::next(list.begin(), index));
  return item;
}

template <std::ranges::forward_range List, class Predicate>
ItemOf<List> PopFirstOrDefault(List& list, Predicate predicate) {
  const auto found = std::ranges::find_if(list, predicate);
  if (found == std::ranges::end(list)) return {};
  return Pop(list, static_cast<int32_t>(std::ranges::distance(std::ranges::begin(list), found)));
}

template <class T>
std::string TextOf(const T& item) {
  if constexpr (requires { item.ToString(); })
    return item.ToString();
  else if constexpr (std::convertible_to<const T&, std::string_view>)
    return std::string(std::string_view(item));
  else
    return ToText(item);
}
template <std::ranges::input_range List>
std::string ToString(const List& list, std::string_view separator) {
  std::vector<std::string> parts;
  for (const auto& item : list) parts.push_back(TextOf(item));
  return Join(parts, separator);
}

template <std::ranges::forward_range List>
ItemOf<List> RandomItem(List&& list) {
  if (std::ranges::empty(list)) return {};
  return ItemAt(list, Random::Shared().Range(0, CountOf(list)));
}
template <std::ranges::forward_range List>
ItemOf<List> PopRandom(List& list) {
  if (std::ranges::empty(list)) return {};
  return Pop(list, Random::Shared().Range(0, CountOf(list)));
}
// For values of which none can stand for a missing one: an empty list is an InvalidOperationError.
template <std::ranges::forward_range List>
std::ranges::range_value_t<List> PopRandomStruct(List& list) {
  if (std::ranges::empty(list)) throw InvalidOperationError("List is empty.");
  return Pop(list, Random::Shared().Range(0, CountOf(list)));
}

// The items in another order. Each changes places with any of all, which makes some orders likelier than
// others; the game's odds are known with that.
template <std::ranges::forward_range List>
auto Shuffle(List&& deckList) {
  std::vector<std::ranges::range_value_t<List>> items(std::ranges::begin(deckList), std::ranges::end(deckList));
  for (auto& item : items) std::swap(item, items[Random::Shared().Range(0, CountOf(items))]);
  return items;
}

// So many different ones of the items; all of them, in their order, when there are no more.
template <std::ranges::forward_range List>
auto UniqueRandomItems(List&& list, int32_t count) {
  std::vector<std::ranges::range_value_t<List>> items;
  if (count >= CountOf(list)) {
    items.assign(std::ranges::begin(list), std::ranges::end(list));
    return items;
  }
  std::vector<int32_t> given;
  while (CountOf(given) < count) {
    const int32_t index = Random::Shared().Range(0, CountOf(list));
    if (std::ranges::find(given, index) != given.end()) continue;
    given.push_back(index);
    items.push_back(ItemAt(list, index));
  }
  return items;
}

}  // namespace ListExtensions
