#pragma once
#include <cstdint>

#include "dogs/view/interfaces/i_dog_view.h"
#include "utility/scene/i_sortable_game_object.h"

class FurnitureLocation;
struct IFurnitureItemView;

// A dog's place on the zone's grid. While it walks, the view follows the model by itself.
struct IDogViewWorld : virtual IDogView, virtual ISortableGameObject {
  virtual bool IsWalking() const = 0;
  virtual bool IsOnScreen() const = 0;
  virtual void SetGridPosition(Vector2Int cell) = 0;
  // Without the piece or its view the dog stays where it is, and is on no furniture any more.
  virtual void SetPositionOnFurniture(Handle<FurnitureLocation> furnitureLocation,
                                      Handle<IFurnitureItemView> furnitureItemView, int32_t spotID) = 0;
};
