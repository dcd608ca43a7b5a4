/*
 * Lets a caller reparent and place a figure and choose its animation, without knowing how it is
 * drawn.
 */
#pragma once
#include <string_view>

#include "engine/core/values/values.h"
#include "ui/i_view.h"

class Object;

struct ISpineUIView : virtual IView {
  virtual void SetParent(Object& transform) = 0;
  virtual void SetPostion(Vector2 position) = 0;                  // in the world
  virtual void SetAnimation(std::string_view animationName) = 0;  // looping
};
