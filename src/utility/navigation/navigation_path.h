#pragma once
#include <cstddef>
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/values/values.h"
#include "utility/navigation/grid_position.h"

// The cells of a way, for a walker who takes one after the other.
class NavigationPath {
 public:
  template <class Cell>
  explicit NavigationPath(const std::vector<Cell>& cells) : _path(cells.begin(), cells.end()) {}

  int32_t Length() const { return static_cast<int32_t>(_path.size()); }
  bool HasNextPoint() const { return _currentIndex < _path.size(); }
  Vector2Int GetNextPoint() { return HasNextPoint() ? _path[_currentIndex++] : Vector2Int(); }
  Vector2Int PeekDestination() const;  // throws OutOfRangeError when there is none

  void AppendPoint(Vector2Int point) { _path.push_back(point); }
  void PrependPoint(Vector2Int point) { _path.insert(_path.begin(), point); }  // the walker's place in the list stays
  void StripLastPoint();

  std::string ToString() const;

 private:
  std::vector<Vector2Int> _path;
  std::size_t _currentIndex = 0;
};
