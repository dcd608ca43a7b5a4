#pragma once

class Object;

// What is seen of an item slot: a copy of the template for its kind of reward.
struct IItemSlotRenderer {
  virtual ~IItemSlotRenderer() = default;
  virtual void SetQuantityDisplayed(bool displayed) = 0;
  virtual Object& GetTransform() const = 0;
};
