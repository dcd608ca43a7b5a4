#pragma once
#include <memory>
#include <string_view>

#include "dogs/model/dog_model.h"
#include "utility/observable/observable_list.h"

// Dogs, found by their ID, letter case included.
class DogsList : public ObservableList<std::shared_ptr<DogModel>> {
 public:
  std::shared_ptr<DogModel> GetDog(std::string_view dogID) const;  // null when there is none
  bool HasDog(std::string_view dogID) const { return GetDog(dogID) != nullptr; }
  std::unique_ptr<DogsList> Clone() const;  // of every dog
};
