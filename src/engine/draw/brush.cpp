/*
 * Turns sprites, rectangles and rings into vertices of a DrawList. A paint call works out corners
 * in the space of its area, asks the list for room, and fills it through a Pen, which applies the
 * brush's Place and the packed colour. For sprites, Layout leads from one point, 0 to 1 over the
 * whole sprite, to both its place in the area and its spot on the page. The room must be filled
 * before the list is asked again, as more vertices may move the memory.
 */
#include "engine/draw/brush.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace {

constexpr float Pi = 3.14159265f;

// A corner of a shape before it is placed: where it lies, and what the picture shows there.
struct Corner {
  Vector2 position, uv;
};

// How the whole of a sprite, 0 to 1 from the lower left corner, lies in an area and on its page.
struct Layout {
  // With 10 of empty margin and then 80 of picture in a width of 100, part.x is 0.1 and part.width
  // 0.8.
  Layout(const Sprite& sprite, const Rect& stretchedOver)
      : area(stretchedOver),
        part{sprite.Drawn.x / sprite.Size.x, sprite.Drawn.y / sprite.Size.y, sprite.Drawn.width / sprite.Size.x,
             sprite.Drawn.height / sprite.Size.y},
        uv(sprite.Uv()) {}

  Vector2 PositionOf(Vector2 at) const { return {area.x + at.x * area.width, area.y + at.y * area.height}; }
  // The height is turned over, since a page counts from its top. A point outside part isn't
  // clamped but lands equally far outside uv, which PaintStretched needs for its rim.
  Vector2 UvOf(Vector2 at) const {
    return {uv.x + (at.x - part.x) / part.width * uv.width, uv.MaxY() - (at.y - part.y) / part.height * uv.height};
  }
  Corner At(Vector2 at) const { return {PositionOf(at), UvOf(at)}; }

  Rect area, part, uv;
};

struct Pen {
  Affine place;
  uint32_t color;

  void Put(Vertex& vertex, const Corner& corner) const { vertex = {place * corner.position, corner.uv, color}; }
  void PutQuad(Vertex* corners, const Corner& low, const Corner& high) const {
    Put(corners[0], low);
    Put(corners[1], {{high.position.x, low.position.y}, {high.uv.x, low.uv.y}});
    Put(corners[2], high);
    Put(corners[3], {{low.position.x, high.position.y}, {low.uv.x, high.uv.y}});
  }
};

DrawState Showing(const Sprite& sprite, const Brush& brush) {
  // The state holds a bare pointer, so the list has to share ownership of the page until its next
  // Begin.
  brush.List.Keep(sprite.Page);
  DrawState state = brush.State;
  state.Picture = sprite.Page.get();
  return state;
}

// A convex shape of up to eight corners, in parts of the whole sprite.
struct Polygon {
  // Add doesn't check for room. A cut gives a convex shape one more corner at most, so a rectangle
  // cut twice has up to six.
  std::array<Vector2, 8> corners;
  std::size_t count = 0;

  void Add(Vector2 corner) { corners[count++] = corner; }

  // What lies to the left of a line through the middle.
  Polygon LeftOf(Vector2 direction) const {
    const auto side = [&](Vector2 at) { return direction.x * (at.y - 0.5f) - direction.y * (at.x - 0.5f); };
    Polygon kept;
    for (std::size_t i = 0; i < count; ++i) {
      const Vector2 from = corners[i], to = corners[(i + 1) % count];
      const float before = side(from), after = side(to);
      // A corner on the line is kept here, and the strict comparisons below see no crossing there,
      // so it isn't added twice. From 3 to -1, the crossing lies 3 / 4 of the way.
      if (before >= 0) kept.Add(from);
      if ((before > 0 && after < 0) || (before < 0 && after > 0))
        kept.Add(from + (to - from) * (before / (before - after)));
    }
    return kept;
  }
};

