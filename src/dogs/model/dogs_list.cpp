#include "dogs/model/dogs_list.h"

std::shared_ptr<DogModel> DogsList::GetDog(std::string_view dogID) const {
  const auto found = std::ranges::find(_items, dogID, [](const auto& dog) -> std::string_view { return dog->ID; });
  return found == _items.end() ? nullptr : *found;
}
