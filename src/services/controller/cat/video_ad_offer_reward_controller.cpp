/*
 * Shows the gift's view at the given spot and passes its wish to close on to the owner's callback.
 */
#include "services/controller/cat/video_ad_offer_reward_controller.h"

VideoAdOfferRewardController::VideoAdOfferRewardController(Container& container, Vector2 spawnPosition,
                                                           Callback<> onRewardAnimatedOut)
    : _videoAdOfferRewardViewFactory(container.Get<IVideoAdOfferRewardViewFactory>()),
      _spawnPosition(spawnPosition),
      _onRewardAnimatedOut(std::move(onRewardAnimatedOut)) {}

void VideoAdOfferRewardController::SetupViews() {
  _videoAdOfferRewardView = _videoAdOfferRewardViewFactory.CreateVideoAdOfferReward();
  _videoAdOfferRewardView->SetPosition(_spawnPosition);
  // Only word is passed on here: the view itself stays until CleanupViews.
  _videoAdOfferRewardView->OnCloseRequested.Add(*this, [this] { _onRewardAnimatedOut(); });
}

void VideoAdOfferRewardController::CleanupViews() {
  // The handle is still empty if SetupViews has not run.
  if (_videoAdOfferRewardView) _videoAdOfferRewardView->DestroySelf();
}
