#pragma once
#include <filesystem>

#include "atlas_builder.h"
#include "bundle_rules.h"
#include "dog_art.h"
#include "engine/motion/skeleton.h"

// A figure at a moment of an animation. What it lacks, animation or bone, is an InvalidDataError.
class PosedFigure {
 public:
  PosedFigure(const PaintedFigure& figure, const std::vector<std::string>& skins, const std::string& animation,
              float time);

  Affine Bone(const std::string& name);
  void DrawOver(Picture& picture, const Affine& place,
                const Color& light = {});  // `place` leads from the rig to the pixels

 private:
  const PaintedFigure& _figure;
  Skeleton _skeleton;
};

// The parts from which the game puts a figure together.
void AddParts(const PaintedFigure& figure, float scale, AtlasBuilder& atlas);

// The whole figure as one picture.
void AddPortrait(const PaintedFigure& figure, const PortraitRule& rule, const std::filesystem::path& assets,
                 AtlasBuilder& atlas);
