/*
 * Plays a live stream by plain search. Pack fills the food and toy slots from the unlocked items;
 * BestMove and MoveFor both hand requests to BestFor, which tries every cell of the tray, and a
 * pat, on every relevant dog and keeps the move of the highest worth.
 */
#include "tools/drive/stream_player.h"

#include <algorithm>

#include "dogs/model/dog_item_manager.h"
#include "economy/model/inventory_item_extensions.h"
#include "livestream/model/live_stream_executor.h"

namespace StreamPlayer {
namespace {

std::vector<InventoryItem> Choose(const DogItemManager& catalogue, DogItemTypes type, int32_t slots, Purse purse) {
  DogItemManager::Items rows;
  std::ranges::copy(catalogue.GetUnlockedItemsOfType(type), std::back_inserter(rows));
  std::erase_if(rows, [](const DogItem* row) { return row->Category.empty(); });
  // The ID settles equal prices, so the choice doesn't depend on the catalogue's order.
  std::ranges::sort(rows, {}, [](const DogItem* row) { return std::tie(row->DefaultCostSC, row->ID); });
  if (purse == Purse::Large) std::ranges::reverse(rows);
  std::vector<InventoryItem> items;
  std::vector<std::string> shapes;
  while (std::ssize(items) < slots) {
    // Takes the first row of a category not chosen yet, or simply the first one left when all are
    // used. With A and B of one category, C of another, in rising price, three slots get A, C, B.
    auto next = std::ranges::find_if(rows, [&](auto row) { return std::ranges::count(shapes, row->Category) == 0; });
    if (next == rows.end()) next = rows.begin();
    // Throws when there are fewer rows than slots. The reference is to the item and not to the
    // vector's element, so it outlives the erase below.
    const DogItem& row = *rows.at(next - rows.begin());
    items.emplace_back(row.ID, 1);
    shapes.push_back(row.Category);
    rows.erase(next);
  }
  return items;
}

// The most that one move meets of these requests.
std::optional<Move> BestFor(Container& scene, const LiveStreamDataInstance& stream,
                            const std::vector<const LiveStreamRequest*>& requests) {
  using enum LiveStreamActionType;
  // An item that meets one request is worth 4, as much as a pat that meets four. Pats are tried
  // last and a tie keeps the earlier move, so a pat needs five to win.
  constexpr int32_t ItemToPat = 4;
  const std::vector<InventoryItem> tray = stream.Selected->GetSelectedItems();
  const std::vector<std::string>& dogs = stream.GetRelevantDogs();
  const auto& catalogue = scene.Get<DogItemManager>();
  std::optional<Move> best;
  int64_t most = 0;
  // The cell one past the tray stands for the pat.
  for (std::size_t cell = 0; cell <= tray.size(); ++cell) {
    const bool isPat = cell == tray.size();
    const InventoryItem item = isPat ? InventoryItem() : tray[cell];
    // Relies on the tray listing food before toys: with 2 foods among 5 items, cells 0 and 1 feed,
    // 2 to 4 are toys and 5 is the pat.
    const auto action = isPat ? Pat : cell < stream.Selected->SelectedFood.size() ? Feed : Toy;
    for (int32_t dog = 0; dog < std::ssize(dogs); ++dog) {
      // A negative TargetDog accepts any dog. The item has to match all the expected properties,
      // not just some.
      const auto isMet = [&](const LiveStreamRequest* request) {
        return Accepts(request->ActionType, action) && (request->TargetDog < 0 || request->TargetDog == dog) &&
               InventoryItemExtensions::MatchPropsToItem(item, request->ExpectedProperties, catalogue) ==
                   request->ExpectedProperties;
      };
      const int64_t worth = std::ranges::count_if(requests, isMet) * (isPat ? 1 : ItemToPat);
      // As most starts at 0, a move that meets nothing is never taken and the result stays empty.
      if (worth <= most) continue;
      most = worth;
      best = Move{dogs[dog], isPat ? std::nullopt : std::optional(cell)};
    }
  }
  return best;
}

}  // namespace

LiveStreamPlayerSelected Pack(Container& scene, const LiveStreamDataInstance& stream, Purse purse) {
  const auto& catalogue = scene.Get<DogItemManager>();
  return {.SelectedFood = Choose(catalogue, DogItemTypes::Food, stream.Config.FoodSlots, purse),
          .SelectedToys = Choose(catalogue, DogItemTypes::Toy, stream.Config.ToySlots, purse)};
}

std::optional<Move> BestMove(Container& scene, const LiveStreamDataInstance& stream) {
  std::vector<const LiveStreamRequest*> requests;
  for (const auto& active : scene.Get<LiveStreamExecutor>().ActiveRequests()) requests.push_back(active->Request.get());
  return BestFor(scene, stream, requests);
}

std::optional<Move> MoveFor(Container& scene, const LiveStreamDataInstance& stream, const LiveStreamRequest& request) {
  return BestFor(scene, stream, {&request});
}

}  // namespace StreamPlayer
