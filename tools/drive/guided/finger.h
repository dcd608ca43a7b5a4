#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/run/lifetime.h"
#include "engine/core/values/values.h"

class Object;
class Script;

// One finger on the screen, and what it can get at. Places are in the world; every gesture is made of real touches.
class Finger {
 public:
  // Whether it looks at the very pixel that it will tap. The keeper doesn't: the friendship levels are fitted to its
  // games (docs/economy.md), and each touch that changes makes other games of them.
  static inline bool IsCareful = false;

  explicit Finger(Script& script) : _script(script) {}

  static bool IsOnScreen(Vector2 place, float margin = 0);  // a share of the width
  static bool IsInWorld(const Object& object);              // not in a window, nor in the HUD
  static bool Reaches(const Object& object);                // its middle isn't covered by anything else
  static Vector2 PlaceOf(const Object& object);
  static std::optional<Vector2> FreePlaceOn(const Object& object);        // its middle, or a part that nothing covers
  static std::vector<Handle<Object>> FindShown(const std::string& path);  // all whose paths end like this
  static Handle<Object> FindReachable(const std::string& path);
  static bool AnswersQuestion(const Object& button);  // then whoever taps it reads first, or isn't heard
  static constexpr double ReadingTime = 1;

  void Tap(Vector2 place);
  bool TapIfReachable(const std::string& path);
  void Rub(Vector2 place, double longest = 2.5, const std::function<bool()>& isEnough = {});
  void Carry(Vector2 from, Vector2 to);                            // up out of its list first
  bool ScrollTo(const Handle<Object>& entry, const Object& list);  // false when it stays out of reach
  bool PanTo(Vector2 place);  // drags the floor; false when that brings it no nearer

 private:
  void Pull(Vector2 start, Vector2 way);  // in pixels
  void Do(const std::string& verb, Vector2 pixel);

  Script& _script;
};
