/*
 * Reads and trims the end of a path, and prints it.
 */
#include "utility/navigation/navigation_path.h"

#include "engine/core/data/text.h"
#include "engine/core/log/errors.h"

Vector2Int NavigationPath::PeekDestination() const {
  // Cells already walked still count, since GetNextPoint only moves an index.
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
