#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/run/callback.h"
#include "engine/draw/sprite.h"
#include "engine/scene/objects/component.h"
#include "engine/scene/objects/sorting_layer.h"

class AssetBundleManager;
struct Brush;
struct CameraView;

// A picture too large for one: it lies in its bundle in pieces of one size, of which only those in sight are
// drawn. "ZONE_GARDEN01x01" is at the lower left, "ZONE_GARDEN02x01" its neighbour to the right.
class ChunkedPicture : public Component {
 public:
  SortingLayer Layer;
  int32_t Order = 0;
  Color Tint;
  float Light = 1;                // how much of the room's light falls on it
  bool IsMirroredBeyond = false;  // a view that is wider than the picture finds its mirror image on either side

  // The answer comes for each piece, also for one that is missing: most strips have gaps.
  void Load(const std::string& bundle, const std::string& name, Vector2Int chunks, const Callback<>& onEach = {});
  Vector2 ChunkSize() const { return _chunkSize; }

  void Initialise(Container& container) override;
  void OnDraw(Painter& painter) override;

 private:
  struct Chunk {
    Vector2Int place;
    std::shared_ptr<const Sprite> picture;
  };
  void Add(Chunk chunk);
  void Paint(const Brush& brush, const CameraView& view) const;

  Handle<AssetBundleManager> _assetBundleManager;
  std::vector<Chunk> _chunks;
  Vector2 _chunkSize;
  int32_t _columns = 0;
  DESCRIBE(Layer, Order, Tint, Light)
};
