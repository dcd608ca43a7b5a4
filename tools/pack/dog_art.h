#pragma once
#include <cstdint>
#include <filesystem>
#include <string>
#include <vector>

#include "engine/core/values/values.h"

// Paints the parts of a rig once for each dog, in its own colours, markings and clothes, so that the
// game only places finished pictures. The cat and the emotes have rigs of the same kind.

struct PaintedPicture {
  std::string name;  // under which the skeleton asks for it: "DOG005/torso-low.sit"
  std::string svg;   // a whole document; one pixel is one unit of the rig
  int32_t width, height;
  Vector2 pivot;  // part of the size, from the lower left corner
};

struct PaintedFigure {
  std::string id;                        // "DOG001"
  std::string skeleton;                  // the text that SkeletonData::Parse reads in the game
  std::vector<PaintedPicture> pictures;  // all that it can show, and no others
};

// All figures of a rig's folder: dogs/rig.json, dogs/parts/*.svg and dogs/dogs.json. Without a list
// of figures there is one, named after the folder.
std::vector<PaintedFigure> PaintFigures(const std::filesystem::path& folder);
std::filesystem::path FigureListIn(const std::filesystem::path& folder);
