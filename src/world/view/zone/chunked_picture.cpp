/*
 * Puts a large background together from a grid of equally large sprites. Load requests them all,
 * each is added as it arrives, and OnDraw paints those that the camera sees, so the picture fills
 * up in any order. If asked to, it paints the whole grid twice more, mirrored at the left and
 * right edges.
 */
#include "world/view/zone/chunked_picture.h"

#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/scene/drawing/painter.h"

void ChunkedPicture::Initialise(Container& container) { _assetBundleManager = &container.Get<AssetBundleManager>(); }

void ChunkedPicture::Load(const std::string& bundle, const std::string& name, Vector2Int chunks,
                          const Callback<>& onEach) {
  for (int32_t column = 0; column < chunks.x; ++column)
    for (int32_t row = 0; row < chunks.y; ++row) {
      const auto take = [this, column, row, onEach](Asset<Sprite> picture) {
        if (picture) Add({{column, row}, std::move(picture)});
        // Called for a missing chunk too, so a caller can count up to chunks.x * chunks.y.
        onEach();
      };
      // Names count from one, column first, with two digits: column 0, row 2 ends in "01x03".
      const std::string chunk = name + Format("{0:00}x{1:00}", {column + 1, row + 1});
      _assetBundleManager->GetAssetFromBundleAsync<Sprite>(bundle, chunk, {*this, take}, true);
    }
}

void ChunkedPicture::Add(Chunk chunk) {
  if (chunk.picture->Scale != 1)
    Log::Error("WARNING: Background Chunk " + chunk.picture->Name + " is not set to 1 pixel per unit");
  // One size serves the whole grid, for placing as well as for the mirror edge.
  _chunkSize = chunk.picture->Size;
  _columns = std::max(_columns, chunk.place.x + 1);
  _chunks.push_back(std::move(chunk));
}

void ChunkedPicture::OnDraw(Painter& painter) {
  Brush brush = painter.MakeBrush(*this, Tint);
  brush.Order.Layer = Layer.Index;
  brush.Order.Order = Order;
  brush.State.Light = Light;
  Paint(brush, painter.View);
  if (!IsMirroredBeyond) return;
  for (const float edge : {0.f, static_cast<float>(_columns) * _chunkSize.x}) {
    // Maps x to 2 * edge - x. With an edge at 2048, a point at 2000 lands on 2096, so the copy
    // joins the original without a seam.
    brush.Place = Owner().World() * Affine::Of({2 * edge, 0}, 0, {-1, 1});
    Paint(brush, painter.View);
  }
}

void ChunkedPicture::Paint(const Brush& brush, const CameraView& view) const {
  for (const auto& [place, picture] : _chunks) {
    const Rect area{static_cast<float>(place.x) * _chunkSize.x, static_cast<float>(place.y) * _chunkSize.y,
                    _chunkSize.x, _chunkSize.y};
    // Mirroring turns a chunk's left corner into its right one, but the middle stays the middle,
    // so the rectangle for the camera test is built around that.
    const Vector2 middle = brush.Place * Vector2{area.x + area.width / 2, area.y + area.height / 2};
    if (view.Sees({middle.x - area.width / 2, middle.y - area.height / 2, area.width, area.height}))
      brush.PaintStretched(area, *picture);
  }
}
