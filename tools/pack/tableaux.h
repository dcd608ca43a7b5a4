#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "bundle_pictures.h"
#include "dog_art.h"
#include "engine/core/data/described.h"

// Pictures that are composed like a scene on a stage: a background, and figures and drawings before it.
//
//   {"Name": "Supper", "Behind": "Story_Kitchen", "View": [220, 520, 1000], "Things": [
//     {"Is": "DOG001", "Does": "Item/Eat", "At": [640, 1420], "Scale": 2}, {"Is": "Prop_Bowl", "At": [980, 1440]}]}
class Tableaux {
 public:
  // The list's own file and the drawings that it shows.
  static std::vector<std::filesystem::path> SourcesOf(const std::filesystem::path& assets, const std::string& list);

  Tableaux(const std::filesystem::path& assets, const std::string& list);  // throws InvalidDataError

  // Each as NAME, on a page of its own, and with a SmallSide also as NAME_Small. Throws InvalidDataError.
  void AddTo(BundlePictures& pictures, const std::vector<PaintedFigure>& figures) const;

 private:
  struct Thing {
    // A drawing: "oven", with its folder "ui/parts", some of its layers "oven#base Active", or "emoji/carrot".
    // Or, if it does something, a figure.
    std::string Is;
    std::string Does;  // an animation, as it is after `Time` seconds
    float Time = 0.5f;
    std::vector<std::string> Skins = {"01"};
    std::string On;  // a bone of the figure before it, from which `At` then counts
    // Where its own (0, 0) lies, or the middle of an emoji or of the first layer; in the background's pixels, y down.
    std::vector<float> At;
    std::vector<float> Size;  // to which a layer with a border is stretched; Scale is then that of the border
    float Scale = 1;
    float Turn = 0;  // degrees, clockwise
    bool IsFlipped = false;
    bool Shines = false;  // the light leaves it as it is
    std::string Tint;     // multiplies it, in place of the light
    DESCRIBE(Is, Does, Time, Skins, On, At, Size, Scale, Turn, IsFlipped, Shines, Tint)
  };
  struct Tableau {
    std::string Name, Behind;
    std::vector<float> View;       // left, top and width of the part of the background that is shown
    std::string Light = "FFFFFF";  // multiplies the background, and less strongly the things
    std::vector<Thing> Things;     // from back to front
    DESCRIBE(Name, Behind, View, Light, Things)
  };
  struct List {
    int32_t Side = 0, SmallSide = 0;    // their width in pixels
    int32_t Height = 0;                 // if they aren't square
    std::vector<std::string> Drawings;  // patterns: where they are looked for
    std::vector<Tableau> Pictures;
    DESCRIBE(Side, SmallSide, Height, Drawings, Pictures)
  };

  Picture Draw(const Tableau& tableau, const std::vector<PaintedFigure>& figures, int32_t side) const;
  void DrawOver(Picture& picture, const Thing& thing, const Affine& place, const Color& tint) const;
  std::string ReadDrawing(const std::string& name) const;

  std::filesystem::path _assets, _file;
  List _list;
  std::map<std::string, std::filesystem::path> _drawings;
};
