/*
 * Opens and closes a ray of light by moving the cutoff of the mask over its sprite. Initialise
 * finds both and asks for their pictures; PerformGodRay then runs the cutoff from 1 to 0 and back.
 */
#include "stories/stage/view/scenery/god_ray_view.h"

#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/log/log.h"
#include "engine/motion/tween.h"

namespace {

constexpr float Duration = 6;  // each way

// The picture has the name of its object.
void LoadPicture(SpriteView& view) {
  view.GetContainer().Get<AssetBundleManager>().GetAssetFromBundleAsync<Sprite>(
      "yarnsprites", view.Owner().Name, {view, [&view](Asset<Sprite> sprite) { view.Picture = sprite; }});
}

}  // namespace

void GodRayView::Initialise(Container&) {
  _godRaySpriteRenderer = Owner().Find("GodRaySprite")->Get<SpriteView>();
  _spriteMask = _godRaySpriteRenderer->Owner().Get<ShapeMask>();
  LoadPicture(*_spriteMask->Of->Get<SpriteView>());
  LoadPicture(*_godRaySpriteRenderer);
}

Task GodRayView::PerformGodRay() {
  Log::Plain("Running God Ray");
  _godRaySpriteRenderer->Owner().SetLocalScale(1);
  _spriteMask->Of->SetLocalScale(1);
  ShapeMask& mask = *_spriteMask;
  // Closed before the sequence starts, so the ray isn't seen open first.
  mask.Cutoff = 1;
  Sequence(mask)
      .Append(Tween::Run(mask, Duration, [&mask](float share) { mask.Cutoff = 1 - share; }))
      .Append(Tween::Run(mask, Duration, [&mask](float share) { mask.Cutoff = share; }));
  // Waits 9 of the 12 seconds; the sequence closes the rest by itself while the caller goes on.
  co_await Seconds(Duration + Duration / 2);
}
