/*
 * Gets furniture and puts it to use, in three activities that share the game's furniture
 * inventory. Building picks the cheapest recipe whose outcome isn't in the house yet, buys its
 * materials and crafts it at the workshop. Decorating and Papering split the inventory by ID
 * prefix: plain pieces are carried to a free cell, while wallpapers and floorings are put up from
 * their own tabs.
 */
#include "tools/drive/keeper/activities/building.h"

#include <algorithm>

#include "content/rows/items/recipe.h"
#include "crafting/model/workshop_recipe_manager.h"
#include "engine/core/data/text.h"
#include "tools/drive/keeper/activities/shopping.h"
#include "world/controller/coordinate_calculator.h"
#include "world/model/furniture_categories.h"
#include "world/model/map_manager.h"

using namespace Sight;

namespace {

constexpr const char *Wallpaper = "Wall_", *Flooring = "Floor_";  // how their IDs begin
constexpr int32_t Never = std::numeric_limits<int32_t>::max();

bool IsBought(const Recipe& recipe) { return Visit::Game().RecipeData.IsRecipePurchased(recipe.ID); }

bool IsInTheHouse(const std::string& furnitureID) {
  const GameServerData& game = Visit::Game();
  for (const ZoneMap& zone : game.ZoneData.ZoneMaps) {
    for (const auto& paper : zone.Wallpapers)
      if (paper->Value() == furnitureID) return true;
    for (const auto& piece : zone.Furniture)
      if (piece->FurnitureID == furnitureID) return true;
  }
  return game.FurnitureInventory.GetCount(furnitureID) > 0;
}

// With its plan and its materials; none for what isn't wanted or can't be had.
std::optional<int32_t> PriceOf(const Recipe& recipe) {
  if (!Visit::Game().RecipeData.IsRecipeUnlocked(recipe.ID) || IsInTheHouse(recipe.Outcome)) return std::nullopt;
  const auto materials = Shopping::PriceOf(Shopping::MissingFor(recipe, 1));
  if (!materials) return std::nullopt;
  // With materials at 40, crafting at 10 and a plan at 100, this is 150, or 50 once the plan is
  // bought.
  return *materials + recipe.CraftPrice + (IsBought(recipe) ? 0 : recipe.Price);
}

// Another one for each number, so that the house fills evenly.
Vector2 FreePlace(std::size_t number) {
  // With 250 free cells, the numbers 0 to 3 give indexes 0, 101, 202 and 53, so neighbouring
  // numbers land far apart in the list.
  constexpr std::size_t Stride = 101;
  const std::vector<Vector2Int> cells = Find<MapManager>()->GetFreeCells(BlockingLevel::Furniture);
  return Find<CoordinateCalculator>()->CoordToWorldPosition(cells.at(number * Stride % cells.size()), true);
}

}  // namespace

// Half, so that there are savings for the kitchen's recipes.
bool Building::Do() { return _visit.IsLeaving && !_visit.HasDone("build") && BuildCheapest(_visit.HouseBudget() / 2); }

bool Building::BuildCheapest(int32_t budget) {
  const auto bench = Find<WorkshopRecipeManager>();
  if (!bench->IsQueueEmpty()) return false;
  // If nothing can be had, min still returns a recipe, priced at Never, and the comparison with
  // the budget turns it away.
  const Recipe& cheapest =
      *std::ranges::min(bench->Recipes(), {}, [](auto one) { return PriceOf(*one).value_or(Never); });
  if (PriceOf(cheapest).value_or(Never) > budget) return false;
  // Must stay the same word that Do asks HasDone about.
  _visit.Say("build");
  Build(cheapest);
  return true;
}

int32_t Building::MaterialsNeeded() {
  int32_t sum = 0;
  for (const Recipe* recipe : Find<WorkshopRecipeManager>()->Recipes())
    if (!IsInTheHouse(recipe->Outcome))
      for (const RecipeIngredient& material : recipe->Ingredients) sum += material.ItemCount;
  return sum;
}

void Building::Build(const Recipe& recipe) {
  const auto& kinds = FurnitureCategories::Tabs;  // the workshop has no tab for all of them
  // The tab number is one less than the kind's place in Tabs: a kind at index 3 opens
  // Book/Tab/Tab2.
  const std::string tab = Format("Book/Tab/Tab{0}", {std::ranges::find(kinds, recipe.ItemType) - kinds.begin() - 1});
  // Materials are bought before the workshop is opened, and a step that fails ends the attempt.
  if (!Shopping(_visit).Buy(Shopping::MissingFor(recipe, 1))) return;
  if (!_visit.Tap("ZoneView/OPEN_WORKSHOP") || !_visit.Tap(tab)) return;
  if (!IsBought(recipe) && !_visit.Tap(recipe.ID + "/LockedPanel/BuyButton")) return;
  if (_visit.Tap(recipe.ID + "/Piece")) _visit.Tap("CraftButton");
}

bool Decorating::Do() {
  for (const std::string& id : PiecesInStore()) {
    if (!_visit.IsFirstTime("place " + id)) continue;
    // The place is worked out once, when the lambda is made, so the target stays put however often
    // PanTo asks for it.
    if (_visit.PanTo([place = FreePlace(_visit.Deeds().size())] { return place; }) && _visit.Tap("DecorateButton"))
      Place(id);
    return true;
  }
  return false;
}

std::vector<std::string> Decorating::PiecesInStore() {
  std::vector<std::string> pieces;
  for (const auto& [id, count] : Visit::Game().FurnitureInventory)
    if (!id.starts_with(Wallpaper) && !id.starts_with(Flooring)) pieces.push_back(id);
  return pieces;
}

void Decorating::Place(const std::string& furnitureID) {
  const auto cells = Finger::FindShown(Format("FurnitureListItem({0})", {furnitureID}));
  // PlaceOf is read after Reach, as reaching the cell may move it.
  if (!cells.empty() && _visit.Reach(cells.front())) _visit.Guided.PlaceFurniture(Finger::PlaceOf(*cells.front()));
}

bool Papering::Do() {
  const InventoryData& news = Visit::Game().Inventory;
  // Floors get their turn in this call if no wallpaper was tried.
  return (news.NewWallpaperAdded && PutUpNewest(Wallpaper, "Tabs/Walls")) ||
         (news.NewFloorAdded && PutUpNewest(Flooring, "Tabs/Floors"));
}

bool Papering::PutUpNewest(const std::string& kind, const std::string& tab) {
  std::string newest;
  // The last match stands, so newest rests on the order in which the inventory lists its items.
  for (const auto& [id, count] : Visit::Game().FurnitureInventory)
    if (id.starts_with(kind)) newest = id;
  if (newest.empty() || !_visit.IsFirstTime("put up " + newest)) return false;
  if (_visit.Tap("DecorateButton") && _visit.Tap(tab)) _visit.Tap(Format("FurnitureListItem({0})", {newest}));
  return true;
}
