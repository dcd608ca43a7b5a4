#pragma once
#include "engine/core/values/values.h"
#include "engine/scene/objects/component.h"

enum class Axis : int32_t { X, Y };

// What an element wants of the room that its group gives out, along one axis.
struct Room {
  float Least = 0, Preferred = 0;  // below 0: no word about it
  float Share = 0;                 // of what is left over, compared with its neighbours' shares
};

// Knows how much room it needs: a text, a group. All others want the size that they have.
struct ILayoutElement {
  virtual Room Wanted(Axis axis) const = 0;  // its width is settled before its height is asked for

 protected:
  ~ILayoutElement() = default;
};

// Says what an element wants of its group instead of what it would want by itself.
class LayoutElement : public Component, public ILayoutElement {
 public:
  bool IsIgnored = false;  // keeps its place; the others close up
  Vector2 Least{-1, -1};   // below 0: no word about it
  Vector2 Preferred{-1, -1};
  Vector2 Share{-1, -1};

  Room Wanted(Axis axis) const override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  DESCRIBE(IsIgnored, Least, Preferred, Share)
};

// Gives its element the size that its text or its group wants: a panel that grows with its list.
class ContentSize : public Component {
 public:
  bool Width = false, Height = true;

  void OnEnable() override;
  void OnDisable() override;

 private:
  DESCRIBE(Width, Height)
};
