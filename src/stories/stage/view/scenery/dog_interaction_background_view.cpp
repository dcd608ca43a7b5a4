/*
 * Loads a background picture, scales it to the camera's height and paints mirrored copies around
 * it. Initialise must come first, as it finds the sprite view and measures the camera. OnDraw
 * reads picture, tint, layer and light from that view at each drawing, so the copies follow a
 * change without being told.
 */
#include "stories/stage/view/scenery/dog_interaction_background_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/core/run/answer.h"
#include "engine/scene/drawing/camera.h"
#include "engine/scene/drawing/painter.h"

namespace {

constexpr float Overlap = 0.004f;  // of a picture's size: its soft edge lies on its neighbour

}  // namespace

void DogInteractionBackgroundView::Initialise(Container& container) {
  _backgroundImage = Owner().Find("BackgroundImage")->Get<SpriteView>();
  // Size is half the height. It is read once, so a later zoom doesn't change how the next picture
  // is scaled.
  _cameraDefaultSize = 2 * container.Get<Camera>().Size;
}

Task DogInteractionBackgroundView::SetBackground(std::string bundleId, std::string spriteName) {
  const Answer<> done;
  const auto take = [=, this](Asset<Sprite> sprite) {
    if (sprite)
      Show(sprite);
    else
      Log::Warning(
          Format("Unabled to load dog interaction background sprite ({0}) from bundle ({1})", {spriteName, bundleId}));
    // Stands outside the branches, since a missing picture must end the wait in SetBackground,
    // too.
    done();
    OnLoadingComplete(*this);
  };
  GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(bundleId, spriteName, {*this, take});
  co_await done.Arrival();
}

void DogInteractionBackgroundView::Show(SpriteRef sprite) {
  // With a camera Size of 5 the height is 10, so a sprite 20 high gets the scale 0.5.
  Owner().SetLocalScale(_cameraDefaultSize / sprite->Size.y);
  _backgroundImage->Picture = std::move(sprite);
  _backgroundImage->Tint = {};
  _backgroundImage->SetEnabled(true);
}

// The images around it, below the picture itself. Two on either side fill the widest screens.
void DogInteractionBackgroundView::OnDraw(Painter& painter) {
  if (!_backgroundImage->Picture) return;
  Brush brush = painter.MakeBrush(*this, _backgroundImage->Tint);
  brush.Order.Layer = _backgroundImage->Layer.Index;
  brush.State.Light = _backgroundImage->Light;
  const Affine place = brush.Place;
  const Rect bounds = _backgroundImage->LocalBounds();
  const auto turn = [](int32_t step) { return step % 2 == 0 ? 1.f : -1.f; };
  // A mirrored copy is turned about zero, so twice the middle brings it back. For a middle of 1
  // and a width of 10 the picture spans -4 to 6; step 1 shifts by 2 + 9.96, and the copy spans
  // 5.96 to 15.96.
  const auto shift = [&](int32_t step, float middle, float size) {
    return (1 - turn(step)) * middle + static_cast<float>(step) * size * (1 - Overlap);
  };
  // The outer columns come first and the middle row last in each, so nearer copies lie over the
  // edges of farther ones.
  for (const int32_t across : {-2, 2, -1, 1, 0})
    for (const int32_t up : {-1, 1, 0}) {
      if (across == 0 && up == 0) continue;
      brush.Place = place * Affine{turn(across),
                                   0,
                                   0,
                                   turn(up),
                                   shift(across, bounds.Center().x, bounds.width),
                                   shift(up, bounds.Center().y, bounds.height)};
      brush.Paint(*_backgroundImage->Picture);
    }
}
