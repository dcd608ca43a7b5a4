#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/core/values/values.h"
#include "tutorial/model/i_guidable_object.h"
#include "ui/i_view.h"

class FurnitureLocation;
class Object;
struct FurnitureDefinition;

// One piece of furniture on the screen. It follows its piece by itself.
struct IFurnitureItemView : virtual IView, IGuidableObject {
  Event<> OnButtonTap;

  virtual int32_t InstanceID() const = 0;
  virtual void LoadFurniture(Maybe<const FurnitureDefinition> row) = 0;  // its art stays; a collectable box pumps
  virtual void SetSelected(bool isSelected) = 0;
  virtual bool CheckWithinBounds(Vector2 world) const = 0;
  virtual void SetSpriteBlocked(bool isBlocked) = 0;
  virtual void RandomDelayPlayAnimation(std::string clip) = 0;
  virtual std::vector<Handle<Object>> DogSpots() const = 0;  // by spot: where a seated dog has its own origin
  virtual std::string ToString() const = 0;
};

struct IFurnitureItemViewFactory {
  virtual ~IFurnitureItemViewFactory() = default;
  // Answers in a later frame, with null when the template is missing. Who has gone by then gets no view made.
  virtual void Create(std::shared_ptr<FurnitureLocation> piece, Callback<Handle<IFurnitureItemView>> onCreated) = 0;
};
