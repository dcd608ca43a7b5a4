/*
 * Asks for a figure by bundle and name, and hands it to the renderer if that still exists when the
 * answer comes. The callback follows in either case.
 */
#include "dogs/view/dog/spine_bundle_loader.h"

#include "content/bundles/asset_bundle_manager.h"
#include "engine/core/data/text.h"
#include "engine/core/log/log.h"
#include "engine/motion/skeleton_view.h"
#include "engine/scene/drawing/canvas.h"

SpineBundleLoader::SpineBundleLoader(Container& container) : _assetBundleManager(container.Get<AssetBundleManager>()) {}

void SpineBundleLoader::LoadSkeletonFromAssetBundle(std::string_view bundleId, std::string_view skeletonName,
                                                    SkeletonView& targetRenderer, Callback<> onLoadAction) {
  // Made before loading starts, because the string views may no longer be valid when the answer
  // comes.
  const std::string missing = Format("Can't load the skeleton {0} from the bundle {1}", {skeletonName, bundleId});
  // Asked now, since a renderer that is gone later can't tell whether it was on a canvas.
  const bool isInWindow = static_cast<bool>(Canvas::Of(targetRenderer.Owner()));
  Figure::Load(_assetBundleManager, bundleId, Format("{0}_SkeletonData", {skeletonName}),
               [=, target = Handle(&targetRenderer)](std::shared_ptr<const Figure> figure) {
                 // No figure is an error, a vanished renderer in a window a warning, and one in
                 // the world passes silently.
                 if (!figure)
                   Log::Error(missing);
                 else if (target)
                   target->SetFigure(std::move(figure));
                 else if (isInWindow)
                   Log::Warning("LoadSkeletonFromAssetBundle canvas renderer was destroyed early!");
                 onLoadAction();
               });
}
