#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/values/affine.h"
#include "engine/draw/picture.h"

// Pixels of a drawing, from its upper left corner.
struct Area {
  int32_t x = 0, y = 0, width = 0, height = 0;
};

// An SVG document that is to become pictures.
class Drawing {
 public:
  // A group with an id that isn't part of another one. The document may hide it (display="none"): that
  // counts for the whole drawing, not for who names the layer.
  struct Layer {
    std::string id;
    std::vector<float> border;  // its data-border: what isn't stretched at the top, right, bottom and left
  };

  explicit Drawing(const std::string& svg);  // throws InvalidDataError
  ~Drawing();

  Vector2 Origin() const { return _origin; }  // where the drawing's own (0, 0) lies, from the upper left corner
  const std::vector<Layer>& Layers() const { return _layers; }
  Area AreaOf(const std::string& layer) const;  // as far as there is anything

  // An area of the drawing, enlarged or shrunk; with only these layers, if any are named.
  Picture Draw(const std::vector<std::string>& layers, const Area& area, double zoom = 1) const;
  // All of it laid over a picture: `place` leads from the drawing's pixels to the picture's.
  void DrawOver(Picture& picture, const Affine& place, const Color& tint,
                const std::vector<std::string>& layers = {}) const;
  // One layer made to fill an area of a picture, as the game does it: only what lies between its borders stretches.
  void StretchOver(Picture& picture, const std::string& layer, const Area& area, float zoom, const Color& tint) const;
  Area Whole() const { return {0, 0, _width, _height}; }

 private:
  struct Handle;
  Picture Draw(const std::vector<std::string>& layers, const Affine& place, int32_t width, int32_t height) const;

  std::unique_ptr<Handle> _handle, _layersHandle;  // the same with no layer hidden
  int32_t _width, _height;
  Vector2 _origin;
  std::vector<Layer> _layers;
};

// Leaves only the shape, in one dark colour.
void MakeSilhouette(Picture& picture);
