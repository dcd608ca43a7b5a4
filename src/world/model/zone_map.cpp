#include "world/model/zone_map.h"

#include <algorithm>

template <class Predicate>
std::shared_ptr<FurnitureLocation> ZoneMap::FindFurniture(Predicate predicate) const {
  for (const auto& piece : Furniture)
    if (predicate(*piece)) return piece;
  return nullptr;
}

int32_t ZoneMap::GetNextFurnitureID() const {
  int32_t highest = 0;
  for (const auto& piece : Furniture) highest = std::max(highest, piece->InstanceID);
  return highest + 1;
}

std::shared_ptr<FurnitureLocation> ZoneMap::AddFurnitureAtLocation(const std::string& furnitureID,
                                                                   Vector2Int position) {
  const auto piece = std::make_shared<FurnitureLocation>(GetNextFurnitureID(), furnitureID, position);
  Furniture.Add(piece);
  return piece;
}

bool ZoneMap::RemoveFurnitureAtLocation(Vector2Int position, std::string_view expectedID) {
  const auto piece = FindFurniture([&](const FurnitureLocation& other) { return other.Position == position; });
  return piece && (expectedID.empty() || piece->FurnitureID == expectedID) && Furniture.Remove(piece);
}

void ZoneMap::RemoveFurnitureByInstanceID(int32_t instanceID) {
  if (const auto piece = GetFurnitureByInstanceID(instanceID)) Furniture.Remove(piece);
}

std::shared_ptr<FurnitureLocation> ZoneMap::GetFurnitureByInstanceID(int32_t instanceID) const {
  return FindFurniture([&](const FurnitureLocation& piece) { return piece.InstanceID == instanceID; });
}

std::shared_ptr<FurnitureLocation> ZoneMap::GetFurnitureAtLocation(Vector2Int cell) const {
  return FindFurniture([&](const FurnitureLocation& piece) { return piece.IsCellInLocation(cell); });
}

bool ZoneMap::IsOutOfBounds(Vector2Int position) const {
  const Vector2Int size = Definition->GridSize;
  return position.x < 0 || position.y < 0 || position.x > size.x || position.y > size.y;
}
