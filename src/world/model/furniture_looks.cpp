/*
 * Keeps looks under weak keys, so an entry doesn't keep its piece alive, and the next Note drops
 * those whose piece is gone.
 */
#include "world/model/furniture_looks.h"

void FurnitureLooks::Note(const std::shared_ptr<const FurnitureLocation>& piece, Look look) {
  std::erase_if(_looks, [](const auto& known) { return known.first.expired(); });
  _looks[piece] = std::move(look);
}

Maybe<const FurnitureLooks::Look> FurnitureLooks::Find(const std::shared_ptr<const FurnitureLocation>& piece) const {
  const auto found = _looks.find(piece);
  return found == _looks.end() ? nullptr : &found->second;
}
