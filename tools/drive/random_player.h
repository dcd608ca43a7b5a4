#pragma once
#include <map>
#include <optional>
#include <set>
#include <span>
#include <string>
#include <vector>

#include "engine/core/values/random.h"
#include "engine/core/values/values.h"

class Object;

// Thinks of what a restless player might do next, as lines of a script. It looks at the scenes, but changes
// nothing, and so its lines show the same again without it.
//
//   for (const std::string& line : player.NextAction()) script.Do(line);
class RandomPlayer {
 public:
  using Lines = std::vector<std::string>;

  explicit RandomPlayer(int32_t seed) : _random(seed) {}

  Lines NextAction();  // throws when there has been nothing to touch for minutes
  Lines NextTouch();   // one of the fingers alone
  Lines Finish();      // mends what it has broken, and wants the game to go on
  std::string Summary() const;

 private:
  struct Action {
    int32_t Weight;
    Lines (RandomPlayer::*Play)();
  };
  static std::span<const Action> AllActions();  // touches first
  Lines Choose(std::span<const Action> actions);
  Lines Recover();
  Lines Tap();
  Lines TapTwice();
  Lines TapAnywhere();
  Lines Hold();
  Lines Drag();
  Lines Pinch();
  Lines TwoFingers();
  Lines Wheel();
  Lines GoBack();
  Lines PressKey();
  Lines Type();
  Lines Wait();
  Lines GoAway();
  Lines JumpClock();
  Lines SwitchServer();
  Lines Restart();

  enum class Gesture { Tap, Drag };
  std::optional<Vector2> FindTarget(Gesture gesture);
  std::optional<Vector2> FindOn(const Object& touchable, const Object& handler, Gesture gesture);
  Vector2 Target(Gesture gesture);
  Vector2 Anywhere();

  Random _random;
  std::map<std::string, int32_t> _touches;  // how often, by the path of who has answered
  std::set<std::string> _scenes;
  int32_t _actionsWithoutTarget = 0, _actionsOutside = 0;
  bool _isServerOn = true;
};
