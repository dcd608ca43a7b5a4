#pragma once
#include <string>

#include "engine/outside/files.h"

// The pictures that a share sheet is handed. Each lies in the data folder until the next one takes its place.
namespace ShareFiles {

inline std::string Picture() { return Files::DataFolder() + "/SharePic.png"; }
inline std::string Screenshot() { return Files::DataFolder() + "/ShareShot.png"; }

}  // namespace ShareFiles
