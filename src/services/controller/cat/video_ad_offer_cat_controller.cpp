/*
 * Creates the cat's view at the door and joins its events to the handlers of the owner: a tap, the
 * dropped reward and the end of its walk.
 */
#include "services/controller/cat/video_ad_offer_cat_controller.h"

#include <algorithm>

#include "world/model/map_manager.h"
#include "world/view/interfaces/i_camera_dragger.h"

namespace {

constexpr Vector2 Entrance{256, 192};

bool HasDesk(const ZoneMap& map) {
  return map.Definition && std::ranges::count(map.Definition->ActionSpots, "DESK", &ZoneActionSpot::ID) > 0;
}

}  // namespace

void VideoAdOfferCatController::SetupViews() {
  _videoAdOfferCatView = _container.Get<IVideoAdOfferCatViewFactory>().CreateVideoAdOfferCat(
      {*this, [this] { HandleCatTapped(); }}, _handlers.OnRewardDropped);
  _videoAdOfferCatView->SetPosition(Entrance);
  _videoAdOfferCatView->OnCloseRequested.Add(*this, [this] { _handlers.OnCatAnimatedOut(); });
  // The view has to exist by now, since the callback tells it whether this zone has a desk to
  // climb.
  _container.Get<MapManager>().GetCurrentZoneMap(
      {*this, [this](const ZoneMap& map) { _videoAdOfferCatView->SetClimbsDesk(HasDesk(map)); }});
}

void VideoAdOfferCatController::CleanupViews() {
  if (_videoAdOfferCatView) _videoAdOfferCatView->DestroySelf();
}

void VideoAdOfferCatController::HandleCatTapped() {
  // The camera moves before the owner hears of the tap, as the owner may send the cat on at once.
  _container.Get<ICameraDragger>().MoveToPoint(GetCatPosition());
  _handlers.OnCatTap();
}
