#pragma once
#include <functional>

#include "app/controllers/controller_base.h"
#include "services/view/interfaces/i_video_ad_offer_cat_view.h"

// One visit of the cat, from the door until it has left the zone.
class VideoAdOfferCatController : public ControllerBase {
 public:
  struct Handlers {
    Callback<> OnCatTap;
    Callback<> OnDismissVideo;  // the cat has no way of being sent off: a refusal only lets it walk on
    Callback<> OnRewardDropped, OnCatAnimatedOut;
  };
  using Factory = std::function<std::shared_ptr<VideoAdOfferCatController>(Handlers)>;

  VideoAdOfferCatController(Container& container, Handlers handlers)
      : _container(container), _handlers(std::move(handlers)) {}

  Vector2 GetCatPosition() const { return _videoAdOfferCatView->GetPosition(); }
  Vector2 GetRewardPosition() const { return _videoAdOfferCatView->GetRewardPosition(); }
  void AnimateCatOut(bool leaveGift) { _videoAdOfferCatView->AnimateOut(leaveGift); }
  void StartLeaveSequence(bool leaveGift) { AnimateCatOut(leaveGift); }

 protected:
  void SetupViews() override;
  void CleanupViews() override;

 private:
  void HandleCatTapped();

  Container& _container;
  const Handlers _handlers;
  Handle<IVideoAdOfferCatView> _videoAdOfferCatView;
};
