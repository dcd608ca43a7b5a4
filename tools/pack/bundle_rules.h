#pragma once
#include <cstdint>
#include <filesystem>
#include <string>
#include <vector>

#include "engine/core/data/described.h"

// assets/bundles.json: what goes into which content bundle. Paths are below assets/ and may be patterns:
// *, [ab], !(a*), and **/ for any folders.

// Pictures from vector drawings.
struct PictureRule {
  std::string Atlas;               // which ones lie together; named after the bundle unless said otherwise
  std::vector<std::string> From;   // drawings
  std::vector<std::string> Icons;  // or of the emoji set: "gem-stone", "Icon_HardCurrency=gem-stone"
  std::string Name = "{file}";     // {file}, {folder}, {layer}; the same in Atlas
  // "each": one picture for each layer, all of the same size. "cut": the same, each as large as it is.
  // Else the layers that one picture shows ("sky background"); none: all of them.
  std::string Layers;
  std::vector<int32_t> Area;    // x, y, width, height of the part that is taken
  std::vector<int32_t> Chunks;  // columns and rows into which it is cut: NAME01x01 is the lower left one
  // People: POSE_body.svg and POSE_face.svg make one picture POSE. The face's middle from the body's, y up.
  std::vector<int32_t> FaceAt;
  int32_t Fit = 0;            // the longer side in pixels, if not as drawn
  float Scale = 1;            // pixels for one unit of the world
  bool IsAtOrigin = false;    // the drawing's own (0, 0) is its pivot, not its middle
  int32_t Lift = 0;           // its pivot lies so many pixels lower, and so the picture is shown higher
  bool IsSilhouette = false;  // only its shape, dark
  bool IsTile = false;        // repeated without a seam
  bool IsDyeable = false;     // it also comes as NAME-dough and NAME-trim (dye.h)
  DESCRIBE(Atlas, From, Icons, Name, Layers, Area, Chunks, FaceAt, Fit, Scale, IsAtOrigin, Lift, IsSilhouette, IsTile,
           IsDyeable)
};

// A figure of a rig as it stands at a moment.
struct PortraitRule {
  std::string Name;  // {figure}: its id; {name}: the last word of its name
  std::string Animation;
  float Time = 0;
  std::vector<std::string> Skins;
  std::string Around;         // the bone at which the area's (0, 0) lies, and with whose size it grows
  std::vector<int32_t> Area;  // x, y, width, height in the rig's units, y up
  int32_t Fit = 0;            // the longer side in pixels
  bool IsSilhouette = false;
  bool ClosesIn = false;  // the area shrinks around a figure that doesn't fill it
  std::string Behind;     // a drawing; and the part of it that fills the picture, from its upper left corner
  std::vector<int32_t> BehindArea;
  std::vector<std::string> Only;  // these figures, if not all
  DESCRIBE(Name, Animation, Time, Skins, Around, Area, Fit, IsSilhouette, ClosesIn, Behind, BehindArea, Only)
};

struct BundleRule {
  std::string Name;                        // {figure}: a bundle for each of its figures
  std::vector<std::string> Files;          // taken as they are
  std::vector<std::string> Tables, Texts;  // in the forms of assets/tables/README.md
  std::string Furniture;                   // a list of pieces, of which templates are made (furniture_templates.h)
  std::string Stories;                     // a folder of scripts, which are compiled (assets/stories/README.md)
  std::vector<std::string> Fonts;          // found among the system's
  std::string Figures;                     // a rig's folder, or a pattern for several
  bool HasSkeletons = true;                // the figures themselves, not only portraits of them
  std::string Tableaux;   // a list of pictures that are composed of drawings and its figures (tableaux.h)
  float FigureScale = 1;  // pixels for one unit of the rig: 2 where it is shown twice as large
  std::vector<PortraitRule> Portraits;
  std::vector<PictureRule> Pictures;
  DESCRIBE(Name, Files, Tables, Texts, Furniture, Stories, Fonts, Figures, HasSkeletons, FigureScale, Tableaux,
           Portraits, Pictures)
};

struct BundleRules {
  std::vector<BundleRule> Bundles;
  std::vector<std::string> DataFiles;  // what the content server offers beside them, enciphered
  DESCRIBE(Bundles, DataFiles)
};

// The files that a pattern names, sorted.
std::vector<std::filesystem::path> FindFiles(const std::filesystem::path& folder, const std::string& pattern);
