#pragma once
#include "engine/core/values/values.h"

class Object;
class RectTransform;

// Keeps what layout groups arrange in order. A change of a size, a text or the children marks the
// group; what is marked is laid out once a frame, before it is drawn.
class Layout {
 public:
  static void Mark(const Object& object);  // what it wants of its group, or what it arranges itself, has changed
  static void Update();                    // also for who needs to know new places within the frame

  // An element's part in this: how many components arrange it or its children, and what they did last.
  struct Part {
    int32_t Arrangers = 0;
    bool IsMarked = false, HasChanged = false;
    Vector2 Size;
  };
  static void AddArranger(const Object& object);
  static void RemoveArranger(const Object& object);
  static void Moved(RectTransform& rect);  // perhaps it has another size now
};
