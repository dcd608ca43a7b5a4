#pragma once
#include <filesystem>

#include "atlas_builder.h"
#include "bundle_rules.h"
#include "dog_art.h"

// The parts from which the game puts a figure together.
void AddParts(const PaintedFigure& figure, AtlasBuilder& atlas);

// The whole figure as one picture.
void AddPortrait(const PaintedFigure& figure, const PortraitRule& rule, const std::filesystem::path& assets,
                 AtlasBuilder& atlas);
