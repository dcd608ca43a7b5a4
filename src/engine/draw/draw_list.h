#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <span>
#include <vector>

#include "engine/core/values/affine.h"
#include "engine/core/values/values.h"
#include "engine/draw/sprite.h"

// Everything that a camera shows in a frame, sorted and sent in as few batches as possible. Whoever
// draws adds pieces in the order of the hierarchy, in any sorting order:
//
//   list.Begin();
//   Brush{list, {layer, order, z}, Owner().World()}.Paint(*sprite);      // brush.h
//   camera.Draw(list);                                                   // camera_view.h
//
// Positions are world positions.

// What lies over what: a higher layer, then a higher order, then a lower z, then what was added later.
struct DrawOrder {
  int32_t Layer = 0, Order = 0;
  float Z = 0;
};

struct Vertex {
  Vector2 Position;
  Vector2 Uv;                        // 0 to 1, from the upper left corner of the texture
  uint32_t Color = 0xFFFFFFFF;       // see Pack
  int16_t Growth = 0, Softness = 0;  // of a letter's edge, in 64ths of a pixel on its page
};

enum class Blend : uint8_t { Normal, Add };
// A colour as vertices have it: multiplied by its alpha. What is added to the picture rather than laid
// over it differs in the colour only, so both share a batch.
uint32_t Pack(const Color& color, Blend blend = Blend::Normal);

// A light band that crosses whatever is drawn with it: `Middle` lies on its line, `Across` leads from
// there to where it has faded, in the world.
struct Shine {
  Vector2 Middle, Across;
  float Amount = 1;  // 0 shows nothing
};

// Shows pieces only where a sprite lies, or only where it doesn't (a hole in a dark layer). The sprite
// is stretched over the area, nine-sliced if it has a border.
struct Mask {
  std::shared_ptr<const Sprite> Shape;  // none: the whole area
  Rect Area;
  Affine Place;  // from the area's space to the world; may be turned
  bool IsInverse = false;
  float BorderScale = 1;
  std::optional<float> Cutoff;  // shows all where the sprite is this solid, nothing elsewhere
};

// What neighbours must have in common to go into one batch, except for the light.
struct DrawState {
  const Texture* Picture = nullptr;       // none: plain colour
  int32_t Clip = 0, Mask = 0, Shine = 0;  // from AddClip, AddMask, AddShine; 0: none
  float Light = 0;                        // how much the room's light counts: 1 for the room, a third for dogs
};

class DrawList {
 public:
  void Begin();  // empties the list, which keeps its memory

  Color Light;          // the light over the room, white by day
  int32_t Layers = -1;  // a bit for each layer that is drawn; a group counts by its own

  // For the pieces that name them, until the next Begin.
  int32_t AddClip(const Rect& world);  // nothing shows outside; upright, cut at whole pixels
  int32_t AddMask(const Mask& mask);
  int32_t AddShine(const Shine& shine);

  // Until the next Begin, even if whoever shows it ends before the list is drawn.
  void Keep(const std::shared_ptr<const Texture>& texture);

  // What is added until the group ends has one place among the others; orders inside the group only
  // count among themselves. Groups may hold groups.
  void BeginGroup(const DrawOrder& order);
  void EndGroup();

  // Room for corners, to be filled before anything else is added. Quads go around: lower left, lower
  // right, upper right, upper left. Triangles count the vertices of their own piece from 0.
  std::span<Vertex> AddQuads(const DrawOrder& order, const DrawState& state, int32_t count);
  struct Triangles {
    std::span<Vertex> Vertices;
    std::span<uint32_t> Indices;
  };
  Triangles AddTriangles(const DrawOrder& order, const DrawState& state, int32_t vertices, int32_t indices);

  // What was added last fills the view: whatever turns out to lie below it isn't drawn.
  void HideBelow() { _pieces.back().hidesBelow = true; }

  void Arrange();  // sorts it and fills the batches; drawing it does so

 private:
  friend class Renderer;

  struct Piece {
    DrawState state;
    int32_t firstVertex, vertices;
    int32_t firstIndex, indices;  // of triangles; quads have none of their own
    int32_t next;                 // in its group, or -1
    bool hidesBelow = false;
  };
  struct Item {  // a piece, or a group with its pieces in order
    uint64_t layerAndOrder, depthAndTime;
    int32_t first, last;
    friend auto operator<=>(const Item&, const Item&) = default;
  };
  struct Group {
    DrawOrder order;
    std::size_t firstItem;
  };
  struct Batch {
    DrawState state;
    uint32_t firstIndex, indices;
  };

  Item ItemOf(const DrawOrder& order, int32_t first, int32_t last);
  Piece& AddPiece(const DrawOrder& order, const DrawState& state, int32_t vertices);
  void Append(const Piece& piece);
  void ApplyLight();

  std::vector<Vertex> _vertices;
  std::vector<uint32_t> _triangles;
  std::vector<Piece> _pieces;
  std::vector<Item> _items;
  std::vector<Group> _groups;
  uint32_t _time = 0;

  std::vector<Rect> _clips;
  std::vector<Mask> _masks;
  std::vector<Shine> _shines;
  std::vector<std::shared_ptr<const Texture>> _kept;

  bool _isArranged = false;
  std::vector<uint32_t> _indices;
  std::vector<Batch> _batches;
};
