#pragma once
#include <map>
#include <string>
#include <vector>

#include "drawing.h"
#include "engine/draw/atlas.h"

// Lays pictures onto pages and describes where they are.
//
//   atlas.Add({.Name = "btn-primary"}, picture, AtlasBuilder::Beyond::Edge);
//   atlas.Build("ui", files);   // "ui.atlas", "ui-0.page", …
//
// The game loads a page with the first picture on it that it shows. So a large picture has one for itself, unless it
// is a frame that stretches; small ones share theirs, to be drawn together.
class AtlasBuilder {
 public:
  // What the pixels just outside a picture are: its own edge again, what the drawing has there (for
  // pieces that meet their neighbours), or its other side (for tiles).
  enum class Beyond { Edge, Drawing, OtherSide };

  // `sprite` brings the name, pivot, border and scale.
  void Add(AtlasSprite sprite, const Picture& drawn, const Area& area, Beyond beyond);
  void Add(AtlasSprite sprite, const Picture& drawn, Beyond beyond = Beyond::Edge) {
    Add(std::move(sprite), drawn, {0, 0, drawn.Width, drawn.Height}, beyond);
  }

  void Build(const std::string& name, std::map<std::string, std::string>& files);

 private:
  struct Piece {
    AtlasSprite sprite;
    Picture pixels;  // with its surroundings
    std::size_t page = 0;
  };
  std::vector<Piece> _pieces;
};
