/*
 * Collects pieces of geometry with a sort key each, then turns them into one index list cut into
 * batches. Adding a piece appends its vertices and an Item; EndGroup sorts the items since
 * BeginGroup, chains their pieces and leaves one Item in their place. Arrange sorts what remains,
 * lights the vertices and walks the chains from the bottom up. Vertices never move to their sorted
 * place, only indices follow the order. Begin must come before the next frame's pieces.
 */
#include "engine/draw/draw_list.h"

#include <algorithm>
#include <bit>

#include "engine/core/log/errors.h"

namespace {

// Whole and broken numbers as unsigned ones of the same order.
uint64_t Rising(int32_t number) { return static_cast<uint32_t>(number) ^ 0x80000000u; }
uint64_t Rising(float number) {
  // Negative numbers have all bits flipped, so that larger ones sink lower; the others get the top
  // bit and lie above them.
  const auto bits = std::bit_cast<uint32_t>(number + 0.f);  // no negative zero
  return bits & 0x80000000u ? ~bits : bits | 0x80000000u;
}

bool ShareBatch(const DrawState& a, const DrawState& b) {
  // Light is left out because ApplyLight has already put it into the vertices.
  return a.Picture == b.Picture && a.Clip == b.Clip && a.Mask == b.Mask && a.Shine == b.Shine;
}

uint32_t Multiply(uint32_t color, uint32_t by) {
  uint32_t product = 0;
  for (int shift = 0; shift < 32; shift += 8)
    product |= ((color >> shift & 0xFF) * (by >> shift & 0xFF) + 127) / 255 << shift;
  return product;
}

}  // namespace

uint32_t Pack(const Color& color, Blend blend) {
  const float alpha = std::clamp(color.a, 0.f, 1.f);
  const auto byte = [](float value) { return static_cast<uint32_t>(std::clamp(value, 0.f, 1.f) * 255 + 0.5f); };
  // Half transparent white gives 0x80808080, or 0x00808080 when added: without alpha it hides
  // nothing below.
  return byte(color.r * alpha) | byte(color.g * alpha) << 8 | byte(color.b * alpha) << 16 |
         (blend == Blend::Normal ? byte(alpha) << 24 : 0);
}

void DrawList::Begin() {
  Light = {};
  _vertices.clear();
  _triangles.clear();
  _pieces.clear();
  _items.clear();
  _groups.clear();
  _clips.clear();
  _masks.clear();
  _shines.clear();
  _kept.clear();
  _time = 0;
  _isArranged = false;
}

int32_t DrawList::AddClip(const Rect& world) {
  _clips.push_back(world);
  // The size after adding is the index plus 1, which leaves 0 for none.
  return static_cast<int32_t>(_clips.size());
}
int32_t DrawList::AddMask(const Mask& mask) {
  _masks.push_back(mask);
  return static_cast<int32_t>(_masks.size());
}
int32_t DrawList::AddShine(const Shine& shine) {
  _shines.push_back(shine);
  return static_cast<int32_t>(_shines.size());
}

void DrawList::Keep(const std::shared_ptr<const Texture>& texture) {
  if (_kept.empty() || _kept.back() != texture) _kept.push_back(texture);
}

DrawList::Item DrawList::ItemOf(const DrawOrder& order, int32_t first, int32_t last) {
  // Z is negated because a lower one lies on top and so must sort later. The time makes keys
  // differ, so equal orders keep the order of adding although std::sort isn't stable.
  return {Rising(order.Layer) << 32 | Rising(order.Order), Rising(-order.Z) << 32 | _time++, first, last};
}

void DrawList::BeginGroup(const DrawOrder& order) { _groups.push_back({order, _items.size()}); }

void DrawList::EndGroup() {
  if (_groups.empty()) throw InvalidOperationError("No group has begun");
  const Group group = _groups.back();
  _groups.pop_back();
  const auto begin = _items.begin() + static_cast<std::ptrdiff_t>(group.firstItem);
  if (begin == _items.end()) return;
  std::sort(begin, _items.end());
  // An item may be an inner group with a chain of its own, so its last piece is tied to the first
  // of the next.
  for (auto item = begin; std::next(item) != _items.end(); ++item) _pieces[item->last].next = std::next(item)->first;
  const Item whole = ItemOf(group.order, begin->first, _items.back().last);
  _items.erase(begin, _items.end());
  _items.push_back(whole);
}

