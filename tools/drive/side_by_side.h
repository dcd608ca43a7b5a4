#pragma once
#include <vector>

#include "engine/draw/picture.h"

// One white picture with all of these in a row.
Picture SideBySide(const std::vector<Picture>& pictures);
