#pragma once
#include <cstdint>

#include "engine/scene/objects/object.h"

// A thing of the sanctuary that has its place among the others in what lies over what.
struct ISortableGameObject {
  virtual ~ISortableGameObject() = default;
  virtual int32_t SortOrder() const = 0;
  virtual Object& Transform() const = 0;
};
