#pragma once
#include <set>
#include <string>

#include "app/state/custom_yarn_data.h"

// The stories that couldn't be played in this run of the program. They aren't tried again: a dog that arrives asks for
// its story by itself whenever the sanctuary opens. App-wide.
class BrokenStories {
 public:
  void Add(const CustomYarnData& request) { _requests.insert(request.ToString()); }
  bool Contains(const CustomYarnData& request) const { return _requests.contains(request.ToString()); }

 private:
  std::set<std::string> _requests;
};
