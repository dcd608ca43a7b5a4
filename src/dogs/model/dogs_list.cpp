/*
 * Finds a dog by going through the list in order, and copies the list by calling Clone on each
 * dog.
 */
#include "dogs/model/dogs_list.h"

std::shared_ptr<DogModel> DogsList::GetDog(std::string_view dogID) const {
  const auto found = std::ranges::find(_items, dogID, [](const auto& dog) -> std::string_view { return dog->ID; });
  return found == _items.end() ? nullptr : *found;
}

std::unique_ptr<DogsList> DogsList::Clone() const {
  auto clone = std::make_unique<DogsList>();
  for (const auto& dog : _items) clone->Add(dog->Clone());
  return clone;
}
