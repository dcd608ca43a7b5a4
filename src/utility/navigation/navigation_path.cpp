#include "utility/navigation/navigation_path.h"

#include "engine/core/errors.h"
#include "engine/core/text.h"

Vector2Int NavigationPath::PeekDestination() const {
  if (_path.empty()) throw OutOfRangeError("index");
  return _path.back();
}

void NavigationPath::StripLastPoint() {
  if (_path.empty()) throw OutOfRangeError("index");
  _path.pop_back();
}

std::string NavigationPath::ToString() const {
  std::string text = "FullPath: ";
  for (const GridPosition cell : _path) text += cell.ToString() + ",";
  return text;
}
