#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/touch/touch.h"

// The taps in a row, by all fingers. They tell of the next one whether it is meant, or only the next of many.
//
//   row.Add(touch);  // as it is pressed: fills in its TappedSince, IsHasty and ClearedAt
class TapRow {
 public:
  void Add(Touch& touch);
  void SetClicked(const Touch& touch, const Object& button);
  void TakeBack(const Touch& touch);  // it was no tap

  // Where those of the last second or so were, but for those on what has this path, or lies below it.
  std::vector<Vector2> Places(std::string_view otherThan) const;

 private:
  struct Tap {
    Vector2 Place;  // on the screen
    double Time;
    Handle<Object> On;         // what it was to click
    double Since;              // its TappedSince
    double StayedSince;        // the same for who taps here next: they have chosen it, wherever they came from
    bool IsReturn = false;     // its finger was here before a tap elsewhere
    std::string Clicked = "";  // the path of who got the click
  };
  void GoOnTo(double now);

  std::vector<Tap> _taps;
  double _relief = 0, _clearedAt = 0;
};