// The part of a turn around the middle that begins at the top; one way is clockwise, the other not.
std::array<Polygon, 2> Sector(const Rect& part, float amount, FillFrom way) {
  const float side = way == FillFrom::Clockwise ? 1 : -1, turn = amount * 2 * Pi;
  // Each line keeps what lies to its left; clockwise, start points down and keeps the right half.
  // With an amount of 0.25, end points right and keeps the upper half, so together they leave the
  // upper right quarter.
  const Vector2 start{0, -side}, end{std::sin(turn), side * std::cos(turn)};
  Polygon whole;
  for (const Vector2 corner :
       {Vector2{part.x, part.y}, {part.MaxX(), part.y}, {part.MaxX(), part.MaxY()}, {part.x, part.MaxY()}})
    whole.Add(corner);
  const Polygon firstHalf = whole.LeftOf(start);
  // Cuts leave a convex shape, which a sector beyond half a turn isn't. So 0.75 becomes the whole
  // first half and a quarter from the other one.
  if (amount <= 0.5f) return {firstHalf.LeftOf(end), {}};
  return {firstHalf, whole.LeftOf(start * -1).LeftOf(end)};
}

// One direction of a nine-slice: the borders keep their length, the middle takes the rest.
struct Slices {
  struct Cut {
    float at, placed;  // in the sprite, in the area
    bool isClear = false;
  };
  struct Lengths {
    float start, end, whole;
    float Middle() const { return whole - start - end; }
  };
  Lengths from, to;

  // With borders of 10 in a sprite of 100 and in an area of 200, 50 lands at 10 + 40 / 80 * 180 =
  // 100. Inside the sprite, a border of zero is never divided by.
  float Place(float at) const {
    if (at < from.start) return at / from.start * to.start;
    if (at > from.whole - from.end) return to.whole - (from.whole - at) / from.end * to.end;
    return from.Middle() > 0 ? to.start + (at - from.start) / from.Middle() * to.Middle() : to.start;
  }

  // Around the part of the sprite that isn't empty; its margins may reach beyond the border. Outside lies a rim, over
  // which it fades.
  std::array<Cut, 6> CutsFrom(float first, float last, float rim) const {
    // Clamped to the drawn part, so that the cuts stay in order. If that starts at 20 and the
    // border ends at 10, low is 20 too, and the stripe before it has no width.
    const float low = std::clamp(from.start, first, last), high = std::clamp(from.whole - from.end, low, last);
    // Borders of 50 and 50 leave a sprite of 100 no middle, and Place(50) gives 50. In an area of
    // 200 the second border begins at 150, so the line at 50 is stretched over the gap.
    const bool isAtBorder = high == from.whole - from.end;  // where there may be no middle to stretch
    return {{{first, Place(first) - rim, true},
             {first, Place(first)},
             {low, Place(low)},
             {high, isAtBorder ? to.whole - to.end : Place(high)},
             {last, Place(last)},
             {last, Place(last) + rim, true}}};
  }

  static bool IsThere(const Cut& a, const Cut& b) { return b.placed > a.placed; }
  // PaintSlices takes room for this many stripes and skips by the same IsThere; if they disagreed,
  // it would write past its room or leave corners unset.
  static int32_t Count(const std::array<Cut, 6>& cuts) {
    int32_t count = 0;
    for (std::size_t i = 0; i + 1 < cuts.size(); ++i) count += IsThere(cuts[i], cuts[i + 1]);
    return count;
  }
};

// Without a rim over which they fade, slanting edges would be steps.
bool IsTurned(const Affine& place) { return place.b != 0 || place.c != 0; }
float RimOf(const Sprite& sprite) { return 1.5f / sprite.Scale; }

// The page left out some of it on all sides, so the pixels around the rest are clear.
bool HasMargin(const Sprite& sprite) {
  const float half = 0.5f / sprite.Scale;  // a pixel
  const Rect& drawn = sprite.Drawn;
  return std::min(drawn.x, drawn.y) > half &&
         std::min(sprite.Size.x - drawn.MaxX(), sprite.Size.y - drawn.MaxY()) > half;
}

