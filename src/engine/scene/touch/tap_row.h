#pragma once
#include <span>
#include <string>
#include <vector>

#include "engine/scene/touch/touch.h"

// The taps in a row, by all fingers. They tell of the next one whether it is meant, or only the next of many.
//
//   row.Add(touch);  // as it is pressed: fills in its TappedSince, IsHasty and ClearedAt
class TapRow {
 public:
  void Add(Touch& touch);
  void SetInVain(const Touch& touch);  // it gave no click
  void TakeBack(const Touch& touch);   // it was no tap

  std::vector<Vector2> Places(std::span<const std::string> otherThan) const;  // as Touches::LatestTaps

 private:
  struct Tap {
    Vector2 Place;  // on the screen
    double Time;
    Handle<Object> On;      // what it is to click
    std::string Path;       // of that, which may be gone by the next tap
    double Since;           // its TappedSince
    double StayedSince;     // the same for who taps here next: they have chosen it, wherever they came from
    bool IsReturn = false;  // its finger was here before a tap elsewhere
    bool IsInVain = false;  // nothing there takes clicks, or it gave none
  };
  void GoOnTo(double now);
  bool IsTappingOn(const Tap& next) const;

  std::vector<Tap> _taps;
  double _relief = 0, _clearedAt = 0;
};
