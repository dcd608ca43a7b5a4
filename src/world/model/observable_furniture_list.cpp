/*
 * Hands out the pieces through the interface by which the furniture table attaches a row to each.
 */
#include "world/model/observable_furniture_list.h"

std::vector<Handle<IDBPopulator<FurnitureDefinition>>> ObservableFurnitureList::GetFurnitureDefinitionDBPopulator()
    const {
  std::vector<Handle<IDBPopulator<FurnitureDefinition>>> pieces;
  for (const auto& piece : _items) pieces.emplace_back(piece.get());
  return pieces;
}