DrawList::Piece& DrawList::AddPiece(const DrawOrder& order, const DrawState& state, int32_t vertices) {
  const auto piece = static_cast<int32_t>(_pieces.size()), firstVertex = static_cast<int32_t>(_vertices.size());
  _items.push_back(ItemOf(order, piece, piece));
  _vertices.resize(_vertices.size() + vertices);
  return _pieces.emplace_back(Piece{state, firstVertex, vertices, 0, 0, -1});
}

std::span<Vertex> DrawList::AddQuads(const DrawOrder& order, const DrawState& state, int32_t count) {
  const Piece& piece = AddPiece(order, state, count * 4);
  return {_vertices.data() + piece.firstVertex, static_cast<std::size_t>(count) * 4};
}

DrawList::Triangles DrawList::AddTriangles(const DrawOrder& order, const DrawState& state, int32_t vertices,
                                           int32_t indices) {
  Piece& piece = AddPiece(order, state, vertices);
  piece.firstIndex = static_cast<int32_t>(_triangles.size());
  piece.indices = indices;
  _triangles.resize(_triangles.size() + indices);
  return {{_vertices.data() + piece.firstVertex, static_cast<std::size_t>(vertices)},
          {_triangles.data() + piece.firstIndex, static_cast<std::size_t>(indices)}};
}

void DrawList::Arrange() {
  // ApplyLight changes the vertices in place; a second run would darken them again.
  if (_isArranged) return;
  if (!_groups.empty()) throw InvalidOperationError("A group hasn't ended");
  _isArranged = true;
  // Rising flipped the layer's top bit, which the 31 masks away: layer 3 is stored as 0x80000003
  // and tests bit 3.
  if (Layers != -1)
    std::erase_if(_items, [this](const Item& item) { return !(Layers >> (item.layerAndOrder >> 32 & 31) & 1); });
  if (!std::is_sorted(_items.begin(), _items.end())) std::sort(_items.begin(), _items.end());
  ApplyLight();
  _indices.clear();
  _batches.clear();
  for (const Item& item : _items)
    for (int32_t piece = item.first; piece >= 0; piece = _pieces[piece].next) Append(_pieces[piece]);
}

void DrawList::Append(const Piece& piece) {
  // Pieces arrive from the bottom up, so all that was gathered until now lies below; only its
  // indices go, its vertices stay.
  if (piece.hidesBelow) {
    _indices.clear();
    _batches.clear();
  }
  if (_batches.empty() || !ShareBatch(_batches.back().state, piece.state))
    _batches.push_back({piece.state, static_cast<uint32_t>(_indices.size()), 0});
  const auto first = static_cast<uint32_t>(piece.firstVertex);
  const std::size_t before = _indices.size();
  if (piece.indices > 0) {
    _indices.resize(before + piece.indices);
    std::transform(_triangles.begin() + piece.firstIndex, _triangles.begin() + piece.firstIndex + piece.indices,
                   _indices.begin() + static_cast<std::ptrdiff_t>(before),
                   [first](uint32_t index) { return first + index; });
  } else {
    _indices.resize(before + piece.vertices / 4 * 6);
    uint32_t* next = _indices.data() + before;
    for (uint32_t corner = first; corner < first + piece.vertices; corner += 4)
      for (const uint32_t offset : {0, 1, 2, 2, 3, 0}) *next++ = corner + offset;
  }
  _batches.back().indices += static_cast<uint32_t>(_indices.size() - before);
}

// In the colours of the corners, so that day and night, room and dogs share their batches.
void DrawList::ApplyLight() {
  if (Light == Color{}) return;
  for (const Piece& piece : _pieces) {
    if (piece.state.Light == 0) continue;
    // An alpha of 1 leaves that of the vertices as it is, so added colours keep their 0.
    const uint32_t light = Pack(Lerp({}, Light, piece.state.Light).WithAlpha(1));
    for (Vertex& vertex : std::span(_vertices).subspan(piece.firstVertex, piece.vertices))
      vertex.Color = Multiply(vertex.Color, light);
  }
}
