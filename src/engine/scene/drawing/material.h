#pragma once
#include <string>

#include "engine/scene/drawing/sprite_view.h"

// How a picture in the world is painted, as an asset: materials/NAME.json of a bundle.
//
//   {"Tint": "2E1A14", "Light": 0}
struct Material {
  std::string Tint = "FFFFFF";
  float Light = 1;  // how much of the room's light falls on it

  // The picture stays as clear or solid as it is.
  void ApplyTo(SpriteView& picture) const {
    picture.Tint = Color::TryFromHex(Tint).value_or(Color()).WithAlpha(picture.Tint.a);
    picture.Light = Light;
  }

  static std::string FileOf(const std::string& name) { return "materials/" + name + ".json"; }
  DESCRIBE(Tint, Light)
};