void PaintSlices(const Brush& brush, const Rect& area, const Sprite& sprite, const Sprite::Edges& from,
                 const Sprite::Edges& to) {
  const float rim = IsTurned(brush.Place) ? RimOf(sprite) : 0;
  const Slices across{{from.left, from.right, sprite.Size.x}, {to.left, to.right, area.width}};
  const Slices up{{from.bottom, from.top, sprite.Size.y}, {to.bottom, to.top, area.height}};
  const auto x = across.CutsFrom(sprite.Drawn.x, sprite.Drawn.MaxX(), rim),
             y = up.CutsFrom(sprite.Drawn.y, sprite.Drawn.MaxY(), rim);

  const Layout layout(sprite, area);
  // Colours are multiplied by their alpha, so 0 neither adds nor covers anything, and the edge
  // fades towards it.
  const Pen pen{brush.Place, Pack(brush.Tint, brush.Mode)}, clear{brush.Place, 0};
  const auto put = [&](Vertex& vertex, const Slices::Cut& right, const Slices::Cut& top) {
    (right.isClear || top.isClear ? clear : pen)
        .Put(vertex, {{area.x + right.placed, area.y + top.placed},
                      layout.UvOf({right.at / sprite.Size.x, top.at / sprite.Size.y})});
  };
  Vertex* next = brush.List.AddQuads(brush.Order, Showing(sprite, brush), Slices::Count(x) * Slices::Count(y)).data();
  for (std::size_t row = 0; row + 1 < y.size(); ++row)
    for (std::size_t column = 0; column + 1 < x.size(); ++column)
      if (Slices::IsThere(x[column], x[column + 1]) && Slices::IsThere(y[row], y[row + 1])) {
        put(*next++, x[column], y[row]);
        put(*next++, x[column + 1], y[row]);
        put(*next++, x[column + 1], y[row + 1]);
        put(*next++, x[column], y[row + 1]);
      }
}

}  // namespace

void Brush::Paint(const Sprite& sprite) const {
  PaintStretched({-sprite.Pivot.x * sprite.Size.x, -sprite.Pivot.y * sprite.Size.y, sprite.Size.x, sprite.Size.y},
                 sprite);
}

void Brush::PaintStretched(const Rect& area, const Sprite& sprite) const {
  const bool isTurned = IsTurned(Place);
  // A turned sprite without a margin gets its fade from clear corners around it, in up to nine
  // quads. With a margin, one quad widened by the rim is enough, because the clear pixels on the
  // page make the fade.
  if (isTurned && !HasMargin(sprite)) return PaintSlices(*this, area, sprite, {}, {});
  const Layout layout(sprite, area);
  const float rim = isTurned ? RimOf(sprite) : 0;
  const Vector2 margin{rim / sprite.Size.x, rim / sprite.Size.y};
  Vertex* const corners = List.AddQuads(Order, Showing(sprite, *this), 1).data();
  Pen{Place, Pack(Tint, Mode)}.PutQuad(corners, layout.At(Vector2{layout.part.x, layout.part.y} - margin),
                                       layout.At(Vector2{layout.part.MaxX(), layout.part.MaxY()} + margin));
}

void Brush::PaintSliced(const Rect& area, const Sprite& sprite, float borderScale) const {
  PaintSlices(*this, area, sprite, sprite.Border, sprite.BorderIn({area.width, area.height}, borderScale));
}

void Brush::PaintTiled(const Rect& area, const Sprite& sprite, Vector2 shift) const {
  const Vector2 size = sprite.Size, start{shift.x - std::floor(shift.x), shift.y - std::floor(shift.y)};
  if (size.x <= 0 || size.y <= 0 || area.width <= 0 || area.height <= 0) return;
  // The first tile starts outside by start, which counts too: 250 / 100 + 0.75 needs 4 tiles, from
  // -75 to 325. Three would end at 225.
  const auto columns = static_cast<int32_t>(std::ceil(area.width / size.x + start.x)),
             rows = static_cast<int32_t>(std::ceil(area.height / size.y + start.y));
  const Pen pen{Place, Pack(Tint, Mode)};
  Vertex* next = List.AddQuads(Order, Showing(sprite, *this), columns * rows).data();
  for (int32_t row = 0; row < rows; ++row)
    for (int32_t column = 0; column < columns; ++column, next += 4) {
      const Rect tile{area.x + (static_cast<float>(column) - start.x) * size.x,
                      area.y + (static_cast<float>(row) - start.y) * size.y, size.x, size.y};
      const Layout layout(sprite, tile);
      // Cutting before the lookup crops the picture instead of squeezing it. If a tile's drawn
      // part lies wholly outside, its corners meet and the quad has no area, but its room is still
      // filled.
      const auto cut = [&](Vector2 at) {  // to the area
        return Vector2{std::clamp(at.x, (area.x - tile.x) / size.x, (area.MaxX() - tile.x) / size.x),
                       std::clamp(at.y, (area.y - tile.y) / size.y, (area.MaxY() - tile.y) / size.y)};
      };
      pen.PutQuad(next, layout.At(cut({layout.part.x, layout.part.y})),
                  layout.At(cut({layout.part.MaxX(), layout.part.MaxY()})));
    }
}

