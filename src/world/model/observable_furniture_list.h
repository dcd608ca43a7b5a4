#pragma once
#include <memory>
#include <vector>

#include "utility/observable/observable_list.h"
#include "world/model/furniture_location.h"

// The pieces of furniture of one zone, in the order in which they were placed.
class ObservableFurnitureList : public ObservableList<std::shared_ptr<FurnitureLocation>> {
 public:
  std::vector<Handle<IDBPopulator<FurnitureDefinition>>> GetFurnitureDefinitionDBPopulator() const;
};
