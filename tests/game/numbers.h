#pragma once
#include <map>
#include <string>
#include <type_traits>

#include "content/tables/database_manager.h"
#include "engine/scene/objects/scene.h"

// Numbers of a test's own in the game's tables, so that it holds however the game is balanced:
//
//   UseNumbers(&DatabaseManager::Recipes, &Recipe::Timer, {{"RECIPE_BISCUITS_T0", 60}, {"RECIPE_DONUT_T3", 7200}});
//
// They last as long as this run of the program, and may be given before it has its tables.
template <class Row, class Number>
void UseNumbers(DatabaseTable<Row> DatabaseManager::* table, Number Row::* column,
                const std::map<std::string, std::type_identity_t<Number>>& numbers) {
  auto& tables = Scenes::App().Get<DatabaseManager>();
  auto& rows = tables.*table;
  const auto write = [=, &rows] {  // in place, for those who hold a row already
    for (const auto& [id, number] : numbers) const_cast<Row&>(*rows.GetItemSynchronous(id)).*column = number;
  };
  tables.WhenSetupComplete([=, &rows] { rows.EnsureAssetLoaded(write); });
}