void Brush::PaintFilled(const Rect& area, const Sprite& sprite, FillFrom from, float amount) const {
  amount = std::clamp(amount, 0.f, 1.f);
  const Layout layout(sprite, area);
  const Pen pen{Place, Pack(Tint, Mode)};
  // In parts of the whole picture, margins included: filled by 0.05 from the left, a sprite drawn
  // from 0.1 on shows nothing yet.
  Vector2 low{layout.part.x, layout.part.y}, high{layout.part.MaxX(), layout.part.MaxY()};
  if (from == FillFrom::Clockwise || from == FillFrom::CounterClockwise) {
    for (const Polygon& polygon : Sector(layout.part, amount, from)) {
      const auto corners = static_cast<int32_t>(polygon.count);
      if (corners < 3) continue;
      const auto [vertices, indices] = List.AddTriangles(Order, Showing(sprite, *this), corners, (corners - 2) * 3);
      for (std::size_t i = 0; i < polygon.count; ++i) pen.Put(vertices[i], layout.At(polygon.corners[i]));
      // A fan around corner 0, right for convex shapes: five corners give 0 1 2, 0 2 3 and 0 3 4.
      for (uint32_t i = 0; i < polygon.count - 2; ++i)
        std::ranges::copy(std::array{0u, i + 1, i + 2}, indices.begin() + i * 3);
    }
    return;
  }
  if (from == FillFrom::Left) high.x = std::min(high.x, amount);
  if (from == FillFrom::Right) low.x = std::max(low.x, 1 - amount);
  if (from == FillFrom::Bottom) high.y = std::min(high.y, amount);
  if (from == FillFrom::Top) low.y = std::max(low.y, 1 - amount);
  if (low.x >= high.x || low.y >= high.y) return;
  pen.PutQuad(List.AddQuads(Order, Showing(sprite, *this), 1).data(), layout.At(low), layout.At(high));
}

void Brush::PaintRectangle(const Rect& area) const {
  Pen{Place, Pack(Tint, Mode)}.PutQuad(List.AddQuads(Order, State, 1).data(), {{area.x, area.y}, {}},
                                       {{area.MaxX(), area.MaxY()}, {}});
}

void Brush::PaintGlow(float radius) const { PaintRings({}, {{0, 1}, {radius / 2, 0.3f}, {radius, 0}}, 32); }

void Brush::PaintOutside(Vector2 middle, float radius, float reach) const {
  constexpr float Edge = 1.5f;  // a smooth one, of which nothing is left when the circle has closed
  // A radius of 10 fades in from 8.5 to 10. At 0.6 the edge is cut short, and the middle already
  // has 1 - 0.6 / 1.5 = 0.6 of the tint's alpha.
  const float inner = std::clamp(radius, 0.f, Edge);
  if (radius < reach) PaintRings(middle, {{radius - inner, 1 - inner / Edge}, {radius, 1}, {reach, 1}}, 96);
}

void Brush::PaintRings(Vector2 middle, std::initializer_list<Ring> rings, uint32_t steps) const {
  // Needs at least one ring, or count - 1 wraps around. Three rings of 32 steps take 96 vertices
  // and 2 * 32 * 6 = 384 indices.
  const auto count = static_cast<uint32_t>(rings.size());
  const auto [vertices, indices] = List.AddTriangles(Order, State, static_cast<int32_t>(count * steps),
                                                     static_cast<int32_t>((count - 1) * steps * 6));
  auto vertex = vertices.begin();
  for (const Ring& ring : rings) {
    const Pen pen{Place, Pack(Tint.WithAlpha(Tint.a * ring.alpha), Mode)};
    for (uint32_t step = 0; step < steps; ++step) {
      const float angle = static_cast<float>(step) * 2 * Pi / steps;
      pen.Put(*vertex++, {middle + Vector2{std::cos(angle), std::sin(angle)} * ring.radius, {}});
    }
  }
  auto index = indices.begin();
  for (uint32_t ring = 0; ring + 1 < count; ++ring)
    for (uint32_t step = 0; step < steps; ++step) {
      // The remainder closes the circle: with 32 steps, the last of ring 1 joins a = 63 to b = 32.
      const uint32_t a = ring * steps + step, b = ring * steps + (step + 1) % steps;
      for (const uint32_t corner : {a, b, b + steps, b + steps, a + steps, a}) *index++ = corner;
    }
}
