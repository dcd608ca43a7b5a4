#pragma once
#include "engine/draw/draw_list.h"

// The side from which a picture fills. The last two turn around its middle and begin at the top.
enum class FillFrom : int32_t { Left, Right, Bottom, Top, Clockwise, CounterClockwise };

// Lays pictures into a draw list. Each call adds one piece; rectangles and points are in the space
// that `Place` leads from.
//
//   Brush brush{list, {layer, order, z}, Owner().World()};
//   brush.Tint = _color;
//   brush.PaintSliced(rect, *_panel);
struct Brush {
  DrawList& List;
  DrawOrder Order;
  Affine Place;
  Color Tint;
  DrawState State;  // clip, mask, shine and light; the picture is set by each call
  Blend Mode = Blend::Normal;

  void Paint(const Sprite& sprite) const;  // as large as it is, its pivot at the origin
  void PaintStretched(const Rect& area, const Sprite& sprite) const;
  // Corners as they are, edges stretched one way, the middle both ways.
  void PaintSliced(const Rect& area, const Sprite& sprite, float borderScale = 1) const;
  // Repeated at its own size from the lower left corner. `shift` moves the pattern, by 1 for a whole
  // picture: that scrolls it.
  void PaintTiled(const Rect& area, const Sprite& sprite, Vector2 shift = {}) const;
  // A part of the stretched picture; amounts outside 0 to 1 are clamped.
  void PaintFilled(const Rect& area, const Sprite& sprite, FillFrom from, float amount) const;

  void PaintRectangle(const Rect& area) const;
  void PaintGlow(float radius) const;  // lamplight, from the origin to nothing at its radius
  // All around a circle up to a distance from its middle: what closes over the screen.
  void PaintOutside(Vector2 middle, float radius, float reach) const;

 private:
  struct Ring {
    float radius, alpha;
  };
  void PaintRings(Vector2 middle, std::initializer_list<Ring> rings, uint32_t steps) const;  // around the circle
};
