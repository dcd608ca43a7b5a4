#pragma once
#include <string>
#include <string_view>

#include "engine/draw/picture.h"

// How the packer stores the pages of atlases: QOI, with the colours already multiplied by alpha. Flat
// art is smaller this way than as PNG, and is read fifteen times as fast.
bool IsPageFile(std::string_view file);
Vector2Int SizeOfPageFile(std::string_view file);  // throws InvalidDataError
Picture ReadPageFile(std::string_view file);       // likewise
std::string WritePageFile(const Picture& picture);
