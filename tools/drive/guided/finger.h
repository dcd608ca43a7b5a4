#pragma once
#include <string>
#include <vector>

#include "engine/core/lifetime.h"
#include "engine/core/values.h"

class Object;
class Script;

// One finger on the screen, and what it can get at. Places are in the world; every gesture is made of real touches.
class Finger {
 public:
  explicit Finger(Script& script) : _script(script) {}

  static bool IsOnScreen(Vector2 place);
  static bool IsInWorld(const Object& object);  // not in a window, nor in the HUD
  static bool Reaches(const Object& object);    // its middle isn't covered by anything else
  static Vector2 PlaceOf(const Object& object);
  static std::vector<Handle<Object>> FindShown(const std::string& path);  // all whose paths end like this
  static Handle<Object> FindReachable(const std::string& path);

  void Tap(Vector2 place);
  bool TapIfReachable(const std::string& path);
  void Rub(Vector2 place);
  void Carry(Vector2 from, Vector2 to);  // up out of its list first
  bool PanTo(Vector2 place);             // drags the floor; false when no floor can be seen

 private:
  void Do(const std::string& verb, Vector2 pixel);

  Script& _script;
};
