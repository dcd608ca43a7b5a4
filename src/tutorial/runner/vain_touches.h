#pragma once
#include <cstdint>
#include <map>
#include <string>

// How often the player has touched the same thing that the hand points at, since the step began. Who gets on does so
// with four touches at most.
//
//   _vainTouches.Add(target);
//   if (_vainTouches.AreEnough()) HelpOn();  // in every frame
class VainTouches {
 public:
  void Add(const std::string& target);
  void Carry(bool isCarrying) { _isCarrying = isCarrying; }  // something out of a drawer, and not back into it
  bool AreEnough();                                          // once the last one has had the time to do something
  void Clear() { _counts.clear(), _touched.clear(); }

 private:
  void WatchFingers();
  void CountLast();

  std::map<std::string, int32_t> _counts;
  std::string _touched;  // last; counts once all fingers are lifted, as they may scroll
  bool _hasMoved = false, _isCarrying = false;
  double _last = 0;
};
